namespace Zelko;

public sealed partial class iServerVerify
{
    /// <summary>What the operator tunes without an update: the state of the service, servers, prices, gifts and rare monsters.</summary>
    public sealed partial class CServerConfigInfo
    {
        public string m_sVersion = "";

        /// <summary>What tells this server's players from those of all others, whatever its address.</summary>
        public string m_sRealm = "";

        /// <summary>0 while the service is open; a positive value closes it and selects the text to show.</summary>
        public int m_ServerState;

        public readonly Dictionary<int, string> m_dictServerStateStr = [];

        /// <summary>The operator's notice; there is none while its message is empty.</summary>
        public string m_sServerTitle = "", m_sServerMessage = "";

        public readonly Dictionary<string, CServerInfo> m_dictServerInfo = [];
        public readonly List<CGameServerInfo> m_ltGameServerInfo = [];
        public readonly List<CServerDiscount> m_ltServerDiscount = [];
        public readonly List<int> m_ltGift = [];
        public readonly List<CPopularizeInfo> m_ltServerPopularize = [];
        public readonly List<CWorldMonsterInfo> m_ltWorldMonsterInfo = [];
        public readonly List<CVersionIDChange> m_ltItemIDChange = [];

        /// <summary>Forgets all but the room servers and the notice, which outlast a document that does not name them.</summary>
        public void Clear()
        {
            m_sVersion = m_sRealm = "";
            m_ServerState = 0;
            m_dictServerStateStr.Clear();
            m_dictServerInfo.Clear();
            m_ltServerDiscount.Clear();
            m_ltGift.Clear();
            m_ltServerPopularize.Clear();
            m_ltWorldMonsterInfo.Clear();
            m_ltItemIDChange.Clear();
        }

        public CServerInfo? GetServerInfo(string servername) => m_dictServerInfo.GetValueOrDefault(servername);

        public CGameServerInfo? GetGameServerInfo(int nIndex) => m_ltGameServerInfo.ElementAtOrDefault(nIndex);

        public CGameServerInfo? GetGameServerInfoRandom() =>
            m_ltGameServerInfo.Count > 1 ? Chance.Pick(m_ltGameServerInfo) : GetGameServerInfo(0);

        public List<CServerDiscount> GetServerDiscount() => m_ltServerDiscount;

        public List<CVersionIDChange> GetItemIDChange() => m_ltItemIDChange;

        /// <summary>Gives the percentage of the price to charge for a discounted item, and leaves it alone for any other.</summary>
        public bool IsPriceOff(int nType, int nID, ref int nDiscount)
        {
            var offer = m_ltServerDiscount.Find(entry => entry.nType == nType && entry.nID == nID);
            nDiscount = offer?.nDiscount ?? nDiscount;
            return offer != null;
        }

        /// <summary>Gives the app whose installation unlocks a promoted item, and leaves it alone for any other.</summary>
        public bool IsPopularize(int nType, int nID, ref string? sBundleID)
        {
            if (m_ltServerPopularize.Find(entry => entry.nType == nType && entry.nID == nID) is not { } promotion)
                return false;

            sBundleID = promotion.sBundleID;
            return true;
        }

        public bool IsGift(int nWeaponID) => m_ltGift.Contains(nWeaponID);

        public string GetServerStateStr() => m_dictServerStateStr.GetValueOrDefault(m_ServerState, "");
    }
}
