using System.Reflection;

namespace Zelko.Bake;

/// <summary>What must hold for the controls and sprites of a menu, which fail without a word when it does not.</summary>
static class MenuRules
{
    static readonly string[] Atlases = [.. Content.InterfaceArt.MenuAtlases, Content.MapChart.AtlasPath];

    static readonly Lazy<HashSet<string>> Frames = new(() => [.. Atlases.SelectMany(path => AtlasDescription.Load(path).Frames.Keys)]);

    public static bool HasFrame(string name) => Frames.Value.Contains(name);

    public static IEnumerable<string> FaultsOf(Component component) => component switch
    {
        VUIControl control => [.. HandlerFaults(control), .. ChainFaults(control)],
        MenuScene menu => TillFaults(menu),
        VUIFrameSprite { m_texture: not "" and var frame } when !HasFrame(frame) => [$"there is no frame {frame}"],
        _ => [],
    };

    /// <summary>A menu that sells shows the balances, and offers what one falls short of and the way to the camp.</summary>
    static IEnumerable<string> TillFaults(MenuScene menu)
    {
        bool sells = CanRefuse(menu);
        if (sells && menu.top_bar == null)
            yield return $"{nameof(menu.top_bar)} is empty";
        if (sells && menu.popup_crystal_no_enough == null)
            yield return $"{nameof(menu.popup_crystal_no_enough)} is empty";
        foreach (string fault in OfferFaults(menu, nameof(menu.popup_gold_to_crystal), menu.popup_gold_to_crystal, "RequestGold"))
            yield return fault;
        foreach (string fault in OfferFaults(menu, nameof(menu.popup_go_equip), menu.popup_go_equip, "RequestCamp"))
            yield return fault;
    }

    // Without its popup a request is never made, and without its request the popup's button does nothing.
    static IEnumerable<string> OfferFaults(MenuScene menu, string name, Component? popup, string request)
    {
        bool asks = menu.GetType().GetMethod(request, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(MenuScene);
        if (asks && popup == null)
            yield return $"{name} is empty";
        if (!asks && popup != null)
            yield return $"{name} leads nowhere, as {menu.GetType().Name} does not override {request}";
    }

    /// <summary>Whether the answers to a menu can give a reason for refusing a purchase.</summary>
    static bool CanRefuse(MenuScene menu) => menu.GetType().BaseType!.GenericTypeArguments
        .SelectMany(type => type.GetConstructors())
        .SelectMany(constructor => constructor.GetParameters())
        .Any(parameter => parameter.ParameterType == typeof(BackEventFalseType));

    // A template's buttons may be given their object when they are copied.
    static IEnumerable<string> HandlerFaults(VUIControl control)
    {
        if (!control.invokeOnEvent || (control.invokeObject == null && control.Node.IsTemplate))
            yield break;

        if (control.invokeObject?.Get(control.componentName ?? "") is not { } receiver)
            yield return $"there is no {control.componentName} to call";
        else if (!NamedCalls.Accepts(receiver, control.invokeFunctionName ?? "", [control, 0, 0f, 0f, null]))
            yield return $"{control.componentName} has no handler {control.invokeFunctionName}";
    }

    /// <summary>A node hands touches and events to its first control only, and only a control hands them on.</summary>
    static IEnumerable<string> ChainFaults(VUIControl control)
    {
        if (control.Node.Get<VUIControl>() != control)
            yield return "another control on its node takes its touches";

        bool isTop = control is VUIControlManager || (control.Node.Parent == null && control.Node.IsTemplate);
        if (!isTop && control.Node.Parent?.Get<VUIControl>() == null)
            yield return "the chain of controls has a gap above it";
    }
}
