namespace Zelko;

/// <summary>Tries the tweens: its widget grows to twice its size while it fades away.</summary>
public sealed class kwUITest : Component
{
    const float Seconds = 0.5f;

    static readonly Vector3 FirstScale = new(91, 91, 1);

    public kwUILifeBar? bar;
    public kwUILabelDmg? dmg;

    protected override void OnStart()
    {
        Tween.Alpha(Node, Seconds, to: 0, from: 1);
        Tween.Scale(Node, Seconds, to: FirstScale * 2, from: FirstScale);
    }

    public void ShowDmg() { }
}

/// <summary>A component that does nothing, for trying what nodes do by themselves.</summary>
public sealed class CTransition : Component;
