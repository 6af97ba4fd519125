namespace Zelko;

/// <summary>The questions that co-op play keeps asking about a battle and its monsters.</summary>
public static class SharedBattle
{
    /// <summary>The fight is still on for this player: it is neither won nor lost, and they are not leaving.</summary>
    public static bool IsUndecided(this iGameSceneBase scene) =>
        scene.GameStatus is kGameStatus.CutScene or kGameStatus.GameBegin or kGameStatus.Gameing or kGameStatus.GameTutorial;

    public static bool IsCasting(this CCharMob mob) => mob.m_curTask is doUseSkillTask && mob.m_pSkillComboInfo != null;

    /// <summary>Where a monster will be on a way when a message has gone between this peer and the server.</summary>
    /// <param name="mob">Its speed counts.</param>
    /// <param name="point">Where it sets out.</param>
    /// <param name="corners">The way, the next corner first.</param>
    /// <param name="passed">How many corners it has left behind by then; never the last.</param>
    public static Vector3 AfterDelay(this CCharMob mob, Vector3 point, ReadOnlySpan<Vector3> corners, out int passed)
    {
        float distance = mob.MoveSpeed() * CGameNetManager.GetInstance().OneWayDelay;
        for (passed = 0; passed < corners.Length - 1 && Vector3.Distance(point, corners[passed]) <= distance; passed++)
        {
            distance -= Vector3.Distance(point, corners[passed]);
            point = corners[passed];
        }
        return Maths.MoveToward(point, corners[passed], distance);
    }
}
