using System.Diagnostics;
using Zelko.Content;

namespace Zelko.Tests;

/// <summary>The bosses side by side in the forest, and a running crowd of common monsters with the time that it costs.</summary>
sealed class HerdSheet : Sheet
{
    const int Crowd = 60, InView = 40, TimedFrames = 120;

    static readonly (string Name, Vector3 Place, float Yaw, string Clip)[] Bosses =
    [
        ("model_pterodactyl3", new(7, 7.5f, 7), 215, "idle"),
        ("model_velociraptor4", new(-4.5f, 0, -2.5f), 135, "idle"),
        ("model_dilophosaurus3", new(1.6f, 0, -0.5f), 205, "Roar01"),
        ("model_triceratops3", new(8.5f, 0, 0), 238, "Idle01"),
        ("model_tyrannosaurus_boss", new(-4, 0, 6), 138, "roar"),
        ("model_ridgebackdragon_boss", new(11.5f, 0, 9), 238, "Idle01"),
        ("model_stegosaurus_boss", new(-12, 0, 6), 115, "Idle01"),
        ("model_pterodactyl_boss", new(-11, 7.5f, 13), 150, "Sky_Idle"),
    ];

    public override void Draw(Studio studio)
    {
        BeginInForest(studio);
        foreach (var (name, place, yaw, clip) in Bosses)
        {
            var model = studio.Put(Creature.Folder + name, place, yaw);
            model.GetBelow<SkinnedRenderer>()!.FarDistance = float.PositiveInfinity;
            model.GetBelow<Animation>()!.Play(clip);
        }

        studio.Look(new Vector3(0, 2.6f, -15), new Vector3(0, 4, 5), fieldOfView: 48);
        studio.Step(1.4f);
        studio.Shoot();
        studio.Save("herd-bosses");

        BeginInForest(studio);
        var crowd = PutCrowd(studio).ToList();
        studio.Look(new Vector3(1, 2.4f, -14), new Vector3(0.5f, 1.5f, -4));
        studio.Step(2);
        studio.Shoot();
        studio.Save("herd-crowd");
        Report(studio, $"{Crowd} monsters, {InView} in view");
        crowd.ForEach(monster => monster.DestroyNow());
        Report(studio, "the empty forest");
    }

    static void Report(Studio studio, string what) => Console.WriteLine(
        $"{what}: step {MedianMilliseconds(() => studio.Step()):0.00} ms, "
        + $"draw {MedianMilliseconds(studio.Window.Draw):0.0} ms, {studio.Window.Triangles} triangles");

    static void BeginInForest(Studio studio)
    {
        studio.Empty(1280, 720);
        PlaceScenery.Build(Place.Named("Forest")!);
    }

    static IEnumerable<SceneNode> PutCrowd(Studio studio)
    {
        var common = Bestiary.All.Where(creature => creature.Breed is { IsBoss: false, Actor: not null }).ToList();
        for (int i = 0; i < Crowd; i++)
        {
            var creature = common[i * 5 % common.Count];
            int row = i / 8;
            var place = new Vector3((i % 8 - 3.5f) * (2.1f + row * 0.6f), 0, i < InView ? row * 4.5f - 5 + Chance.Float(-1, 1) : -28);
            place.Y = creature.Name.Contains("ptero") ? 3 : 0;
            var animation = studio.Put(creature.TemplatePath, place, yaw: 180 + place.X * 4).GetBelow<Animation>()!;
            var run = animation.States.ElementAt(1);
            animation.Play(run.Name);
            run.Fraction = Chance.Float(0, 1);
            yield return animation.Node.Root;
        }
    }

    static double MedianMilliseconds(Action work) => Enumerable.Range(0, TimedFrames).Select(_ =>
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }).Order().ElementAt(TimedFrames / 2);
}
