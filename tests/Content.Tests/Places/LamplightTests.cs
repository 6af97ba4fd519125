using Zelko.Content;

namespace Zelko.Tests;

public class LamplightTests : PlaceTest
{
    [Theory]
    [MemberData(nameof(Places))]
    public void PoolsOfLightLieWhereHuntersFight(string name)
    {
        const float FieldRadius = 22, Bright = 0.3f;

        bool[] field = [.. LitFaces(name, Stratum.Ground, Stratum.Paving, Stratum.Props)
            .Where(face => Maths.Flat(face.Center).Length() < FieldRadius)
            .Select(face => face.Light.X + face.Light.Y + face.Light.Z > Bright)];

        Assert.InRange(field.Count(isLit => isLit) / (float)field.Length, 0.08f, 0.8f);
    }

    [Fact]
    public void CoverThrowsTheShadowOfItsLantern()
    {
        var boulder = Plan.Spot(-8.5f, -2);
        var ground = LitFaces("Forest", Stratum.Ground).ToList();
        float LightAt(Vector3 spot) => ground.MinBy(face => Plan.Apart(face.Center, spot)).Light.X;

        Assert.True(LightAt(boulder + Vector3.UnitX * 4) > 3 * LightAt(boulder - Vector3.UnitX * 4));
    }

    [Theory]
    [InlineData(kLevelMood.Day, false)]
    [InlineData(kLevelMood.Night, true)]
    [InlineData(kLevelMood.Storm, true)]
    public void LampsShineInTheDarkAndNotByDay(int mood, bool shines)
    {
        var scenery = PlaceScenery.Build(Place.Named("Forest")!);
        Moods.All.GetValueOrDefault(mood)?.LayOver(scenery, Climate.Green);
        Step();

        var ground = scenery.Find(nameof(Stratum.Ground))!.Get<MeshRenderer>()!.SharedMaterial!;
        Assert.Equal(shines, ground[Shaders.LamplightName].X > 0);
        Assert.Equal(shines, scenery.GetAllBelow<Particles>().Any(halo => halo.Node.Parent!.Name == "Halos"));
    }

    // A face has the light of its last corner.
    static IEnumerable<(Vector3 Center, Vector3 Light)> LitFaces(string name, params Stratum[] strata) =>
        from stratum in strata
        from path in Resources.Below(PlaceMeshes.Folder(Place.Named(name)!, stratum))
        let mesh = Resources.Mesh(path)!
        from corners in mesh.Triangles.Chunk(3)
        let center = (mesh.Vertices[corners[0]].Position + mesh.Vertices[corners[1]].Position + mesh.Vertices[corners[2]].Position) / 3
        select (center, mesh.Vertices[corners[2]].Lamplight);
}
