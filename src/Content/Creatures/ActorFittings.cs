namespace Zelko.Content;

/// <summary>Fits a figure out for battle: its actor with the places it asks for, and the components that its clips call.</summary>
static class ActorFittings
{
    // As a share of the height: a giant is seen from below, and its head would hide behind a life bar that hung close above it.
    const float HeadUpGap = 0.22f;

    const float BlinkSeconds = 0.6f;
    const float GrubBlotSize = 1.7f;

    static readonly Vector4 OwnLight = new(0.5f, 0.42f, 0.3f, 0.5f);

    /// <summary>The components that clips can call, and the place at which each shows its effect.</summary>
    static readonly (Func<_iAnimEventBase> Make, string Place)[] Showers =
    [
        (() => new iRoar(), "Mouth"),
        (() => new iSpurt(), "Spout"),
        (() => new iHeadHitGround(), "Blow"),
        (() => new iThrowStone(), "Blow"),
        (() => new iStegosaurusSkill(), "Blow"),
        (() => new iStepEffectLeft(), "toe.L"),
        (() => new iStepEffectRight(), "toe.R"),
        (() => new iPee(), "Belly"),
        (() => new iDeath(), "Entity"),
        (() => new iWalkDustLeft(), "Entity"),
        (() => new iWalkDustRight(), "toe.R"),
        (() => new iSighEffect(), "Nostrils"),
        (() => new iBlink(), "Entity"),
        (() => new iBlinkTrail { m_fTime = BlinkSeconds }, "Body"),
        (() => new iRecoverSkill(), "Entity"),
        (() => new iPterodactylBossRush01(), "Body"),
        (() => new iDigSkill(), "Entity"),
        (() => new iSlashTail(), "Entity"),
        (() => new iRecoverSkillDeath(), "Entity"),
        (() => new iRecoverSkillRevive(), "Entity"),
        (() => new iDeathBoom(), "Body"),
        (() => new iPterodactylBossAttack01(), "Body"),
        (() => new iPterodactylBossAttack02(), "Entity"),
        (() => new iPterodactylBossAttack03(), "Entity"),
    ];

    public static void Add(Figure figure, CCharMob actor)
    {
        var body = figure.Body;
        float scale = figure.Creature.Scale;
        var head = body.Skull.At(0.3f).Ring.Center;
        var headUp = new Vector3(0, figure.Height * (1 + HeadUpGap), (head.Z - body.Pivot) * scale / 2);
        _ = new SceneNode("HeadUp", figure.Root) { LocalPosition = headUp };

        AddPlaces(figure, actor);
        AddShowers(figure);
        SetOffFromGround(figure, actor);
        if (body.Carriage == Carriage.Grub)
            FitGrub(figure);
        figure.Entity.Add(new iRushEffect { m_Node = actor.m_ModelBody, m_fTime = 0 });
        figure.Entity.Add(new iGrendakAudioController { m_bBoss = figure.Creature.IsBoss });
        actor.m_AudioController = figure.Entity.Add<VAudioController>();
        actor.m_BlackGear = figure.Creature.IsBoss ? AddBlackGear(figure) : null;

        // Long bodies need more room than their width, and wings more than the body.
        actor.m_fBodyRadius = scale * (body.Carriage == Carriage.Flyer ? 1.4f : body.Girth + 0.08f * body.Trunk.Length);
        actor.m_fSnout = scale * (body.Skull.PointAt(0.9f, 0, -1).Z - body.Pivot);
        figure.Root.Layer = PhysicLayer.LayerMob;
        figure.Root.Add(actor);
    }

    static void AddPlaces(Figure figure, CCharMob actor)
    {
        var body = figure.Body;
        var (hips, chest) = (body.Skeleton[body.Hips].Rest, body.Skeleton[body.Chest].Rest);
        var middle = (hips + chest) / 2;
        var mouth = body.Skull.PointAt(0.9f, 0, -1);
        var eye = body.RightEye with { X = body.RightEye.X * 1.12f };

        actor.m_ModelHead = figure.Attach("Head", body.Head, body.Skull.At(0.4f).Ring.Center);
        actor.m_ModelMouse = figure.Attach("Mouth", body.Head, mouth);
        actor.m_ModelBody = actor.m_BloodEffectPos = figure.Attach("Body", body.Hips, middle);
        actor.m_ModelBodyDown = figure.Attach("Belly", body.Hips, hips - Vector3.UnitY * body.Girth);
        actor.m_ModelBack = figure.Attach("Back", body.Hips, middle + Vector3.UnitY * body.Girth);
        actor.m_EyeRight = figure.Attach("EyeRight", body.Head, eye);
        actor.m_EyeLeft = figure.Attach("EyeLeft", body.Head, eye.Mirrored());

        // Venom is spurted along its node's up axis.
        _ = new SceneNode("Spout", actor.m_ModelMouse) { LocalEulerAngles = new Vector3(90, 0, 0) };

        // A snort leaves against the sum of its node's up and right axes, and begins a good way along.
        _ = new SceneNode("Nostrils", actor.m_ModelMouse)
        {
            LocalRotation = Maths.Look(Vector3.UnitX, new Vector3(0, 1, -1).Unit()),
            LocalPosition = -Vector3.UnitZ * iSighEffect.Lead / figure.Creature.Scale,
        };

        // What pounds the ground: the tyrant's skull, the ridgeback's fists, the others' fore feet.
        var (striker, blow) = body is Tyrant ? (body.Head, mouth) : (body.Chest, Vector3.UnitZ * (chest.Z + body.Girth * 1.5f));
        _ = figure.Attach("Blow", striker, blow);
    }

    // The ink tells on bright ground and the light on dark, so a monster is seen in every place and at every hour.
    static void SetOffFromGround(Figure figure, CCharMob actor)
    {
        var skin = figure.Entity.GetBelow<SkinnedRenderer>()!;
        skin.SharedMaterial!["_OwnLight"] = OwnLight;
        figure.Root.Add(new MonsterOutline { Monster = actor, Skin = skin });
    }

    // It hovers, and the sun's shadow does not tell how near it has come. Shot, it drops. Its remains take themselves away.
    static void FitGrub(Figure figure)
    {
        figure.Entity.Add(Blots.Of(Blots.Shade, GrubBlotSize)).m_v3Offset.Y -= figure.Body.Lift;
        figure.Entity.Add<iEntityDrop>();
        var remains = figure.Entity.Get<iDeath>()!;
        (remains.m_Node, remains.m_fTime) = (figure.Root, 0);
    }

    static void AddShowers(Figure figure)
    {
        var clips = figure.Entity.Get<Animation>()!.States.Select(state => state.Clip!);
        var called = clips.SelectMany(clip => clip.Events).Select(call => call.Method.Split('_')[0]).ToHashSet();
        foreach (var (make, place) in Showers)
            if (make() is var shower && called.Contains(shower.GetType().Name))
                figure.Entity.Add(shower).m_Node = figure.Entity.Tree.First(node => node.Name == place);

        figure.Entity.Get<iStepEffectLeft>()?.nPrefabID = figure.Creature.StepEffect!.Value;
        figure.Entity.Get<iStepEffectRight>()?.nPrefabID = figure.Creature.StepEffect!.Value;
    }

    static SceneNode AddBlackGear(Figure figure)
    {
        var gear = new SceneNode("BlackGear", figure.Entity) { Active = false };
        gear.Add(new SkinnedRenderer
        {
            Mesh = Resources.Mesh(figure.Creature.GearMeshPath),
            Bones = [.. figure.Joints],
            SharedMaterial = new Material(Shaders.Actor) { ["_FlashColor"] = new Vector4(0.85f, 0.6f, 1, 0) },
            GivesWay = true,
            Bearer = figure.Entity.GetBelow<SkinnedRenderer>(),
        });
        gear.Add(new Particles { Effect = EffectBook.DarkFog });
        return gear;
    }
}
