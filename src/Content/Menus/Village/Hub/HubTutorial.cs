using static Zelko.NewHelpState;

namespace Zelko.Content;

/// <summary>What the guide says in the village, between the hunts and the shops of the tutorial.</summary>
static class HubTutorial
{
    static readonly Vector2 HouseHole = new(132, 132);

    public static void Build(VUIControl screen, Scene_MainMenu scene, Hub village, VUIButtonClick hunt)
    {
        SceneNode Over(VillagePlace place) => HouseLabels.Over(screen, village, village[place].Collider, $"{place} Spot").Node;

        var (forge, skills, huntHole) = (Over(VillagePlace.Forge), Over(VillagePlace.Skills), hunt.size + new Vector2(10));
        TutorialOverlay.Build(screen, scene,
            new(Help01_ClickEnterForge, forge, HouseHole,
                "Well hunted, and welcome to our village!",
                "Bigger beasts call for a better weapon, and the smith at the forge can make you one."),
            new(Help08_ClickMap, hunt.Node, huntHole, "Well armed! It is time for your next hunt.") { SpeaksFromTop = true },
            new(Help11_ClickEnterSkills, skills, HouseHole, "You learn fast! The old master in this hut has a skill to teach you."),
            new(Help18_ClickMap, hunt.Node, huntHole, "The best place to try a new skill is the wild.") { SpeaksFromTop = true },
            new(Help21_ClickEnterForge, forge, HouseHole, "One last thing: the smith can make your weapons stronger, too."));
    }
}
