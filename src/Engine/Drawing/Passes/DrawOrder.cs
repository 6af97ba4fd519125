using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>Puts what a pass has gathered in the order in which it is drawn.</summary>
static class DrawOrder
{
    /// <summary>Sorts the list in place, without garbage.</summary>
    public static Span<T> Sorted<T>(this List<T> entries) where T : IComparable<T>
    {
        var sorted = CollectionsMarshal.AsSpan(entries);
        sorted.Sort();
        return sorted;
    }
}
