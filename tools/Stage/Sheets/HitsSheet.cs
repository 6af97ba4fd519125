using Zelko.Content;
using static Zelko.PrefabPath;

namespace Zelko.Tests;

/// <summary>Effects on creatures in the forest, from a hunter's distance: whether they read, and leave their target in sight.</summary>
sealed class HitsSheet : Sheet
{
    static readonly Vector3 Stand = new(0, 0, -6);

    /// <summary>The creature, the place on it, the effect, and how long it has played.</summary>
    static readonly (int Model, string Place, int Effect, float Seconds)[] Shots =
    [
        (model_velociraptor1, "Body", hit_blood_big, 0.17f),
        (model_dilophosaurus1, "Body", hit_blood_big, 0.17f),
        (model_tyrannosaurus_boss, "BlackGear", None, 1.5f),
        (model_velociraptor1, "Head", hit_flash, 0.05f),
        (model_triceratops1, "Head", hit_rocket_001, 0.2f),
        (model_dilophosaurus1, "Entity", spawn_venom_ground_green, 1),
        (model_tyrannosaurus_boss, "Mouth", monster_roar, 0.55f),
        (model_tyrannosaurus_boss, "Body", anger_body_tyrannosaurus, 1.2f),
        (model_tyrannosaurus_boss, "Body", black_begin, 1.2f),
    ];

    public override void Draw(Studio studio)
    {
        foreach (var (model, place, effect, seconds) in Shots)
        {
            studio.Empty(500, 280);
            PlaceScenery.Build(Place.All.First());
            var creature = studio.Put(PrefabPathTable.All[model], Stand, yaw: 130);
            var bounds = StudioSet.Measure(creature);
            studio.Look(new(1, 2.2f, Stand.Z - 4 - bounds.Size.Y * 1.3f), bounds.Center, fieldOfView: 45);
            var spot = creature.Tree.First(node => node.Name == place);
            spot.Active = true;
            new SceneNode("Effect", spot).Add(new Particles { Effect = EffectBook.All.GetValueOrDefault(effect) });
            studio.Step(seconds);
            studio.Shoot();
        }
    }
}
