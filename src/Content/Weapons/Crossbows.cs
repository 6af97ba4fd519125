using static Zelko.Content.Smith;

namespace Zelko.Content;

/// <summary>The crossbows, told apart by their bows.</summary>
static class Crossbows
{
    const float Nose = 0.46f;

    public static void Plain(Smith smith)
    {
        Tiller(smith, Kit.Steel);
        smith.SolidStock(smith.Body, Dark);
        Bow(smith, smith.Body * 0.8f, Nose, 0.34f);
        smith.Model.Hoop(At(Nose + 0.06f, -0.025f), Vector3.UnitY, 0.045f, 0.008f, smith.Metal, 6);
    }

    public static void Ribcage(Smith smith)
    {
        Tiller(smith, Kit.Ivory);
        smith.BoneStock();
        Bow(smith, smith.Body, Nose, 0.36f);
        foreach (float z in Shaping.Steps(0.14f, 0.36f, 4))
            smith.Model.BothSides(() =>
                smith.Model.Fang(At(z, -0.02f, 0.02f), At(z - 0.03f, 0.11f, 0.05f + z * 0.15f), At(0, -0.03f, 0.09f), 0.015f));
        smith.Model.BothSides(() => smith.Model.Fang(At(Nose, 0, 0.1f), At(Nose + 0.2f, 0, 0.07f), At(0, 0, 0.07f), 0.026f));
    }

    public static void Feathered(Smith smith)
    {
        Tiller(smith, smith.Glow);
        smith.OpenStock(smith.Trim);
        smith.Scope(-0.04f, 0.16f, 0.11f);
        Bow(smith, smith.Body, Nose, 0.36f);
        foreach (float x in Shaping.Steps(0.1f, 0.3f, 4))
        {
            var foot = At(Nose - x * x * 0.9f, 0.01f, x);
            smith.Model.BothSides(() => smith.Model.Quill(foot, foot + At(-0.1f, 0.1f, 0.09f), At(1, 0, 1), smith.Trim, smith.Trim * 0.7f));
        }
    }

    public static void Repeater(Smith smith)
    {
        Tiller(smith, smith.Glow);
        smith.SolidStock(smith.Body, smith.Trim);
        Bow(smith, smith.Metal, Nose, 0.3f);
        Bow(smith, smith.Metal, Nose - 0.13f, 0.25f);
        smith.Slab(smith.Body, 0.03f, (0.08f, 0.03f), (0.38f, 0.03f), (0.34f, 0.16f), (0.12f, 0.14f));
        foreach (float y in Shaping.Steps(0.065f, 0.115f, 2))
            smith.Block(smith.Glow, 0.034f, 0.14f, 0.32f, y - 0.011f, y + 0.011f);
    }

    public static void Snowflake(Smith smith)
    {
        Tiller(smith, smith.Glow);
        smith.OpenStock(smith.Body);
        foreach (float roll in Shaping.Steps(-0.5f, 0.5f, 2))
            smith.Model.Placed(Matrix4x4.CreateRotationZ(roll), () => Bow(smith, smith.Body, Nose, 0.34f));
        smith.Around(6, () => smith.Model.Shard(At(Nose - 0.02f, 0.02f), At(Nose + 0.1f, 0.16f), 0.028f, smith.Glow));
    }

    public static void Winged(Smith smith)
    {
        Tiller(smith, smith.Glow);
        smith.SolidStock(smith.Body, smith.Trim);
        Bow(smith, smith.Metal, Nose, 0.44f);
        smith.Jaws(smith.Body, Nose - 0.04f, 0.24f, 0.07f);
        smith.Fangs(-0.22f, -0.06f, 3, 0, 0.08f);
        (float, float)[] wing = [(0.04f, 0), (0.26f, 0), (0.43f, 0.14f), (0.3f, 0.13f), (0.25f, 0.24f), (0.16f, 0.16f), (0.06f, 0.24f)];
        smith.Model.BothSides(() =>
        {
            smith.Model.Plate(At(Nose), Vector3.UnitX, At(-1, 0.35f), 0.008f, wing, smith.Body, smith.Trim, 0.8f);
            smith.Model.Fang(At(Nose - 0.03f, 0, 0.28f), At(Nose + 0.14f, 0, 0.34f), At(0, 0, 0.04f), 0.024f, smith.Trim);
        });
    }

    // The beam with its lock, and a bolt laid ready.
    static void Tiller(Smith smith, Paint boltHead)
    {
        const float Groove = 0.035f;

        smith.Grips(smith.Body);
        smith.Block(smith.Body, 0.03f, -0.04f, Nose, -0.04f, 0.022f);
        smith.Block(smith.Trim, 0.035f, -0.045f, 0.05f, -0.03f, 0.05f);
        smith.Block(smith.Metal, 0.05f, Nose - 0.03f, Nose + 0.03f, -0.045f, 0.026f);
        smith.Pipe(Kit.Rope, 0.06f, Nose + 0.06f, 0.009f, Groove);
        smith.Model.Cone(At(Nose + 0.05f, Groove), At(Nose + 0.16f, Groove), 0.028f, boltHead);
        smith.Blade(smith.Trim, smith.Trim, 0.005f, (0.06f, Groove), (0.17f, Groove), (0.12f, 0.075f), (0.05f, 0.08f));
    }

    static void Bow(Smith smith, Paint paint, float z, float span) => smith.Model.BothSides(() =>
    {
        var tip = At(z - span * 0.42f, 0.015f, span);
        Vector3[] limb = [At(z), At(z + 0.005f, 0.005f, span * 0.45f), At(z - span * 0.16f, 0.01f, span * 0.8f), tip];
        smith.Model.Tube(limb, [0.028f, 0.026f, 0.02f, 0.012f], 6, [paint, paint, paint, smith.Trim]);
        smith.Model.Rod(tip, At(0.06f, 0.03f), 0.005f, Kit.Ivory, 3);
    });
}
