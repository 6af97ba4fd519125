namespace Zelko;

// Friends, titles, kill counts, the photo and the player's own name card.
public partial class iDataCenter
{
    readonly List<int> m_ltTitle = [];
    readonly Dictionary<int, int> m_dictKillMonster = [];
    readonly Dictionary<int, int> m_dictWorldMonsterKill = [];
    List<string> m_ltFriends = [];
    byte[]? m_Photo;

    public void AddFriend(string? sID)
    {
        if (!string.IsNullOrEmpty(sID))
            AddNew(m_ltFriends, sID);
    }

    public void DelFriend(string? sID) => m_ltFriends.Remove(sID ?? "");

    /// <summary>The friends, each once: whoever holds the list may have added to it.</summary>
    public List<string> GetFriends() => m_ltFriends = [.. m_ltFriends.Distinct()];

    public void ClearFriends() => m_ltFriends.Clear();

    public bool IsFriend(string? sID) => !string.IsNullOrEmpty(sID) && m_ltFriends.Contains(sID);

    public void AddTitle(int nID) => AddNew(m_ltTitle, nID);

    public void DelTitle(int nID) => m_ltTitle.Remove(nID);

    /// <summary>Whether a title is earned.</summary>
    public bool GetTitle(int nID) => m_ltTitle.Contains(nID);

    public List<int> GetTitleList() => m_ltTitle;

    /// <summary>The kills of a monster over the player's whole life.</summary>
    public int GetKillMonster(int nID) => m_dictKillMonster.GetValueOrDefault(nID);

    public void SetkillMonster(int nID, int nCount) => m_dictKillMonster[nID] = nCount;

    public void AddKillMonster(int nID, int nCount) => SetkillMonster(nID, GetKillMonster(nID) + nCount);

    /// <summary>Today's kills of a world monster.</summary>
    public int GetWorldMonsterKill(int nID) => m_dictWorldMonsterKill.GetValueOrDefault(nID);

    public void SetWorldMonsterKill(int nID, int nCount) => m_dictWorldMonsterKill[nID] = nCount;

    public void AddWorldMonsterKill(int nID, int nCount) => SetWorldMonsterKill(nID, GetWorldMonsterKill(nID) + nCount);

    /// <summary>The photo as PNG.</summary>
    public byte[]? GetPhoto() => m_Photo;

    public void SetPhoto(Texture? texture)
    {
        if (texture != null)
            m_Photo = PlayerPhoto.Fit(texture).ToPng();
    }

    /// <summary>Takes the photo from a picture file; bytes that are no picture leave no photo.</summary>
    public void SetPhoto(byte[]? bytes)
    {
        if (bytes != null)
            m_Photo = PlayerPhoto.Decode(bytes)?.ToPng();
    }

    /// <summary>Fills a card with the player's profile and the two ids that the login confirmed.</summary>
    public bool GenerateNameCard(CNameCardInfo? card)
    {
        if (card == null)
            return false;

        card.m_sID = iServerSaveData.GetInstance().CurDeviceId;
        card.m_sGCAccount = iServerSaveData.GetInstance().CurGameCenterId;
        card.m_sNickName = NickName;
        card.m_nTitle = Title;
        card.SetPhoto(m_Photo);
        FillStanding(card.m_NCPack);
        FillLook(card.m_NCPack);
        return true;
    }

    void FillStanding(CNCPack pack)
    {
        pack.lvl = HunterLvl;
        pack.exp = HunterExp;
        pack.power = CombatPower;
        pack.rank = Rank;
        pack.admire = BeAdmire;
        pack.gold = Gold;
        pack.crystal = Crystal;
        pack.proc = SceneProccess;
        pack.sign = Signature;
    }

    void FillLook(CNCPack pack)
    {
        pack.roleid = CurCharID;
        pack.head = AvatarHead;
        pack.upper = AvatarUpper;
        pack.lower = AvatarLower;
        pack.headup = AvatarHeadup;
        pack.neck = AvatarNeck;
        pack.bracelet = AvatarWrist;
        pack.weapon = m_arrSelectWeapon;
    }

    void ClearSocial()
    {
        m_ltFriends.Clear();
        m_dictKillMonster.Clear();
        m_dictWorldMonsterKill.Clear();
        m_ltTitle.Clear();
        m_ltTitle.Add(FirstTitle);
    }
}
