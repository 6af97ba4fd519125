namespace Zelko;

/// <summary>Hangs weapons, bags and effects on the bones of a model.</summary>
static class Attachments
{
    /// <summary>Makes the node a child of the bone, exactly on it.</summary>
    public static void Hang(SceneNode node, SceneNode bone, Quaternion? localRotation = null)
    {
        node.SetParent(bone);
        node.LocalPosition = Vector3.Zero;
        node.LocalRotation = localRotation ?? Quaternion.Identity;
    }

    /// <summary>Hangs a copy of the template on the bone; nothing when either is missing.</summary>
    public static SceneNode? HangCopy(SceneNode? template, SceneNode? bone, Quaternion? localRotation = null)
    {
        if (template == null || bone == null)
            return null;

        var copy = template.Copy(bone.Position);
        Hang(copy, bone, localRotation);
        return copy;
    }
}
