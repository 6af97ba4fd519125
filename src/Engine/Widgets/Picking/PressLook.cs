namespace Zelko.Engine;

/// <summary>Lets a button give way while it is pressed: its slab takes another frame and what stands on it sinks.</summary>
public sealed class PressLook : Component
{
    public Sprite? Slab;
    public string NormalFrame = "";
    public string PressedFrame = "";
    public SceneNode? Face;

    /// <summary>How far the face sinks.</summary>
    public float Travel;

    public void OnPress(bool pressed)
    {
        Slab?.Frame = pressed ? PressedFrame : NormalFrame;
        Face?.LocalPosition = Face.LocalPosition with { Y = pressed ? -Travel : 0 };
    }
}
