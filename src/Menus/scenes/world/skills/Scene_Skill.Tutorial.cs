using static Zelko.NewHelpState;
using Event = Zelko.VUIEvent.SceneSkillEventType;

namespace Zelko;

// The skill shop's leg of the tutorial: learning the first skill.
public partial class Scene_Skill
{
    protected override void RequestSkip() => Send(Event.VUIEvent_SkipTutorial);

    // Whoever has learnt the skill before can only be led on to pack it: there is nothing left to buy at the next two steps.
    void PassOverPurchase()
    {
        if (HelpStep != Help12_ClickOpenSkillBuy || popup_skill.GetSkillLevel() == 0)
            return;

        Mapping.NextNewHelpState();
        Mapping.NextNewHelpState();
        ShowGoEquip();
    }

    protected override void DoHelpStep(NewHelpState step)
    {
        switch (step)
        {
            case Help12_ClickOpenSkillBuy: OpenDialog(); break;
            case Help13_ClickSkillBuy:
                // This step is counted with the purchase, which may be refused.
                HideHelp();
                Buy(Event.VUIEvent_SkillBuy);
                return;
            case Help14_ClickJumpToCamp:
                RequestCamp();
                HideGoEquip();
                break;
        }
        NextHelpStep();
    }
}
