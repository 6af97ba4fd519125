namespace Zelko;

/// <summary>Tables as they are shipped and pushed, in the <see cref="StoredForm"/>.</summary>
public static class StoredTable
{
    public const string Folder = "_Config/";

    public static string Pack(string xml) => StoredForm.Pack(xml);

    public static string Unpack(string stored) => StoredForm.Unpack(stored);

    /// <summary>Hands a pushed table to the live one only after a scratch table has read all of it, then keeps a copy.</summary>
    /// <returns>Why the table was refused, or null when it was taken.</returns>
    internal static string? TakePush(string name, string stored, Action<string> readOnTrial, Action<string> read)
    {
        string xml;
        try
        {
            xml = Unpack(stored);
            readOnTrial(xml);
        }
        catch (Exception error) when (XmlRow.IsBadInput(error))
        {
            return error.Message;
        }

        read(xml);
        Utils.FileSaveString(name + iMacroDefine.SaveExpandedName, stored);
        return null;
    }

    /// <summary>A table that ships as plain XML: on the desktop a file in the save folder, elsewhere a resource.</summary>
    internal static XmlRow? ReadPlain(string fileName, int resourceId)
    {
        string path = PrefabManager.GetPath(resourceId);
        if (!MyUtils.isWindows)
            return Resources.Has(path) && Resources.Text(path) is { } resource ? XmlRow.Parse(resource) : null;

        string text = "";
        return Utils.FileGetString(fileName, ref text) ? XmlRow.Parse(text) : null;
    }
}
