namespace Zelko.Tests;

public class ParticleTests : EngineTest
{
    static readonly ParticleLayer Spark = new(new StreakForm()) { Life = new(0.5f, 0.5f) };

    static int Living => Single<ParticleField>.Instance.All.Length;

    [Fact]
    public void APooledBurstPlaysAgainAtEachActivationWhereItThenStands()
    {
        var effect = Play(Spark with { Count = 5 }).Node;
        Watch(1);
        Assert.Equal(0, Living);

        effect.Active = false;
        effect.Active = true;
        effect.Position = new(7, 0, 0);
        Watch(0.1f);

        Assert.Equal(5, Living);
        AssertNear(effect.Position, Single<ParticleField>.Instance.All[0].Position);
    }

    [Theory]
    [InlineData(true, 5, 0)]
    [InlineData(false, 0, 1)]
    public void OnlyACarriedBurstMovesAndTurnsWithItsNode(bool carried, float endX, float endZ)
    {
        var effect = Play(Spark with { Count = 1, Ahead = 1, Carried = carried }).Node;
        Watch(0.1f);

        (effect.Position, effect.Forward) = (new(4, 0, 0), Vector3.UnitX);
        Watch(0.1f);

        AssertNear(new(endX, 0, endZ), Single<ParticleField>.Instance.All[0].Position);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void DropsEndOnlyOnAFloorThatIsSeen(bool isSeen, int living)
    {
        new SceneNode("Paths").Add(new NavigationArea { IsSeen = isSeen });
        Play(Spark with { Count = 1, Gravity = 20, Landing = Landing.End });
        Watch(0.3f);

        Assert.Equal(living, Living);
    }

    [Fact]
    public void StoppedEmissionLetsTheLivingEnd()
    {
        var flame = Play(Spark with { PerSecond = 40 });
        Watch(1);
        Assert.InRange(Living, 17, 21);

        flame.Emitting = false;
        Watch(0.25f);
        Assert.InRange(Living, 7, 11);
        Watch(0.3f);
        Assert.Equal(0, Living);
    }

    [Fact]
    public void AHeldParticleFollowsItsNodeAndDwindlesAfterIt()
    {
        var shield = Play(Spark with { Count = 1, Held = true }).Node;
        Watch(2);
        shield.Position = new(0, 3, 4);
        Watch(0.1f);
        AssertNear(shield.Position, Single<ParticleField>.Instance.All[0].Position);

        shield.Destroy();
        Watch(0.3f);
        Assert.Equal(0, Living);
    }

    [Fact]
    public void WhatIsSwitchedOnAndOffWithinOneFrameIsStillSeen()
    {
        var tracer = Play(Spark with { Count = 1, Held = true });
        tracer.Emitting = false;
        Watch(0.1f);
        Assert.Equal(0, Living);

        tracer.Emitting = true;
        tracer.Emitting = false;
        Watch(0.05f);
        Assert.Equal(1, Living);
        Watch(0.3f);
        Assert.Equal(0, Living);
    }

    [Fact]
    public void AFlashIsSeenInAFrameThatLastsLongerThanItDoes()
    {
        Play(Spark with { Count = 1, Life = new(0.05f, 0.05f) });
        Loop.Step(0.1f, Visuals.Advance);
        Assert.Equal(1, Living);
    }

    [Fact]
    public void ARestingLayerJoinsTheNextBurstOnlyLaterOrElsewhere()
    {
        var ring = Spark with { Count = 1, Rest = 0.3f };
        Play(ring);
        Watch(0.1f);
        Play(ring);
        Watch(0.05f);
        Assert.Equal(1, Living);

        Play(ring).Node.Position = new(5, 0, 0);
        Watch(0.05f);
        Assert.Equal(2, Living);

        Watch(0.2f);
        Play(ring);
        Watch(0.05f);
        Assert.Equal(3, Living);
    }

    [Theory]
    [InlineData(4, 1, 0)]
    [InlineData(4, 4, 1)]
    [InlineData(0, 1, 1)]
    public void OnlyWhatFliesBetweenTheLensAndItsHunterDwindles(float toHunter, float distance, float share)
    {
        var particle = Ahead(distance, Spark);
        Assert.Equal(particle.Size * share, Taken(particle, toHunter).Size, 0.001f);
    }

    [Theory]
    [InlineData(5, false)]
    [InlineData(12, true)]
    public void TheDustOfAnAttackerIsThinnerThanOtherDustUntilItIsFarBehindTheHunter(float distance, bool isWhole)
    {
        float Strength(float perMetre)
        {
            var puff = new BodyForm(Primitives.Sphere()) { IsSmoke = true };
            var brush = Taken(Ahead(distance, new(puff) { PerMetre = perMetre, Opacity = 0.8f, Size = new(0.5f, 0.5f, 0) }), toHunter: 5);
            puff.Draw(brush);
            return brush.List.Vertices.Max(vertex => vertex.Color.W);
        }

        Assert.InRange(Strength(perMetre: 2) / Strength(perMetre: 0), isWhole ? 1 : 0.2f, isWhole ? 1 : 0.7f);
    }

    [Fact]
    public void WhatFliesOffABodyHasItsColoursAndNotThoseOfAnOrnament()
    {
        var bone = new SceneNode("Bone");
        void Put(Vector4 color, Shadows shadows)
        {
            var cube = Primitives.Cube();
            Mesh mesh = new([.. cube.Vertices.Select(vertex => new Vertex(vertex.Position, color))], cube.Triangles);
            new SceneNode("Part").Add(new SkinnedRenderer { Mesh = mesh, Bones = [bone], Shadows = shadows });
        }

        Put(Colors.Blue, Shadows.None);
        Put(Colors.Red, Shadows.Moving);

        Assert.True(Palette.OfBody.At(default)[Shade.Main] is { X: > 0.9f, Z: < 0.3f });
    }

    static Particle Ahead(float distance, ParticleLayer layer) =>
        new()
        {
            Layer = layer,
            Palette = Palette.Of(0xffffff),
            Position = Vector3.UnitZ * distance,
            Life = 1,
            Scale = 2,
            Axis = Vector3.UnitY,
        };

    static ParticleBrush Taken(Particle particle, float toHunter)
    {
        var view = new View();
        var camera = new Camera { Subject = toHunter > 0 ? Vector3.UnitZ * toHunter : null };
        view.LookThrough(new SceneNode("Camera").Add(camera), new(0, 0, 640, 360));
        var brush = new ParticleBrush(new(), view);
        brush.Take(particle);
        return brush;
    }

    static Particles Play(ParticleLayer layer) =>
        new SceneNode("Effect").Add(new Particles { Effect = new([layer], Palette.Of(0xffffff)) });

    static void Watch(float seconds)
    {
        for (float watched = 0; watched < seconds; watched += FrameTime)
            Loop.Step(FrameTime, Visuals.Advance);
    }
}
