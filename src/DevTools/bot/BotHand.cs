namespace Zelko;

/// <summary>The bot's hand on the mouse: it is only so fast, trails what moves, and is never quite still.</summary>
sealed class BotHand
{
    const float FastestTurn = 300;

    /// <summary>The share of what is left of a turn that is made in a second.</summary>
    const float Eagerness = 9;

    const float TremorDegrees = 2.2f;
    const float TremorTime = 0.35f;
    const float ErrorTime = 0.7f;

    Metronome tremors = new(TremorTime);
    Metronome errors = new(ErrorTime);
    Vector2 tremor;
    Vector2 error;

    /// <summary>The direction that the bot takes for the one to its target.</summary>
    public Vector3 Misjudge(Vector3 sight, BotHabit habit, float deltaTime)
    {
        if (habit.AimError > 0 && errors.Tick(deltaTime))
            error = new Vector2(Chance.Float(-1, 1), Chance.Float(-1, 1) / 2);
        return Bearing.Direction(Maths.Yaw(sight) + error.X * habit.AimError, Bearing.Elevation(sight) + error.Y * habit.AimError);
    }

    /// <summary>Moves the view toward a direction; the answer is how many degrees it is still off.</summary>
    public float Turn(Vector3 view, Vector3 wanted, float deltaTime)
    {
        if (tremors.Tick(deltaTime))
            tremor = new Vector2(Chance.Float(-1, 1), Chance.Float(-1, 1)) * TremorDegrees;

        var off = new Vector2(Maths.DeltaAngle(Maths.Yaw(view), Maths.Yaw(wanted)), Bearing.Elevation(wanted) - Bearing.Elevation(view));
        var speed = Vector2.Clamp((off + tremor) * Eagerness, new(-FastestTurn), new(FastestTurn));
        Input.Feed.MoveMouse(speed * deltaTime / MouseLook.DegreesPerCount);
        return off.Length();
    }

    /// <summary>Holds the button down, or lets it go, as a person does: whatever befalls the hunter meanwhile.</summary>
    public static void Trigger(bool pulled)
    {
        Input.Feed.PointAt(Screen.Size / 2);
        Input.Feed.Set(Key.MouseLeft, pulled);
    }

    public static void Click(SceneNode? button)
    {
        if (button == null)
            return;
        Input.Feed.PointAt(Screen.Size / 2 + button.Position.AsVector2());
        Input.Feed.Tap(Key.MouseLeft);
    }

    public static void Release()
    {
        Input.Feed.Set(Key.MouseLeft, false);
        Input.Feed.Set(Key.MouseRight, false);
    }
}
