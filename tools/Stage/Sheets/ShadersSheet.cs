namespace Zelko.Tests;

/// <summary>The engine's looks side by side.</summary>
sealed class ShadersSheet : Sheet
{
    public override void Draw(Studio studio)
    {
        studio.Begin(1280, 720);
        var rust = Colors.Hex(0xbd6a3a);
        Material[] looks =
        [
            new(Shaders.Lit) { Color = rust },
            new(Shaders.Actor) { Color = rust, ["_Tint"] = new(0.15f, 0.12f, 0.08f, 0) },
            new(Shaders.Actor) { Color = rust, ["_FlashColor"] = Colors.Hex(0xa868f0, 0.7f) },
            new(Shaders.Actor) { Color = rust with { W = 0.3f } },
            new(Shaders.Glass) { Color = Colors.Hex(0xb4e0f0, 0.42f) },
            new(Shaders.Ghost),
        ];
        foreach (var (index, look) in looks.Index())
            Body(Primitives.Sphere(), new(4.5f - index * 1.5f, 0.5f, 1), look, Shadows.Moving);

        Body(Primitives.Cube(), new(3, 1.5f, -3), looks[0], Shadows.Still).LocalScale = new(1, 3, 1);
        new SceneNode("Steam") { Position = new(-3, 0, -4) }.Add<Plume>();
        new SceneNode("Snow").Add(new Motes { Count = 600, Speed = new(0.9f, -1.6f, 0.35f) });
        new SceneNode("Lamp") { Position = new(2, 1, 3) }.Add(new PointLight { Color = Colors.Hex(0xff8a1c) });

        var comet = new SceneNode("Comet").Add(new Trail { Time = 1, StartWidth = 0.3f, StartColor = Colors.Yellow }).Node;
        for (float x = -3; x < 3; x += 0.1f)
        {
            comet.Position = new(x, 3 + MathF.Sin(x) / 2, 0);
            studio.Step();
        }
        studio.Look(new(0, 3, 9), new(0, 1.5f, 0));
        studio.Shoot("lit, tinted, flashing, fading, glass, ghost");
    }

    static SceneNode Body(Mesh mesh, Vector3 position, Material material, Shadows shadows) =>
        new SceneNode("Body") { Position = position }.Add(new MeshRenderer { Mesh = mesh, Material = material, Shadows = shadows }).Node;
}
