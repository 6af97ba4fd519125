using Zelko.Tests.Flow;

namespace Zelko.Tests;

/// <summary>What weapons, hazards, casts and trees do that takes a started battle, its templates or its point sets.</summary>
public class RunningBattleTests : FlowTest
{
    const int Weapon = 9301;
    const float Blow = 10;
    const float ClipTime = 1;

    [Fact]
    public void AHeldTriggerRestsWhileTheHunterFlinchesAndThenFiresAgain()
    {
        Play();
        var weapon = Arm("type='3' attackmode='6' attackmodevalue='9,60' shootspeed='0.2' capacity='100'");
        weapon.Fire(User);

        User.OnHit(-1);
        StepSeconds(0.3f);
        User.OnHit(-1);
        StepSeconds(0.3f);
        Assert.Equal(99, weapon.BulletNum);

        Assert.True(StepUntil(() => weapon.BulletNum < 99, ClipTime + 0.3f));
    }

    [Fact]
    public void ASwingLandsOnceAtItsMomentAndItsCrescentIsUsedAgain()
    {
        AddTemplate("Artist/Effect/Weapon/swing", root => root.Add<Particles>());
        Play();
        var weapon = Arm("type='1' actiontype='1' attackmode='1' attackmodevalue='3,120,0.4' shootspeed='0.5'");
        var mob = Spawn(User.Pos + User.Dir2D * 2);

        Swing();
        Assert.Equal(RaptorLife, mob.CurHP);
        StepSeconds(0.1f);
        Assert.Equal(RaptorLife - Blow, mob.CurHP);
        var crescent = Scenes.Any<Particles>();
        Assert.NotNull(crescent);

        StepSeconds(1.5f);
        Assert.Equal((RaptorLife - Blow, false), (mob.CurHP, crescent.Node.Active));
        Swing();
        Assert.Same(crescent, Scenes.Any<Particles>());

        void Swing()
        {
            weapon.Fire(User);
            weapon.Stop(User);
            StepSeconds(0.15f);
        }
    }

    [Theory]
    [InlineData(iSceneDamage.kMode.Once, 1)]
    [InlineData(iSceneDamage.kMode.Continue, 3)]
    public void AZoneTakesItsShareOfTheHuntersLifeOnEnteringOrAtItsInterval(iSceneDamage.kMode mode, int hurts)
    {
        Play();
        Zone(mode);

        StepSeconds(2.5f);

        Assert.Equal(HunterLife * (1 - hurts * 0.1f), User.CurHP, 0.01f);
    }

    [Fact]
    public void AVentHurtsOnlyWhileItErupts()
    {
        Resources.Add(VAudioController.EventFolder + "Amb_lava", SceneNode.Template(() => new SceneNode("sound")));
        Play();
        Zone(iSceneDamage.kMode.Continue).Add(new iSparyGagma { m_v2RandomTime = new(2, 2), m_fTime = 0.5f });

        StepSeconds(1.9f);
        Assert.Equal(HunterLife, User.CurHP);
        StepSeconds(2.4f);
        Assert.Equal(HunterLife * 0.9f, User.CurHP, 0.01f);
    }

    [Theory]
    [InlineData(67)]
    [InlineData(24_227)]
    public void AFountainThrowsItsWholeAmountAsCoinsAndReturnsToItsPool(int amount)
    {
        AddTemplate(PrefabPathTable.All[PrefabPath.gold_emitter], root => root.Add<iGoldEmitter>());
        Play(level: "isskyscene='true'");
        var fountain = PrefabManager.GetPoolObject(PrefabPath.gold_emitter, 0)!;

        fountain.Get<iGoldEmitter>()!.Initialize(amount);
        StepSeconds(5);

        Assert.Equal((amount, true), (State.m_nGainGoldInGame, fountain.Get<kwUIPoolObject>()!.isFree));
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(4, 4, 2)]
    public void ADyingMonsterLeavesItsBroodOnceInItsPlaceOrInARing(int count, int born, float distance)
    {
        Play();
        var mother = Spawn(Vector3.Zero);
        mother.SetBehavior(iBehaviorCenter.Ground);
        mother.Property.SetValueBase(kProEnum.Skill_DeathSplitID, Raptor);
        mother.Property.SetValueBase(kProEnum.Skill_DeathSplitCount, count);

        Kill(mother);
        StepSeconds(1);

        Assert.Equal(born, Living.Select(young => young.Pos).Distinct().Count());
        Assert.All(Living, young => Assert.Equal(distance, young.FlatDistanceTo(Vector3.Zero), 0.3f));
    }

    [Fact]
    public void ARunnerThatGetsAwayFreesItsPlaceInTheWave()
    {
        new SceneNode("Navigation").Add(new NavigationArea { Min = new(-40), Max = new(40), FloorLayers = RayMask.Floor });
        Play(waves: Wave(1));
        Assert.True(StepUntil(() => Living.Count == MyUtils.MobNumExpand, 2));
        var runner = Living[0];

        runner.Property.SetValueBase(kProEnum.MoveSpeed, 10);
        runner.SetBehavior(iBehaviorCenter.Runner);

        Assert.True(StepUntil(() => !runner.Alive, 5));
        Assert.Equal((3, 3), (Living.Count, Scene.GetWaveMobNumber(1)));
    }

    static SceneNode Zone(iSceneDamage.kMode mode)
    {
        var zone = new SceneNode("zone") { Layer = PhysicLayer.LayerSpawn, Position = User.Pos };
        zone.Add(new SphereCollider { IsTrigger = true, Radius = 3 });
        zone.Add(new iSceneDamage { m_Mode = mode, m_fInvertal = 1, m_fDamageRate = 10 });
        return zone;
    }

    /// <summary>Gives the hunter clips, and a weapon whose row has these further attributes.</summary>
    static CWeaponBase Arm(string attributes)
    {
        foreach (string clip in HunterClips.For(kCharMoveMode.Ground).Select(info => info.m_sAnimName).Distinct())
            User.Entity.Get<Animation>()!.Add(new Clip(clip, ClipTime));

        Data.m_WeaponCenter.LoadData($"<t><weapon id='{Weapon}' lvl='1' damage='{Blow}' {attributes}/></t>");
        var weapon = CWeaponBase.Create(Data.GetWeaponInfo(Weapon, 1)!.nAttackMode)!;
        weapon.Initialize(Weapon, 1);
        (User.m_curWeapon, User.m_curWeaponLvlInfo) = (weapon, weapon.CurWeaponLvlInfo);
        weapon.Equip(User);
        return weapon;
    }
}
