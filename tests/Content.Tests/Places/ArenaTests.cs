using Zelko.Content;

namespace Zelko.Tests;

public class ArenaTests : PlaceTest
{
    const float Stride = 0.2f;

    const float HunterRadius = 0.4f;

    [Theory]
    [MemberData(nameof(Places))]
    public void AHunterWhoKeepsPushingOutwardStaysInTheArenaAndOnItsFloor(string name)
    {
        const int Directions = 72;

        LayOut(name);
        for (int i = 0; i < Directions; i++)
        {
            float angle = i * MathF.Tau / Directions;
            var hunter = Hunter(Navigation.Nearest(Arena.OnEdge(angle, 27))!.Value);

            // Aslant, so that the hunter also slides along the border into its corners.
            Walk(hunter, Plan.Around(angle + (i % 2 == 0 ? 0.6f : -0.6f)), 25);

            var end = hunter.Node.Position;
            Assert.True(Arena.Edge(end) < Arena.Border, $"out at {end}");
            Assert.True(MathF.Abs(end.Y - OnFloor(end).Y) < 0.45f, $"off the floor at {end}");
            hunter.Node.DestroyNow();
        }
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void AHunterCanWalkOutOfEveryHazardThatCreaturesKeepOutOf(string name)
    {
        foreach (var hazard in LayOut(name).Hazards)
        {
            var inward = Maths.Normal(-hazard.Center);
            var start = hazard.Center + inward * hazard.Radius * 0.4f;
            var hunter = Hunter(OnFloor(start));

            Walk(hunter, inward, hazard.Radius + 1.5f);

            Assert.True(Navigation.Clearance(start) < Navigation.UsualRadius, $"paths lead through {hazard}");
            Assert.True(Plan.Apart(hunter.Node.Position, hazard.Center) > hazard.Radius, $"stuck in {hazard}");
        }
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void TheLaneFromTheBossesEntranceToTheBirthPointIsFreeForTheLargestCreature(string name)
    {
        LayOut(name);

        Assert.True(Navigation.IsClear(Arena.BossEntrance, Arena.Birth, radius: 2.8f));
        AssertInSight(Arena.Birth + Vector3.UnitY * 1.5f, Arena.BossEntrance + Vector3.UnitY * 1.5f);
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void CreaturesGetAtAHunterWhereverHeCanGo(string name)
    {
        const float BodyRadius = 1, Bite = 2.5f;

        var hazards = LayOut(name).Hazards;
        foreach (var spot in FindSpotsForAHunter())
        {
            if (Navigation.Clearance(spot) > BodyRadius || hazards.Any(hazard => hazard.Nearness(spot, Bite) > 0))
                continue;

            List<Vector3> corners = [];
            Navigation.Path(Arena.Birth, spot, corners, BodyRadius);
            Assert.True(corners is [.., var end] && Plan.Apart(end, spot) < Bite, $"a hunter is safe at {spot}");
        }
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void ACreatureThatWasShovedToWhereAHunterCanGoFindsItsWayBackAndNeverOverTheBorder(string name)
    {
        LayOut(name);
        foreach (var spot in FindSpotsForAHunter())
            foreach (float radius in (ReadOnlySpan<float>)[Navigation.UsualRadius, 1.2f])
                if (Navigation.Clearance(spot) < radius)
                    AssertReachable(spot, Arena.Birth, radius);
    }

    [Fact]
    public void CoverStopsShotsAndWalkersButTheBorderStopsNoShot()
    {
        var boulder = Plan.Spot(-8.5f, -2);
        LayOut("Forest");
        var hunter = Hunter(OnFloor(boulder - Vector3.UnitZ * 5));

        Assert.True(Physics.Ray(hunter.Node.Position + Vector3.UnitY, Vector3.UnitZ, 5, RayMask.SceneryAndFloor, out var hit));
        Assert.Equal(PhysicLayer.LayerSceneProp, hit.Collider.Layer);
        Walk(hunter, Vector3.UnitZ, 4.6f);
        Assert.True(Plan.Apart(hunter.Node.Position, boulder) > 1.5f);
        AssertInSight(new(0, 20, 0), new(0, 20, 100));
    }

    /// <summary>Spreads out from the birth point over all the ground that a hunter can walk on.</summary>
    static IEnumerable<Vector3> FindSpotsForAHunter()
    {
        const float Pitch = 0.5f;

        HashSet<(int X, int Z)> seen = [(0, 0)];
        var cells = new Queue<(int X, int Z)>(seen);
        while (cells.TryDequeue(out var cell))
        {
            var chest = OnFloor(Arena.Birth + Pitch * Plan.Spot(cell.X, cell.Z)) + Vector3.UnitY;
            yield return chest;
            foreach (var (x, z) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
                if (HasRoom(chest, Pitch * Plan.Spot(x, z)) && seen.Add((cell.X + x, cell.Z + z)))
                    cells.Enqueue((cell.X + x, cell.Z + z));
        }
    }

    static bool HasRoom(Vector3 chest, Vector3 way) =>
        !Physics.Ray(chest, Maths.Normal(way), way.Length(), Physics.SolidLayers, out _)
        && Physics.PushOut(chest + way, HunterRadius, Physics.SolidLayers) == chest + way;

    static Mover Hunter(Vector3 feet) => new SceneNode("Hunter") { Position = feet }.Add<Mover>();

    static void Walk(Mover hunter, Vector3 direction, float distance)
    {
        for (float walked = 0; walked < distance; walked += Stride)
            hunter.Move((direction - Vector3.UnitY * 0.2f) * Stride);
    }
}
