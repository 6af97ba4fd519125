namespace Zelko.Content;

/// <summary>What lies about to be picked up, and what a hunter wears on the back in place of the pack.</summary>
static class ItemTemplates
{
    /// <summary>Where a carried egg stands, from the bone of the back.</summary>
    public static readonly Vector3 CarriedEgg = new(0, -0.24f, -0.22f);

    const string Folder = "Artist/Model/Items/";
    const string CoinSound = "UI_Coin_get";
    const float AbsorbDistance = 3;
    const float NestReach = 1.1f;
    const float FarDistance = 9;

    /// <summary>What leaps past the lens nearer than this would look as large as the hunter; what lies in view is farther away.</summary>
    const float NearestLoot = 3;

    /// <summary>Lighter loot would be thrown as high as the trees, and rain past the crosshair.</summary>
    const float LootMass = 1.7f;

    [Template(Folder + "Egg")]
    static SceneNode Egg()
    {
        var egg = Item("Egg", "egg", radius: 0.4f, new iItemDynamic { isHasScreenTip = true, m_fBumpSpeed = 1.5f });
        egg.Find("Entity")!.Add(new CarriedPlace { Offset = CarriedEgg });

        // Whoever steps into the nest on the run has the egg.
        egg.Add(new SphereCollider { Radius = NestReach, IsTrigger = true });
        return Ringed(SimplerFromAfar(egg, ItemShapes.FarEggName));
    }

    [Template(Folder + "Gold")]
    static SceneNode Gold() => SimplerFromAfar(Loot("Gold", "gold", CoinSound), ItemShapes.FarCoinName);

    [Template(Folder + "Crystal")]
    static SceneNode Crystal() => Loot("Crystal", "crystal", CoinSound);

    [Template(Folder + "Material")]
    static SceneNode Material() => Ringed(Loot("Material", "material", "UI_Material_get"));

    [Template("Artist/Model/BackPack/BackBag")]
    static SceneNode Bag()
    {
        var bag = new SceneNode("BackBag");
        BakedModel.Show("Entity", bag, ItemShapes.Folder + "bag");
        return bag;
    }

    [Template("Artist/Model/BackPack/BackPackFly")]
    static SceneNode Jetpack()
    {
        // The game tips the jetpack forward by a right angle as it straps it on.
        var root = new SceneNode("BackPackFly");
        var body = BakedModel.Show("Dummy01", root, ItemShapes.Folder + "jetpack");
        body.LocalEulerAngles = new(-90, 0, 0);
        var thrusters = BakedModel.Show("Dummy03", body, ItemShapes.Folder + "thrusters");
        thrusters.LocalPosition = new(0, -0.18f, -0.12f);
        _ = new SceneNode("Dummy04", thrusters) { LocalPosition = -Vector3.UnitY * 0.11f, LocalEulerAngles = new(90, 0, 0) };

        root.Add<Animation>()
            .Add(Swivel("attack", 8, 0))
            .Add(Swivel("front", 35, 0))
            .Add(Swivel("left", 12, 16))
            .Add(Swivel("right", 12, -16));
        return root;
    }

    /// <summary>The nozzles tremble, turned so many degrees to the back and to the right.</summary>
    static Clip Swivel(string name, float back, float right)
    {
        var keys = ClipTrack.Keys(8, cycle => Maths.Euler(back + 2 * Shaping.Wave(cycle), 0, right + Shaping.Wave(2 * cycle)));
        return new Clip(name, 0.4f, new ClipTrack("Dummy01/Dummy03", Rotations: keys)) { Wrap = WrapMode.Loop };
    }

    static SceneNode Loot(string name, string shape, string sound)
    {
        var loot = Item(name, shape, radius: 0.2f, new iItemDynamic { sAudio = sound, fAbsorbDistance = AbsorbDistance });
        loot.Get<Body>()!.Mass = LootMass;
        var model = loot.GetBelow<MeshRenderer>()!;
        (model.GivesWay, model.SharedMaterial![Shaders.VeilName]) = (true, Shaders.ThinVeil);
        model.MinDistance = NearestLoot;
        var turns = ClipTrack.Keys(8, cycle => Maths.Euler(0, 360 * cycle, 0));
        var spin = new Clip("spin", 1.6f, new ClipTrack("", Rotations: turns)) { Wrap = WrapMode.Loop };
        loot.Find("Entity")!.Add(new Animation { PlaysByItself = true }).Add(spin);
        return loot;
    }

    static SceneNode Item(string name, string shape, float radius, iItemDynamic item)
    {
        var root = new SceneNode(name) { Layer = PhysicLayer.LayerItem };
        BakedModel.Show("Entity", root, ItemShapes.Folder + shape);
        root.Add(new SphereCollider { Radius = radius, Center = Vector3.UnitY * radius });
        root.Add<Body>();
        root.Add(item);
        return root;
    }

    static SceneNode SimplerFromAfar(SceneNode item, string shape)
    {
        var model = item.GetBelow<MeshRenderer>()!;
        (model.FarMesh, model.FarDistance) = (Resources.Mesh(ItemShapes.Folder + shape), FarDistance);
        return item;
    }

    /// <summary>With a ring on the ground where it comes to rest. Coins and crystals have none, as a late fight is full of them.</summary>
    static SceneNode Ringed(SceneNode item)
    {
        var ring = new SceneNode("GroundEffect", item);
        ring.Add(new Particles { Effect = EffectBook.LootGlow });
        item.Get<iItemDynamic>()!.m_GroundEffect = ring;
        return item;
    }
}
