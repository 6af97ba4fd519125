using Zelko.Content;

namespace Zelko.Tests;

public class FollowCameraTests : PlaceTest
{
    const int Frames = 10000;
    const float Stride = 0.1f;
    const int SteadyLayer = 29;

    /// <summary>What scenery may add to the way that the lens goes in one frame.</summary>
    const float LongestStep = 0.55f;

    /// <summary>What the corners of the near plane need, or they would cut into surfaces.</summary>
    const float LeastRoom = 0.24f;

    [Theory]
    [MemberData(nameof(Places))]
    public void TheLensNeitherJumpsNorEntersSceneryWhileAHunterRunsAndLooksAbout(string name)
    {
        LayOut(name);
        var hunter = new SceneNode("Hunter").Add<CCharBase>();
        var legs = hunter.Node.Add<Mover>();
        hunter.Pos = Arena.Birth;
        var camera = Follow(hunter);
        var (way, turn, pitch) = (Vector3.Zero, 0f, 0f);
        int hiddenFrames = 0;

        for (int frame = 0; frame < Frames; frame++)
        {
            if (frame % 150 == 0)
                way = Plan.Around(Chance.Float(0, MathF.Tau));
            if (frame % 40 == 0)
                (turn, pitch) = (Chance.Index(2) * Chance.Float(-3, 3), Chance.Float(5, 50));
            var (lens, open) = (camera.Node.Position, PlaceInTheOpen(camera, hunter));

            legs.Move(way * Stride - Vector3.UnitY * FrameTime);
            camera.Yaw(turn);
            camera.SetPitch(Maths.Lerp(camera.GetPitch(), pitch, 0.05f));
            Step();

            float added = Vector3.Distance(lens, camera.Node.Position) - Vector3.Distance(open, PlaceInTheOpen(camera, hunter));
            Assert.InRange(added, float.MinValue, LongestStep);
            // A crack between two rocks may have no room to offer.
            var roomy = WithRoom(camera.Node.Position);
            if (Maths.Near(roomy, WithRoom(roomy)))
                Assert.Equal(camera.Node.Position, roomy);
            hiddenFrames += IsHidden(hunter, camera.Node.Position) ? 1 : 0;
        }

        Assert.InRange(hiddenFrames, 0, Frames / 500);
    }

    [Fact]
    public void TheHunterStaysTheSubjectWhileThePictureHoldsStill()
    {
        var hunter = new SceneNode("Hunter").Add<CCharBase>();
        var camera = Follow(hunter);
        var lens = camera.Node.Get<Camera>()!;
        StepSeconds(1);

        Assert.InRange(Vector3.Distance(lens.Subject!.Value, hunter.Pos), 0.5f, 1.7f);

        var subject = lens.Subject;
        camera.Active = false;
        Step();
        Assert.Equal(subject, lens.Subject);
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void AHunterWhoBacksAwayUntilSomethingStopsHimStaysInThePictureWithHeadAndShoulders(string name)
    {
        const int EdgeSpots = 48;
        const int FieldSpots = 60;

        RaiseWhatNeverGivesWay(LayOut(name));
        var hunter = new SceneNode("Hunter").Add<CCharBase>();
        var legs = hunter.Node.Add<Mover>();
        hunter.Pos = Arena.Birth;
        var camera = Follow(hunter);
        for (int i = 0; i < EdgeSpots + FieldSpots; i++)
        {
            // First from the field to the edge, then into whatever stands in the field.
            var start = i < EdgeSpots ? Plan.Around(i * MathF.Tau / EdgeSpots, 26) : Plan.Seed(i - EdgeSpots, FieldSpots, 29);
            var back = i < EdgeSpots ? start : Plan.Around(i);
            hunter.Pos = Navigation.Nearest(start)!.Value;
            camera.SetYaw(Maths.Yaw(-back));
            for (int step = 0; step < 110; step++)
            {
                legs.Move(Maths.Normal(back) * Stride - Vector3.UnitY * FrameTime);
                Step();
            }

            Assert.False(IsHidden(hunter, camera.Node.Position), $"hidden at {hunter.Pos}");
            AssertInPicture(camera, hunter.Pos + Vector3.UnitY * 1.9f);
            AssertInPicture(camera, hunter.Pos + Vector3.UnitY * 1.4f);
            AssertInSight(camera.Node.Position, hunter.Pos + Vector3.UnitY * 1.4f, Physics.Mask(SteadyLayer));
        }
    }

    /// <summary>Gives colliders to the visible faces that stay as they are before a lens.</summary>
    static void RaiseWhatNeverGivesWay(Place place)
    {
        var node = new SceneNode("Steady") { Layer = SteadyLayer };
        foreach (var mesh in Resources.Below(PlaceMeshes.Folder(place, Stratum.Props)).Select(Resources.Mesh).OfType<Mesh>())
        {
            var steady = mesh.Triangles.Chunk(3).Where(corners => mesh.Vertices[corners[2]].Thing == 0);
            node.Add(new MeshCollider
            {
                Vertices = [.. mesh.Vertices.Select(vertex => vertex.Position)],
                Triangles = [.. steady.SelectMany(corners => corners)],
            });
        }
    }

    static iCameraTrail Follow(CCharBase hunter)
    {
        var camera = new SceneNode("Main Camera").Add<Camera>().Node.Add<iCameraTrail>();
        camera.Initialize(hunter, bMeleeView: false);
        camera.SetViewMelee(false);
        camera.Active = true;
        Step();
        return camera;
    }

    static void AssertInPicture(iCameraTrail camera, Vector3 point)
    {
        var place = camera.Node.Get<Camera>()!.ToView(point);
        Assert.True(place is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"{point} is seen at {place} from {camera.Node.Position}");
    }

    static Vector3 WithRoom(Vector3 lens) => Physics.PushOut(lens, LeastRoom, RayMask.Opaque);

    static bool IsHidden(CCharBase hunter, Vector3 lens)
    {
        var head = hunter.Pos + Vector3.UnitY * 1.7f;
        return Physics.Ray(head, Maths.Normal(lens - head), Vector3.Distance(head, lens), RayMask.Opaque, out _);
    }

    static Vector3 PlaceInTheOpen(iCameraTrail camera, CCharBase hunter) =>
        hunter.Pos + Vector3.Transform(camera.camera_offset_normal, Maths.Euler(-camera.GetPitch(), camera.GetYaw(), 0));
}
