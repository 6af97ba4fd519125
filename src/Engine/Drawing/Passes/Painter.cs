namespace Zelko.Engine;

/// <summary>Draws a frame: every camera in its turn, then the developers' controls.</summary>
sealed class Painter
{
    const int ShadowSize = 2048, FrugalShadowSize = 1024;

    // A point light is given as a lamp is; a pool of light on the ground turns garish above a half.
    const float LampStrength = 0.35f;
    const float LampRadius = 0.6f;

    static readonly Comparison<Camera> ByTurn =
        (a, b) => (a.Target == null, a.Depth, a.Rank).CompareTo((b.Target == null, b.Depth, b.Rank));

    readonly bool frugal;
    readonly Gpu gpu;
    readonly PageReader pages = new();
    readonly View view = new();
    readonly TriangleStream stream;
    readonly ShadowPass shadows;
    readonly WorldPass world;
    readonly ParticlePass particles;
    readonly FlatPass flats;
    readonly ToolPass tools;
    bool depthIsUsed;
    bool hasRehearsed;

    /// <param name="frugal">Smaller shadows, still backdrops and no oversampling: for a driver that draws in software.</param>
    public Painter(bool frugal)
    {
        this.frugal = frugal;
        gpu = new() { Oversamples = !frugal };
        stream = new(gpu);
        var batch = new FlatBatch(stream, view);
        shadows = new(gpu, frugal ? FrugalShadowSize : ShadowSize);
        world = new(gpu, batch, view);
        particles = new(stream, view);
        flats = new(gpu, batch, view);
        tools = new(gpu, batch, view);
    }

    /// <summary>How many triangles the last frame sent.</summary>
    public int Triangles => gpu.Triangles;

    /// <summary>Draws into a part of a framebuffer, and leaves the rest of it black.</summary>
    public void Draw(uint framebuffer, Rect viewport)
    {
        Visuals.Advance();
        Gl.TellError();
        Fences.Free();
        gpu.FreeOrphans();
        pages.Fetch(gpu);
        gpu.Triangles = 0;

        var cameras = Single<Scenery>.Instance.Cameras;
        cameras.Sort(ByTurn);
        Vector4? ground = Colors.Black;
        for (int i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].Target is { } target)
            {
                DrawIntoTexture(cameras[i], gpu.CopyOf(target));
                continue;
            }

            Draw(cameras[i], framebuffer, viewport, ground);
            ground = null;
        }

        Begin(framebuffer, viewport, ground);
        tools.DrawGui();
    }

    /// <summary>Draws a frame of its own and gives it as a picture.</summary>
    public Texture Photograph(RenderTexture film)
    {
        var target = gpu.CopyOf(film, oversampled: true);
        Draw(target.Framebuffer, new(0, 0, target.Width, target.Height));
        return target.Read();
    }

    void DrawIntoTexture(Camera camera, GpuTexture target)
    {
        if (frugal && camera is { MayKeepPicture: true, HasPicture: true })
            return;

        camera.HasPicture = true;
        Draw(camera, target.Framebuffer, new(0, 0, target.Width, target.Height), Colors.Clear);
    }

    void Draw(Camera camera, uint framebuffer, Rect viewport, Vector4? ground)
    {
        view.LookThrough(camera, viewport);
        if (!camera.Orthographic)
        {
            OfferLamps();
            particles.OfferLights();
            shadows.Draw(view);
            particles.Gather();
        }

        Begin(framebuffer, viewport, ground);
        Clear(camera);
        if (camera.Orthographic)
            flats.Draw();
        else
            DrawWorld(camera);
        depthIsUsed = true;
    }

    /// <param name="ground">The colour of a framebuffer that nothing was drawn into yet.</param>
    void Begin(uint framebuffer, Rect viewport, Vector4? ground)
    {
        Gl.DrawInto(framebuffer, viewport);
        if (ground == null)
            return;

        // Only now, after the shadows: a software renderer clears each part of the picture just before it draws there, unless it
        // is sent elsewhere in between.
        Gl.Clear(ground);
        depthIsUsed = false;
    }

    void Clear(Camera camera)
    {
        if (camera.Clear == Clearing.Color)
        {
            Gl.Cut(view.Viewport.Min == Vector2.Zero ? null : view.Viewport);
            Gl.Clear(camera.Background);
            Gl.Cut(null);
        }
        else if (depthIsUsed && !camera.Orthographic)
            Gl.Clear(null);
    }

    void DrawWorld(Camera camera)
    {
        if (!hasRehearsed && view.ShadowSize > 0)
        {
            Rehearsal.Run(gpu, stream, view);
            hasRehearsed = true;
        }

        world.DrawSolids(withSky: camera.Clear == Clearing.Sky);
        world.DrawBlended();
        particles.Draw();
        if (camera == Camera.Main)
            tools.DrawGizmos();
    }

    void OfferLamps()
    {
        foreach (var lamp in Single<Scenery>.Instance.Lights)
            if (view.Sees(lamp.Node.Layer) && lamp.Range > 0)
                view.Lights.Offer(new(
                    lamp.Node.Position, lamp.Range * LampRadius, lamp.Color.AsVector3() * lamp.Intensity * LampStrength, lamp.HasPool));
    }
}
