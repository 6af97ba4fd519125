namespace Zelko;

/// <summary>The public profile of one player.</summary>
public class CNameCardInfo
{
    const int MaxShownPower = 99999;

    public string m_sID = "";
    public string m_sGCAccount = "";
    public string m_sNickName = "";
    public int m_nTitle;
    public CNCPack m_NCPack = new();
    public int m_nPhotoState;

    readonly float m_fPhoto_RefreshTime = iMacroDefine.Photo_RefreshTime;
    float m_fPhoto_RefreshTimeCount = iMacroDefine.Photo_RefreshTime;
    readonly float m_fNameCard_RefreshTime = iMacroDefine.NameCard_RefreshTime;
    float m_fNameCard_RefreshTimeCount = iMacroDefine.NameCard_RefreshTime;
    Texture? m_Photo;

    public ref int m_nRoleID => ref m_NCPack.roleid;
    public ref int m_nHunterLvl => ref m_NCPack.lvl;
    public ref int m_nHunterExp => ref m_NCPack.exp;
    public ref int m_nRank => ref m_NCPack.rank;
    public ref int m_nBeAdmired => ref m_NCPack.admire;
    public ref int m_nGold => ref m_NCPack.gold;
    public ref int m_nCrystal => ref m_NCPack.crystal;
    public ref float m_fSceneProccess => ref m_NCPack.proc;
    public ref string m_sSignature => ref m_NCPack.sign;

    public int m_nCombatPower
    {
        get => Math.Min(m_NCPack.power, MaxShownPower);
        set => m_NCPack.power = value;
    }

    /// <summary>A new list of the carried weapons, without the empty slots.</summary>
    public List<int>? m_ltWeapon => m_NCPack.weapon?.Where(id => id > 0).ToList();

    public void Update(float deltaTime)
    {
        RefreshTimer.Advance(ref m_fPhoto_RefreshTimeCount, m_fPhoto_RefreshTime, deltaTime);
        RefreshTimer.Advance(ref m_fNameCard_RefreshTimeCount, m_fNameCard_RefreshTime, deltaTime);
    }

    public bool IsPhotoExpired() => m_fPhoto_RefreshTimeCount >= m_fPhoto_RefreshTime;

    public bool IsNameCardExpired()
    {
        Log.Info($"namecard expired in {m_fNameCard_RefreshTime - m_fNameCard_RefreshTimeCount}");
        return m_fNameCard_RefreshTimeCount >= m_fNameCard_RefreshTime;
    }

    public void ResetPhotoTime() => m_fPhoto_RefreshTimeCount = 0;

    public void ResetNameCardTime() => m_fNameCard_RefreshTimeCount = 0;

    /// <summary>Takes a pack from the server; of its photo only a small and sound one is kept.</summary>
    public void SetPack(CNCPack pack)
    {
        (m_NCPack, m_Photo) = (pack, null);
        SetPhoto(pack.photo);
    }

    public bool HasPhoto() => m_NCPack.photo != null;

    /// <summary>The photo, decoded from the pack at the first request.</summary>
    public Texture? GetPhoto()
    {
        if (m_Photo == null)
            SetPhoto(m_NCPack.photo);
        return m_Photo;
    }

    /// <summary>Takes the photo from a picture file; bytes that are no picture leave no photo.</summary>
    public void SetPhoto(byte[]? bytes)
    {
        if (bytes != null)
            KeepPhoto(PlayerPhoto.Decode(bytes), "byte[]");
    }

    public void SetPhoto(Texture? texture)
    {
        if (texture != null)
            KeepPhoto(PlayerPhoto.Fit(texture), "texture2d");
    }

    void KeepPhoto(Texture? photo, string source)
    {
        m_Photo = photo;
        m_NCPack.photo = photo?.ToPng();
        Log.Info($"from {source} photo size = {m_NCPack.photo?.Length ?? 0}");
    }

    internal void Exchange(IAttributeExchange cache)
    {
        int power = m_nCombatPower;
        cache.Field("id", ref m_sID);
        cache.Field("nickname", ref m_sNickName);
        cache.Field("hunterlvl", ref m_nHunterLvl);
        cache.Field("hunterexp", ref m_nHunterExp);
        cache.Field("combatpower", ref power);
        cache.Field("rank", ref m_nRank);
        cache.Field("beadmired", ref m_nBeAdmired);
        cache.Field("title", ref m_nTitle);
        cache.Field("gold", ref m_nGold);
        cache.Field("crystal", ref m_nCrystal);
        cache.Field("sceneproccess", ref m_fSceneProccess);
        cache.Field("signature", ref m_sSignature);

        // The cache holds the power as it is shown; writing it must not cut down the pack's own.
        if (power != m_nCombatPower)
            m_nCombatPower = power;
    }
}
