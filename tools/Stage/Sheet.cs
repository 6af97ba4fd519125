namespace Zelko.Tests;

/// <summary>A contact sheet. Each class that derives from it is found by its name, without the ending "Sheet".</summary>
abstract class Sheet
{
    /// <summary>Poses things and shoots them. What is shot and not saved is saved under the sheet's name.</summary>
    public abstract void Draw(Studio studio);

    /// <summary>Shoots the states of a screen that the words name, or all, at the size that they name, four to a picture.</summary>
    /// <param name="shoot">Gets a state, and the width and height.</param>
    protected void DrawStates<T>(Studio studio, (string Name, T State)[] states, Action<T, int, int> shoot)
    {
        const int PerPicture = 4;
        int[] size = [.. (studio.Arguments.FirstOrDefault(word => char.IsDigit(word[0])) ?? "960x540").Split('x').Select(int.Parse)];
        var named = Array.FindAll(states, state => studio.Arguments.Contains(state.Name));
        foreach (var (page, some) in (named.Length > 0 ? named : states).Chunk(PerPicture).Index())
        {
            foreach (var (_, state) in some)
                shoot(state, size[0], size[1]);
            studio.Save($"{GetType().Name[..^nameof(Sheet).Length].ToLowerInvariant()}-{page + 1}", columns: 2);
        }
    }
}
