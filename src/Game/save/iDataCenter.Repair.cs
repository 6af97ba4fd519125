namespace Zelko;

// A whole save can still name what the tables do not have: it was edited, or written before a level or a hunter was taken out.
public partial class iDataCenter
{
    /// <summary>Moves whatever would keep a hunt from starting to the nearest thing that exists.</summary>
    /// <remarks>A table that lacks even what a new player has did not load, and is no measure for a save.</remarks>
    public void FitToTables()
    {
        if (m_GameData is not { } tables)
            return;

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
                hunter.nLevel = Replace($"the level of hunter {hunter.nID}", hunter.nLevel, hunter.nLevel < 1 ? 1 : info.nMaxLevel);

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
                m_dictWeapon[id] = Replace($"the level of weapon {id}", level, level < 1 ? 1 : info.GetLvlCount());

        if (m_dictWeapon.Any(weapon => tables.GetWeaponInfo(weapon.Key, weapon.Value) != null))
            return;

        Log.Warning("the save holds no weapon, and gets the first ones");
        GiveFirstWeapons();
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
        UnlockNewLevelConfirm(Replace("the latest level", m_nLatestLevel, wishes.First(id => levels.Get(id) != null)));
    }

    static int Replace(string what, int found, int taken)
    {
        Log.Warning($"{what} cannot be {found}, as the save says; it becomes {taken}");
        return taken;
    }
}
