namespace Zelko;

/// <summary>On key 2, puts a random part that fits on a random slot of a hunter.</summary>
public sealed class _Main : Component
{
    /// <summary>The resource folder whose "Model" and "Texture" hold the parts.</summary>
    public const string ToolFolder = "AvatarTest";

    const int Faces = 5;

    public required Avatar m_Avatar;

    /// <summary>A template fits a slot whose name holds its own, up to the last "_".</summary>
    public SceneNode[] m_AvatarList = [];

    /// <summary>Whether the template of the same index has numbered faces.</summary>
    public bool[] m_AvatarFace = [];

    protected override void OnFrame()
    {
        if (Developer.Mode && Input.Down(Key.D2) && m_Avatar.m_AvatarPart.Length > 0)
            Swap(Chance.Index(m_Avatar.m_AvatarPart.Length));
    }

    void Swap(int slot)
    {
        string slotName = m_Avatar.m_AvatarPart[slot]?.Name ?? "";
        var fitting = m_AvatarList.Index().Where(part => Fits(part.Item.Name, slotName)).ToList();
        if (fitting.Count == 0)
            return;

        var (index, template) = Chance.Pick(fitting);
        string face = m_AvatarFace.ElementAtOrDefault(index) ? $"_0{Chance.Int(1, Faces)}" : "";
        string texture = $"{ToolFolder}/Texture/{template.Name}{face}_m";
        m_Avatar.ReplaceAvatar(slot, $"{ToolFolder}/Model/{template.Name}", Resources.Has(texture) ? Resources.Texture(texture) : null);
    }

    static bool Fits(string part, string slot) => part.LastIndexOf('_') is > 0 and var end && slot.Contains(part[..end]);
}
