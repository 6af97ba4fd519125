namespace Zelko.Server;

/// <summary>Things by 16-bit id. Ids count up from 1 and round again, so that one is not soon given to another.</summary>
sealed class IdTable<T> where T : class
{
    readonly Dictionary<ushort, T> entries = [];
    ushort last;

    public T? this[ushort id] => entries.GetValueOrDefault(id);

    /// <summary>There is always a free id, since the server takes far fewer connections than there are ids.</summary>
    public ushort Add(T entry)
    {
        do
            last++;
        while (last == 0 || !entries.TryAdd(last, entry));
        return last;
    }

    public void Remove(ushort id) => entries.Remove(id);
}
