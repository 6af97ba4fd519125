namespace Zelko;

/// <summary>Grows its node as the anchors grow: pooled widgets move in pixels, but are laid out in the HUD's units.</summary>
public class HudUnits : Component
{
    protected override void OnWake() => Node.LocalScale *= HudScreen.Scale;
}
