using Zelko.VNetSdk;

namespace Zelko.Tests;

/// <summary>One player's whole game, with a save of its own. It is parked except while the test does something in it.</summary>
public sealed class Peer(string name)
{
    Singles.Parked world = new();

    public string Name => name;

    /// <summary>The process gets no time, but its connection stays.</summary>
    public bool IsHung { get; set; }

    public bool IsKilled { get; private set; }

    /// <summary>The latest connection to the room server.</summary>
    public IByteLink? Line { get; private set; }

    /// <summary>Life and ammunition are filled up in every frame, so that a test does not depend on the balance.</summary>
    public bool IsKeptAlive { get; set; } = true;

    // These may be read from outside; whatever acts needs Do.
    public iGameApp App { get; private set; } = null!;
    public CGameNetManager Net { get; private set; } = null!;
    public Bot Bot { get; private set; } = null!;
    public IReadOnlyList<BattleRecord> Battles { get; private set; } = [];
    public iDataCenter Save => App.m_GameData.m_DataCenter;
    public iGameSceneBase Battle => App.m_GameScene!;
    public kGameStatus? Status => App.m_GameScene?.GameStatus;
    public CCharUser User => Battle.GetUser()!;
    public IEnumerable<CCharMob> Monsters => Battle.GetMobEnumerator().Where(mob => !mob.isDead);
    public string Scene => Ask(() => Scenes.Current);
    public bool IsMaster => Ask(Net.IsRoomMaster);

    /// <summary>Starts the program and opens a lobby.</summary>
    public void Start(Network network, string saveFolder, string lobby, int seed, Action<LogLevel, string> log) => Do(() =>
    {
        Chance.Seed(seed);
        Folders.Save = saveFolder;
        Log.Written += log;
        (App, Net, Bot, Battles) = (iGameApp.GetInstance(), CGameNetManager.GetInstance(), Bot.Start(), BattleRecorder.Start().Battles);
        (Save.NickName, Save.isTutorial) = (name, true);
        VNetManager.GetInstance().OpenLink = (_, _) => Line = network.Open();
        Scenes.LoadNow(lobby);
    });

    public void Do(Action action) => Ask(() =>
    {
        action();
        return true;
    });

    public T Ask<T>(Func<T> question)
    {
        Singles.Resume(world);
        try
        {
            return question();
        }
        finally
        {
            world = Singles.Park();
        }
    }

    public void Search() => Do(() =>
    {
        Net.UserName = Save.NickName;
        if (Net.IsConnected())
            Net.SearchRoom();
        else
            Net.Connect("memory", 0, 0);
    });

    public void Send(nmsg_struct message) => Do(() => VNetManager.GetInstance().BroadcastMessage(message));

    public void Kill()
    {
        Do(Loop.Reset);
        IsKilled = true;
    }

    public void Step(float seconds)
    {
        if (IsKilled || IsHung)
            return;

        Do(() =>
        {
            if (IsKeptAlive && App.m_GameScene?.GetUser() is { isDead: false } user)
            {
                user.m_fHP = user.MaxHP;
                if (user.GetWeapon() is { BulletNumMax: > 0 } gun)
                    gun.FullBullet();
            }
            Loop.Step(seconds);
        });
    }

    public override string ToString() => IsKilled ? $"{name} (killed)" : $"{name} in {Scene} {Status}";
}
