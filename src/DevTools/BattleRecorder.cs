namespace Zelko;

public enum BattleOutcome { None, Won, Lost, Left }

/// <summary>How one try at a level went, up to its decision.</summary>
public sealed class BattleRecord(int level)
{
    const float LossTime = 3;

    /// <summary>The hunter's share of life at each moment of the last seconds.</summary>
    readonly Queue<(float Moment, float Life)> lately = [];

    public int Level { get; } = level;

    public BattleOutcome Outcome { get; set; }

    /// <summary>The seconds of fighting, without cut-scenes and panels.</summary>
    public float Seconds { get; set; }

    public int Kills { get; set; }

    /// <summary>The least share of their life that the hunter had left.</summary>
    public float LowestLife { get; private set; } = 1;

    /// <summary>The largest share of their life that the hunter has lost within three seconds.</summary>
    public float HeaviestLoss { get; private set; }

    /// <summary>The most hunters that were in it at one time.</summary>
    public int Players { get; set; }

    public void NoteLife(float life)
    {
        LowestLife = Math.Min(LowestLife, life);
        while (lately.TryPeek(out var oldest) && oldest.Moment < Seconds - LossTime)
            lately.Dequeue();
        lately.Enqueue((Seconds, life));
        foreach (var (_, before) in lately)
            HeaviestLoss = Math.Max(HeaviestLoss, before - life);
    }

    public override string ToString() => $"level {Level}: {Outcome} after {Seconds:0} s, {Kills} kills, life down to {LowestLife:P0}";
}

/// <summary>Looks on, across scenes, and keeps a record of every battle, whoever plays it.</summary>
[Order(StepOrder.Onlookers)]
public sealed class BattleRecorder : Component
{
    readonly List<BattleRecord> battles = [];

    public IReadOnlyList<BattleRecord> Battles => battles;

    /// <summary>The outcome of the first battle that has one.</summary>
    public BattleOutcome FirstOutcome => battles.Find(battle => battle.Outcome != BattleOutcome.None)?.Outcome ?? BattleOutcome.None;

    public static BattleRecorder Start() => Singles.OnNode<BattleRecorder>(nameof(BattleRecorder));

    protected override void OnLate()
    {
        if (iGameApp.GetInstance().m_GameScene is not { CurGameLevelInfo: { } level } scene)
            return;

        if (battles is not [.., { Outcome: BattleOutcome.None } open])
        {
            if (scene.GameStatus == kGameStatus.GameBegin)
                battles.Add(new(level.nID));
            return;
        }

        open.Seconds += scene is { GameStatus: kGameStatus.Gameing, isPause: false } ? Clock.Delta : 0;
        open.Kills = scene.KillCount;
        open.Players = Math.Max(open.Players, scene.GetPlayerCount());
        if (scene.GetUser() is { MaxHP: > 0 } user)
            open.NoteLife(user.CurHP / user.MaxHP);
        open.Outcome = scene.GameStatus switch
        {
            kGameStatus.GameOver_Process => scene.isMissionSuccess ? BattleOutcome.Won : BattleOutcome.Lost,
            kGameStatus.GameLeave => BattleOutcome.Left,
            _ => BattleOutcome.None,
        };
    }
}
