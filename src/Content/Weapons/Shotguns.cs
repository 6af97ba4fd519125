using static Zelko.Content.Smith;

namespace Zelko.Content;

/// <summary>The shotguns: short, with wide mouths.</summary>
static class Shotguns
{
    public static void DoubleBarrel(Smith smith)
    {
        smith.Grips(smith.Body);
        smith.SolidStock(smith.Body, Dark);
        smith.Receiver(smith.Metal, front: 0.14f, halfWidth: 0.046f);
        smith.Block(smith.Trim, 0.049f, -0.02f, 0.1f, -0.025f, 0.02f);
        smith.Model.BothSides(() =>
        {
            smith.Barrel(smith.Metal, Dark, 0.13f, 0.66f, 0.027f, y: 0.008f, x: 0.028f);
            smith.Model.Horn(At(0, 0.03f, 0.02f), At(-0.01f, 0.08f, 0.02f), At(-0.06f, 0.085f, 0.02f), 0.014f, smith.Trim, smith.Trim, 4);
        });
    }

    public static void Horn(Smith smith)
    {
        smith.Grips(smith.Metal);
        smith.BoneStock();
        smith.Receiver(smith.Metal, front: 0.14f);
        smith.Bell(smith.Body, Dark, 0.12f, 0.64f, 0.03f, 0.1f);
        smith.Ribs(smith.Trim, 0.2f, 0.25f, 2, 0.046f);
        smith.Ribs(smith.Trim, 0.46f, 0.46f, 1, 0.062f);
        smith.Around(6, () => smith.Model.Fang(At(0.61f, 0.085f), At(0.72f, 0.085f), At(0, 0.025f), 0.018f));
    }

    public static void Revolver(Smith smith)
    {
        smith.Grips(smith.Body);
        smith.OpenStock(smith.Trim);
        smith.Receiver(smith.Body, front: 0.24f);
        smith.Pipe(smith.Glow, 0.055f, 0.195f, 0.066f);
        smith.Around(6, () => smith.Pipe(smith.Metal, 0.045f, 0.205f, 0.028f, y: 0.06f));
        smith.Block(smith.Body, 0.042f, 0.22f, 0.56f, -0.035f, 0.055f);
        foreach (float z in Shaping.Steps(0.3f, 0.48f, 4))
            smith.Slab(smith.Glow, 0.045f, (z, -0.005f), (z + 0.022f, -0.005f), (z + 0.04f, 0.04f), (z + 0.018f, 0.04f));
        smith.Barrel(smith.Metal, smith.Trim, 0.56f, 0.62f, 0.044f, y: 0.005f);
    }

    public static void Pump(Smith smith)
    {
        smith.Grips(smith.Trim);
        smith.SolidStock(smith.Body, smith.Trim);
        smith.Receiver(smith.Body, halfWidth: 0.042f);
        smith.Barrel(smith.Metal, smith.Body, 0.18f, 0.68f, 0.032f, y: 0.018f);
        smith.Barrel(smith.Metal, smith.Body, 0.18f, 0.6f, 0.026f, y: -0.04f);
        smith.Blade(smith.Glow, Edge, 0.014f, (0.44f, -0.05f), (0.6f, -0.05f), (0.8f, -0.08f), (0.56f, -0.17f));
        foreach (float z in Shaping.Steps(-0.24f, -0.1f, 4))
            smith.Model.BothSides(() => smith.Model.Rod(At(z, -0.065f, 0.032f), At(z, 0.015f, 0.032f), 0.015f, smith.Glow, 6));
    }

    public static void Talons(Smith smith)
    {
        smith.Grips(smith.Metal);
        smith.SolidStock(smith.Body, smith.Trim);
        smith.Receiver(smith.Body, front: 0.26f, halfWidth: 0.048f);
        smith.Block(smith.Glow, 0.051f, 0.02f, 0.18f, -0.014f, 0.018f);
        smith.Plume(0.04f, 0.04f, 0.16f);
        smith.Pipe(smith.Body, 0.44f, 0.52f, 0.074f);
        smith.Around(3, () =>
        {
            smith.Barrel(smith.Metal, smith.Trim, 0.24f, 0.64f, 0.026f, y: 0.034f);
            smith.Model.Fang(At(0.48f, -0.06f), At(0.76f, -0.07f), At(0, -0.11f), 0.028f, smith.Body);
        });
    }

    public static void Maw(Smith smith)
    {
        smith.Grips(smith.Metal);
        smith.SolidStock(smith.Metal, smith.Trim);
        smith.Receiver(smith.Body, front: 0.4f, halfWidth: 0.05f);
        smith.Drum(smith.Trim, smith.Glow, 0.08f, 0, 0.062f);
        smith.Model.BothSides(() => smith.Barrel(smith.Metal, smith.Trim, 0.4f, 0.7f, 0.026f, y: -0.01f, x: 0.026f));
        smith.Jaws(smith.Body, 0.38f, 0.34f, 0.1f);
        smith.Fangs(0.18f, 0.33f, 3, 0.04f, 0.09f);
    }
}
