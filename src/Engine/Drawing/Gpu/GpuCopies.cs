using System.Runtime.CompilerServices;

namespace Zelko.Engine;

/// <summary>The graphics card's copies of one kind of resource. Each is made at its first use and freed after its original.</summary>
sealed class GpuCopies<TOriginal, TCopy> where TOriginal : class where TCopy : class, IDisposable, new()
{
    readonly ConditionalWeakTable<TOriginal, TCopy> byOriginal = [];
    readonly List<(WeakReference Original, TCopy Copy)> all = [];
    int collectionsSeen;

    public TCopy Of(TOriginal original)
    {
        if (byOriginal.TryGetValue(original, out var copy))
            return copy;

        byOriginal.Add(original, copy = new());
        all.Add((new(original), copy));
        return copy;
    }

    public void FreeOrphans()
    {
        if (collectionsSeen == GC.CollectionCount(0))
            return;

        collectionsSeen = GC.CollectionCount(0);
        for (int i = all.Count - 1; i >= 0; i--)
        {
            if (all[i].Original.IsAlive)
                continue;
            all[i].Copy.Dispose();
            all.RemoveAt(i);
        }
    }
}
