namespace Zelko;

/// <summary>A house of the village that can be clicked. It lies on the node with the house's collider.</summary>
public sealed class VillageHouse : Component
{
    /// <summary>Its label in the menu, whose default clip is the answer to a press.</summary>
    public Animation go_name;

    /// <summary>The badges for something new, and for something that can be afforded.</summary>
    public SceneNode go_new, go_mark;

    public void SetSign(NewMarkType sign) => (go_new.Active, go_mark.Active) = (sign == NewMarkType.New, sign == NewMarkType.Mark);

    public void PlayForwardAnimation() => PlayPress(speed: 1, fraction: 0);

    public void PlayBackwardAnimation() => PlayPress(speed: -1, fraction: 1);

    void PlayPress(float speed, float fraction)
    {
        go_name.Stop();
        var press = go_name[go_name.DefaultClip!];
        (press.Speed, press.Fraction) = (speed, fraction);
        go_name.Play();
    }
}
