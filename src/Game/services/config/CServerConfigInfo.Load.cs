using System.Xml.Linq;

namespace Zelko;

public sealed partial class iServerVerify
{
    // Reading the configuration document.
    public sealed partial class CServerConfigInfo
    {
        /// <summary>The record only tries a document out, and leaves the game's co-op factors as they are.</summary>
        public bool IsTrial { get; init; }

        /// <summary>Reads a document over what the record holds. A bad number ends the reading with a format error.</summary>
        public void LoadData(XDocument doc)
        {
            foreach (var element in doc.Root?.Elements() ?? [])
            {
                var row = new XmlRow(element);
                switch (row.Name)
                {
                    case "common": ReadCommon(row); break;
                    case "serverstatemessage": ReadStateMessages(row); break;
                    case "servermessage": ReadNotice(element); break;
                    case "serverlist": ReadServers(row); break;
                    case "gameserverlist": Refill(m_ltGameServerInfo, row.Rows("node"), ReadGameServer); break;
                    case "discount": Refill(m_ltServerDiscount, row.Rows("node"), ReadDiscount); break;
                    case "gift": ReadGifts(row); break;
                    case "popularize": Refill(m_ltServerPopularize, row.Rows("node"), ReadPromotion); break;
                    case "worldmonster": Refill(m_ltWorldMonsterInfo, row.Rows(), ReadWorldMonster); break;
                    case "version_upgrade": Refill(m_ltItemIDChange, row.Rows("item").SelectMany(item => item.Rows()), ReadIDChange); break;
                    case "coop_param": ReadCoopFactors(row); break;
                    default: continue;
                }
                Log.Info($"the server configures {row.Name}");
            }
        }

        /// <summary>Replaces a list's entries; a row that the reader answers with none is passed over.</summary>
        static void Refill<T>(List<T> list, IEnumerable<XmlRow> rows, Func<XmlRow, T?> read) where T : class
        {
            list.Clear();
            foreach (var row in rows)
                if (read(row) is { } entry)
                    list.Add(entry);
        }

        void ReadCommon(XmlRow row)
        {
            row.Read("version", ref m_sVersion);
            row.Read("realm", ref m_sRealm);
            row.Read("serverstate", ref m_ServerState);
        }

        void ReadStateMessages(XmlRow row)
        {
            foreach (var node in row.Rows("node"))
                if (node.Int("serverstate") is { } state and not 0)
                    m_dictServerStateStr.TryAdd(state, node.Text("message") ?? "");
        }

        void ReadNotice(XElement element)
        {
            foreach (var node in element.Elements("node"))
            {
                m_sServerTitle = node.Element("title")?.Value ?? m_sServerTitle;
                m_sServerMessage = node.Element("message")?.Value ?? m_sServerMessage;
            }
            Log.Info($"the server's message: {m_sServerMessage}");
        }

        void ReadServers(XmlRow row)
        {
            foreach (var node in row.Rows("node"))
            {
                if (node.Text("name") is not { } name)
                    continue;

                var known = GetServerInfo(name) ?? new CServerInfo(name);
                m_dictServerInfo[name] = new CServerInfo(
                    name, node.Text("url") ?? known.sUrl, node.Text("key") ?? known.sKey, node.Float("timeout") ?? known.fTimeOut);
            }
        }

        void ReadGifts(XmlRow row)
        {
            m_ltGift.Clear();
            m_ltGift.AddRange(row.Rows("node").Select(node => node.Int("weaponid")).OfType<int>());
        }

        static CGameServerInfo? ReadGameServer(XmlRow node) =>
            node.Text("url") is { } url ? new(url, node.Int("port") ?? 0, node.Int("group") ?? 0) : null;

        /// <summary>A percentage that is missing or no discount at all must not make an item free, or pay for it.</summary>
        static CServerDiscount? ReadDiscount(XmlRow node) =>
            node.Int("type") is { } type && node.Int("discount") is >= 0 and <= 100 and { } percent
                ? new(type, node.Int("id") ?? 0, percent)
                : null;

        static CPopularizeInfo? ReadPromotion(XmlRow node) =>
            node.Int("type") is { } type ? new(type, node.Int("id") ?? 0, node.Text("bundleid")) : null;

        static CWorldMonsterInfo? ReadWorldMonster(XmlRow node)
        {
            if (node.Int("mobid") is not { } id)
                return null;

            List<int> barred = [.. node.Pieces("scenetypelimit").Select(piece => node.ToInt("scenetypelimit", piece))];
            float[]? delay = node.Pieces("refreshtime") is [var least, var most, ..]
                ? [node.ToFloat("refreshtime", least), node.ToFloat("refreshtime", most)]
                : null;
            return new(id, node.Float("rate") ?? 0, node.Int("dailymax") ?? 0, barred, delay);
        }

        static CVersionIDChange? ReadIDChange(XmlRow node) => node.Int("src_id") is { } id ? new(id, node.Int("dst_id") ?? 0) : null;

        void ReadCoopFactors(XmlRow row)
        {
            Read("monster_life", ref iMacroDefine.m_fMonsterPower_Life);
            Read("monster_damage", ref iMacroDefine.m_fMonsterPower_Damage);
            Read("monster_level", ref iMacroDefine.m_fMonsterPower_Lvl);
            Read("monster_rewards_gold", ref iMacroDefine.m_fMonsterReward_Gold);
            Read("monster_rewards_exp", ref iMacroDefine.m_fMonsterReward_Exp);
            Read("monster_rewards_level", ref iMacroDefine.m_fMonsterReward_Lvl);
            Read("stage_rewards_gold", ref iMacroDefine.m_fStageReward_Gold);
            Read("stage_rewards_exp", ref iMacroDefine.m_fStageReward_Exp);
            Read("stage_rewards_level", ref iMacroDefine.m_fStageReward_Lvl);

            void Read(string name, ref float factor)
            {
                if (row.Float(name) is { } value && !IsTrial)
                    factor = value;
            }
        }
    }
}
