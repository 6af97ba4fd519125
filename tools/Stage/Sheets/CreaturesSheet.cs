using Zelko.Content;

namespace Zelko.Tests;

/// <summary>The creatures whose names hold one of the words, or all; also as "far" meshes, in black "gear" or from the "back".</summary>
sealed class CreaturesSheet : Sheet
{
    static readonly string[] Switches = ["far", "gear", "back"];

    public override void Draw(Studio studio)
    {
        string[] words = [.. studio.Arguments.Except(Switches)];
        var creatures = Bestiary.All.Where(creature => words.Length == 0 || words.Any(creature.Name.Contains)).ToList();
        int width = creatures.Count > 12 ? 320 : creatures.Count > 4 ? 530 : 800;
        foreach (var creature in creatures)
        {
            studio.Begin(width, width * 3 / 4);
            var model = studio.Put(creature.TemplatePath);
            var skin = model.GetBelow<SkinnedRenderer>()!;
            skin.FarDistance = studio.Arguments.Contains("far") ? 0 : float.PositiveInfinity;
            model.Find("Entity/BlackGear")?.Active = studio.Arguments.Contains("gear");
            studio.Step(0.1f);
            Look(studio, skin, studio.Arguments.Contains("back") ? 130 : 50);
            studio.Shoot($"{creature.Name["model_".Length..]} {skin.Mesh!.Triangles.Length / 3}/{skin.FarMesh!.Triangles.Length / 3}");
        }
    }

    /// <summary>Comes as near as the posed skin allows, from an angle to the creature's right.</summary>
    static void Look(Studio studio, SkinnedRenderer skin, float yaw)
    {
        const float FieldOfView = 30;
        const float Fill = 0.92f;

        Vector3[] points = [.. StudioSet.PointsOf(skin)];
        var center = Bounds.Around(points).Center;
        var toEye = Vector3.Transform(new Vector3(0, 0.2f, 1).Unit(), Maths.Euler(0, yaw, 0));
        var (side, up) = Shaping.Frame(toEye);
        float spread = MathF.Tan(FieldOfView / 2 * Maths.ToRadians) * Fill;
        float DistanceFor(Vector3 point)
        {
            float aside = MathF.Max(MathF.Abs(Vector3.Dot(point, side)) / studio.Camera.Aspect, MathF.Abs(Vector3.Dot(point, up)));
            return Vector3.Dot(point, toEye) + aside / spread;
        }
        studio.Look(center + toEye * points.Max(point => DistanceFor(point - center)), center, FieldOfView);
    }
}
