namespace Zelko.Content;

/// <summary>Short ways to put floating things, steam and smoke into a place's air.</summary>
static class Air
{
    public static Motes Drift(this SceneNode air, MoteShape shape, int count, float size, Vector3 speed, Shades shades) =>
        new SceneNode(shape.ToString(), air).Add(new Motes
        {
            Shape = shape,
            Count = count,
            Size = size,
            Speed = speed,
            Box = new(24, 8, 24),
            Color = shades.Light.Color,
            SecondColor = shades.Dark.Color,
        });

    public static void Fireflies(this SceneNode air, int count) => new SceneNode("Fireflies", air).Add(new Motes
    {
        Shape = MoteShape.Spark,
        Count = count,
        Speed = new(0.1f, 0.05f, 0.1f),
        Box = new(24, 4, 24),
        Swirl = 1.2f,
        Blink = 1.6f,
        Color = Colors.Rgb(0xf8ff9a),
        SecondColor = Colors.Rgb(0xb8ffb0),
    });

    /// <summary>A plume that leaves its foot in the light shade and ends in the dark one.</summary>
    public static void Rise(this SceneNode air, Vector3 foot, Shades shades, Plume plume)
    {
        (plume.YoungColor, plume.OldColor) = (shades.Light.Color, shades.Dark.Color);
        new SceneNode("Plume", air) { Position = foot }.Add(plume);
    }

    public static void Smoke(this SceneNode air, Vector3 foot) =>
        air.Rise(foot, new(0x9aa0a8, 0xd8d4d0), new() { Height = 5, Size = 0.35f, Speed = 0.16f, Opacity = 0.3f });
}
