namespace Zelko;

/// <summary>Gives the sprite on its node the face of the hunter's portrait, whenever its panel opens.</summary>
public class PortraitEcho : Component
{
    protected override void OnEnable()
    {
        if (Node.GetAbove<kwUIManager>()?.mHeadPortrait?.m_ProtraitIcon is { } face)
            Node.Get<Sprite>()?.Frame = face.Frame;
    }
}
