namespace Zelko;

/// <summary>Something that is worked out anew only after it has changed.</summary>
public class VUINeedUpdateBase : Component
{
    /// <summary>It counts as changed in every frame.</summary>
    public bool updateForever;

    [NotCopied] bool m_bNeedUpdate = true;

    public bool NeedUpdate
    {
        get => updateForever || m_bNeedUpdate;
        set => m_bNeedUpdate = value;
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        NeedUpdate = true;
    }
}
