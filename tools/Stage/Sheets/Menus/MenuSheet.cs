namespace Zelko.Tests;

/// <summary>The states of one menu, reached by clicks. Words: a size such as 1024x768, and the names of the states wanted.</summary>
abstract class MenuSheet : Sheet
{
    protected static iGameData Data => iGameApp.GetInstance().m_GameData;

    protected static iDataCenter Save => Data.m_DataCenter;

    /// <summary>Each begins with the showcase's save and no scene.</summary>
    protected abstract (string Name, Action Reach)[] States { get; }

    public override void Draw(Studio studio) => DrawStates(studio, States, (reach, width, height) =>
    {
        studio.Empty(width, height);
        Folders.Save = Directory.CreateTempSubdirectory("zelko-sheet-").FullName;
        MenuShowcase.Prepare(Data);
        reach();
        MenuHand.Pass(0.6f);
        studio.Shoot();
        Directory.Delete(Folders.Save, recursive: true);
    });

    protected static void Do(params Action[] deeds) => Array.ForEach(deeds, deed => deed());
}
