namespace Zelko;

/// <summary>The view from above in the point-set editor, and the numbered tags by which its points are dragged.</summary>
public sealed class PointHandles : Component
{
    const float Pitch = 70;
    const float Nearest = 10;
    const float Farthest = 90;
    const float ZoomPerNotch = 0.88f;
    const float TagOffset = 6;

    static readonly Vector2 TagSize = new(30, 24);
    static readonly Vector4 TagColor = Colors.Hex(0x141c22, 0.85f);
    static readonly Vector4 ChosenColor = Colors.Hex(0xc06a00);

    public iStartPointEditor Editor = null!;
    public Camera Camera = null!;

    float distance = 60;

    /// <summary>From the pointer to the point that is being dragged; null while none is.</summary>
    Vector3? grip;

    /// <summary>The spot on the ground in the middle of the view.</summary>
    public Vector3 Focus { get; private set; }

    public iStartPointAgent? Chosen { get; private set; }

    /// <summary>The pointer as the developer windows count, from the upper left.</summary>
    static Vector2 Pointer => Input.MousePosition with { Y = Screen.Height - Input.MousePosition.Y };

    protected override void OnFrame()
    {
        if (Developer.Mode)
        {
            MoveView();
            Drag();
        }

        Node.Rotation = Maths.Euler(Pitch, 0, 0);
        Node.Position = Focus - Node.Forward * distance;
    }

    protected override void OnGui()
    {
        foreach (var agent in Editor.Agents)
        {
            if (TagOf(agent) is not { } tag)
                continue;

            Gui.Fill(tag, agent == Chosen ? ChosenColor : TagColor);
            Gui.Label(tag, $"{agent.nID}");
        }
    }

    public void Choose(iStartPointAgent agent)
    {
        Chosen = agent;
        Editor.m_sDelIndex = $"{agent.nID}";
    }

    /// <summary>Where a point's tag stands, beside its box; null for a point behind the camera.</summary>
    public Rect? TagOf(iStartPointAgent agent) => Camera.ToScreen(agent.Node.Position) is { Z: > 0 } spot
        ? new Rect(spot.X + TagOffset, Screen.Height - spot.Y - TagOffset - TagSize.Y, TagSize.X, TagSize.Y)
        : null;

    void MoveView()
    {
        static float Axis(Key less, Key more) => (Input.Held(more) ? 1 : 0) - (Input.Held(less) ? 1 : 0);

        Focus += new Vector3(Axis(Key.A, Key.D), 0, Axis(Key.S, Key.W)) * distance * Clock.RealDelta;
        distance = Math.Clamp(distance * MathF.Pow(ZoomPerNotch, Input.Wheel), Nearest, Farthest);
    }

    void Drag()
    {
        if (Input.Down(Key.MouseLeft) && !PointSetTool.Area.Contains(Pointer)
            && Editor.Agents.LastOrDefault(IsPointedAt) is { } pressed)
        {
            Choose(pressed);
            grip = pressed.Node.Position - PointedAt(pressed.Node.Position.Y);
        }

        if (!Input.Held(Key.MouseLeft))
            grip = null;
        else if (Chosen is { Alive: true } dragged && PointedAt(dragged.Node.Position.Y) + grip is { } spot)
            dragged.Node.Position = spot with { Y = dragged.Node.Position.Y };
    }

    bool IsPointedAt(iStartPointAgent agent) =>
        TagOf(agent)?.Contains(Pointer) == true || Editor.GetPoint(agent.nID)?.IsInside2D(PointedAt(agent.Node.Position.Y)) == true;

    /// <summary>The spot under the pointer at a height. The view is steep enough for every ray to go down.</summary>
    Vector3 PointedAt(float height)
    {
        var ray = Camera.ScreenRay(Input.MousePosition);
        return ray.At((height - ray.Origin.Y) / ray.Direction.Y);
    }
}
