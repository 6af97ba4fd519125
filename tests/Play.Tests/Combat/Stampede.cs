namespace Zelko.Tests.Combat;

/// <summary>The heaviest fight to be carried: sixty monsters that never fall, and a hunter who turns and fires like twenty.</summary>
sealed class Stampede
{
    public const int Monsters = 60;
    public const int ShotsPerSecond = 200;

    const float Ring = 14;
    const float TurnSpeed = 40;
    const float AimElevation = -10;

    /// <summary>Raptors, spitters, threehorns, skywings and clubtails.</summary>
    static readonly int[] Herd = [1, 1, 2, 1, 11, 2, 21, 1, 31, 41];

    readonly iGameSceneBase battle;
    readonly CCharUser user;
    float shotsDue;

    public Stampede(iGameSceneBase battle)
    {
        (this.battle, user) = (battle, battle.GetUser()!);
        battle.m_MGManager.Clear();
        battle.ClearNPC();
        for (int i = 0; i < Monsters; i++)
        {
            var place = Navigation.Nearest(Bearing.Direction(360f * i / Monsters, 0) * Ring) ?? Vector3.Zero;
            battle.AddMob(Herd[i % Herd.Length], 1, MyUtils.GetUID(), place, Vector3.UnitZ);
        }
    }

    public int Shots { get; private set; }

    /// <summary>In how many frames a monster was hurt, and in how many the hunter was.</summary>
    public (int Monsters, int Hunter) HurtFrames { get; private set; }

    public void Step(float seconds)
    {
        Input.Feed.Set(Key.MouseRight, true);
        Input.Feed.MoveMouse(new(TurnSpeed * seconds / MouseLook.DegreesPerCount, 0));
        if (Camera.Main is { } camera)
            Input.Feed.MoveMouse(new(0, (AimElevation - Bearing.Elevation(camera.Node.Forward)) / 2 / MouseLook.DegreesPerCount));
        var weapon = user.GetWeapon()!;
        weapon.FullBullet();
        // Under so many blows the hunter would never stop reeling.
        user.m_bHurting = user.m_bBeatBack = false;
        for (shotsDue += ShotsPerSecond * seconds; shotsDue >= 1; shotsDue--)
        {
            weapon.Update(user, weapon.CurWeaponLvlInfo!.fShootSpeed);
            weapon.Fire(user);
        }
        Shots += weapon.BulletNumMax - weapon.BulletNum;
        Loop.Step(seconds);
        HealAll();
    }

    void HealAll()
    {
        bool anyHurt = false;
        foreach (var mob in battle.GetMobEnumerator())
            anyHurt |= Heal(mob);
        HurtFrames = (HurtFrames.Monsters + (anyHurt ? 1 : 0), HurtFrames.Hunter + (Heal(user) ? 1 : 0));
    }

    static bool Heal(CCharBase actor)
    {
        const float Life = 1e6f;
        bool wasHurt = actor.m_fHP < Life;
        actor.m_fHP = actor.m_fHPMax = Life;
        return wasHurt;
    }
}
