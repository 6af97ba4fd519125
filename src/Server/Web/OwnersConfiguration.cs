using System.Xml.Linq;
using static Zelko.ValueForm;

namespace Zelko.Server;

/// <summary>The owner's config.xml, and all that may stand in it.</summary>
static class OwnersConfiguration
{
    /// <summary>The rows that a discount can name, in the order of its types.</summary>
    static readonly string[] Wares = ["weapon", "avatar", "character", "skill"];

    /// <summary>In the shape of the document. An element with a text is free.</summary>
    static readonly XElement Forms = XElement.Parse($"""
        <config>
          <common serverstate="{Whole}" version="{Text}" realm="{Text}" />
          <serverstatemessage><node serverstate="{Whole}{Needed}" message="{Text}" /></serverstatemessage>
          <servermessage><node><title>{Text}</title><message>{Text}</message></node></servermessage>
          <serverlist><node name="{Text}" url="{Text}" key="{Text}" timeout="{Number}" /></serverlist>
          <gameserverlist><node url="{Text}" port="{Whole}" group="{Whole}" /></gameserverlist>
          <discount>
            <node type="{Ware}{Needed}" id="{Whole}{Needed}" discount="{Percentage}{Needed}" />
          </discount>
          <gift><node weaponid="{Whole}{Needed}{IdOf}weapon" /></gift>
          <worldmonster>
            <{OwnersFile.AnyName}
              mobid="{Whole}{Needed}{IdOf}mob" rate="{Chance}" dailymax="{Whole}" scenetypelimit="{Wholes}" refreshtime="{Pair}" />
          </worldmonster>
          <version_upgrade>
            <item><{OwnersFile.AnyName} src_id="{Whole}{Needed}" dst_id="{Whole}{Needed}{IdOf}item" /></item>
          </version_upgrade>
          <coop_param
            monster_life="{Factor}" monster_damage="{NotNegative}" monster_level="{Factor}"
            monster_rewards_gold="{NotNegative}" monster_rewards_exp="{NotNegative}" monster_rewards_level="{Factor}"
            stage_rewards_gold="{NotNegative}" stage_rewards_exp="{NotNegative}" stage_rewards_level="{Factor}" />
        </config>
        """);

    /// <summary>Throws a <see cref="StartFailure"/> at the first slip, also for what the tables do not have.</summary>
    public static XElement Read(string file, ServedFiles tables)
    {
        var document = OwnersFile.Read(file, Forms);

        // Of two lists of discounts, games would forget the first.
        HashSet<XName> parts = [];
        foreach (var part in document.Elements())
            if (!parts.Add(part.Name))
                throw OwnersFile.Slip(file, part, $"there is another <{part.Name}>; write all of it into one");

        OwnersFile.CheckIds(document, Forms, file, tables.HasRow);
        foreach (var offer in document.Elements("discount").Elements())
            if (Wares[(int)offer.Attribute("type")! - 1] is var kind && !tables.HasRow(kind, (int)offer.Attribute("id")!))
                throw OwnersFile.Slip(file, offer, $"{offer.Attribute("id")}: there is no such <{kind}>");
        return document;
    }
}
