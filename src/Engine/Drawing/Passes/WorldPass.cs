namespace Zelko.Engine;

/// <summary>Draws what a perspective camera sees: place, sky and actors, then all that is blended, far to near.</summary>
sealed class WorldPass(Gpu gpu, FlatBatch batch, View view)
{
    readonly record struct Entry(Renderer Renderer, Mesh? Mesh, (int Queue, float Distance) Rank) : IComparable<Entry>
    {
        public int CompareTo(Entry other) => Rank.CompareTo(other.Rank);
    }

    /// <summary>A software renderer paints only what was flushed: so it does while the rest is still being placed.</summary>
    const int TrianglesPerFlush = 8000;

    readonly List<Entry> solids = [];
    readonly List<Entry> blended = [];
    readonly List<Entry> outlined = [];
    readonly Material outline = new(Shaders.Outline);
    readonly Material sky = new(Shaders.Sky);
    readonly Mesh wholePicture = new([At(-1, -1), At(3, -1), At(-1, 3)], [0, 1, 2]);

    public void DrawSolids(bool withSky)
    {
        Gather();
        var sorted = solids.Sorted();
        int beforeSky = 0;
        while (beforeSky < sorted.Length && sorted[beforeSky].Rank.Queue < Material.FirstAfterSky)
            beforeSky++;

        Draw(sorted[..beforeSky]);
        if (withSky)
            DrawSky();
        Draw(sorted[beforeSky..]);

        // After the bodies, which hide all of it but the line.
        foreach (var (renderer, mesh, _) in outlined)
            DrawOutline((MeshRenderer)renderer, mesh!);
    }

    public void DrawBlended()
    {
        Span<RibbonPoint> ribbon = stackalloc RibbonPoint[Trail.MaxPoints + 1];
        foreach (var (renderer, mesh, _) in blended.Sorted())
        {
            if (renderer is QuadRenderer quads)
                batch.Add(quads);
            else if (renderer is Trail trail)
                batch.AddRibbon(trail.WriteRibbon(ribbon), trail.MaterialInUse);
            else
                DrawBlended((MeshRenderer)renderer, mesh!);
        }
        batch.Flush();
    }

    void Draw(ReadOnlySpan<Entry> some)
    {
        int flushedAt = gpu.Triangles;
        foreach (var solid in some)
        {
            var body = (MeshRenderer)solid.Renderer;
            bool gaveWay = gpu.Draw(view, body, solid.Mesh!, body.MaterialInUse, DrawMode.Solid);

            // Through a body that gives way one would see the ink of its far side.
            if (body.OutlineWidth > 0 && !gaveWay)
                outlined.Add(solid);
            if (gpu.Triangles - flushedAt < TrianglesPerFlush)
                continue;

            Gl.Flush();
            flushedAt = gpu.Triangles;
        }
    }

    /// <summary>After the solids of the place, so that only the pixels they left free are worked out.</summary>
    void DrawSky()
    {
        var air = view.Air;
        sky["_HalfExtent"] = new(view.HalfExtent, 0, 0);
        sky["_Horizon"] = new(air.Horizon, 1);
        sky["_Middle"] = new(air.MiddleSky, 1);
        sky["_Zenith"] = new(air.Zenith, 1);
        sky["_GlowDirection"] = new(air.GlowDirection == Vector3.Zero ? view.Sun : Vector3.Normalize(air.GlowDirection), air.SunDisc);
        sky["_GlowColor"] = new(air.GlowColor, air.GlowStrength);
        gpu.Draw(view, wholePicture, Matrix4x4.Identity, sky, DrawMode.Sheet with { Blending = Blending.Off });
    }

    void DrawOutline(MeshRenderer body, Mesh mesh)
    {
        outline["_Ink"] = new(body.OutlineColor, body.OutlineWidth);
        gpu.Draw(view, body, mesh, outline, DrawMode.Outline);
    }

    void DrawBlended(MeshRenderer renderer, Mesh mesh)
    {
        batch.Flush();
        var material = renderer.MaterialInUse;
        var mode = DrawMode.Of(material.Shader.Surface);

        // A fading body lays down its depth first, or its own far side would show through it.
        if (mode == DrawMode.Solid)
        {
            gpu.Draw(view, renderer, mesh, material, DrawMode.DepthOnly);
            mode = DrawMode.Glass;
        }
        gpu.Draw(view, renderer, mesh, material, mode);
    }

    void Gather()
    {
        solids.Clear();
        blended.Clear();
        outlined.Clear();
        foreach (var renderer in Single<Scenery>.Instance.Renderers)
        {
            if (!view.Sees(renderer.Node.Layer))
                continue;

            if (renderer is MeshRenderer { Mesh: not null } body)
                Gather(body);
            else if (renderer is QuadRenderer or Trail { HasLength: true })
                blended.Add(new(renderer, null, (0, -Vector3.Distance(view.Eye, renderer.Node.Position))));
        }
    }

    void Gather(MeshRenderer body)
    {
        var bounds = body.Bounds;
        float nearest = bounds.DistanceTo(view.Eye);
        var material = body.MaterialInUse;
        float opacity = material.Color.W;
        if (nearest < body.MinDistance || nearest > body.MaxDistance || opacity <= 0 || !view.Sees(bounds))
            return;

        float middle = Vector3.Distance(view.Eye, bounds.Center);
        var mesh = middle > body.FarDistance ? body.FarMesh ?? body.Mesh : body.Mesh;
        if (material.Shader.Surface == Surface.Solid && opacity >= 1)
            solids.Add(new(body, mesh, (material.Queue, nearest)));
        else
            blended.Add(new(body, mesh, (0, -middle)));
    }

    static Vertex At(float x, float y) => new(new(x, y, 0), Colors.White);
}
