namespace Zelko.Tests.Combat;

/// <summary>Finds bodies that are seen elsewhere, or lie the other way round, from one frame to the next.</summary>
sealed class Jumps
{
    /// <summary>A leap, and a dive from one end of the field to the other, in metres a second.</summary>
    const float Fastest = 55, FastestDive = 110;

    /// <summary>A beast that wheels round, in degrees a second.</summary>
    const float FastestTurn = 560;

    /// <summary>The rules may set a body right by so much at once.</summary>
    const float Slack = 0.4f, TurnSlack = 5;

    /// <summary>The bodies as the last frame has shown them.</summary>
    Dictionary<CCharBase, (Vector3 Place, Quaternion Turn)> shown = [];

    /// <summary>The test has put the hunter elsewhere in the midst of a charge or a fall, which goes on from where it began.</summary>
    bool isAstray;

    /// <summary>
    /// Steps the game by a frame. Only what is seen to move meanwhile counts: not what the test itself has put elsewhere, nor a beast that
    /// it has just brought or killed, as no frame has shown how that stood.
    /// </summary>
    public void Watch(float seconds)
    {
        var (last, before) = (shown, Poses());
        foreach (var user in before.Keys.OfType<CCharUser>())
            isAstray = !user.IsCanMove() && (isAstray || (last.TryGetValue(user, out var was) && was.Place != before[user].Place));

        Loop.Step(seconds);
        shown = Poses();
        var jumps =
            from actor in shown.Keys
            where !(isAstray && actor is CCharUser)
            where IsFarFrom(last, actor) && IsFarFrom(before, actor)
            let way = Vector3.Distance(before[actor].Place, shown[actor].Place)
            let turn = Maths.Angle(before[actor].Turn, shown[actor].Turn)
            select $"{actor.GetType().Name} {actor.UID} ({actor.TaskStr()}) "
                + $"jumps by {way:0.0} m and {turn:0} degrees within {Clock.Delta:0.00} s";

        Assert.Equal([], jumps.ToList());
    }

    bool IsFarFrom(Dictionary<CCharBase, (Vector3 Place, Quaternion Turn)> earlier, CCharBase actor)
    {
        if (!earlier.TryGetValue(actor, out var was))
            return false;

        float fastest = actor is CCharMob mob && Footing.Flies(mob) ? FastestDive : Fastest;
        return Vector3.Distance(was.Place, shown[actor].Place) > fastest * Clock.Delta + Slack
            || (actor is CCharMob && Maths.Angle(was.Turn, shown[actor].Turn) > FastestTurn * Clock.Delta + TurnSlack);
    }

    static Dictionary<CCharBase, (Vector3 Place, Quaternion Turn)> Poses() =>
        iGameApp.GetInstance().m_GameScene is { GameStatus: kGameStatus.Gameing } battle
            ? battle.GetUnitList().Where(unit => unit.Alive && unit.Entity.ActiveInTree)
                .ToDictionary(unit => unit, unit => (unit.Entity.Position, unit.Entity.Rotation))
            : [];
}
