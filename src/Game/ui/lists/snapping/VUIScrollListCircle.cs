namespace Zelko;

/// <summary>The carousel: its items stand on an arc seen from the side, and shrink and fade toward its ends.</summary>
public class VUIScrollListCircle : VUISnappingList
{
    const float QuarterTurn = MathF.PI / 2;

    /// <summary>Twice the height of the item at the centre.</summary>
    public float offset_y;

    public float circle_r = 100;

    /// <summary>Each item's x is its way along the arc from the centre.</summary>
    readonly List<Vector3> normal_pos_list = [];

    protected override Vector2 Axis => Vector2.UnitX;

    protected override void OnWake()
    {
        base.OnWake();
        if (normal_pos_list.Count != items_list.Count)
            SetItemList();
    }

    public override void Add(SceneNode item)
    {
        base.Add(item);
        normal_pos_list.Add(item.LocalPosition);
    }

    public override void Clear()
    {
        base.Clear();
        normal_pos_list.Clear();
    }

    /// <summary>Takes the places where the items stand now as their places on the arc.</summary>
    public void SetItemList()
    {
        normal_pos_list.Clear();
        normal_pos_list.AddRange(items_list.Select(item => item.LocalPosition));
    }

    public void ResetGrid() => Node.GetBelow<VUIGrid>(inactiveToo: true)?.Reposition();

    public void SetNowItem(SceneNode item) => SetNowItem(items_list.LastIndexOf(item));

    public void SetNowItem(int index)
    {
        if (index == now_index || !CheckIndex(index))
            return;

        Center(index);
        PostChange();
    }

    protected override float OffsetOf(int index) => normal_pos_list[index].X;

    // Where tiles overlap, the one nearest the centre lies on top. All that are too far out stand behind each other at the arc's end.
    protected override int ItemSeenAt(float place)
    {
        float reach = items_list.Count > 1 ? Math.Abs(OffsetOf(1) - OffsetOf(0)) / 2 : 0;
        float way = circle_r * MathF.Asin(Math.Clamp(place / circle_r, -1, 1));
        return Enumerable.Range(0, items_list.Count)
            .Where(index => Math.Abs(ShownOffsetOf(index) - place) <= reach * items_list[index].LocalScale.X)
            .DefaultIfEmpty(ItemNearest(way))
            .MinBy(index => Math.Abs(OffsetOf(index)));
    }

    protected override void Announce(int nearest)
    {
        if (nearest == now_index)
            return;

        now_index = nearest;
        PostChange();
    }

    protected override void Shift(float way)
    {
        for (int i = 0; i < items_list.Count; i++)
        {
            normal_pos_list[i] += new Vector3(way, 0, 0);
            if (circle_r != 0)
                PlaceOnArc(items_list[i], Math.Clamp(OffsetOf(i) / circle_r, -QuarterTurn, QuarterTurn));
        }
    }

    void PlaceOnArc(SceneNode item, float angle)
    {
        float nearness = 1 - Math.Abs(angle) / QuarterTurn;
        var position = new Vector3(circle_r * MathF.Sin(angle), offset_y * nearness / 2, move_z * nearness);
        Place(item, position, Maths.Lerp(size_scale, 1, nearness), nearness);
    }
}
