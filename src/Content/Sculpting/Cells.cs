namespace Zelko.Content;

/// <summary>Walks over grids, so that a maker's loop over one is a single loop.</summary>
public static class Cells
{
    /// <summary>Every pair of numbers below two counts; the second one runs faster.</summary>
    public static IEnumerable<(int, int)> Below(int firstCount, int secondCount) =>
        from first in Enumerable.Range(0, firstCount)
        from second in Enumerable.Range(0, secondCount)
        select (first, second);

    /// <summary>Every pair of numbers at most so far from 0; the second one runs faster.</summary>
    public static IEnumerable<(int, int)> Within(int reach) =>
        from first in Enumerable.Range(-reach, 2 * reach + 1)
        from second in Enumerable.Range(-reach, 2 * reach + 1)
        select (first, second);
}
