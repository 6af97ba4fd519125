namespace Zelko;

/// <summary>Lets an event play only so often within a sliding window of time, counted over all its instances.</summary>
public sealed class VAudioLimitTimeAndCount : IVAudioLimit
{
    /// <summary>The real times at which the recent plays of one event stop counting.</summary>
    sealed class CountLimit(int m_max)
    {
        readonly Queue<float> timeBound = [];

        public void Add(float expiry) => timeBound.Enqueue(expiry);

        /// <summary>Whether the event is at its limit.</summary>
        public bool Check()
        {
            while (timeBound.TryPeek(out float expiry) && expiry < Clock.Real)
                timeBound.Dequeue();
            return timeBound.Count >= m_max;
        }
    }

    sealed class Records : Dictionary<string, CountLimit>;

    /// <summary>The plays allowed within the window; with 0 the event plays once and never again.</summary>
    public int maxCount;

    /// <summary>The window, in real seconds.</summary>
    public float deltaTime = 0.2f;

    public override bool isCanPlay => !Limit(Node.Name);

    static Records s_records => Single<Records>.Instance;

    /// <summary>Whether the event of that name is at its limit now.</summary>
    public static bool Limit(string name) => s_records.TryGetValue(name, out var record) && record.Check();

    public static void ClearRecords() => s_records.Clear();

    public override void OnAudioTrigger(SoundClip? clip)
    {
        if (!s_records.TryGetValue(Node.Name, out var record))
            s_records[Node.Name] = record = new CountLimit(maxCount);
        record.Add(Clock.Real + deltaTime);
    }
}
