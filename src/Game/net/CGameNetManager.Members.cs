namespace Zelko;

// What the peers of a room know of each other.
public sealed partial class CGameNetManager
{
    readonly Dictionary<int, CNetUserInfo> m_dictNetUserInfo = [];

    /// <summary>The profile of another player in the room has arrived.</summary>
    public event Action<CNetUserInfo>? MemberEntered;

    /// <summary>A player has left the room before the battle.</summary>
    public event Action<CNetUserInfo>? MemberLeft;

    public int RoomateCount => m_dictNetUserInfo.Count;

    /// <summary>Adds a member's record, unless that id has one already.</summary>
    public void AddNetUserInfo(int nId, CNetUserInfo info)
    {
        if (!m_dictNetUserInfo.TryAdd(nId, info))
            return;

        info.m_nId = nId;
        if (!IsMe(nId))
            MemberEntered?.Invoke(info);
    }

    public void DelNetUserInfo(int nId)
    {
        if (m_dictNetUserInfo.Remove(nId, out var info))
            MemberLeft?.Invoke(info);
    }

    public void ClearNetUserInfo() => m_dictNetUserInfo.Clear();

    public Dictionary<int, CNetUserInfo> GetNetUserInfoData() => m_dictNetUserInfo;

    public CNetUserInfo? GetNetUserInfo(int nId) => m_dictNetUserInfo.GetValueOrDefault(nId);

    /// <summary>The local player's own record; none without a connection.</summary>
    public CNetUserInfo? GetNetUserInfo() => GetMe() is { } me ? GetNetUserInfo(me.Id) : null;

    public CNetUserInfo? GetNetUserInfoByIndex(int nIndex) => m_dictNetUserInfo.Values.ElementAtOrDefault(nIndex);

    /// <summary>The member shown in that row of the result panel.</summary>
    public CNetUserInfo? GetNetUserInfoByResultIndex(int nIndex) =>
        m_dictNetUserInfo.Values.FirstOrDefault(member => member.m_nResultIndex == nIndex);

    /// <summary>The profile that a member shows in the lobby.</summary>
    public class CNetUserInfoBase
    {
        /// <summary>The member's id on the room server.</summary>
        public int m_nId;

        /// <summary>The device id, by which name cards are kept.</summary>
        public string m_sDeivceId = "";

        public string m_sName = "";
        public int m_nHunterLvl;
        public int m_nHunterExp;
        public int m_nTitle;
        public int m_nCharID;
        public int m_nCharLvl;
        public int m_nCharExp;
        public int m_nWeaponID;
        public int m_nWeaponLvl;
        public int m_nAvatarHead;
        public int m_nAvatarUpper;
        public int m_nAvatarLower;
        public int m_nAvatarHeadup;
        public int m_nAvatarNeck;
        public int m_nAvatarBracelet;
        public int m_nAvatarBadge;
        public int m_nAvatarStone;
        public int m_nCombatPower;
        public string m_sSignature = "";
        public int[] m_arrWeapon = [-1, -1, -1];

        /// <summary>The member left during the battle; its record stays for the results.</summary>
        public bool m_bLeaved;
    }

    /// <summary>A member's profile with its state in the battle and its results.</summary>
    public sealed class CNetUserInfo : CNetUserInfoBase
    {
        public const int Unranked = -1;

        public int m_nUID;
        public Vector3 m_v3Pos;
        public Vector3 m_v3Dir;
        public bool m_bLoaded;

        /// <summary>A revive is pending, for the seconds in <see cref="m_fReviveTime"/>.</summary>
        public bool m_bRevive;

        public float m_fReviveTime;
        public Texture? m_Photo;

        /// <summary>The ids of the members that this one has admired; each counts once.</summary>
        public readonly HashSet<int> m_setAdmired = [];

        public int m_nResultIndex = Unranked;
        public int m_nCombatRatings;
        public int m_nGainCrystalInGame;
        public int m_nGainGoldInGame;
        public int m_nBeadmireCount;
        public int m_nCharLvlResult;
        public int m_nCharExpResult;
        public int m_nHunterLvlResult;
        public int m_nHunterExpResult;
    }
}
