using static Zelko.Content.Smith;

namespace Zelko.Content;

/// <summary>The throwers of flame and frost, held at the hip.</summary>
static class Throwers
{
    public static void Torch(Smith smith)
    {
        Frame(smith);
        smith.Turned(smith.Trim, 0.1f, (-0.16f, 0.025f), (-0.12f, 0.062f), (0.16f, 0.062f), (0.2f, 0.025f));
        smith.Ribs(Dark, -0.06f, 0.1f, 2, 0.066f, y: 0.1f);
        Hose(smith, At(0.19f, 0.1f), At(0.42f, 0.02f));
        smith.Pipe(smith.Metal, 0.3f, 0.6f, 0.026f);
        smith.Ribs(Kit.Brass, 0.44f, 0.54f, 3, 0.042f);
        smith.Bell(smith.Metal, smith.Glow, 0.57f, 0.72f, 0.034f, 0.065f);
        smith.Model.Rod(At(0.5f, -0.04f), At(0.72f, -0.085f), 0.009f, Kit.Brass, 5);
        smith.Model.Shard(At(0.72f, -0.085f), At(0.78f, -0.05f), 0.016f, smith.Glow);
    }

    public static void Frost(Smith smith)
    {
        Frame(smith);
        smith.Model.Ball(At(0.08f, 0.12f), 0.095f, smith.Glow, 8);
        smith.Model.Hoop(At(0.08f, 0.12f), Vector3.UnitX, 0.096f, 0.014f, smith.Trim);
        smith.Model.Hoop(At(0.08f, 0.12f), Vector3.UnitZ, 0.096f, 0.014f, smith.Trim);
        Hose(smith, At(0.16f, 0.13f), At(0.42f, 0.03f));
        smith.Turned(smith.Body, 0, (0.3f, 0.04f), (0.5f, 0.07f), (0.62f, 0.045f));
        smith.Pipe(smith.Glow, 0.6f, 0.68f, 0.028f);
        smith.Around(5, () => smith.Model.Shard(At(0.5f, 0.05f), At(0.76f, 0.1f), 0.026f, smith.Trim.Glossy));
    }

    public static void Dragon(Smith smith)
    {
        Frame(smith);
        smith.Model.BothSides(() =>
        {
            smith.Pipe(smith.Glow, -0.12f, 0.22f, 0.042f, y: 0.07f, x: 0.05f);
            foreach (float z in Shaping.Steps(-0.14f, 0.2f, 4))
                smith.Pipe(smith.Body, z, z + 0.04f, 0.05f, y: 0.07f, x: 0.05f);
        });
        smith.Pipe(smith.Glow, 0.3f, 0.68f, 0.032f);
        smith.Ribs(smith.Body, 0.34f, 0.44f, 3, 0.06f);
        smith.Jaws(smith.Metal, 0.45f, 0.32f, 0.095f);
        smith.Fangs(-0.06f, 0.2f, 4, 0.1f, 0.11f);
    }

    static void Frame(Smith smith)
    {
        smith.Grips(Dark * 1.4f);
        smith.Receiver(smith.Body, front: 0.34f, halfWidth: 0.045f);
        smith.Slab(smith.Body, 0.036f, (-0.04f, 0.03f), (-0.04f, -0.045f), (-0.22f, -0.07f), (-0.22f, 0.03f));
    }

    static void Hose(Smith smith, Vector3 from, Vector3 to)
    {
        Vector3[] path = [.. Shaping.Steps(0, 1, 5).Select(share => Shaping.Arc(from, At(to.Z, from.Y + 0.06f), to, share))];
        smith.Model.Tube(path, [.. path.Select(_ => 0.015f)], 5, [Dark]);
    }
}
