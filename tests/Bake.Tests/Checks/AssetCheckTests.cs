using Zelko.Bake;

namespace Zelko.Tests.Checks;

public sealed class AssetCheckTests : EngineTest
{
    sealed class Lamp : Component
    {
        public SceneNode Bulb = null!;
        public SceneNode? Shade = null;
    }

    static readonly Dictionary<string, Action<SceneNode>> BrokenTrees = new()
    {
        ["Bulb is empty"] = root => root.Add<Lamp>(),
        ["nothing receives iRoar_PlayEffect"] = root => Animate(root, new(0, "iRoar_PlayEffect", PrefabPath.monster_roar)),
        ["there is no effect 1008"] = root => Animate(root.Add<iRoar>().Node, new(0, "iRoar_PlayEffect", 1008)),
        ["there is no sound event UI_Button_Boss"] = root =>
            Animate(root.Add(new iGrendakAudioController { m_bBoss = true }).Node, new(0, "PlayAudioByMobType", "UI_Button")),
        ["there is no node tail"] = root => root.Add<Animation>().Add(new Clip("wag", 1, new ClipTrack("tail"))),
        ["there is no frame"] = root => root.Add(new Sprite { Atlas = Content.InterfaceArt.Frames, Frame = "unpainted" }),
    };

    public static TheoryData<string> TreeFaults => [.. BrokenTrees.Keys];

    [Theory, MemberData(nameof(TreeFaults))]
    public void ABrokenTreeIsNamedOnce(string fault) => Assert.Contains(fault, Assert.Single(FaultsOf(BrokenTrees[fault])));

    [Fact]
    public void ABossNeedsItsClipsAndAColliderOnEachBodyPart()
    {
        var faults = FaultsOf(root => root.Add<CCharBossTyrannosaurus>());

        Assert.Contains(faults, fault => fault.EndsWith("there is no clip damage_leg"));
        Assert.Contains(faults, fault => fault.EndsWith("Bip01 L Foot has no collider"));
    }

    /// <summary>Each menu is laid out bare; what its class does not allow to be empty is another rule's.</summary>
    [Theory]
    [InlineData(typeof(Scene_Forge), "top_bar", "popup_crystal_no_enough", "popup_gold_to_crystal", "popup_go_equip")]
    [InlineData(typeof(Scene_Stash), "top_bar", "popup_crystal_no_enough", "popup_gold_to_crystal")]
    [InlineData(typeof(Scene_Gold), "top_bar", "popup_crystal_no_enough")]
    [InlineData(typeof(Scene_Main))]
    public void AMenuThatSellsNeedsThePartsForIt(Type menu, params string[] parts)
    {
        string[] optional = ["top_bar", "popup_crystal_no_enough", "popup_gold_to_crystal", "popup_go_equip"];
        var faults = FaultsOf(root => root.Add((Component)Activator.CreateInstance(menu)!));

        Assert.Equal(parts, optional.Where(part => faults.Exists(fault => fault.EndsWith($"{part} is empty"))));
    }

    [Fact]
    public void AnOfferOfGoldNeedsTheRequestThatItLeadsTo()
    {
        var faults = FaultsOf(root => root.Add(new Scene_Gold { popup_gold_to_crystal = new() }));

        Assert.Contains(faults, fault =>
            fault.EndsWith("popup_gold_to_crystal leads nowhere, as Scene_Gold does not override RequestGold"));
    }

    [Theory]
    [InlineData("""Play("UI_Button");""", """Play("UI_Buton");""")]
    [InlineData("""Get("Artist/Custom/RoadSignPath");""", """Get("Artist/Custom/RoadSign");""")]
    [InlineData("""CreatePool("TolvDamage", 10);""", """CreatePool("TolvHarm", 10);""")]
    [InlineData("""Node.Find("arm/hand");""", """Node.Find("hand/arm");""")]
    [InlineData("""const string HandPath = ArmPath + "/hand";""", """const string HandPath = ArmPath + "/claw";""")]
    public void ANameInTheCodeThatLeadsNowhereIsNamedWithItsLine(string sound, string broken)
    {
        var names = new NamesInUse();
        names.Take(new SceneNode("hand", new SceneNode("arm")).Root);

        Assert.StartsWith("Some.cs:2: there is no ", Assert.Single(new NamesInCode(names).FindFaults("Some.cs", [sound, broken])));
    }

    static void Animate(SceneNode model, ClipEvent call) => model.Add<Animation>().Add(new Clip("roar", 1) { Events = [call] });

    static List<string> FaultsOf(Action<SceneNode> fill) => [.. TreeRules.FindFaults(SceneNode.Template(() =>
    {
        var root = new SceneNode("model");
        fill(root);
        return root;
    }))];
}
