using static Zelko.NewHelpState;
using Event = Zelko.VUIEvent.SceneMainMenuEventType;

namespace Zelko;

// The village's steps of the tutorial, each of which leads into a house or to the map.
public partial class Scene_MainMenu
{
    static CameraStopType? StopOf(NewHelpState step) => step switch
    {
        Help01_ClickEnterForge or Help21_ClickEnterForge => CameraStopType.StopForge,
        Help11_ClickEnterSkills => CameraStopType.StopSkills,
        _ => null,
    };

    protected override void RequestSkip() => Send(Event.VUIEvent_SkipTutorial);

    protected override void DoHelpStep(NewHelpState step)
    {
        NextHelpStep();
        if (StopOf(step) is { } stop)
            Enter(HouseAt(stop));
        else
            Send(Event.VUIEvent_EnterMap);
    }
}
