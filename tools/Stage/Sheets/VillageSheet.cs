using Zelko.Content;

namespace Zelko.Tests;

/// <summary>The hub, the views behind the menus, the people and the title; or those that are named.</summary>
sealed class VillageSheet : Sheet
{
    static readonly Dictionary<string, Action<Studio>> Pictures = new()
    {
        ["hub"] = ShootHub,
        ["close"] = ShootViews,
        ["people"] = ShootPeople,
        ["title"] = ShootTitle,
    };

    public override void Draw(Studio studio)
    {
        foreach (string name in studio.Arguments.Length > 0 ? studio.Arguments : [.. Pictures.Keys])
            Pictures[name](studio);
    }

    static void ShootHub(Studio studio)
    {
        studio.Show(1280, 720, () => VillageHub.Build());
        var camera = Scenes.Any<Camera_Village>()!;
        studio.Step(0.9f);
        studio.Shoot();
        studio.Save("village-hub");

        foreach (float yaw in new[] { camera.angle_min, camera.angle_max })
        {
            camera.SetCurrentAngle(camera.GetCurrentAngle().X, yaw, 0);
            studio.Step(1);
            studio.Shoot();
        }

        studio.Save("village-turned", columns: 1);
    }

    static void ShootViews(Studio studio)
    {
        foreach (var place in Enum.GetValues<VillagePlace>())
            Shoot(place.ToString(), () => VillageView.Sharp(place));
        Shoot("Behind a menu", () => VillageView.Behind(VillagePlace.Forge));
        Shoot("Behind much text", () => VillageView.Behind(VillagePlace.Tavern, calm: true));
        studio.Save("village-close", columns: 3);

        void Shoot(string label, Action build)
        {
            studio.Show(640, 360, build);
            studio.Step(0.5f);
            studio.Shoot(label);
        }
    }

    static void ShootPeople(Studio studio)
    {
        float[] moments = [0.1f, 0.45f, 0.62f];

        studio.Show(200, 250, () => VillageHub.Build().Camera.Enabled = false);
        studio.Step();
        foreach (var animation in Scenes.All<Animation>().Where(animation => animation.Node.Get<SkinnedRenderer>() != null))
        {
            var node = animation.Node;
            var clips = animation.States.ToList();
            studio.Look(
                node.Position + node.Forward * 3.4f + node.Right * 1.4f + Vector3.UnitY * 2, node.Position + Vector3.UnitY * 1.1f, 42);
            foreach (var (number, moment) in moments.Index())
            {
                var clip = clips[number == 0 ? clips.Count - 1 : 0];
                animation.Pose(clip.Name, clip.Length * moment);
                studio.Shoot($"{node.Name} {clip.Name}");
            }
        }

        studio.Save("village-people", columns: 9);
    }

    static void ShootTitle(Studio studio)
    {
        studio.Show(1280, 720, TitleBackdrop.Build);
        foreach (float seconds in new[] { 1, 4.2f })
        {
            studio.Step(seconds);
            studio.Shoot();
        }

        studio.Save("village-title", columns: 1);
    }
}
