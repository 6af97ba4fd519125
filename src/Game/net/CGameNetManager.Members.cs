namespace Zelko;

// What the peers of a room know of each other.
public sealed partial class CGameNetManager
{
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
        public int m_nUID;
        public Vector3 m_v3Pos;
        public Vector3 m_v3Dir;
        public bool m_bLoaded;

        /// <summary>A revive is pending, for the seconds in <see cref="m_fReviveTime"/>.</summary>
        public bool m_bRevive;

        public float m_fReviveTime;
        public Texture? m_Photo;

        public int m_nResultIndex;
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
