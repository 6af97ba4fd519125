namespace Zelko.Content;

/// <summary>The body that the game dresses, the seven hunters ready dressed, and the parts they wear.</summary>
public static class HunterTemplates
{
    public const string CharacterFolder = Creature.Folder;
    public const string PartFolder = "Artist/Model/CharacterAvatar/Model/";
    public const string FarPartFolder = "Artist/Model/CharacterAvatar/Far/";
    public const string TextureFolder = "Artist/Model/CharacterAvatar/Texture/";

    const float Height = 1.9f;
    const float Radius = 0.4f;

    static readonly string[] SlotNames = ["Head", "Upper", "Lower", "Headup", "WristLeft", "WristRight", "Neck"];

    [Template(CharacterFolder + "charactor_model_avatar")]
    static SceneNode Body()
    {
        var root = Dressed("charactor_model_avatar", 1);
        root.Layer = PhysicLayer.LayerPlayer;
        root.Add(new Mover { Radius = Radius });
        return root;
    }

    [Template(CharacterFolder + "charactor_model1")]
    static SceneNode Rourke() => Showpiece(1);

    [Template(CharacterFolder + "charactor_model2")]
    static SceneNode Brann() => Showpiece(2);

    [Template(CharacterFolder + "charactor_model3")]
    static SceneNode Imani() => Showpiece(3);

    [Template(CharacterFolder + "charactor_model4")]
    static SceneNode Sable() => Showpiece(4);

    [Template(CharacterFolder + "charactor_model5")]
    static SceneNode Osric() => Showpiece(5);

    [Template(CharacterFolder + "charactor_model6")]
    static SceneNode Tamsin() => Showpiece(6);

    [Template(CharacterFolder + "charactor_model7")]
    static SceneNode Varek() => Showpiece(7);

    [Template(PartFolder)]
    static SceneNode? Part(string name)
    {
        if (!Wardrobe.Has(name))
            return null;

        var part = new SceneNode(name);
        part.Add(Worn(name));
        return part;
    }

    static SkinnedRenderer Worn(string name) =>
        new() { Mesh = Resources.Mesh(PartFolder + name), FarMesh = Resources.Mesh(FarPartFolder + name) };

    static SceneNode Showpiece(int hunter)
    {
        var root = Dressed($"charactor_model{hunter}", hunter);
        root.Add(new Role_BeControl { go_hand = root.Find("Entity/" + HunterRig.Skeleton.PathOf(HunterRig.Weapon))! });

        // In this clip the hands lie together, which looks right with a weapon or without one.
        var animation = root.GetBelow<Animation>()!;
        (animation.DefaultClip, animation.PlaysByItself) = ("melee_ground_victoryidle", true);
        return root;
    }

    internal static SceneNode Dressed(string name, int hunter)
    {
        var root = new SceneNode(name);
        var entity = new SceneNode("Entity", root);
        var bones = HunterRig.Skeleton.BuildNodes(entity);
        _ = new SceneNode("HeadUp", root) { LocalPosition = Vector3.UnitY * (Height + 0.2f) };

        bones[HunterRig.Pack].Add<Pendant>();
        root.Add(new iCharacterModel { mPendant = bones[HunterRig.Pack] });
        entity.Add(new Avatar { m_AvatarPart = Slots(entity, bones, Wardrobe.PartsOf(hunter)) });
        entity.Add<VAudioController>();
        entity.Add(new iRushEffect { m_Node = bones[HunterRig.Pelvis], m_fTime = 0 });
        entity.Add(new iStepEffectLeft { m_Node = bones[HunterRig.Left(HunterRig.Toe)] });
        entity.Add(new iStepEffectRight { m_Node = bones[HunterRig.Toe] });

        var animation = entity.Add<Animation>();
        foreach (var (clipName, clip) in HunterMotions.All)
            animation.Add(clip, clipName);
        return root;
    }

    static SceneNode?[] Slots(SceneNode entity, SceneNode[] bones, string[] worn)
    {
        var slots = Array.ConvertAll(SlotNames, name => new SceneNode(name, entity));
        foreach (var (index, slot) in slots.Index())
            slot.Add(index < worn.Length ? Worn(worn[index]) : new() { Shadows = Shadows.None }).Bones = [.. bones];

        // One mesh shows the bracelets of both wrists, and the game puts it on both slots.
        slots[Avatar.OtherWristSlot].Get<SkinnedRenderer>()!.Enabled = false;

        // A halo has no mesh to bend: its slot rides on the head.
        slots[Avatar.HeadupSlot].SetParent(bones[HunterRig.Head]);
        slots[Avatar.HeadupSlot].Position = Vector3.UnitY * (Height + 0.1f);
        return slots;
    }
}
