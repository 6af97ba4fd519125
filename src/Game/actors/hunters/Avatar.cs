namespace Zelko;

/// <summary>The part slots of a hunter's model. A part put on a slot bends with the hunter's own skeleton.</summary>
public sealed class Avatar : Component
{
    public const int HeadSlot = 0;
    public const int UpperSlot = 1;
    public const int LowerSlot = 2;
    public const int HeadupSlot = 3;
    public const int WristSlot = 4;
    public const int OtherWristSlot = 5;
    public const int NeckSlot = 6;

    /// <summary>The shader for all slots; without one each keeps its own.</summary>
    public Shader? m_Shader;

    /// <summary>The slots: nodes with a skinned renderer, beside the skeleton.</summary>
    public SceneNode?[] m_AvatarPart = [];

    SceneNode?[] m_AvatarEffect = [];

    protected override void OnWake()
    {
        m_AvatarEffect = new SceneNode?[m_AvatarPart.Length];

        // Each slot gets a material of its own, so that its texture never shows on another hunter.
        foreach (var slot in m_AvatarPart)
            if (slot?.Get<SkinnedRenderer>() is { } renderer)
                renderer.SharedMaterial = OwnMaterial(renderer.SharedMaterial);
    }

    Material OwnMaterial(Material? current)
    {
        if (current != null && (m_Shader == null || m_Shader.Name == current.Shader.Name))
            return new Material(current);
        return new Material(m_Shader ?? Shaders.Actor);
    }

    /// <summary>A linked item has a texture of its own for each character.</summary>
    public static string TexturePath(CAvatarInfo item, int nCharID) =>
        $"{iMacroDefine.path_texture_root}/{item.m_sTexture}{(item.m_bLinkChar ? $"_{nCharID:d2}" : "")}_m";

    /// <summary>Shows an avatar item on a slot.</summary>
    public void Wear(int nIndex, CAvatarInfo item, int nCharID)
    {
        if (item.m_sModel.Length > 0)
        {
            var texture = PrefabManager.GetObject(TexturePath(item, nCharID)) as Texture;
            ReplaceAvatar(nIndex, PrefabManager.Get($"{iMacroDefine.path_model_root}/{item.m_sModel}"), texture);
        }

        if (item.m_sEffect.Length > 0)
            ReplaceAvatarEffect(nIndex, PrefabManager.Get($"{iMacroDefine.path_effect_root}/{item.m_sEffect}"));
    }

    /// <summary>Puts the mesh of a part template, with a texture, on a slot.</summary>
    public void ReplaceAvatar(int nIndex, SceneNode? newpartprefab, Texture? texture)
    {
        if (newpartprefab == null || m_AvatarPart.ElementAtOrDefault(nIndex)?.Get<SkinnedRenderer>() is not { } renderer)
            return;

        Replace(renderer, newpartprefab.GetBelow<SkinnedRenderer>(inactiveToo: true));
        renderer.Material.MainTexture = texture;
    }

    public void ReplaceAvatar(int nIndex, string sPath_Prefab, Texture? texture) =>
        ReplaceAvatar(nIndex, Resources.Template(sPath_Prefab), texture);

    public void ReplaceAvatar(int nIndex, SceneNode? newpartprefab, string sPath_Texture) =>
        ReplaceAvatar(nIndex, newpartprefab, Resources.Texture(sPath_Texture));

    public void ReplaceAvatar(int nIndex, string sPath_Prefab, string sPath_Texture)
    {
        Log.Info($"outfit slot {nIndex} takes {sPath_Prefab} {sPath_Texture}");
        ReplaceAvatar(nIndex, Resources.Template(sPath_Prefab), sPath_Texture);
    }

    /// <summary>Replaces the effect on a slot; without a template it only removes it.</summary>
    public void ReplaceAvatarEffect(int nIndex, SceneNode? effectprefab)
    {
        if (nIndex < 0 || nIndex >= m_AvatarEffect.Length)
            return;

        m_AvatarEffect[nIndex]?.Destroy();
        m_AvatarEffect[nIndex] = Attachments.HangCopy(effectprefab, m_AvatarPart[nIndex]);

        // The menus hang jewels on as effects; like parts, they must move with the body.
        if (m_AvatarEffect[nIndex]?.Get<SkinnedRenderer>() is { } jewel)
            jewel.Bones = BonesFor(jewel.Mesh, Node);
    }

    /// <summary>Gives a slot's renderer the mesh of a part, bound by name to the bones beside the slot.</summary>
    public static void Replace(SkinnedRenderer? slot, SkinnedRenderer? part)
    {
        if (slot == null || part == null)
            return;

        slot.Bones = BonesFor(part.Mesh, slot.Node.Parent ?? slot.Node);
        slot.Mesh = part.Mesh;
        slot.FarMesh = part.FarMesh;
    }

    static SceneNode?[] BonesFor(Mesh? mesh, SceneNode skeleton)
    {
        string[] names = mesh?.BoneNames ?? [];
        var bones = new SceneNode?[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            bones[i] = skeleton.Tree.LastOrDefault(node => node.Name == names[i]);
            if (bones[i] != null)
                continue;

            Log.Warning($"{names[i]} be not finded in player bones");
            break;
        }

        return bones;
    }
}

/// <summary>Names the pendant of a hunter's model, which makes way for a jetpack or a carried item.</summary>
public sealed class iCharacterModel : Component
{
    public SceneNode? mPendant;
}
