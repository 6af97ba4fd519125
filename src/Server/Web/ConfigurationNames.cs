using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Zelko.Server;

/// <summary>
/// All that may stand in config.xml. Games pass over a name that they do not know, and none can use a document with a number that it cannot
/// read, so the owner is told of either at the start.
/// </summary>
static class ConfigurationNames
{
    const string AnyName = "any";
    const string Text = "a text";
    const string Whole = "a whole number";
    const string Number = "a number";
    const string WholeList = "whole numbers with commas between them";
    const string Range = "two numbers with a comma between them";

    /// <summary>In the shape of the document: each attribute says what it must hold. An element with a text is free.</summary>
    static readonly XElement Model = XElement.Parse($"""
        <config>
          <common serverstate="{Whole}" version="{Text}" realm="{Text}" />
          <serverstatemessage><node serverstate="{Whole}" message="{Text}" /></serverstatemessage>
          <servermessage><node><title>{Text}</title><message>{Text}</message></node></servermessage>
          <serverlist><node name="{Text}" url="{Text}" key="{Text}" timeout="{Number}" /></serverlist>
          <gameserverlist><node url="{Text}" port="{Whole}" group="{Whole}" /></gameserverlist>
          <discount><node type="{Whole}" id="{Whole}" discount="{Whole}" /></discount>
          <gift><node weaponid="{Whole}" /></gift>
          <popularize><node type="{Whole}" id="{Whole}" bundleid="{Text}" /></popularize>
          <worldmonster>
            <any mobid="{Whole}" rate="{Number}" dailymax="{Whole}" scenetypelimit="{WholeList}" refreshtime="{Range}" />
          </worldmonster>
          <version_upgrade><item><any src_id="{Whole}" dst_id="{Whole}" /></item></version_upgrade>
          <coop_param
            monster_life="{Number}" monster_damage="{Number}" monster_level="{Number}"
            monster_rewards_gold="{Number}" monster_rewards_exp="{Number}" monster_rewards_level="{Number}"
            stage_rewards_gold="{Number}" stage_rewards_exp="{Number}" stage_rewards_level="{Number}" />
        </config>
        """);

    /// <summary>Throws a <see cref="StartFailure"/> at the first slip, with its line.</summary>
    public static void Check(XElement document, string file) => Check(document, Model, file);

    static void Check(XElement element, XElement model, string file)
    {
        foreach (var attribute in element.Attributes().Where(IsForGames))
        {
            string expected = model.Attribute(attribute.Name)?.Value ?? throw Unknown(attribute, $"{attribute.Name}");
            if (attribute.Value.Trim() is { Length: > 0 } value && !Holds(value, expected))
                throw Slip(attribute, $"{attribute} must be {expected}");
        }

        foreach (var child in element.Elements())
        {
            var itsModel = model.Element(child.Name) ?? model.Element(AnyName) ?? throw Unknown(child, $"<{child.Name}>");
            if (itsModel.HasElements || itsModel.Value == "")
                Check(child, itsModel, file);
        }

        StartFailure Unknown(IXmlLineInfo place, string name) =>
            Slip(place, $"{name} has no meaning in <{element.Name}>, which can hold {string.Join(", ", ContentsOf(model))}");

        StartFailure Slip(IXmlLineInfo place, string what) => new($"{file}, line {place.LineNumber}: {what}");
    }

    static bool IsForGames(XAttribute attribute) => !attribute.IsNamespaceDeclaration && attribute.Name.Namespace == XNamespace.None;

    /// <summary>As the games read it.</summary>
    static bool Holds(string value, string expected) => expected switch
    {
        Whole => IsWhole(value),
        Number => IsNumber(value),
        WholeList => value.Split(',').All(IsWhole),
        Range => value.Split(',').Take(2).All(IsNumber),
        _ => true,
    };

    static bool IsWhole(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out _);

    static bool IsNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value);

    static IEnumerable<string> ContentsOf(XElement model) =>
        [.. model.Attributes().Select(each => $"{each.Name}"), .. model.Elements().Select(each => $"<{each.Name}>")];
}
