namespace Zelko;

// What is sold in the midst of a hunt. Crystals are rare, so they buy only what can still help.
public partial class iGameSceneBase
{
    /// <summary>Crystals that a revival costs.</summary>
    public const int RevivePrice = 10;

    /// <summary>Whoever gets up with less time than this before the clock loses the hunt has only paid to watch it.</summary>
    const float LeastTimeToTurnTheHunt = 3;

    /// <summary>Whether bullets can still be shot: by a living hunter, in a hunt that is not over.</summary>
    public bool SellsBullets => m_Status == kGameStatus.Gameing && m_User is { isDead: false };

    public bool SellsRevive => CanReviveHelp && m_DataCenter.Crystal >= RevivePrice;

    /// <summary>Whether a party's hunt is as good as lost by its clock, which also ran on while this machine was held up.</summary>
    public bool IsTimeUp => m_TaskManager.IsLostWithin(LeastTimeToTurnTheHunt + Clock.Skipped);

    bool CanReviveHelp => m_TaskManager.IsOpenFor(LeastTimeToTurnTheHunt) && !IsFencePassed;

    // A beast beyond the fence would lose the mission anew in the moment in which it is opened again.
    bool IsFencePassed => CurTaskType == kTaskType.Defence && m_MobMap.Values.Any(IsInEndZone);
}
