namespace Zelko;

/// <summary>A button with a normal, a pressed and a disabled picture.</summary>
public class kwUIButton : Component
{
    const string InvitingClip = "Ani_ScaleChange03";

    public Sprite m_Normal;
    public Sprite m_Disable;
    public Sprite? m_Pressed;
    HitBox? m_Collider;

    public bool Enable
    {
        get => m_Collider is { Enabled: true };
        set
        {
            m_Collider?.Enabled = value;
            m_Normal.Enabled = value;
            m_Disable.Enabled = !value;
            m_Pressed?.Enabled = false;
            Invite(value);
        }
    }

    protected override void OnWake()
    {
        m_Collider = Node.Get<HitBox>();
        Enable = true;
    }

    public void OnPress(bool pressed)
    {
        if (!Enable || m_Pressed == null)
            return;

        m_Pressed.Enabled = pressed;
        m_Normal.Enabled = !pressed;
    }

    void Invite(bool on)
    {
        if (Node.Get<Animation>() is not { } animation || !animation.Has(InvitingClip))
            return;

        if (on)
            animation.Play(InvitingClip);
        else
            animation.Stop();
        Node.LocalScale = Vector3.One;
    }
}
