using Event = Zelko.VUIEvent.SceneMapEventType;

namespace Zelko;

// The map's two legs of the tutorial, each of which opens the levels of a point and starts the one that is chosen there.
public partial class Scene_Map
{
    protected override void RequestSkip() => Send(Event.VUIEvent_SkipTutorial);

    protected override void DoHelpStep(NewHelpState step)
    {
        if (Tutorial.HuntOf(step) is { } hunt)
            Send(Event.VUIEvent_LevelInfo, LevelMap.FindSecondaryLevelInMainLevel(hunt));
        else
            EnterChosenLevel();
        NextHelpStep();
    }
}
