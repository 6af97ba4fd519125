using Zelko.Content;

namespace Zelko.Tests;

public class VillageTests : EngineTest
{
    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void EveryHouseCanBeFacedAndClickedUnderAReadableLabel(int width, int height)
    {
        Screen.SetWindowSize(width, height);
        var hub = LoadHub();
        var lens = hub.Camera.lens;
        foreach (var house in hub.Houses)
        {
            hub.Camera.SetCurrentAngle(354.6f, hub.Camera.YawToward(house.Collider), 0);
            Step();

            var label = lens.ToScreen(house.Label.Position);
            Assert.InRange(label.X / width, 0.12f, 0.88f);
            Assert.InRange(label.Y / height, 0.4f, 0.8f);
            foreach (var pixel in new[] { label, lens.ToScreen(Maths.Flat(house.Collider.Position)) })
            {
                Assert.True(Physics.Ray(lens.ScreenRay(pixel.AsVector2()), float.PositiveInfinity, Physics.AllLayers, out var hit));
                Assert.Same(house.Collider, hit.Node);
            }
        }
    }

    [Theory]
    [InlineData(-50)]
    [InlineData(7)]
    [InlineData(50)]
    public void WhatTheHubLeavesOutIsCoveredOrTurnedAway(float turn)
    {
        var hub = LoadHub();
        var village = Scenes.Find("Square")!;
        hub.Camera.SetCurrentAngle(354.6f, village.EulerAngles.Y + turn, 0);
        var eye = village.ToLocal(hub.Camera.lens.Node.Position);
        var drawn = new Occluders(FacesOf("Solids"));
        var leftOut = FacesOf("Hidden").ToList();

        Assert.NotEmpty(leftOut);
        Assert.InRange(leftOut.Count(IsSeen), 0, leftOut.Count / 500);

        bool IsSeen((Vector3 A, Vector3 B, Vector3 C) face)
        {
            var toEye = eye - (face.A + face.B + face.C) / 3;
            return Vector3.Dot(Vector3.Cross(face.B - face.A, face.C - face.A), toEye) > 0
                && drawn.IsFree(eye, -Vector3.Normalize(toEye), 0, toEye.Length());
        }

        static IEnumerable<(Vector3, Vector3, Vector3)> FacesOf(string course) =>
            from mesh in Resources.Below($"Village/Square/{course}/").Select(Resources.Mesh)
            from corners in mesh.Triangles.Select(index => mesh.Vertices[index].Position).Chunk(3)
            select (corners[0], corners[1], corners[2]);
    }

    [Fact]
    public void VillagersChangeBetweenTheirClipsAndSparksFlyWhereTheHammerFalls()
    {
        LoadHub();
        var smith = Scenes.Find("Smith")!;
        Assert.True(StepUntil(() => smith.GetBelow<Particles>() != null, 20));
        var fist = smith.Tree.First(node => node.Name == "Weapon_Dummy").Position;
        Assert.InRange(Vector3.Distance(fist, smith.GetBelow<Particles>()!.Node.Position), 0.2f, 0.55f);

        var unplayed = Scenes.All<NPC_Village>().SelectMany(villager => villager.Node.Get<Animation>()!.States).ToList();
        for (int second = 0; second < 20; second++)
        {
            StepSeconds(1);
            unplayed.RemoveAll(clip => clip.Enabled);
        }

        Assert.Empty(unplayed);
        Assert.InRange(smith.GetAllBelow<Particles>().Count, 0, 1);
        Assert.Empty(Warnings);
    }

    [Fact]
    public void EveryBackdropIsWholeAndDrawsBeforeTheMenuWithoutSeeingIt()
    {
        int menuLayers = Physics.Mask(0, Widget.HudLayer, VUI.ClippedLayer, Overlay.Layer);
        Action[] backdrops =
            [TitleBackdrop.Build, .. Enum.GetValues<VillagePlace>().Select(Action (place) => () => VillageView.Behind(place))];
        foreach (var build in backdrops)
        {
            Scenes.Add(nameof(VillageTests), build);
            Scenes.LoadNow(nameof(VillageTests));
            Step();

            var cameras = Scenes.All<Camera>();
            Assert.All(cameras, camera => Assert.Equal(0, camera.Layers & menuLayers));
            Assert.True(Assert.Single(cameras, camera => camera.Target == null).Depth < 0);
            Assert.All(Scenes.All<MeshRenderer>(), shown => Assert.Contains(cameras, camera => camera.Sees(shown.Node.Layer)));
            Assert.Contains(Scenes.All<Animation>(), animation => animation.IsAnyPlaying);
        }

        Assert.Empty(Warnings);
    }

    static Hub LoadHub()
    {
        Hub hub = null!;
        Scenes.Add(nameof(VillageTests), () => hub = VillageHub.Build());
        Scenes.LoadNow(nameof(VillageTests));
        Step();
        return hub;
    }
}
