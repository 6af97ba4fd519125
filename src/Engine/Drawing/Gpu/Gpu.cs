namespace Zelko.Engine;

/// <summary>The graphics card: what lies on it, and drawing with a material.</summary>
sealed class Gpu
{
    /// <summary>Things that give way as a whole begin so far outside the clear radius, and at this distance in any case.</summary>
    const float WholeFadeMargin = 0.5f, LeastWholeFade = 3.1f;

    readonly GpuCopies<Mesh, GpuMesh> meshes = new();
    readonly GpuCopies<Texture, GpuTexture> textures = new();
    readonly Dictionary<(Shader, Variant, int ShadowSize), GpuProgram> programs = [];
    readonly Matrix4x4[] bones = new Matrix4x4[Mesh.MaxBones];

    public Gl Gl { get; } = new();

    /// <summary>The triangles sent since it was last set to 0.</summary>
    public int Triangles { get; set; }

    /// <summary>Whether a texture that is drawn into gets the extra pixels that it asks for.</summary>
    public bool Oversamples { get; init; }

    public GpuTexture CopyOf(Texture texture) => CopyOf(texture, Oversamples);

    public GpuTexture CopyOf(Texture texture, bool oversampled) => textures.Of(texture).Refreshed(texture, oversampled);

    public void FreeOrphans()
    {
        meshes.FreeOrphans();
        textures.FreeOrphans();
    }

    /// <summary>Draws a renderer's mesh, or its far mesh, in its present pose.</summary>
    public void Draw(View view, MeshRenderer renderer, Mesh mesh, Material material, DrawMode mode)
    {
        // A shader that may drop pixels is slower, so only what reaches into the clear radius gets it.
        bool dissolves = renderer.GivesWay && material.Shader.CanDissolve && view.ClearRadius > 0
            && renderer.Bounds.DistanceTo(view.Eye) < Math.Max(view.ClearRadius + WholeFadeMargin, LeastWholeFade);
        var variant = dissolves ? Variant.Dissolving : Variant.Plain;
        if (renderer is not SkinnedRenderer { Mesh.BindPoses.Length: > 0 and var count } skin)
        {
            Draw(view, mesh, [renderer.Node.WorldMatrix], material, mode, variant);
            return;
        }

        var pose = bones.AsSpan(0, Math.Min(count, Mesh.MaxBones));
        for (int i = 0; i < pose.Length; i++)
            pose[i] = skin.SkinMatrix(i);
        Draw(view, mesh, pose, material, mode, variant | Variant.Skinned);
    }

    public void Draw(View view, Mesh mesh, in Matrix4x4 world, Material material, DrawMode mode) =>
        Draw(view, mesh, new ReadOnlySpan<Matrix4x4>(in world), material, mode, Variant.Plain);

    /// <summary>Makes ready for triangles of this material; their pose is still to be set.</summary>
    public GpuProgram Prepare(View view, Material material, DrawMode mode, Variant variant = Variant.Plain)
    {
        if (material.MainTexture is { } texture)
        {
            variant |= Variant.Textured;
            Gl.BindTexture(0, CopyOf(texture).Id);
        }

        int shadowSize = material.Shader.TakesShadows ? view.ShadowSize : 0;
        if (!programs.TryGetValue((material.Shader, variant, shadowSize), out var program))
            programs[(material.Shader, variant, shadowSize)] = program = new(material.Shader, variant, shadowSize);

        Gl.Set(mode);
        Gl.Use(program.Id);
        program.Set(view);
        program.Set(material);
        return program;
    }

    public void Draw(View view, Mesh mesh, ReadOnlySpan<Matrix4x4> pose, Material material, DrawMode mode, Variant variant)
    {
        if (mesh.Triangles.Length == 0)
            return;

        bool mirrored = mode.Sides == Sides.Front && pose[0].GetDeterminant() < 0;
        Prepare(view, material, mirrored ? mode with { Sides = Sides.Back } : mode, variant).SetPose(pose);
        meshes.Of(mesh).Draw(mesh);
        Triangles += mesh.Triangles.Length / 3;
    }
}
