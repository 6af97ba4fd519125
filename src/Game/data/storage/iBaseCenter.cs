namespace Zelko;

/// <summary>A definition table that is loaded from its stored form and may be replaced by a copy from the server.</summary>
public abstract class iBaseCenter
{
    public string sFileName = "";

    /// <summary>The digest of the stored text, by which the server tells whether it has a newer one.</summary>
    public string sMD5 = "";

    /// <summary>How many rows a long table had begun when its parse failed.</summary>
    protected int m_nReadIndex;

    /// <summary>Loads the table of a name; false when the resources hold none.</summary>
    public virtual bool Load(string sFileName)
    {
        if (Open(sFileName) is not { } stored)
            return false;

        LoadDataDecrypt(stored);
        return true;
    }

    /// <summary>Takes on the name and the digest of a table, and gives its stored text; null when the resources hold none.</summary>
    internal string? Open(string name)
    {
        sFileName = name;
        if (Resources.Text(StoredTable.Folder + name) is not { } stored)
            return null;

        sMD5 = MyUtils.GetMD5(stored);
        return stored;
    }

    /// <summary>Reads a stored text; a bad value ends the parse and keeps the rows before it.</summary>
    public void LoadDataDecrypt(string content)
    {
        string xml = StoredTable.Unpack(content);
        Log.Info($"table {sFileName}: {xml.Length} characters");
        try
        {
            LoadData(xml);
        }
        catch (Exception error) when (XmlRow.IsBadInput(error))
        {
            Log.Error($"exception: readindex {m_nReadIndex} msg table {sFileName}: {error.Message}");
        }
    }

    /// <summary>Looks at a stored text from the server. Gives what takes it over, or null for a useless one.</summary>
    public virtual Action? OnFetch(string content)
    {
        var scratch = (iBaseCenter)Activator.CreateInstance(GetType())!;
        return StoredTable.Try(sFileName, content, scratch.Read, Read, $"OnFetch exception table {sFileName}") is { } take
            ? take + (() => sMD5 = MyUtils.GetMD5(content))
            : null;
    }

    /// <summary>Replaces the rows by those of a plain XML text; throws at the first bad value.</summary>
    public virtual void LoadData(string content) => Read(XmlRow.Parse(content));

    /// <summary>Replaces the rows by those below a document element.</summary>
    public abstract void Read(XmlRow table);
}
