namespace Zelko.Engine;

/// <summary>Changes to arrays that are replaced rather than written, so that running loops keep their snapshot.</summary>
static class Arrays
{
    public static T[] Without<T>(T[] items, T item) where T : class
    {
        int index = Array.IndexOf(items, item);
        return index < 0 ? items : [.. items.AsSpan(0, index), .. items.AsSpan(index + 1)];
    }
}
