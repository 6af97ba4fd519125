namespace Zelko.Engine;

/// <summary>Shows a mesh that bends with bones. Its far mesh must number the bones alike.</summary>
public class SkinnedRenderer : MeshRenderer
{
    /// <summary>The node for each bone of the mesh. Where one is missing, its vertices rest at the renderer's own node.</summary>
    public SceneNode?[] Bones = [];

    public SkinnedRenderer() => Shadows = Shadows.Moving;

    /// <summary>The box of the mesh at rest as the first bone carries it, with room for any pose.</summary>
    public override Bounds Bounds
    {
        get
        {
            const float PoseMargin = 0.3f;
            var rest = Mesh?.Bounds ?? default;
            return rest.Grown(rest.Size.Length() * PoseMargin).Transformed(SkinMatrix(0));
        }
    }

    protected internal override Shader DefaultShader => Shaders.Actor;

    /// <summary>From the mesh's space into the world, for the vertices that follow one bone.</summary>
    public Matrix4x4 SkinMatrix(int bone)
    {
        if (Mesh == null || bone >= Mesh.BindPoses.Length || bone >= Bones.Length || Bones[bone] is not { Alive: true } node)
            return Node.WorldMatrix;

        return Mesh.BindPoses[bone] * node.WorldMatrix;
    }
}
