namespace Zelko;

/// <summary>The lookups and draws that the tables, the save and the battle share.</summary>
static class TableLookups
{
    public static T GetOrAdd<TKey, T>(this IDictionary<TKey, T> map, TKey key, Func<TKey, T> make) =>
        map.TryGetValue(key, out var value) ? value : map[key] = make(key);

    /// <summary>Adds a row to a table whose rows are never merged.</summary>
    public static T AddOnce<T>(this IDictionary<int, T> map, int id, T row) =>
        map.TryAdd(id, row) ? row : throw new FormatException($"id {id} stands twice");

    /// <summary>Writes the stored value, or leaves the caller's preset when there is none.</summary>
    public static bool TryRead(this Dictionary<int, int> map, int key, ref int value)
    {
        if (!map.TryGetValue(key, out int stored))
            return false;

        value = stored;
        return true;
    }

    /// <summary>Writes the entry at a position, or leaves the caller's preset when there is none.</summary>
    public static bool TryRead<TFrom, TTo>(this IReadOnlyList<TFrom> list, int index, ref TTo value)
        where TFrom : INumber<TFrom> where TTo : INumber<TTo>
    {
        if (index < 0 || index >= list.Count)
            return false;

        value = TTo.CreateSaturating(list[index]);
        return true;
    }

    public static T? DrawAny<T>(this IReadOnlyList<T> list) where T : class => list.Count == 0 ? null : Chance.Pick(list);

    /// <summary>The position of an entry drawn by weight; the first when all weigh nothing, -1 when there is none.</summary>
    public static int DrawIndex<T>(this IReadOnlyList<T> list, Func<T, float> weight) =>
        list.Count == 0 ? -1 : list.IndexReaching(Chance.Float(0, list.TotalWeight(weight)), weight);

    public static float TotalWeight<T>(this IReadOnlyList<T> list, Func<T, float> weight)
    {
        float total = 0;
        for (int i = 0; i < list.Count; i++)
            total += weight(list[i]);
        return total;
    }

    /// <summary>The first position at which the running sum of the weights reaches a value; -1 when it never does.</summary>
    public static int IndexReaching<T>(this IReadOnlyList<T> list, float value, Func<T, float> weight)
    {
        float sum = 0;
        for (int i = 0; i < list.Count; i++)
        {
            sum += weight(list[i]);
            if (sum >= value)
                return i;
        }
        return -1;
    }
}
