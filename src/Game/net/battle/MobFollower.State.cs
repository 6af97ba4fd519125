namespace Zelko;

// What the copy is. A boss changes its AI and its armour by the master's word alone. Any copy loses life, lies down and rises by itself, as
// it hears of the hits; but a standstill can keep it from that for good, so a difference that lasts is mended.
public sealed partial class MobFollower
{
    /// <summary>A report that comes at another pace may be from before what has happened here since the last.</summary>
    const float MostJitter = 0.5f;

    /// <summary>What the copy was after the last report, and when that came.</summary>
    nmsg_mob_state? seen;
    float toldAt;

    public void Resemble(nmsg_mob_state master)
    {
        if (mob is CCharBoss boss)
        {
            boss.FollowAI(master.m_nAI);
            if (nmsg_mob_state.Of(boss).IsArmoured != master.IsArmoured)
                Wear(boss, master);
        }

        // After a standstill they come in a heap.
        bool isTimely = Math.Abs(Clock.Real - toldAt - MobHerald.StatePause) < MostJitter;
        if (isTimely && seen != null)
            Mend(seen, nmsg_mob_state.Of(mob), master);
        (seen, toldAt) = (nmsg_mob_state.Of(mob), Clock.Real);
    }

    static void Wear(CCharBoss boss, nmsg_mob_state master)
    {
        boss.ChangeBlack(master.IsArmoured, master.m_fArmourMax);
        boss.AddBlackDmg(master.m_fArmour - master.m_fArmourMax);

        // What has felled it here has met the armour there.
        if (master.IsArmoured && boss.IsDown)
            boss.AddHP(master.m_fLife);
    }

    // What has changed here since the last report may be ahead of this one, and waits for the next. Only less life is right at once, as
    // every hit that the master knows of has been heard of here.
    void Mend(nmsg_mob_state before, nmsg_mob_state now, nmsg_mob_state master)
    {
        if (now.m_bMoribund != master.m_bMoribund && now.m_bMoribund == before.m_bMoribund)
            Lie(master);
        if (now.m_bMoribund == master.m_bMoribund && (now.m_fLife > master.m_fLife || now.m_fLife == before.m_fLife))
            mob.m_fHP = Math.Clamp(master.m_fLife, 0, mob.MaxHP);
        if (now.m_fArmour != master.m_fArmour && now.m_fArmour == before.m_fArmour)
            (mob as CCharBoss)?.AddBlackDmg(master.m_fArmour - now.m_fArmour);
    }

    void Lie(nmsg_mob_state master)
    {
        if (master.m_bMoribund)
            mob.SetMoribund(true, master.m_fLife, mob.Property.GetValue(kProEnum.Skill_MoribundTime));
        else
            Rise();
    }

    void Rise()
    {
        mob.SetMoribund(false, 0, 0);
        mob.Revive(mob.MaxHP);
    }
}
