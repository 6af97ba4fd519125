using static Zelko.Content.Smith;

namespace Zelko.Content;

/// <summary>The weapons that are swung. Their edge looks down.</summary>
static class Blades
{
    public static void Machete(Smith smith)
    {
        Haft(smith, smith.Body, 0.08f);
        smith.Block(smith.Trim, 0.026f, 0.06f, 0.095f, -0.075f, 0.055f);
        smith.Blade(smith.Metal * 1.3f, Edge, 0.012f, (0.06f, 0.035f), (0.6f, 0.04f), (0.82f, 0.085f),
            (0.76f, -0.03f), (0.6f, -0.1f), (0.06f, -0.04f));
    }

    public static void Axe(Smith smith)
    {
        Haft(smith, smith.Body, 0.76f);
        smith.Blade(smith.Metal * 1.3f, Edge, 0.024f, (0.56f, 0.02f), (0.7f, 0.02f), (0.82f, -0.2f),
            (0.7f, -0.27f), (0.53f, -0.27f), (0.4f, -0.19f));
        smith.Pipe(smith.Metal, 0.55f, 0.71f, 0.04f);
        smith.Ribs(smith.Trim, 0.53f, 0.73f, 2, 0.044f);
        smith.Model.Fang(At(0.63f, 0.02f), At(0.53f, 0.22f), At(0.06f, 0.02f), 0.04f);
    }

    public static void Club(Smith smith)
    {
        Haft(smith, smith.Body, 0.1f);
        smith.Turned(smith.Body, 0, (0.08f, 0.03f), (0.4f, 0.042f), (0.62f, 0.078f), (0.76f, 0.09f));
        smith.Model.Ball(At(0.78f, 0.055f), 0.085f, smith.Body);
        smith.Model.Ball(At(0.79f, -0.055f), 0.085f, smith.Body);
        smith.Ribs(smith.Trim, 0.38f, 0.44f, 2, 0.054f);
        smith.Around(5, () => smith.Model.Fang(At(0.56f, 0.05f), At(0.58f, 0.17f), At(-0.02f), 0.028f, smith.Metal));
        smith.Around(5, () => smith.Model.Fang(At(0.68f, 0.06f), At(0.71f, 0.21f), At(-0.02f), 0.03f, smith.Metal), firstTurn: 0.5f);
    }

    public static void Hammer(Smith smith)
    {
        Haft(smith, smith.Metal, 0.7f);
        smith.Block(smith.Glow, 0.075f, 0.63f, 0.79f, -0.17f, 0.17f);
        smith.Block(smith.Body, 0.09f, 0.61f, 0.81f, -0.06f, 0.06f);
        smith.Around(2, () =>
        {
            smith.Slab(smith.Body, 0.1f, (0.61f, 0.085f), (0.81f, 0.085f), (0.84f, 0.2f), (0.58f, 0.2f));
            smith.Block(smith.Trim, 0.085f, 0.61f, 0.81f, 0.195f, 0.225f);
        });
        smith.Model.Cone(At(0.8f), At(0.92f), 0.045f, smith.Trim);
    }

    public static void Spear(Smith smith)
    {
        Haft(smith, smith.Body, 0.82f);
        smith.Pipe(smith.Body, -0.42f, -0.2f, 0.02f);
        smith.Model.Shard(At(-0.4f), At(-0.52f), 0.032f, smith.Glow);
        smith.Ribs(smith.Trim, 0.66f, 0.78f, 3, 0.036f);
        smith.Blade(smith.Glow, Edge, 0.028f, (0.78f, 0.025f), (0.92f, 0.09f), (1.28f, 0), (0.92f, -0.09f), (0.78f, -0.025f));
        smith.Around(2, () => smith.Model.Shard(At(0.78f, 0.01f), At(0.87f, 0.18f), 0.028f, smith.Trim));
    }

    public static void GreatSword(Smith smith)
    {
        Haft(smith, smith.Metal, 0.08f);
        smith.Blade(smith.Body, 0xffe3a8, 0.024f, (0.06f, 0.07f), (0.92f, 0.115f), (1.18f, 0), (0.92f, -0.115f), (0.06f, -0.07f));
        smith.Block(smith.Glow, 0.029f, 0.24f, 0.8f, -0.012f, 0.012f);
        smith.Slab(smith.Trim, 0.04f, (0.06f, -0.09f), (0.12f, -0.11f), (0.19f, 0), (0.12f, 0.11f), (0.06f, 0.09f));
        smith.Around(2, () => smith.Model.Fang(At(0.09f, 0.08f), At(0.22f, 0.22f), At(-0.05f, 0.04f), 0.032f, smith.Trim));
        smith.Fangs(0.4f, 0.86f, 5, 0.08f, 0.1f);
    }

    // The shaft with a bound grip for two hands and a pommel.
    static void Haft(Smith smith, Paint paint, float end)
    {
        smith.Pipe(paint, -0.2f, end, 0.023f);
        smith.Ribs(Dark * 1.4f, -0.16f, 0.04f, 5, 0.027f);
        smith.Model.Ball(At(-0.21f), 0.038f, smith.Trim);
    }
}
