namespace Zelko;

/// <summary>A material in the frame of its rarity, with its count.</summary>
public class kwUIItem : Component
{
    const float IconLift = 0.1f;

    public Sprite mIcon;
    public Sprite mBackground;
    public Label mCount;

    protected override void OnWake() => mIcon.Node.LocalPosition -= Vector3.UnitZ * IconLift;

    public void SetIcon(Atlas atlas) => mIcon.Atlas = atlas;

    public void SetBG(string frame) => mBackground.Frame = frame;

    public void SetCount(int count) => mCount.Write($"{count}");

    public float GetBGHeight() => mBackground.Node.LocalScale.Y;
}
