namespace Zelko.Tests;

/// <summary>Base of the tests that bring their own small tables in place of the baked ones.</summary>
public abstract class TableTest : EngineTest
{
    protected TableTest() => Folders.Resources = Path.Combine(SaveFolder, "no resources");

    protected static string Stored(string rows) => StoredTable.Pack($"<table>{rows}</table>");

    protected static void Ship(string name, string rows) => Resources.Add(StoredTable.Folder + name, Stored(rows));

    /// <summary>Loads the shipped tables and the save, as a start of the game does.</summary>
    protected static iGameData Start()
    {
        var data = new iGameData();
        data.Load();
        return data;
    }

    protected static T Table<T>(string rows) where T : iBaseCenter, new()
    {
        var table = new T();
        table.LoadData($"<table>{rows}</table>");
        return table;
    }
}
