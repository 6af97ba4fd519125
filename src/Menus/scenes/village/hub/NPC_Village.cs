namespace Zelko;

/// <summary>Lets a villager change between his two clips at random times, and the smith strike sparks.</summary>
public sealed class NPC_Village : Component
{
    public enum NPCType { NPC_01, NPC_02 }

    /// <summary>Where the sparks are set, in the villager's space, and how they are turned in the world.</summary>
    public static readonly Vector3 SparkPlace = new(0.5506728f, 0.5539323f, 0.6555531f), SparkAngles = new(0, 170.03f, 0);

    const float SparkSeconds = 1;

    static readonly Dictionary<NPCType, string[]> Clips = new()
    {
        [NPCType.NPC_01] = ["Standby01", "Standby02"],
        [NPCType.NPC_02] = ["Standby03", "Standby04"],
    };

    public NPCType npc_type;
    public SceneNode? spark_template;

    /// <summary>How long the present clip is kept.</summary>
    float ani_time;

    float ani_total_time;

    /// <summary>The clip that such a villager keeps longer, and the other one.</summary>
    public static string[] ClipsOf(NPCType type) => Clips.GetValueOrDefault(type, []);

    protected override void OnStart()
    {
        foreach (var state in Node.Get<Animation>()?.States ?? [])
            state.Wrap = WrapMode.Loop;
    }

    protected override void OnFrame() => UpdateAnimation(Clock.Delta);

    public void UpdateAnimation(float deltaTime)
    {
        if (Node.Get<Animation>() is not { } animation)
            return;

        ani_total_time += deltaTime;
        if (ani_total_time < ani_time)
            return;

        bool takesFirst = Chance.Int(1, 999) % 2 == 1;
        (ani_total_time, ani_time) = (0, takesFirst ? Chance.Float(1, 2) : Chance.Float(0.5f, 1.5f));
        if (ClipsOf(npc_type) is [var first, var second])
            animation.CrossFade(takesFirst ? first : second);
    }

    /// <summary>Called by the smith's clip as the hammer falls.</summary>
    public void PlaySpark()
    {
        if (spark_template == null)
            return;

        spark_template.Copy(Node.ToWorld(SparkPlace), Maths.Euler(SparkAngles), Node).Destroy(SparkSeconds);
        CUISound.GetInstance().Play("Mat_Blacksmith");
    }
}
