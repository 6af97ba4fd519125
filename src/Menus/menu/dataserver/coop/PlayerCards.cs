namespace Zelko;

/// <summary>Turns what is known of a player, from the save, the cache or a room, into the record that the co-op menus show.</summary>
static class PlayerCards
{
    static iGameData Data => iGameApp.GetInstance().m_GameData;
    static iDataCenter Save => Data.m_DataCenter;

    /// <summary>The local player's whole profile.</summary>
    public static VUICoopPlayerInfo OfPlayer(string id)
    {
        var player = Named(id, Save.NickName, Save.HunterLvl);
        player.SetTitleID(Save.Title);
        player.SetTitleIDList([.. Save.GetTitleList()]);
        player.SetStatus(Save.Signature);
        AddStanding(player, Save.HunterExp, Save.BeAdmire, Save.SceneProccess);
        if (Save.GetPhoto() is { } photo)
            player.SetTexture(PlayerPhoto.Decode(photo));

        List<int> weapons = [.. Enumerable.Range(0, iMacroDefine.CarryWeaponMax).Select(Save.GetSelectWeapon).Where(weapon => weapon > 0)];
        if (Save.GetCharacter(Save.CurCharID) is { } hunter)
            AddHunter(player, new(hunter.nID, hunter.nLevel, Save.CombatPower, weapons), hunter.nLevel, Outfit.Of(Save));
        return player;
    }

    public static VUICoopPlayerInfo OfCard(CNameCardInfo card)
    {
        var player = Named(card.m_sID, card.m_sNickName, card.m_nHunterLvl);
        player.SetTitleID(card.m_nTitle);
        player.SetStatus(card.m_sSignature);
        player.SetAllRanking(card.m_nRank);
        AddStanding(player, card.m_nHunterExp, card.m_nBeAdmired, card.m_fSceneProccess);
        if (card.GetPhoto() is { } photo)
            player.SetTexture(photo);

        // A card does not tell the level of its hunter.
        var pack = card.m_NCPack;
        var outfit = new Outfit(pack.head, pack.upper, pack.lower, pack.headup, pack.neck, pack.bracelet);
        AddHunter(player, new(card.m_nRoleID, card.m_nHunterLvl, card.m_nCombatPower, card.m_ltWeapon), rowLevel: 1, outfit);
        return player;
    }

    public static VUICoopPlayerInfo OfMember(CGameNetManager.CNetUserInfoBase member)
    {
        var player = Named(member.m_sDeivceId, member.m_sName, member.m_nHunterLvl);
        player.SetTitleID(member.m_nTitle);
        player.SetStatus(member.m_sSignature);

        var outfit = new Outfit(
            member.m_nAvatarHead, member.m_nAvatarUpper, member.m_nAvatarLower,
            member.m_nAvatarHeadup, member.m_nAvatarNeck, member.m_nAvatarBracelet);
        var hunter = new VUICoopRoleInfo(member.m_nCharID, member.m_nCharLvl, member.m_nCombatPower, [.. member.m_arrWeapon]);
        AddHunter(player, hunter, member.m_nCharLvl, outfit);
        return player;
    }

    /// <summary>A row of a ranking, without its place; the player's card counts for more than the line.</summary>
    public static VUICoopPlayerInfo OfLine(CRankInfo line) => Data.m_DataCenterNet.GetNameCardInfo(line.m_sID) is { } card
        ? Row(line.m_sID, card.m_sNickName, card.m_nHunterLvl, card.m_nCombatPower, card.m_nBeAdmired)
        : Row(line.m_sID, line.m_sNickName, line.m_nHunterLevel, line.m_nCombatPower, line.m_nBeAdmired);

    public static VUICoopPlayerInfo OwnLine(string id) => Row(id, Save.NickName, Save.HunterLvl, Save.CombatPower, Save.BeAdmire);

    static VUICoopPlayerInfo Row(string id, string name, int hunterLevel, int power, int likes)
    {
        var row = Named(id, name, hunterLevel);
        row.SetLikes(likes);
        row.SetRoleInfo(new VUICoopRoleInfo(nRoleRating: power));
        return row;
    }

    static VUICoopPlayerInfo Named(string id, string name, int hunterLevel)
    {
        var player = new VUICoopPlayerInfo();
        player.SetID(id);
        player.SetName(name);
        player.SetHunterLV(hunterLevel);
        return player;
    }

    static void AddStanding(VUICoopPlayerInfo player, int experience, int likes, float percentDone)
    {
        player.SetLikes(likes);
        player.SetProgress(percentDone / 100);

        // The ladder counts from 0, so this is the rung above the player's. Whoever stands on the last has gone the whole way.
        int way = Data.m_HunterCenter.Get(player.hunter_level)?.m_nExp ?? 0;
        player.SetHunterExp(Data.m_HunterCenter.IsTop(player.hunter_level) ? way : experience);
        player.SetHunterUpdateExp(way);
    }

    /// <summary>A hunter whom the table lacks is left out.</summary>
    static void AddHunter(VUICoopPlayerInfo player, VUICoopRoleInfo hunter, int rowLevel, Outfit outfit)
    {
        if (Data.GetCharacterInfo(hunter.role_id, rowLevel) is not { } row)
            return;

        hunter.SetLook(row.nModel, outfit.On(row));
        player.SetRoleInfo(hunter);
    }
}
