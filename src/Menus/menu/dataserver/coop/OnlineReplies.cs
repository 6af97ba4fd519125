using System.Globalization;

namespace Zelko;

/// <summary>Reads what the server tells of other players. Strangers wrote it: an entry is limited and checked, or skipped.</summary>
static class OnlineReplies
{
    public sealed record UserEntry(string ID, string NickName, int Title);

    const int MostEntries = 200;
    const int LongestID = 64;
    const int LongestName = 32;
    const int LongestSignature = 128;
    const int LongestPack = 32 << 10;
    const int NoTitle = -1;

    /// <summary>The lines of a ranking, best first and without their places; null for a reply that brings none.</summary>
    public static CRankInfo[]? Board(JsonReply reply, bool byExperience)
    {
        if (reply.Code != JsonReply.Success || !reply["leaderboards"].Exists)
        {
            Log.Warning($"a ranking cannot be read, code \"{Line(reply.Code, LongestName)}\"");
            return null;
        }

        var entries = reply["leaderboards"].Items.Take(MostEntries);
        if (byExperience)
            entries = entries.OrderByDescending(entry => Whole(entry["exp"]) ?? 0);
        return [.. entries.Select(RankLine).OfType<CRankInfo>().DistinctBy(line => line.m_sID)];
    }

    static CRankInfo? RankLine(JsonReply entry)
    {
        if (IDOf(entry) is not { } id || Whole(entry["applause"]) is not { } applause)
            return null;

        var line = new CRankInfo { m_sID = id, m_nBeAdmired = applause };

        // The nickname comes last, and may hold the separator itself.
        if (entry["rankName"].Text?.Split('|', 3) is not [var level, var power, var name])
            return line;
        if ((Whole(level), Whole(power)) is not ({ } hunterLevel, { } combatPower))
            return null;

        (line.m_nHunterLevel, line.m_nCombatPower, line.m_sNickName) = (hunterLevel, combatPower, Line(name, LongestName));
        return line;
    }

    /// <summary>The players of a list who have a nickname.</summary>
    public static IEnumerable<UserEntry> Users(JsonReply reply) =>
        reply["users"].Items.Take(MostEntries).Where(entry => entry["nickName"].Exists).Select(User).OfType<UserEntry>();

    public static UserEntry? User(JsonReply entry)
    {
        int? title = entry["title"].Exists ? Whole(entry["title"]) : NoTitle;
        return IDOf(entry) is { } id && title != null ? new UserEntry(id, Line(entry["nickName"].Text, LongestName), title.Value) : null;
    }

    /// <summary>The body of a name card from its Base64; null when it is too large, damaged or impossible.</summary>
    public static CNCPack? Pack(string? base64)
    {
        if (base64 is not { Length: <= LongestPack } || Unpack(base64) is not { proc: >= 0 and <= 100 } pack)
            return null;
        if (((int[])[pack.lvl, pack.exp, pack.power, pack.rank, pack.admire]).Min() < 0)
            return null;

        pack.sign = Line(pack.sign, LongestSignature);
        pack.weapon = pack.weapon?.Take(iMacroDefine.CarryWeaponMax).ToArray();
        return pack;
    }

    static CNCPack? Unpack(string base64)
    {
        try
        {
            return MyUtils.Deserialize<CNCPack>(Convert.FromBase64String(base64));
        }
        catch (Exception error) when (error is InvalidOperationException || XmlRow.IsBadInput(error))
        {
            Log.Warning($"a name card cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>A whole number, which the server may send as a number or as a text.</summary>
    public static int? Whole(JsonReply value) => value.Number is { } number ? int.CreateSaturating(number) : Whole(value.Text);

    static int? Whole(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : null;

    static string? IDOf(JsonReply entry) => entry["userId"].Text is { Length: > 0 } id && id == Line(id, LongestID) ? id : null;

    /// <summary>A text cut to one line of a length, without what a file could not hold.</summary>
    static string Line(string? text, int longest) =>
        XmlText.Clean(string.Concat((text ?? "").Where(c => !char.IsControl(c)).Take(longest)));
}
