namespace Zelko;

/// <summary>The base under a point of the map, which lights up and beats while the point is the one to play.</summary>
public class LevelPointBottom : Component
{
    const float BeatsPerSecond = 2, Swell = 0.15f;

    public string texture_unchoose = "zhurenwudian";
    public string texture_choose = "sucaisousuodian";

    Vector3? normal_scale;
    bool be_choose;
    float m_time;

    protected override void OnFrame()
    {
        if (!be_choose)
            return;

        m_time += Clock.Delta;
        Node.LocalScale = Beat(normal_scale ?? Vector3.One, m_time);
    }

    /// <summary>The scale of a base that has beaten for so many seconds.</summary>
    public static Vector3 Beat(Vector3 rest, float time) =>
        rest + new Vector3(1, 1, 0) * Swell * MathF.Sin(time * BeatsPerSecond * MathF.Tau);

    public void OpenChoose(bool choose)
    {
        // A point hides its base before the base has woken.
        normal_scale ??= Node.LocalScale;
        (be_choose, m_time, Node.LocalScale) = (choose, 0, normal_scale.Value);
        Node.Active = true;
        Node.Get<VUIMeshSprite>()?.texture = choose ? texture_choose : texture_unchoose;
    }

    public void Hide() => Node.Active = false;
}
