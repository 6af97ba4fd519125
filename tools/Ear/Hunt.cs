using Zelko.Bake;

namespace Zelko.Tests;

/// <summary>A monster's attack on the hunter, from the moment in which it can be seen coming to its last blow.</summary>
sealed record Attack(CCharMob Monster)
{
    public int? BlowFrame { get; set; }

    /// <summary>What the monster let be heard meanwhile to announce it.</summary>
    public List<Played> Warnings { get; } = [];
}

/// <summary>Plays a hunt without a window, and notes all that the speakers would have played.</summary>
sealed class Hunt
{
    public const int FrameSamples = Signal.Rate / 60;

    const float Frame = 1f / 60;
    const float LongestHunt = 400;

    /// <summary>The last monster's end is heard after the battle is decided.</summary>
    const float ClosingSeconds = 3;

    /// <summary>The families that announce a blow; the others go with steps, or with the blow itself.</summary>
    static readonly string[] Announcements = ["Growl", "Attack", "Roar", "Ani", "Dig"];

    readonly Dictionary<Voice, Played> sounding = [];
    readonly Dictionary<CCharMob, Attack> running = [];
    int frame;

    public List<Played> Sounds { get; } = [];

    public List<Attack> Attacks { get; } = [];

    public int Samples => frame * FrameSamples;

    public void Play(int level, int seed)
    {
        var save = Directory.CreateTempSubdirectory("zelko-ear-");
        Loop.Reset();
        Chance.Seed(seed);
        Folders.Save = save.FullName;

        var battles = BattleRecorder.Start().Battles;
        new CampaignForecast(iGameApp.GetInstance().m_GameData).PlayUpTo(level);
        DirectHunt.Start(level);
        Bot.Start();
        for (float end = LongestHunt; Clock.Real < end; frame++)
        {
            Loop.Step(Frame);
            WatchMonsters();
            Listen();
            if (end == LongestHunt && battles is [{ Outcome: not BattleOutcome.None }])
                end = Clock.Real + ClosingSeconds;
        }
        save.Delete(recursive: true);
    }

    void WatchMonsters()
    {
        foreach (var (monster, attack) in running)
            if (!IsMenacing(monster))
            {
                running.Remove(monster);

                // One that was shot out of its attack is at something else now.
                if (monster is { Alive: true, isDead: false, m_curTask: doUseSkillTask })
                    attack.BlowFrame = frame;
            }

        if (iGameApp.GetInstance().m_GameScene is not { } battle)
            return;
        foreach (var monster in battle.GetMobEnumerator())
            if (IsMenacing(monster) && monster.m_Target is CCharUser && !running.ContainsKey(monster))
                Attacks.Add(running[monster] = new(monster));
    }

    static bool IsMenacing(CCharMob monster) =>
        monster is { Alive: true, isDead: false, m_curTask: doUseSkillTask { IsMenacing: true } };

    /// <summary>Takes the voices as the speakers do.</summary>
    void Listen()
    {
        var voices = Single<SoundStage>.Instance.Voices;
        foreach (var voice in voices.Where(voice => !voice.Over))
        {
            if (!voice.IsTaken)
                Take(voice);
            sounding[voice].Follow(voice.Paused ? 0 : voice.Gain, voice.Pitch);
        }
    }

    void Take(Voice voice)
    {
        voice.IsTaken = true;
        Sounds.Add(sounding[voice] = new(voice.Clip, frame, voice.Time, voice.Loops));
        if (voice.Source.Node.Root.Get<CCharMob>() is { } monster && running.TryGetValue(monster, out var attack)
            && Announcements.Contains(sounding[voice].Family))
            attack.Warnings.Add(sounding[voice]);
    }
}
