using System.Xml;
using System.Xml.Linq;

namespace Zelko;

/// <summary>An XML document that has come from a server in the stored form.</summary>
static class ServerDocument
{
    /// <summary>Unpacks it and hands it to a reader; null, with a line in the log, when either finds it damaged.</summary>
    public static XDocument? Read(string stored, Action<XDocument> read)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(StoredForm.Unpack(stored)), XmlRow.ReaderSettings());
            var document = XDocument.Load(reader);
            read(document);
            return document;
        }
        catch (Exception error) when (XmlRow.IsBadInput(error))
        {
            Log.Warning($"LoadServerData Error {error.Message}");
            return null;
        }
    }
}
