namespace Zelko.Engine;

/// <summary>The graphics card: what lies on it, and drawing with a material.</summary>
sealed class Gpu
{
    readonly GpuCopies<Mesh, GpuMesh> meshes = new();
    readonly GpuCopies<Texture, GpuTexture> textures = new();
    readonly Dictionary<(Shader, Variant, int ShadowSize), GpuProgram> programs = [];
    readonly Matrix4x4[] bones = new Matrix4x4[Mesh.MaxBones];
    readonly Veil veil = new();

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
        var body = renderer.GivesWay ? renderer.Bearer ?? renderer : renderer;
        var variant = VariantOf(body);
        var pose = PoseOf(body, variant);

        // A shader that may drop pixels is slower, so only what has to give way gets it.
        bool givesWay = renderer.GivesWay && material.Shader.CanDissolve
            && veil.LiesOver(view, body.Bounds, renderer.Bearer?.Mesh ?? mesh, pose, variant);
        if (body != renderer)
            pose = PoseOf(renderer, variant = VariantOf(renderer));
        Draw(view, mesh, pose, material, mode, givesWay ? variant | Variant.Dissolving : variant);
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

        // A software renderer reads a uniform slowly, so solids do without their opacity.
        if (mode.Blending != Blending.Off)
            variant |= Variant.Blended;

        int shadowSize = material.Shader.TakesShadows ? view.ShadowSize : 0;
        if (!programs.TryGetValue((material.Shader, variant, shadowSize), out var program))
            programs[(material.Shader, variant, shadowSize)] = program = new(material.Shader, variant, shadowSize);

        Gl.Set(mode);
        Gl.Use(program);
        program.Set(view);
        program.Set(material);
        return program;
    }

    public void Draw(View view, Mesh mesh, ReadOnlySpan<Matrix4x4> pose, Material material, DrawMode mode, Variant variant)
    {
        if (mesh.Triangles.Length == 0)
            return;

        bool mirrored = mode.Sides == Sides.Front && pose[0].GetDeterminant() < 0;
        var program = Prepare(view, material, mirrored ? mode with { Sides = Sides.Back } : mode, variant);
        program.SetPose(pose);
        if ((variant & Variant.Dissolving) != 0)
            program.SetShares(veil.SharesOf(variant));
        meshes.Of(mesh).Draw(mesh);
        Triangles += mesh.Triangles.Length / 3;
    }

    static Variant VariantOf(MeshRenderer renderer) =>
        renderer is SkinnedRenderer { Mesh.BindPoses.Length: > 0 } ? Variant.Skinned : Variant.Plain;

    ReadOnlySpan<Matrix4x4> PoseOf(MeshRenderer renderer, Variant variant)
    {
        if (variant != Variant.Skinned)
        {
            bones[0] = renderer.Node.WorldMatrix;
            return bones.AsSpan(0, 1);
        }

        var skin = (SkinnedRenderer)renderer;
        var pose = bones.AsSpan(0, Math.Min(skin.Mesh!.BindPoses.Length, Mesh.MaxBones));
        for (int i = 0; i < pose.Length; i++)
            pose[i] = skin.SkinMatrix(i);
        return pose;
    }
}
