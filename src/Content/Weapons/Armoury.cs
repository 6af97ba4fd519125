using static Zelko.Content.Handling;

namespace Zelko.Content;

/// <summary>Every weapon model, by its name. The right fist lies at the origin and the barrel or blade runs along z.</summary>
public static class Armoury
{
    public const string Folder = "Artist/Model/Weapon/";

    /// <summary>Where the back blast leaves a launcher.</summary>
    const float Rear = -0.52f;

    /// <summary>How far ahead of its node the effect along a blade ends.</summary>
    const float AuraReach = 0.8f;

    /// <param name="Muzzle">How far ahead of the fist shots leave, or the blade ends.</param>
    /// <param name="Aura">The effect that plays along the blade.</param>
    sealed record Design(int Id, Handling Handling, Livery Livery, Action<Smith> Forge, float Muzzle, int? Aura = null);

    static readonly Dictionary<string, Design> Designs = new Design[]
    {
        new(2, Melee, Livery.Field, Blades.Machete, 0.8f),
        new(6, Melee, Livery.Hunter, Blades.Axe, 0.8f),
        new(7, Melee, Livery.Bone, Blades.Club, 0.85f),
        new(8, Melee, Livery.Lava, Blades.Hammer, 0.85f, PrefabPath.weapon_008_effect),
        new(24, Melee, Livery.Glacier, Blades.Spear, 1.25f, PrefabPath.weapon_010_effect),
        new(26, Melee, Livery.Tyrant, Blades.GreatSword, 1.15f),
        new(1, Crossbow, Livery.Field, Crossbows.Plain, 0.6f),
        new(9, Crossbow, Livery.Bone, Crossbows.Ribcage, 0.6f),
        new(10, Crossbow, Livery.Raptor, Crossbows.Feathered, 0.6f),
        new(21, Crossbow, Livery.Lava, Crossbows.Repeater, 0.6f),
        new(31, Crossbow, Livery.Glacier, Crossbows.Snowflake, 0.6f),
        new(32, Crossbow, Livery.Tyrant, Crossbows.Winged, 0.68f),
        new(4, Rifle, Livery.Field, Rifles.Carbine, 0.7f),
        new(27, Rifle, Livery.Hunter, Rifles.Marksman, 0.84f),
        new(15, Rifle, Livery.Lava, Rifles.DrumFed, 0.7f),
        new(16, Rifle, Livery.Glacier, Rifles.Icicle, 0.8f),
        new(18, Rifle, Livery.Raptor, Rifles.Coil, 0.78f),
        new(28, Rifle, Livery.Tyrant, Rifles.Rotary, 0.8f),
        new(3, Shotgun, Livery.Field, Shotguns.DoubleBarrel, 0.66f),
        new(11, Shotgun, Livery.Bone, Shotguns.Horn, 0.64f),
        new(12, Shotgun, Livery.Lava, Shotguns.Revolver, 0.62f),
        new(17, Shotgun, Livery.Glacier, Shotguns.Pump, 0.68f),
        new(33, Shotgun, Livery.Raptor, Shotguns.Talons, 0.64f),
        new(34, Shotgun, Livery.Tyrant, Shotguns.Maw, 0.7f),
        new(14, Thrower, Livery.Hunter, Throwers.Torch, 0.72f),
        new(23, Thrower, Livery.Glacier, Throwers.Frost, 0.68f),
        new(25, Thrower, Livery.Lava, Throwers.Dragon, 0.74f),
        new(5, Launcher, Livery.Field, Launchers.Stovepipe, 0.5f),
        new(13, Launcher, Livery.Raptor, Launchers.Claw, 0.52f),
        new(19, Launcher, Livery.Lava, Launchers.Mortar, 0.5f),
        new(30, Launcher, Livery.Tyrant, Launchers.Skull, 0.58f),
        new(29, Launcher, Livery.Mutant, Launchers.Orb, 0.6f),
    }.ToDictionary(design => $"weapon_{design.Id:d3}");

    public static IEnumerable<string> Names => Designs.Keys;

    public static Handling HandlingOf(string name) => Designs[name].Handling;

    public static Sculpture Sculpt(string name)
    {
        var design = Designs[name];
        var smith = new Smith(design.Handling, design.Livery);
        smith.Model.Placed(Matrix4x4.CreateTranslation(0, design.Handling.Bore, 0), () => design.Forge(smith));
        return smith.Model;
    }

    [Template(Folder)]
    static SceneNode? Weapon(string name)
    {
        if (!Designs.TryGetValue(name, out var design))
            return null;

        var root = new SceneNode(name);
        var body = BakedModel.Show("Dummy01", root, Folder + name);

        // What the game mounts in a muzzle it tips forward by a right angle.
        SceneNode Mouth(string node, float z) =>
            new(node, body) { LocalPosition = new(0, design.Handling.Bore, z), LocalEulerAngles = new(-90, 0, 0) };

        Mouth("texiao", design.Muzzle);
        Mouth("texiao03", design.Handling == Launcher ? Rear : 0);
        if (design.Aura is { } aura)
            new SceneNode("Aura", body) { LocalPosition = Vector3.UnitZ * (design.Muzzle - AuraReach) }
                .Add(new Particles { Effect = EffectBook.Of(aura) });
        return root;
    }
}
