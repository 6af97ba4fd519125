namespace Zelko;

/// <summary>A star that flashes once: it grows, pales and is gone.</summary>
public class StarBlink : Component
{
    public bool open_blink;
    public float blink_time = 0.6f;
    public float blink_scale = 6;

    VUIMeshSprite? m_sprite;
    float m_time;

    protected override void OnStart() => m_sprite = Node.Get<VUIMeshSprite>();

    protected override void OnFrame() => UpdateBlink(Clock.Delta);

    /// <summary>Lets a copy of a template flash just before a star.</summary>
    public static void Flash(SceneNode template, SceneNode star)
    {
        var flash = template.Copy(parent: star);
        flash.LocalPosition = -Vector3.UnitZ;
        flash.Get<StarBlink>()!.ShowBlink();
    }

    public void ShowBlink() => open_blink = true;

    public void UpdateBlink(float delta)
    {
        if (!open_blink || m_sprite == null)
            return;
        if (blink_time == 0)
        {
            Log.Error($"error! {this} has no time to blink in");
            return;
        }

        m_time += delta;
        if (m_time > blink_time)
        {
            open_blink = false;
            Node.Destroy();
            return;
        }

        // The star is gone from sight well before it has grown out.
        float share = m_time / blink_time;
        m_sprite.color = m_sprite.color with { W = MathF.Max(blink_time - share, 0) };
        float scale = (blink_scale - 1) * share + 1;
        Node.LocalScale = new(scale, scale, 1);
    }
}
