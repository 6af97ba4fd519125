namespace Zelko;

// The buff slots. A buff's attribute entries are not applied here: the attribute set reads them from the slots.
public partial class CCharBase
{
    const int NoSlot = -1;

    public readonly iBuffData[] m_Buff = [.. Enumerable.Range(0, iMacroDefine.BuffNumMax).Select(_ => new iBuffData())];

    readonly iGameLogic.HitInfo m_BuffHit = new();

    public iBuffData? GetBuffBySlot(int nSlot) => nSlot >= 0 && nSlot < m_Buff.Length ? m_Buff[nSlot] : null;

    /// <summary>Whether the actor keeps a buff for that many seconds more.</summary>
    public bool HasBuffFor(int nID, float fTime) =>
        Array.Exists(m_Buff, buff => buff.m_nID == nID && (buff.m_fTime <= 0 || buff.m_fTime >= fTime));

    /// <summary>
    /// Puts a buff into the slot its row names, unless one of a higher priority is there; a time of 0 or less lasts until removed.
    /// Returns the slot, or -1.
    /// </summary>
    public int AddBuff(int nID, float fTime, int nFromSkill = -1)
    {
        if (m_GameData.GetBuffInfo(nID) is not { } row || GetBuffBySlot(row.nSlot) is not { } buff)
            return NoSlot;
        if (!buff.IsEmpty && buff.m_nPriority > row.nPriority)
            return NoSlot;

        // A buff that is replaced leaves without its removal effect and sound.
        EndLastingShow(buff);
        buff.Fill(row, fTime, nFromSkill);
        buff.EffectAdd(row.arrEffAdd[0], GetBone(row.arrEffAdd[1]));
        buff.EffectHold(row.arrEffHold[0], GetBone(row.arrEffHold[1]));
        PlayAudio(row.sAudioEffAdd);
        PlayAudio(row.sAudioEffHold);
        buff.m_sAudio = row.sAudioEffHold;

        if (row.fEffectTime <= 0)
            RunBuffFunctions(row);
        m_bUpdateProBuff = true;
        if (Developer.Mode)
            iGameApp.GetInstance().ScreenLog($"add buff {nID} for {fTime}s");
        return row.nSlot;
    }

    public void DelBuffBySlot(int nSlot)
    {
        if (GetBuffBySlot(nSlot) is not { IsEmpty: false } buff)
            return;

        if (m_GameData.GetBuffInfo(buff.m_nID) is { } row)
        {
            buff.EffectAdd(row.arrEffDel[0], GetBone(row.arrEffDel[1]));
            PlayAudio(row.sAudioEffDel);
        }

        EndLastingShow(buff);
        if (Developer.Mode)
            iGameApp.GetInstance().ScreenLog($"del buff {buff.m_nID}");
        buff.m_nID = 0;
        m_bUpdateProBuff = true;
    }

    /// <summary>Removes the buff from the first slot that holds it.</summary>
    public void DelBuffByID(int nID)
    {
        for (int slot = 0; slot < m_Buff.Length; slot++)
        {
            if (m_Buff[slot].m_nID != nID)
                continue;

            DelBuffBySlot(slot);
            return;
        }
    }

    public void RemoveAllBuff()
    {
        for (int slot = 0; slot < m_Buff.Length; slot++)
            DelBuffBySlot(slot);
    }

    /// <summary>Runs the timed buffs down. One that expires still gets its last periodic run.</summary>
    public void UpdateBuff(float deltaTime)
    {
        for (int slot = 0; slot < m_Buff.Length; slot++)
        {
            var buff = m_Buff[slot];
            if (buff.IsEmpty || buff.m_fTime <= 0)
                continue;

            buff.m_fTime -= deltaTime;
            if (buff.m_fTime <= 0)
                DelBuffBySlot(slot);
            if (buff.m_curBuffInfo is { } row && buff.CountPeriod(row.fEffectTime, deltaTime))
                RunBuffFunctions(row);
        }
    }

    void EndLastingShow(iBuffData buff)
    {
        buff.EffectClear();
        StopAudio(buff.m_sAudio);
        buff.m_sAudio = "";
    }

    void RunBuffFunctions(CBuffInfo row) =>
        m_GameScene?.GetGameLogic().CaculateFunc(this, this, row.arrFunc, row.arrValueX, row.arrValueY, m_BuffHit);
}
