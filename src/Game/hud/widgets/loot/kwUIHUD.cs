namespace Zelko;

/// <summary>A speech bubble whose frame stretches to its text.</summary>
public class kwUIHUD : Component
{
    const float Padding = 10;

    public string m_sText = "";
    public float m_fWidth = 100;
    public SceneNode m_Bottom;
    public SceneNode m_Left;
    public SceneNode m_Right;
    public SceneNode m_LeftLine;
    public SceneNode m_RightLine;
    public Label m_Label;

    public void Show(bool show)
    {
        Node.SetActiveWithChildren(show);
        if (show)
            SetWidth(m_fWidth);
    }

    public void SetPos(Vector3 position) => Node.LocalPosition = position;

    public void SetText(string text)
    {
        m_Label.Text = text;
        if (m_Label.Font is not { } font)
            return;

        float printed = font.PrintedWidth(text) * m_Label.Node.LocalScale.X;
        SetWidth(printed + Padding);
        Log.Info($"name bubble width {printed}");
    }

    public void SetWidth(float width)
    {
        m_fWidth = width;
        float spare = width - m_Left.LocalScale.X - m_Bottom.LocalScale.X - m_Right.LocalScale.X;
        LayOutSide(m_Left, m_LeftLine, -1, spare);
        LayOutSide(m_Right, m_RightLine, 1, spare);
    }

    void LayOutSide(SceneNode cap, SceneNode line, int side, float spare)
    {
        float inner = m_Bottom.LocalScale.X / 2;
        float stretch = MathF.Max(0, MathF.Floor(spare / 2));
        cap.PlaceAt(side * (inner + stretch + cap.LocalScale.X / 2), cap.LocalPosition.Y);
        line.SetActiveWithChildren(spare > 0 && Node.Active);
        line.LocalScale = line.LocalScale with { X = stretch };
        line.PlaceAt(side * (inner + stretch / 2), line.LocalPosition.Y);
    }
}
