namespace Zelko;

/// <summary>Turns the time of an animation into an eased value, which each kind applies in its own way.</summary>
public class VUIValueAnim : VUIAnimation
{
    public float m_fBeginValue;
    public float m_fEndValue;

    /// <summary>The swing of the damped curve: the way from begin to end as the scene gave them.</summary>
    public float m_fDeltaValue;

    protected override void OnWake() => m_fDeltaValue = m_fEndValue - m_fBeginValue;

    public override void DoUpdate(float deltaTime)
    {
        if (m_bFinished)
            OnValueUpdate(m_bPingPong ? m_fBeginValue : m_fEndValue);
        else
            OnValueUpdate(Algorithm.Lerp(m_method, m_fBeginValue, m_fEndValue, m_fDeltaValue, m_fTime, deltaTime, m_fTimeLength));
    }

    public virtual void OnValueUpdate(float value) { }
}

/// <summary>Scales its node evenly.</summary>
public class VUIScaleAnim : VUIValueAnim
{
    /// <summary>Added to every value.</summary>
    public float minValue;

    protected override void OnStart() => Node.LocalScale = new(m_fBeginValue);

    public override void OnValueUpdate(float value) => Node.LocalScale = new(minValue + value);
}

/// <summary>Turns its node about z, from where it stands, in degrees.</summary>
public class VUIRotateAnim : VUIValueAnim
{
    protected override void OnStart() => m_fBeginValue = Node.EulerAngles.Z;

    public override void OnValueUpdate(float value) => Node.EulerAngles = Node.EulerAngles with { Z = value };
}

/// <summary>Moves its node along the world's x, from where it stands.</summary>
public class VUITransXAnim : VUIValueAnim
{
    protected override void OnStart() => m_fBeginValue = Node.Position.X;

    public override void OnValueUpdate(float value)
    {
        Node.Position = Node.Position with { X = value };
        Node.Get<VUINeedUpdateBase>()?.NeedUpdate = true;
    }
}

/// <summary>Moves its node along the world's y, from where it stands.</summary>
public class VUITransYAnim : VUIValueAnim
{
    protected override void OnStart() => m_fBeginValue = Node.Position.Y;

    public override void OnValueUpdate(float value)
    {
        Node.Position = Node.Position with { Y = value };
        if (Node.Get<VUIControlImpl>()?.m_showClipObj != null)
            Node.Get<VUINeedUpdateBase>()?.NeedUpdate = true;
    }
}

/// <summary>Fades the sprite of its node, from the alpha that it has.</summary>
public class VUIImageAlphaAnim : VUIValueAnim
{
    VUIFrameSprite? m_Sprite;

    protected override void OnStart()
    {
        m_Sprite = Node.Get<VUIFrameSprite>();
        m_fBeginValue = m_Sprite?.alpha ?? m_fBeginValue;
    }

    public override void OnValueUpdate(float value) => m_Sprite?.alpha = value;
}

/// <summary>Fades the label of its node with its outline, from the alpha that it has.</summary>
public class VUITextAlphaAnim : VUIValueAnim
{
    VUILabel? m_Label;
    float m_fOutlineAlpha;

    protected override void OnStart()
    {
        m_Label = Node.Get<VUILabel>();
        if (m_Label != null)
            (m_fBeginValue, m_fOutlineAlpha) = (m_Label.color.W, m_Label.colorBK.W);
    }

    public override void OnValueUpdate(float value)
    {
        if (m_Label != null)
            (m_Label.color.W, m_Label.colorBK.W) = (value, value * m_fOutlineAlpha);
    }
}
