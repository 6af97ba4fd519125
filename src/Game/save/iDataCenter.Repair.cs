namespace Zelko;

// A whole save can still name what the tables do not have: it was edited, or written before a level or a hunter was taken out.
public partial class iDataCenter
{
    /// <summary>What stands in memory for a level or a weapon of the save that these tables do not have. A server's may.</summary>
    sealed record Substitute(Func<int> Read, Action<int> Write, int Saved, int Taken)
    {
        public bool Stands => Read() == Taken;
    }

    readonly List<Substitute> m_ltSubstitute = [];

    /// <summary>Moves whatever would keep a hunt from starting to the nearest thing that exists.</summary>
    /// <remarks>A table that lacks even what a new player has did not load, and is no measure for a save.</remarks>
    public void FitToTables()
    {
        if (m_GameData is not { } tables)
            return;

        foreach (var substitute in m_ltSubstitute.Where(substitute => substitute.Stands))
            substitute.Write(substitute.Saved);
        m_ltSubstitute.Clear();

        if (tables.GetCharacterInfo(FirstHunter) != null)
            FitHunters(tables);
        if (tables.GetWeaponInfo(FirstRangedWeapon) != null)
            FitWeapons(tables);

        // An older version numbered its levels otherwise, and the migration needs those numbers.
        if (tables.GetGameLevelInfo(FirstLevel) != null && m_sGameVersion == iMacroDefine.sGameVersion)
            FitCampaign(tables.m_GameLevelCenter);
    }

    void FitHunters(iGameData tables)
    {
        foreach (var hunter in m_dictCharSaveInfo.Values.Where(hunter => hunter.nLevel != NotBought))
            if (tables.GetCharacterInfo(hunter.nID) is { } info && info.Get(hunter.nLevel) == null)
                FitLevel($"the level of hunter {hunter.nID}", info.nMaxLevel, () => hunter.nLevel, level => hunter.nLevel = level);

        if (CanHunt(m_nCurCharID))
            return;

        m_nCurCharID = Replace("the chosen hunter", m_nCurCharID, FirstHunter);
        if (!CanHunt(FirstHunter))
            SetCharacter(FirstHunter, 1, 0);

        bool CanHunt(int id) => GetCharacter(id) is { } hunter && tables.GetCharacterInfo(id, hunter.nLevel) != null;
    }

    void FitWeapons(iGameData tables)
    {
        foreach (var (id, level) in m_dictWeapon.Where(weapon => weapon.Value != NotBought).ToList())
            if (tables.GetWeaponInfo(id) is { } info && info.Get(level) == null)
                FitLevel($"the level of weapon {id}", info.GetLvlCount(), () => m_dictWeapon[id], fit => m_dictWeapon[id] = fit);

        if (!m_dictWeapon.Any(weapon => tables.GetWeaponInfo(weapon.Key, weapon.Value) != null))
        {
            Log.Warning("the save holds no weapon, and gets the first ones");
            GiveFirstWeapons();
        }

        // With bare hands nobody could hunt.
        foreach (var (slot, first) in FirstWeaponSlots.Index())
            if (GetSelectWeapon(slot) is not EmptySlot and var found && tables.GetWeaponInfo(found) == null)
            {
                SetSelectWeapon(slot, Replace($"the weapon in slot {slot}", found, HasSelectWeapon(first) ? EmptySlot : first));
                m_ltSubstitute.Add(new(() => GetSelectWeapon(slot), id => SetSelectWeapon(slot, id), found, GetSelectWeapon(slot)));
            }
    }

    void FitCampaign(iGameLevelCenter levels)
    {
        // In a campaign that has grown, the same hunts are a smaller share.
        int lastWon = levels.GetDataGroup().Values.SelectMany(area => area.ltLevelList).LastOrDefault(IsLevelPassed, -1);
        if (lastWon != -1)
            m_fSceneProccess = Math.Min(m_fSceneProccess, levels.GetProccess(lastWon));
        if (levels.Get(m_nLatestLevel) != null)
            return;

        int[] wishes = [levels.GetNextLevel(lastWon), lastWon, FirstLevel];
        var (found, isWon) = (m_nLatestLevel, m_bUnLockLevel);
        UnlockNewLevelConfirm(Replace("the latest level", found, wishes.First(id => levels.Get(id) != null)));
        m_ltSubstitute.Add(new(
            () => m_nLatestLevel, id => (m_nLatestLevel, m_bUnLockLevel) = (id, isWon && id == found), found, m_nLatestLevel));
    }

    void FitLevel(string what, int highest, Func<int> read, Action<int> write)
    {
        int found = read();
        write(Replace(what, found, found < 1 ? 1 : highest));
        if (found > highest)
            m_ltSubstitute.Add(new(read, write, found, highest));
    }

    static int Replace(string what, int found, int taken)
    {
        Log.Warning($"{what} cannot be {found}, as the save says; it becomes {taken}");
        return taken;
    }
}
