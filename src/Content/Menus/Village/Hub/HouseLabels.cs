namespace Zelko.Content;

/// <summary>The plates that stand over the village's houses wherever the view turns.</summary>
static class HouseLabels
{
    const float Letters = 9.5f, Height = 17, SignSize = 13, Padding = 7, BadgeRoom = 10;

    static Clip Press => new("press", 0.08f, new ClipTrack("", Scales: [Vector3.One, new(1.15f, 1.15f, 1)])) { Wrap = WrapMode.Once };

    public static void Build(VUIControl screen, Scene_MainMenu scene, Hub village)
    {
        scene.go_stash = Plate(VillagePlace.Store, "STASH", "sign.bag");
        scene.go_forge = Plate(VillagePlace.Forge, "FORGE", "sign.flame");
        scene.go_tavern = Plate(VillagePlace.Tavern, "TAVERN", "sign.team");
        scene.go_gate = Plate(VillagePlace.Gate, "GATE", "sign.map");
        scene.go_skill = Plate(VillagePlace.Skills, "SKILLS", "sign.star");
        scene.go_camp = Plate(VillagePlace.Camp, "CAMP", "sign.tent");
        scene.go_blackmarket = Plate(VillagePlace.Market, "BLACK MARKET", "sign.clock");

        VillageHouse Plate(VillagePlace place, string name, string sign) => village[place].Collider.Add(
            Lay(Over(screen, village, village[place].Label, name, HalfWidth(name) + BadgeRoom).Group("Plate").Animated(Press), name, sign));
    }

    /// <summary>A group that stays over a point of the village.</summary>
    public static VUIControl Over(VUIControl screen, Hub village, SceneNode point, string name, float margin = 0)
    {
        var group = screen.Group(name, z: Band.Backdrop - 5);
        group.Add(new WorldTag { camera = village.Camera.lens, target = point, margin = margin });
        return group;
    }

    static float HalfWidth(string name) => (Pieces.WidthOf(name, Letters) + SignSize + 3) / 2 + Padding;

    static VillageHouse Lay(VUIControl plate, string name, string sign)
    {
        float half = HalfWidth(name);
        plate.Icon("pointer", 0, -Height / 2 - 4, 12);
        plate.Slab(ButtonLook.Long(Purpose.Plain).Normal, 0, 0, 2 * half, Height);
        plate.Icon(sign, Padding + SignSize / 2 - half, 0, SignSize);
        plate.Text(name, half - Padding, 0, Letters, pivot: Pivot.Right);
        return new()
        {
            go_name = plate.Node.Get<Animation>()!,
            go_new = plate.Sprite("new2", half - 2, Height / 2 + 3).Hidden().Node,
            go_mark = plate.Sprite("new", half - 1, Height / 2 - 1).Hidden().Node,
        };
    }
}
