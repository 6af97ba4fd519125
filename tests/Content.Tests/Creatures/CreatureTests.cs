using Zelko.Content;

namespace Zelko.Tests;

public class CreatureTests : EngineTest
{
    public static TheoryData<string> Monsters =>
        [.. PrefabPathTable.All.Values.Where(path => path.StartsWith(Creature.Folder + "model_")).Select(path => path.Split('/')[^1])];

    [Theory]
    [MemberData(nameof(Monsters))]
    public void AMonsterHasAllThatItsClassAndItsClipsAskFor(string name)
    {
        var template = Resources.Template(Creature.Folder + name)!;
        var actor = template.Get<CCharMob>()!;
        var entity = template.Find("Entity")!;
        var animation = entity.Get<Animation>()!;

        Assert.All(actor.ClipTable, wanted => Assert.True(animation[wanted.m_sAnimName].Length > 0, wanted.m_sAnimName));
        Assert.All(
            animation.States.SelectMany(state => state.Clip!.Events),
            call => Assert.Contains(entity.GetAll<Component>(), component => component.GetType().GetMethod(call.Method) != null));
        Assert.All(
            template.GetAllBelow<SkinnedRenderer>(inactiveToo: true),
            skin => Assert.Equal(skin.Mesh!.BoneNames, skin.Bones.Select(bone => bone!.Name)));
        Assert.NotNull(template.Find("HeadUp"));
        Assert.Equal(actor is CCharBoss, actor.m_BlackGear?.Get<Renderer>() != null);
    }

    [Theory]
    [MemberData(nameof(Monsters))]
    public void ShotsFromTheSideHitNearlyAllThatIsSeenAndFindEveryPartOfABoss(string name)
    {
        var model = Exhibit(name, out _);
        var skin = model.GetBelow<SkinnedRenderer>()!;
        var body = Bestiary.Named(name)!.Shape();
        Step();

        var centers = body.Body.Chains.SelectMany(chain => chain.Stretches).Where(stretch => stretch.From.Width > 0.25f * body.Girth);
        bool[] hits = [.. centers.Select(stretch => IsHit(Vector3.Transform(stretch.From.Center, skin.SkinMatrix(stretch.Joint))))];
        Assert.InRange(hits.Count(hit => hit), 0.85 * hits.Length, hits.Length);

        var names = model.GetAllBelow<Collider>().Select(collider => collider.Node.Name);
        if (Resources.Template(Creature.Folder + name)!.Get<CCharBoss>() is { } boss)
            Assert.Empty(boss.m_dictPartID.Keys.Except(names));

        static bool IsHit(Vector3 point) => Physics.Ray(point + Vector3.UnitX * 20, -Vector3.UnitX, 40, 1 << PhysicLayer.LayerMob, out _);
    }

    [Theory]
    [InlineData("model_velociraptor1", "run")]
    [InlineData("model_triceratops1", "Run01")]
    [InlineData("model_tyrannosaurus_boss", "run_rush")]
    [InlineData("model_stegosaurus_boss", "Backward01")]
    [InlineData("model_dilophosaurus1", "Attack00")]
    [InlineData("model_tyrannosaurus_boss", "attack01")]
    [InlineData("model_triceratops3", "Attack02")]
    [InlineData("model_pterodactyl_boss", "Ground_Attack01")]
    public void AFootOnTheGroundDoesNotSlide(string name, string clip)
    {
        const int Samples = 200;

        var model = Exhibit(name, out var animation);
        var toe = model.Tree.First(node => node.Name == "toe.R");
        float speed = Bestiary.Named(name)!.Breed.Moves()[clip].Speed;
        var path = Enumerable.Range(0, Samples).Select(sample => animation[clip].Length * sample / Samples).Select(seconds =>
        {
            animation.Pose(clip, seconds);
            return toe.Position + Vector3.UnitZ * speed * seconds;
        }).ToList();

        var standing = path.TakeWhile(place => place.Y < path[0].Y + 0.01f).ToList();
        Assert.True(standing.Count > Samples / 6, "the foot stands for a good while");
        Assert.All(standing, place => AssertNear(path[0], place, tolerance: 0.06f));
    }

    [Theory]
    [MemberData(nameof(Monsters))]
    public void RepeatingClipsEndAsTheyBeginAndCorpsesLieOnTheGround(string name)
    {
        var model = Exhibit(name, out var animation);
        var skin = model.GetBelow<SkinnedRenderer>()!;
        var creature = Bestiary.Named(name)!;
        var body = creature.Shape();
        foreach (var (clip, move) in creature.Breed.Moves())
        {
            animation.Pose(clip, 0);
            var begin = Array.ConvertAll(skin.Bones, bone => bone!.Position);
            animation.Pose(clip, animation[clip].Length - 0.0001f);
            var end = Array.ConvertAll(skin.Bones, bone => bone!.Position);

            if (move.Loops)
                Assert.True(begin.Zip(end, Vector3.Distance).Max() < 0.02f, $"{clip} jumps");
            if (move.Uses(Channel.Lie))
                Assert.InRange(end[body.Hips].Y / (body.Girth * creature.Scale), 0.5f, 1.3f);
        }
    }

    [Theory]
    [MemberData(nameof(Monsters))]
    public void ABeastThatIsKilledReelsAtOnceAndItsFallIsHeardAsItLands(string name)
    {
        const float AMoment = 0.1f, LeastTurn = 20;

        var bones = Exhibit(name, out var animation).GetBelow<SkinnedRenderer>()!.Bones;
        var creature = Bestiary.Named(name)!;
        var body = creature.Shape();
        foreach (var (clip, _) in creature.Breed.Moves().Where(entry => entry.Value.Uses(Channel.Lie)))
        {
            var living = At(0, body.Head).Rotation;
            Assert.True(Maths.Angle(living, At(AMoment, body.Head).Rotation) > LeastTurn, $"{clip} begins as if nothing had happened");

            float thud = animation[clip].Clip!.Events.First(call => call.Argument is string sound && sound.StartsWith("Ani_Fall")).Time;
            float lying = Height(animation[clip].Length);
            Assert.True(Height(thud - AMoment) > lying + 0.1f, $"{clip} sounds after it has landed");
            Assert.True(Height(thud) < lying + 0.25f, $"{clip} sounds before it lands");

            SceneNode At(float seconds, int bone)
            {
                animation.Pose(clip, seconds);
                return bones[bone]!;
            }

            float Height(float seconds) => At(seconds, body.Hips).Position.Y / (body.Girth * creature.Scale);
        }
    }

    [Theory]
    [MemberData(nameof(Monsters))]
    public void NoLimbFlipsOverWithinAClip(string name)
    {
        const float Frame = 1 / 60f;

        var bones = Exhibit(name, out var animation).GetBelow<SkinnedRenderer>()!.Bones;
        var creature = Bestiary.Named(name)!;
        float most = 0.5f * creature.Shape().HipHeight * creature.Scale;
        foreach (string clip in creature.Breed.Moves().Keys)
        {
            Vector3[] last = [], before = [];
            for (float seconds = 0; seconds < animation[clip].Length; seconds += Frame)
            {
                animation.Pose(clip, seconds);
                var places = Array.ConvertAll(bones, bone => bone!.Position);
                float jerk = before.Length == 0 ? 0 : bones.Index().Max(bone =>
                    Vector3.Distance(places[bone.Index], last[bone.Index]) - Vector3.Distance(last[bone.Index], before[bone.Index]));
                Assert.True(jerk < most, $"{clip} at {seconds:0.00} s");
                (before, last) = (last, places);
            }
        }
    }

    [Theory]
    [InlineData("model_velociraptor1")]
    [InlineData("model_pterodactyl1")]
    [InlineData("model_ankylosaur2")]
    public void ASkinIsClosedAndKeepsItsBulkInTheFarMesh(string name)
    {
        var body = Bestiary.Named(name)!.Shape();
        Mesh[] meshes = [.. ((float[])[1, 0.45f]).Select(share =>
        {
            var model = new Sculpture(body.Skeleton);
            model.Add(body.Body, share);
            return model.ToMesh();
        })];

        Assert.All(meshes, mesh => Assert.Empty(MeshShape.OpenEdges(mesh)));
        Assert.InRange(MeshShape.Volume(meshes[1]) / MeshShape.Volume(meshes[0]), 0.9f, 1.1f);
    }

    [Fact]
    public void HardPartsHaveTheSameColoursFromAfar()
    {
        var spot = new SkinSpot(Vector3.UnitY, Vector3.UnitY, Vector3.UnitZ);
        Paint red = 0xff0000, green = 0x00ff00;
        Action<Sculpture>[] parts =
        [
            model => model.Scute(spot, 0.2f, 0.2f, red, green),
            model => model.Slab(spot, new(0.3f, 0.1f, 0.3f), red, green),
            model => model.Crystal(spot.Point, spot.Outward, 0.2f, red, green),
            model => model.Spike(spot, spot.Leaning(0.5f), 0.2f, red, green),
        ];
        foreach (var (index, add) in parts.Index())
        {
            var (near, far) = (MeanColor(coarse: false), MeanColor(coarse: true));
            Assert.True(Vector3.Distance(near, far) < 0.12f, $"part {index}: {near} and {far}");

            Vector3 MeanColor(bool coarse)
            {
                var model = new Sculpture { Coarse = coarse };
                add(model);
                var (sum, area) = (Vector3.Zero, 0f);
                foreach (var face in model.Faces)
                {
                    var (a, b, c) = face.Positions;
                    float size = Vector3.Cross(b - a, c - a).Length();
                    (sum, area) = (sum + face.Paint.Color * size, area + size);
                }
                return sum / area;
            }
        }
    }

    static SceneNode Exhibit(string name, out Animation animation)
    {
        var model = Turntable.Exhibit(Resources.Template(Creature.Folder + name)!);
        animation = model.GetBelow<Animation>()!;
        return model;
    }
}
