namespace Zelko;

/// <summary>A menu's text. It is printed anew after the frame's steps, and only when something about it has changed.</summary>
/// <remarks>It is placed by its lines, not by its ink, so that a word does not jump with the letters that it happens to have.</remarks>
[Order(StepOrder.MenuPictures)]
public class VUILabel : Component
{
    public enum VUIPivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

    /// <summary>All that the printed picture depends on.</summary>
    readonly record struct Look(
        string Text, string TextID, float Scale, int Width, Vector2 Fit, bool Encoding, bool Multiline, bool Capitals,
        VUIPivot Pivot, VUIFont.Alignment Alignment, Vector4 Color, Vector4 ColorBK);

    /// <summary>Each try at fitting a wrapped text makes it so much smaller.</summary>
    const float ShrinkStep = 0.94f;

    public VUIFont fontHD;

    /// <summary>At 1, a pixel of the font is half a unit.</summary>
    public float scale = 1;

    public VUIFont.Alignment alignment;
    public VUIPivot pivot;
    public string textID = "";
    public string text = "";

    /// <summary>The width in units at which lines are broken; 0 breaks none.</summary>
    public int maxLineWidth;

    /// <summary>A text that would be wider or higher than this is printed smaller; 0 sets no limit.</summary>
    public Vector2 fit;

    public bool encoding = true;
    public bool multiline = true;
    public bool password;
    public bool showLastChar;

    /// <summary>Prints a caption or a title in capitals, neither of which has marks. The text itself stays as it was written.</summary>
    public bool capitals;

    /// <summary>The width in units within which lines are aligned; 0 for that of the widest.</summary>
    public int lineWidth;

    public Vector4 color = Colors.White;

    /// <summary>The outline's colour; a clear one leaves it out.</summary>
    public Vector4 colorBK = Colors.Black;

    readonly VUIGeometry geometry = new();
    [NotCopied] Look? drawn;

    public string Text { get => text; set => text = value ?? text; }
    public float Scale { get => scale; set => scale = value; }
    public VUIPivot Pivot { get => pivot; set => pivot = value; }
    public int LineWidth { get => maxLineWidth; set => maxLineWidth = value; }
    public bool SupportEncoding { get => encoding; set => (encoding, password) = (value, password && !value); }
    public bool MultiLine { get => multiline; set => (multiline, password) = (value, password && !value); }
    public bool ShowLastPasswordChar { get => showLastChar; set => showLastChar = value; }

    public bool Password
    {
        get => password;
        set
        {
            if (value != password)
                (password, encoding, multiline) = (value, false, false);
        }
    }

    public string TextID
    {
        get => textID;
        set => (textID, Text) = (value, VUITextManager.Instance().GetString(value));
    }

    public bool HasChanged
    {
        get => drawn != CurrentLook;
        set => drawn = value ? null : CurrentLook;
    }

    /// <summary>The text with the line breaks that it is printed with.</summary>
    public string ProcessedText => Arrange(text).Lines;

    /// <summary>As last drawn.</summary>
    public Bounds Bounds { get; private set; }

    Look CurrentLook => new(text, textID, scale, maxLineWidth, fit, encoding, multiline, capitals, pivot, alignment, color, colorBK);

    /// <summary>The share of a box that lies left of and below its pivot.</summary>
    public static Vector2 PivotShare(VUIPivot pivot) => new((int)pivot % 3 / 2f, 1 - (int)pivot / 3 / 2f);

    protected override void OnLate() => TryToDraw();

    protected override void OnGizmos() => VUITool.Outline(Node, Bounds.Size.AsVector2());

    public void SetFormatText(string textId, params object?[] parms) =>
        Text = VUITool.StringFormat(VUITextManager.Instance().GetString(textId), parms);

    public void TryToDraw()
    {
        if (!HasChanged)
            return;

        if (textID != "")
            TextID = textID;
        Draw();
        HasChanged = false;
    }

    public void Draw()
    {
        var (lines, unitsPerPixel, bounds) = Arrange(text);
        Bounds = bounds;
        geometry.Clear();
        if (colorBK.W > 0)
            fontHD.PrintOutline(lines, colorBK, geometry, unitsPerPixel, encoding, alignment, lineWidth);
        fontHD.Print(lines, color, geometry, unitsPerPixel, encoding, alignment, lineWidth);
        Layout(geometry);

        var drawSprite = Node.GetOrAdd<VUIDrawSprite>();
        drawSprite.Page = fontHD.Page;
        drawSprite.Draw(geometry);
    }

    /// <summary>Moves what was printed from the origin so that the pivot lies there.</summary>
    public void Layout(VUIGeometry printed) => printed.TRS(Matrix4x4.CreateTranslation(Bounds.Min.X, Bounds.Max.Y, 0));

    /// <summary>The room that a text would take in this label.</summary>
    public Bounds CalculateBounds(string str) => Arrange(str).Bounds;

    (string Lines, float UnitsPerPixel, Bounds Bounds) Arrange(string str)
    {
        if (capitals)
            str = str.ToUpperInvariant();
        for (float unitsPerPixel = scale / AtlasFrame.PointsPerUnit; ; unitsPerPixel *= ShrinkStep)
        {
            string lines = fontHD.WrapText(str, maxLineWidth / unitsPerPixel, multiline, encoding);
            var size = fontHD.Measure(lines, encoding) * unitsPerPixel;
            if (fit.Y > 0 && size.Y > fit.Y)
                continue;

            float squeeze = fit.X > 0 && size.X > fit.X ? fit.X / size.X : 1;
            size = new(MathF.Max(size.X * squeeze, lineWidth), size.Y * squeeze);
            var min = new Vector3(-size * PivotShare(pivot), 0);
            return (lines, unitsPerPixel * squeeze, new(min, min + new Vector3(size, 0)));
        }
    }

    /// <summary>Moves the label so that its edges fall on whole units.</summary>
    public void MakePositionPerfect()
    {
        var size = Vector2.Round(Bounds.Size.AsVector2() * scale);
        var share = PivotShare(pivot);
        var nudge = new Vector2(share.X == 0.5f && size.X % 2 == 1 ? 0.5f : 0, share.Y == 0.5f && size.Y % 2 == 1 ? -0.5f : 0);
        Node.Position = new(Vector2.Round(Node.Position.AsVector2()) + nudge, Node.Position.Z);
    }
}
