namespace Zelko;

/// <summary>A sprite whose own texture is one that a camera draws into.</summary>
public class VUIMeshSpriteRTT : VUIMeshSprite
{
    public override Material CreateUITextureMaterial() => new(VUIShaders.Find(VUIShaders.Rendered));
}
