namespace Zelko;

/// <summary>The small moves that all menus make with their parts.</summary>
public static class MenuParts
{
    /// <summary>How far from its place something waits while it is not shown.</summary>
    public const float Parking = 1000;

    /// <summary>Between an amount and its unit.</summary>
    public const float PairGap = 2;

    /// <summary>Plays a node's default clip from its start, if it has one.</summary>
    public static void Replay(this SceneNode node)
    {
        if (node.Get<Animation>() is not { } animation)
            return;

        animation.Stop();
        animation.Play();
    }

    /// <summary>Plays a node's default clip over and over, if it has one.</summary>
    public static void PlayLoop(this SceneNode node)
    {
        if (node.Get<Animation>() is not { DefaultClip: { } clip } animation)
            return;

        animation[clip].Wrap = WrapMode.Loop;
        animation.Play();
    }

    /// <summary>Stops a node's default clip in its first pose, if it has one.</summary>
    public static void Rest(this SceneNode node)
    {
        if (node.Get<Animation>() is { DefaultClip: { } clip } animation)
            animation.Pose(clip, 0);
    }

    /// <summary>Shows a copy of an effect's template for a while, at a place below a node.</summary>
    public static void Flash(this SceneNode parent, SceneNode template, Vector3 place, float seconds = 1)
    {
        var effect = template.Copy(parent: parent);
        effect.LocalPosition = place;
        effect.Destroy(seconds);
    }

    /// <summary>Shows a button in its normal look, or takes it away.</summary>
    public static void SetShown(this VUIButton button, bool shown)
    {
        button.Node.Active = shown;
        if (shown)
            button.Reset();
    }

    /// <summary>Moves the parent of an evenly spaced row so that only its first few parts stand about the middle.</summary>
    public static void CenterRow(IReadOnlyList<Component> row, int shown)
    {
        var (first, last) = (row[0].Node, row[Math.Clamp(shown, 1, row.Count) - 1].Node);
        first.Parent!.MoveTo(-(first.LocalPosition.X + last.LocalPosition.X) / 2, first.Parent!.LocalPosition.Y);
    }

    /// <summary>The width that a label's text takes in its parent's units.</summary>
    public static float TextWidth(this VUILabel label) => label.CalculateBounds(label.Text).Size.X * label.Node.LocalScale.X;

    /// <summary>Puts a centred label and the icon after it side by side about their parent's origin.</summary>
    public static void CenterPair(VUILabel label, VUIMeshSprite icon)
    {
        float text = label.TextWidth();
        float picture = (icon.texInfo?.rect.Width ?? 0) / AtlasFrame.PointsPerUnit * icon.Node.LocalScale.X;
        float half = (text + (picture > 0 ? PairGap + picture : 0)) / 2;
        label.Node.MoveTo(text / 2 - half, label.Node.LocalPosition.Y);
        icon.Node.MoveTo(half - picture / 2, icon.Node.LocalPosition.Y);
    }
}
