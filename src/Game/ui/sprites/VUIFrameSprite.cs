namespace Zelko;

/// <summary>What all sprites share: an atlas frame or their own texture, a tint, a grey look, and quads that are written late.</summary>
[Order(StepOrder.MenuPictures)]
public abstract class VUIFrameSprite : VUINeedUpdateBase
{
    public bool onlyUseRetinaTexture = true;
    public string m_texture = "";
    public Vector4 m_color = Colors.White;
    public VUILabel.VUIPivot pivot = VUILabel.VUIPivot.Center;
    public bool grayStyle;
    public bool useCustomize;
    public Texture? customizeTexture;

    /// <summary>The part of the texture that is shown, from its upper left corner.</summary>
    public Rect customizeRect;

    [NotCopied] Material? customizeMaterial;
    [NotCopied] QuadList? meshRender;

    public VUITextureInfo? texInfo => Node.Root.Get<VUI>()?.GetTextureInfo(m_texture, IsHighDefinition);

    public string texture { get => m_texture; set => Change(ref m_texture, value); }
    public Vector4 color { get => m_color; set => Change(ref m_color, value); }
    public float alpha { get => m_color.W; set => color = m_color with { W = value }; }
    public bool UseCustomize { get => useCustomize; set => Change(ref useCustomize, value); }
    public Texture? CustomizeTexture { get => customizeTexture; set => Change(ref customizeTexture, value); }
    public Rect CustomizeRect { get => customizeRect; set => Change(ref customizeRect, value); }
    public bool GrayStyle { get => grayStyle; set => SetGray(value); }

    /// <summary>The quads as they were last written.</summary>
    public QuadList Quads => meshRender ??= Node.GetOrAdd<QuadList>();

    protected bool IsHighDefinition => onlyUseRetinaTexture || useCustomize || VUI.IsRetina();

    protected float UnitsPerPoint => IsHighDefinition ? 1f / AtlasFrame.PointsPerUnit : 1;

    protected override void OnLate() => UpdateMesh();

    public void ForceUpdate()
    {
        NeedUpdate = true;
        UpdateMesh();
    }

    public void SetGray(bool gray) => Change(ref grayStyle, gray);

    public virtual Material CreateUITextureMaterial() => VUITool.CreateUITextureMaterial();

    public void UpdateMesh()
    {
        if (!NeedUpdate)
            return;

        NeedUpdate = false;
        Quads.Clear();
        if (m_color.W <= 0)
            return;

        if (useCustomize)
            WriteOwnTexture();
        else if (texInfo?.Frame is { } frame)
        {
            (Quads.Page, Quads.InPoints, Quads.Grey) = (frame.Page, true, grayStyle);
            Write(frame.Points, frame);
        }
    }

    void WriteOwnTexture()
    {
        if (customizeTexture == null)
            return;

        customizeMaterial ??= CreateUITextureMaterial();
        customizeMaterial.Shader = VUIShaders.Find(grayStyle ? VUIShaders.Gray : VUIShaders.Sprite);
        customizeMaterial.MainTexture = customizeTexture;
        (Quads.Page, Quads.SharedMaterial) = (null, customizeMaterial);
        Write(customizeRect, null);
    }

    /// <summary>Writes the quads that show these points; a texture of the sprite's own has no frame.</summary>
    protected abstract void Write(Rect points, AtlasFrame? frame);

    /// <summary>A corner in the node's space that shows a point counted from the picture's upper left corner.</summary>
    protected QuadCorner Corner(Vector2 position, Vector2 point) => new(
        position,
        useCustomize ? new(point.X / customizeTexture!.Width, 1 - point.Y / customizeTexture.Height) : point,
        m_color);

    /// <summary>An upright quad, from its upper left corner clockwise.</summary>
    protected void AddQuad(Rect area, Vector2 topLeft, Vector2 bottomRight) => Quads.Add(
        Corner(new(area.X, area.Max.Y), topLeft),
        Corner(area.Max, new(bottomRight.X, topLeft.Y)),
        Corner(new(area.Max.X, area.Y), bottomRight),
        Corner(area.Min, new(topLeft.X, bottomRight.Y)));

    /// <summary>The area of this size whose pivot lies at the origin.</summary>
    public Rect Layout(Vector2 size)
    {
        var min = -size * VUILabel.PivotShare(pivot);
        return Rect.Between(min, min + size);
    }
}
