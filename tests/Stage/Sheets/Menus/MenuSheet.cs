namespace Zelko.Tests;

/// <summary>The states of one menu, reached by clicks. Words: a size such as 1024x768, and the names of the states wanted.</summary>
abstract class MenuSheet : Sheet
{
    const int PerPicture = 4;

    protected static iGameData Data => iGameApp.GetInstance().m_GameData;

    protected static iDataCenter Save => Data.m_DataCenter;

    /// <summary>Each begins with the showcase's save and no scene.</summary>
    protected abstract (string Name, Action Reach)[] States { get; }

    public override void Draw(Studio studio)
    {
        int[] size = [.. (studio.Arguments.FirstOrDefault(word => char.IsDigit(word[0])) ?? "960x540").Split('x').Select(int.Parse)];
        var named = Array.FindAll(States, state => studio.Arguments.Contains(state.Name));
        foreach (var (page, states) in (named.Length > 0 ? named : States).Chunk(PerPicture).Index())
        {
            foreach (var (_, reach) in states)
            {
                studio.Empty(size[0], size[1]);
                Folders.Save = Directory.CreateTempSubdirectory("zelko-sheet-").FullName;
                MenuShowcase.Prepare(Data);
                reach();
                MenuHand.Pass(0.6f);
                studio.Shoot();
                Directory.Delete(Folders.Save, recursive: true);
            }
            studio.Save($"{GetType().Name[..^nameof(Sheet).Length].ToLowerInvariant()}-{page + 1}", columns: 2);
        }
    }

    protected static void Do(params Action[] deeds) => Array.ForEach(deeds, deed => deed());
}
