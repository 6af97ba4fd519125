namespace Zelko;

/// <summary>A hunter of ordinary skill who plays from one level into the next, with nothing but keyboard and mouse.</summary>
[Order(StepOrder.Onlookers)]
public sealed class Bot : Component
{
    const float ReactionTime = 0.2f;
    const float ReadingTime = 1.5f;
    const float CastingDistance = 14;

    readonly BotHand hand = new();
    readonly BotEyes eyes = new();
    readonly BotLegs legs = new();
    readonly BotArms arms = new();
    readonly BotErrands errands = new();
    readonly BotVillage village = new();
    Metronome thoughts = new(ReactionTime);
    Metronome reading = new(ReadingTime);
    bool hasDeclinedStash;

    public BotHabit Habit { get; set; } = BotHabit.Skilled;

    /// <summary>Set for a bot that hunts with others.</summary>
    public BotParty? Party { get; set; }

    public static Bot Start() => Singles.OnNode<Bot>(nameof(Bot));

    protected override void OnLate()
    {
        if (Party?.Step() == true || village.Step())
            return;

        var scene = iGameApp.GetInstance().m_GameScene;
        if (!Dialog.IsOpen && CControlBase.IsInPlay(scene) && scene!.GetUser() is { isDead: false } user)
        {
            village.OnHunt();
            Hunt(scene, user);
            return;
        }

        LetGo();
        if (reading.Tick(Clock.RealDelta))
            GoOn(scene);
    }

    protected override void OnDisable() => LetGo();

    void Hunt(iGameSceneBase scene, CCharUser user)
    {
        // Also before the first move: the hunts of the village's tour wait until the player takes the mouse.
        Input.Feed.Set(Key.MouseRight, true);
        if (thoughts.Tick(Clock.Delta))
            Think(scene, user);

        var target = eyes.Target is { Alive: true, isDead: false } && scene.GameStatus == kGameStatus.Gameing ? eyes.Target : null;
        var lens = scene.GetCamera().Node;
        var sight = target != null ? BotArms.LineOfFire(user, lens.Position, target) : errands.Heading;
        if (sight == Vector3.Zero)
            sight = Maths.Flat(lens.Forward);
        if (eyes.IsHesitating)
        {
            BotHand.Trigger(pulled: false);
            return;
        }

        float miss = hand.Turn(lens.Forward, target != null ? hand.Misjudge(sight, Habit, Clock.Delta) : sight, Clock.Delta);
        bool isReady = Habit.Attacks && eyes.SeesTarget && !arms.IsChanging;
        BotHand.Trigger(isReady && target != null && BotArms.WouldHit(user, target, miss));
    }

    void Think(iGameSceneBase scene, CCharUser user)
    {
        eyes.Look(scene, user, Habit);
        arms.Choose(scene, user, eyes.Target);
        errands.Plan(scene, user, eyes, Habit.Attacks);
        if (BotLegs.AreForgotten(Habit))
            BotLegs.Press(Vector2.Zero);
        else
            legs.Step(scene, user, eyes, errands);
        if (Habit.Casts && !user.IsSkillCD() && eyes.Target is { } target && user.FlatDistanceTo(target.Pos) < CastingDistance)
            Input.Feed.Tap(CControlWindows.SkillKey);
    }

    static void LetGo()
    {
        BotHand.Release();
        BotLegs.Press(Vector2.Zero);
    }

    // Cut-scenes are watched to their end. The bot spends no crystals: a revive offer runs out, and loot that does not fit stays behind.
    void GoOn(iGameSceneBase? scene)
    {
        var hud = scene?.GetGameUI()?.UIManager;
        bool isOffered = hud is { mStashFullDialog.m_bShow: true };
        if (isOffered)
            BotHand.Click(hud?.mStashFullDialog?.mbtnClose);
        else if (hasDeclinedStash)
            BotHand.Click(hud?.mPanelMaterial?.mBackButton);
        else if (Dialog.IsOpen || scene?.GameStatus is kGameStatus.GameTutorial or kGameStatus.GameOver)
            Input.Feed.Tap(CControlWindows.GoOnKey);
        hasDeclinedStash = isOffered;
    }
}
