namespace Zelko;

/// <summary>Who starts and steps when within a frame, from first to last. Components that say nothing come at 0, the older first.</summary>
public static class StepOrder
{
    /// <summary>The ways of a place are known before anyone in it asks for a path.</summary>
    public const int Paths = NavigationArea.StartOrder;

    /// <summary>Escape has opened or closed a menu before the battle takes the mouse for looking around.</summary>
    public const int Window = -30;

    /// <summary>The room master reads where a monster truly stands, and the news leaves with this frame's packets.</summary>
    public const int MonsterNews = -24;

    /// <summary>The battle acts in the same frame on what has arrived.</summary>
    public const int Network = -22;

    /// <summary>The copy of a monster follows the news that has just arrived.</summary>
    public const int MonsterCopies = -21;

    /// <summary>The battle decides, and its actors do it in the same frame.</summary>
    public const int Battle = -20;

    /// <summary>Actors have moved before all that hangs on them, aims at them or shows them.</summary>
    public const int Actors = -10;

    /// <summary>The bodies that are seen follow where the rules have them now.</summary>
    public const int Bodies = -8;

    /// <summary>The controls of a menu have their touches before they step.</summary>
    public const int Touches = -5;

    /// <summary>A list has come to rest before the view beside it tells of the row at its centre.</summary>
    public const int ListViews = 5;

    /// <summary>The camera of a cut-scene looks at what has moved.</summary>
    public const int CutSceneCameras = 10;

    /// <summary>The battle's camera looks at what has moved, too.</summary>
    public const int BattleCameras = 20;

    /// <summary>The lens takes the pose that a battle camera has chosen.</summary>
    public const int Lens = 30;

    /// <summary>Signs over points of the world are placed by where the lens stands now, or they would trail it in every turn.</summary>
    public const int WorldSigns = 40;

    /// <summary>A menu's controller starts when its widgets stand ready, since its first answers fill them.</summary>
    public const int MenuControllers = 50;

    /// <summary>Texts and pictures of the menus are made anew after all that may change them.</summary>
    public const int MenuPictures = 100;

    /// <summary>Whoever looks on, as the bot does, sees the finished frame like a player, and acts in the next.</summary>
    public const int Onlookers = 110;
}
