namespace Zelko.Content;

/// <summary>Shows the baked mesh of a thing that is carried or picked up.</summary>
static class BakedModel
{
    public static SceneNode Show(string name, SceneNode parent, string meshPath)
    {
        var node = new SceneNode(name, parent);
        node.Add(new MeshRenderer { Mesh = Resources.Mesh(meshPath), SharedMaterial = new(Shaders.Actor), Shadows = Shadows.Moving });
        return node;
    }
}
