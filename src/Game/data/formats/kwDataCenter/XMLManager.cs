using System.Xml.Linq;
using System.Xml.XPath;

namespace Zelko.kwDataCenter;

/// <summary>Reads elements into rows by a description of their fields.</summary>
public static class XMLManager
{
    /// <summary>False when the path selects nothing; a bad value throws and keeps the rows before it.</summary>
    public static bool Load(XDocument doc, string sXPath, OrderedDictionary<int, FieldInfo> fields, Dictionary<int, CData> rows)
    {
        var elements = doc.XPathSelectElements(sXPath).ToList();
        if (elements.Count == 0)
            Log.Info("cant find node for xpath:" + sXPath);

        foreach (var element in elements)
            LoadAttribute(new XmlRow(element), fields, rows);
        return elements.Count > 0;
    }

    /// <summary>Described tables are only ever read.</summary>
    public static void Save() { }

    /// <summary>Stores an element's row under its key, unless it has none or the key is taken.</summary>
    public static void LoadAttribute(XmlRow element, OrderedDictionary<int, FieldInfo> fields, Dictionary<int, CData> rows)
    {
        var row = new CData();
        foreach (var (id, field) in fields)
        {
            if (element.Text(field.sFieldName) is not { } text || ValueOf(element, field, text) is not { } value)
                continue;

            row.SetData(id, value);
            if (field.isKey && value is CDataBaseInt key)
                rows.TryAdd(key.value, row);
        }
    }

    static CDataBase? ValueOf(XmlRow element, FieldInfo field, string text) => field.type switch
    {
        kDataType.INT => new CDataBaseInt(element.ToInt(field.sFieldName, text)),
        kDataType.FLOAT => new CDataBaseFloat(element.ToFloat(field.sFieldName, text)),
        kDataType.BOOL => new CDataBaseBool(element.Bool(field.sFieldName) == true),
        kDataType.STRING => new CDataBaseString(text),
        kDataType.ARR_INT => Filled(length => new CDataBaseArrInt(length), element.Ints(field.sFieldName)),
        kDataType.ARR_FLOAT => Filled(length => new CDataBaseArrFloat(length), element.Floats(field.sFieldName)),
        kDataType.ARR_BOOL => Filled(length => new CDataBaseArrBool(length), element.Bools(field.sFieldName)),
        kDataType.ARR_STRING => Filled(length => new CDataBaseArrString(length), element.Pieces(field.sFieldName)),
        _ => null,
    };

    static ArrayData<T> Filled<T>(Func<int, ArrayData<T>> make, T[] values)
    {
        var data = make(values.Length);
        values.CopyTo(data.array, 0);
        return data;
    }
}
