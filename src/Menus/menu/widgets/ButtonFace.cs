namespace Zelko;

/// <summary>Lies on a button's pressed look, and lets what is written on the button sink for as long as that look shows.</summary>
public sealed class ButtonFace : Component
{
    public SceneNode face;
    public float travel;

    protected override void OnEnable() => face.MoveTo(0, -travel);

    protected override void OnDisable() => face.MoveTo(0, 0);
}
