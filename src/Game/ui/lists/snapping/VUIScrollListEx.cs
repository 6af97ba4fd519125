namespace Zelko;

/// <summary>The snapping list: its items stay on a straight line, and shrink and fade with their distance from the centre.</summary>
public class VUIScrollListEx : VUISnappingList
{
    public enum Arrangement { Horizontal, Vertical }

    /// <summary>Items smaller than this fade.</summary>
    const float FadingScale = 0.7f;

    public Arrangement arrangement;

    /// <summary>The sensitivity: over this distance from the centre an item loses <c>size_scale</c> of its size.</summary>
    public float sensivity = 100;

    /// <summary>Twice the step sideways of the item at the centre.</summary>
    public float offset_delta;

    SceneNode? current_item;

    protected override Vector2 Axis => arrangement == Arrangement.Horizontal ? Vector2.UnitX : Vector2.UnitY;

    protected override void OnStart()
    {
        if (sensivity == 0)
            Log.Warning($"error! {Node} has no sensivity");
    }

    public override void Clear()
    {
        base.Clear();
        current_item = null;
    }

    public void SetNowItem(SceneNode item) => SetNowItem(items_list.LastIndexOf(item));

    /// <summary>The change is posted by the next frame step.</summary>
    public void SetNowItem(int index)
    {
        if (CheckIndex(index))
            Center(index);
    }

    protected override float OffsetOf(int index) => ShownOffsetOf(index);

    protected override void Announce(int nearest)
    {
        now_index = nearest;
        if (items_list[nearest] == current_item)
            return;

        current_item = items_list[nearest];
        PostChange();
    }

    protected override void Shift(float way)
    {
        for (int i = 0; i < items_list.Count; i++)
            PlaceOnLine(items_list[i], OffsetOf(i) + way);
    }

    void PlaceOnLine(SceneNode item, float offset)
    {
        float scale = sensivity == 0 ? size_scale : Math.Max(1 - size_scale * Math.Abs(offset) / sensivity, size_scale);
        float nearness = Maths.Rate(size_scale, 1, scale);
        var sideways = (Vector2.One - Axis) * nearness * offset_delta / 2;
        Place(item, new(Axis * offset + sideways, nearness * move_z), scale, AlphaAt(scale));
    }

    /// <summary>A parabola that rises from nothing at a scale of 0.6 to about 0.8 at <see cref="FadingScale"/>.</summary>
    static float AlphaAt(float scale) => scale >= FadingScale ? 1 : Maths.Clamp01(31.83f * scale - 18.33f * scale * scale - 12.5f);
}
