namespace Zelko;

// The ring that spreads the monsters which attack this actor at close range.
public partial class CCharBase
{
    const float MeleeRingRadius = 10;

    /// <summary>An attacker and the level direction from the actor to its place in the ring.</summary>
    public record struct ComInfo(int uid, Vector3 dir);

    public readonly List<int> m_ltMeleeAttaker = [];
    public readonly List<ComInfo> m_ltCom = [];
    public bool m_bUpdateMeleePos;

    public void AddMeleeAttacker(int nUID)
    {
        if (m_ltMeleeAttaker.Contains(nUID))
            return;

        m_ltMeleeAttaker.Add(nUID);
        m_bUpdateMeleePos = true;
    }

    public void DelMeleeAttacker(int nUID) => m_ltMeleeAttaker.Remove(nUID);

    /// <summary>After an attacker has joined, lets all but the middle one glide to their places.</summary>
    public void UpdateMelleAttackerPos(float deltaTime)
    {
        if (m_ltMeleeAttaker.Count < 2 || !m_bUpdateMeleePos)
            return;

        m_bUpdateMeleePos = false;
        ReCompositor();
        for (int i = 0; i < m_ltCom.Count; i++)
        {
            if (i == m_ltCom.Count / 2 || m_GameScene?.GetMob(m_ltCom[i].uid) is not { } mob || mob.GetMobInfo() is not { } row)
                continue;

            var place = Pos with { Y = mob.Pos.Y } + m_ltCom[i].dir * row.fMeleeRange;
            mob.m_FixPos.FixPos(mob.Pos, place, 1);
        }
    }

    /// <summary>Sorts the near attackers by direction and spreads them outward from the middle one.</summary>
    public void ReCompositor()
    {
        m_ltCom.Clear();
        foreach (int uid in m_ltMeleeAttaker)
            if (m_GameScene?.GetMob(uid) is { } mob)
                JoinRing(uid, (mob.Pos - Pos) with { Y = 0 });

        int middle = m_ltCom.Count / 2;
        for (int i = middle - 1; i >= 0; i--)
            KeepApart(i, side: -1);
        for (int i = middle + 1; i < m_ltCom.Count; i++)
            KeepApart(i, side: 1);
    }

    void JoinRing(int uid, Vector3 offset)
    {
        if (offset.Length() > MeleeRingRadius)
            return;

        var direction = Maths.Normal(offset);
        int index = 0;
        while (index < m_ltCom.Count && Vector3.Cross(direction, m_ltCom[index].dir).Y < 0)
            index++;
        m_ltCom.Insert(index, new ComInfo(uid, direction));
    }

    /// <summary>Moves an entry outward when it is too near its inner neighbour, or on the wrong side of it.</summary>
    void KeepApart(int index, int side)
    {
        var own = m_ltCom[index].dir;
        var inner = m_ltCom[index - side].dir;
        bool wrongSide = Vector3.Cross(own, inner).Y * side > 0;
        if (!wrongSide && Vector3.Dot(own, inner) <= iMacroDefine.MeleeAngleCos)
            return;

        var turn = Maths.Euler(0, side * iMacroDefine.MeleeAngle, 0);
        m_ltCom[index] = m_ltCom[index] with { dir = Vector3.Transform(inner, turn) };
    }
}
