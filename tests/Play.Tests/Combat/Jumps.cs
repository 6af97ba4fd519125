namespace Zelko.Tests.Combat;

/// <summary>Finds bodies that are seen elsewhere, or lie the other way round, from one frame to the next.</summary>
static class Jumps
{
    /// <summary>A leap, and a dive from one end of the field to the other, in metres a second.</summary>
    const float Fastest = 55, FastestDive = 110;

    /// <summary>A beast that wheels round, in degrees a second.</summary>
    const float FastestTurn = 560;

    /// <summary>The rules may set a body right by so much at once.</summary>
    const float Slack = 0.4f, TurnSlack = 5;

    /// <summary>Steps the game by a frame; only what moves meanwhile counts, not what the test itself has moved.</summary>
    public static void Watch(float seconds)
    {
        var before = Poses().ToDictionary(pose => pose.Who, pose => (pose.Place, pose.Turn));
        Loop.Step(seconds);
        var jumps =
            from pose in Poses()
            where before.ContainsKey(pose.Who) && !IsCarried(pose.Who)
            let was = before[pose.Who]
            let way = Vector3.Distance(was.Place, pose.Place)
            let fastest = pose.Who is CCharMob mob && Footing.Flies(mob) ? FastestDive : Fastest
            let turn = pose.Who is CCharMob ? Maths.Angle(was.Turn, pose.Turn) : 0
            where way > fastest * Clock.Delta + Slack || turn > FastestTurn * Clock.Delta + TurnSlack
            select $"{pose.Who.GetType().Name} {pose.Who.UID} ({pose.Who.TaskStr()}) jumps by {way:0.0} m and {turn:0} degrees within {Clock.Delta:0.00} s";

        Assert.Equal([], jumps.ToList());
    }

    /// <summary>A hunter whom a test has put elsewhere on their way goes on from where it began.</summary>
    static bool IsCarried(CCharBase actor) => actor is CCharUser user && !user.IsCanMove();

    static IEnumerable<(CCharBase Who, Vector3 Place, Quaternion Turn)> Poses() =>
        iGameApp.GetInstance().m_GameScene is { GameStatus: kGameStatus.Gameing } battle
            ? from unit in battle.GetUnitList() where unit.Alive && unit.Entity.ActiveInTree select (unit, unit.Entity.Position, unit.Entity.Rotation)
            : [];
}
