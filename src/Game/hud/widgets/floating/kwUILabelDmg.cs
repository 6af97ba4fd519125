namespace Zelko;

/// <summary>A pooled number or headline that plays one of five motions and then returns to its pool.</summary>
public class kwUILabelDmg : Component
{
    public enum kMode
    {
        /// <summary>Keeps the motion that the template set.</summary>
        None,

        /// <summary>A critical hit: bursts out, hangs, then falls.</summary>
        Mode1,

        /// <summary>A plain hit: is thrown up in an arc.</summary>
        Mode2,

        /// <summary>A gain: rises straight up.</summary>
        Mode3,

        /// <summary>A headline: bounces in from the left, waits and leaves to the right.</summary>
        Mode4,

        /// <summary>Experience: swells, then flies to the portrait.</summary>
        Mode5,
    }

    const float SideSpeed = 80;
    const float SlowestRise = 200;
    const float FastestRise = 250;
    const float LeastGravity = 300;
    const float GreatestGravity = 400;
    const float GrowTime = 0.5f;
    const float LowestLeap = 50;
    const float HighestLeap = 70;
    const float LeapTime = 0.2f;
    const float BurstStartScale = 0.1f;
    const float BurstScale = 2;
    const float SwellDrift = 50;
    const float SwellScale = 1.5f;
    const float HeadlineExit = 0.6f;
    const float DarkestBrightness = 0.25f;

    /// <summary>How far the plate reaches beyond the letters, in letter heights.</summary>
    static readonly Vector2 PlateMargin = new(0.7f, 0.2f);

    // Seconds of each step, by mode.
    static readonly float[][] s_arrStepTime = [[], [1, 1], [1, 0.5f], [1, 0.5f], [0.8f, 1, 0.8f], [0.5f, 1]];

    public kMode m_Mode;
    public SceneNode mLabel;

    /// <summary>A pale ground for dark letters.</summary>
    public Sprite? m_Plate;

    /// <summary>Stands before a number of bullets.</summary>
    public Sprite? m_Bullets;

    kwUIPoolObject? m_PoolObject;
    bool m_bInProcess;
    Vector2 m_v2Src;
    Vector3 m_v3LabelScale;
    int m_nStep;
    float m_fStepCount;
    float m_fSpeedX;
    float m_fSpeedY;
    float m_fGrivity;

    public bool InProcess => m_bInProcess;

    public float Height => Node.LocalPosition.Y;

    Label? Label => mLabel.Get<Label>();

    /// <summary>Half of what its letters and their rim cover, in pixels.</summary>
    Vector2 HalfSize => new Vector2((Label?.PrintedWidth ?? 0) + 0.3f, 1.1f) * mLabel.WorldScale.AsVector2() / 2;

    bool IsFlying => m_Mode is kMode.Mode2 or kMode.Mode3 || (m_Mode == kMode.Mode1 && m_nStep == 1);

    protected override void OnWake()
    {
        m_PoolObject = Node.Get<kwUIPoolObject>();
        m_v3LabelScale = mLabel?.LocalScale ?? Vector3.One;
    }

    protected override void OnFrame()
    {
        if (!m_bInProcess || m_Mode == kMode.None)
            return;

        if (IsFlying)
        {
            Node.LocalPosition += new Vector3(m_fSpeedX, m_fSpeedY, 0) * HudScreen.MotionScale * Clock.Delta;
            m_fSpeedY -= m_fGrivity * Clock.Delta;
        }
        m_fStepCount -= Clock.Delta;
        if (m_fStepCount > 0)
            return;

        if (m_nStep + 1 < s_arrStepTime[(int)m_Mode].Length)
            BeginStep(m_nStep + 1);
        else
            Finish();
    }

    public void SetLabel(string text) => Label?.Text = text;

    public void SetLabel(ref LabelText text)
    {
        Label?.Write(ref text);
        FitPlate();
    }

    /// <summary>The darkest letters also get a plate to stand on.</summary>
    public void SetColor(Vector4 color)
    {
        var letters = color.AsVector3();
        Label?.Color = color;
        Label?.RimColor = Label.RimFor(letters);
        m_Plate?.Enabled = Colors.Brightness(letters) < DarkestBrightness;
    }

    public void ShowBullets(bool show) => m_Bullets?.Enabled = show;

    /// <summary>Sizes the letters to a share of those of the template.</summary>
    public void SetSize(float share) => mLabel?.LocalScale = m_v3LabelScale * share;

    public void Go(float x, float y, kMode mode)
    {
        if (mode != kMode.None)
            m_Mode = mode;
        m_v2Src = new Vector2(x, y);
        m_bInProcess = true;
        Node.SetActiveWithChildren(true);
        Tween.StopAll(Node);
        Node.LocalScale = Vector3.One;
        Node.LocalPosition = new Vector3(m_v2Src, 0);
        FitPlate();
        if (m_Mode != kMode.None)
            BeginStep(0);
    }

    void FitPlate()
    {
        if (m_Plate is { Enabled: true } plate && Label is { } label)
            plate.Node.LocalScale = mLabel.LocalScale * new Vector3(new Vector2(label.PrintedWidth, 1) + PlateMargin, 1);
        if (m_Bullets is { Enabled: true } bullets)
            bullets.Node.PlaceAt(-((m_Plate?.Node.LocalScale.X ?? 0) + bullets.Node.LocalScale.X) / 2, 0);
    }

    /// <summary>Moves up until it no longer covers another number; false when it did not.</summary>
    public bool RiseOff(kwUILabelDmg? other)
    {
        if (other is not { Alive: true, InProcess: true } || other == this || !InProcess)
            return false;

        const float Touch = 0.01f;
        var room = HalfSize + other.HalfSize;
        var apart = Vector3.Abs(Node.LocalPosition - other.Node.LocalPosition);
        if (apart.X >= room.X || apart.Y >= room.Y - Touch)
            return false;

        Node.LocalPosition = Node.LocalPosition with { Y = other.Height + room.Y };
        return true;
    }

    void BeginStep(int step)
    {
        m_nStep = step;
        m_fStepCount = s_arrStepTime[(int)m_Mode][step];
        switch (m_Mode, step)
        {
            case (kMode.Mode1, 0): Burst(); break;
            case (kMode.Mode1, 1): Drop(); break;
            case (kMode.Mode2, 0): Throw(RandomSideSpeed(), RandomGravity()); break;
            case (kMode.Mode2, 1): Shrink(Ease.Linear); break;
            case (kMode.Mode3, 0): Throw(0, 0); break;
            case (kMode.Mode3, 1): Shrink(Ease.Out); break;
            case (kMode.Mode4, 0): Tween.Position(Node, m_fStepCount, Headline(0), Headline(-HudScreen.Half.X), Ease.BounceIn); break;
            case (kMode.Mode4, 2): Tween.Position(Node, m_fStepCount, Headline(Screen.Width * HeadlineExit), ease: Ease.Out); break;
            case (kMode.Mode5, 0): Swell(); break;
            case (kMode.Mode5, 1): FlyToPortrait(); break;
        }
    }

    void Burst()
    {
        var leap = new Vector2(RandomSideSpeed(), Chance.Float(LowestLeap, HighestLeap));
        Tween.Scale(Node, m_fStepCount, to: new Vector3(BurstScale), from: new Vector3(BurstStartScale), Ease.BounceIn);
        Tween.Position(Node, LeapTime, FromSource(leap), ease: Ease.Out);
        m_fSpeedX = 2 * leap.X;
    }

    void Drop()
    {
        Shrink(Ease.Linear);
        m_fSpeedY = 0;
        m_fGrivity = RandomGravity();
    }

    void Throw(float speedX, float gravity)
    {
        Tween.Scale(Node, GrowTime, to: Vector3.One, from: Vector3.Zero, Ease.Out);
        m_fSpeedX = speedX;
        m_fSpeedY = Chance.Float(SlowestRise, FastestRise);
        m_fGrivity = gravity;
    }

    void Swell()
    {
        Tween.Position(Node, m_fStepCount, FromSource(new Vector2(-SwellDrift, 0)), ease: Ease.In);
        Tween.Scale(Node, m_fStepCount, to: new Vector3(SwellScale), from: Vector3.Zero, Ease.BounceIn);
    }

    void FlyToPortrait()
    {
        Tween.Position(Node, m_fStepCount, HudScreen.TopLeft, ease: Ease.In);
        Shrink(Ease.Out);
    }

    void Shrink(Ease ease) => Tween.Scale(Node, m_fStepCount, Vector3.Zero, ease: ease);

    /// <summary>Ends the motion wherever it is.</summary>
    public void Finish()
    {
        m_nStep = 0;
        m_fStepCount = 0;
        m_bInProcess = false;
        m_PoolObject?.TakeBack(0);
    }

    Vector3 FromSource(Vector2 offset) => new(m_v2Src + offset * HudScreen.MotionScale, 0);

    static Vector3 Headline(float x) => new(x, Screen.Height / 4, 0);

    // Always outward, so that no number falls across the crosshair.
    float RandomSideSpeed() => MathF.CopySign(Chance.Float(0, SideSpeed), m_v2Src.X);

    static float RandomGravity() => Chance.Float(LeastGravity, GreatestGravity);
}
