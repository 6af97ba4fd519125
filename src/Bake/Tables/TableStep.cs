using System.Xml.Linq;

namespace Zelko.Bake;

/// <summary>Packs the definition tables into their stored form, and copies the plain XML of the sub-folders.</summary>
sealed class TableStep : BakeStep
{
    public const string Folder = "src/Content/Tables";

    const string ReadableFolder = "artifacts/tables";

    static readonly string[] UnencipheredTables = ["battlegroup", "recipe"];

    public override string Name => "tables";

    // The compiled game holds the constants that formulas may name, and the wire holds the key.
    public override string[] Sources =>
        [Folder, "src/Bake/Tables", typeof(iGameData).Assembly.Location, typeof(StoredForm).Assembly.Location];

    public override void Run(BakeOutput output)
    {
        string folder = output.Source(Folder);
        var readers = TableReaders.Of(new iGameData());
        var forms = new XElement("forms");
        foreach (string name in TableSource.Names(folder))
        {
            try
            {
                var table = TableSource.Expand(folder, name);
                Pack(name, BakeOutput.SameEverywhere(table.ToString()), output);
                if (readers.TryGetValue(name, out var read))
                    forms.Add(FieldForms.Of(table, read));
            }
            catch (TableFault fault)
            {
                Log.Error(fault.Message);
            }
            catch (FormatException)
            {
                // The game cannot read a value. The checks, which come later, name its line, and fail the bake.
            }
        }

        output.Write($"{StoredTable.Folder}{ValueForm.OfTables}", forms.ToString());
        foreach (string subFolder in Directory.GetDirectories(folder))
            foreach (string file in Directory.GetFiles(subFolder, "*.xml", SearchOption.AllDirectories))
                output.Write(StoredTable.Folder + Path.GetRelativePath(folder, file).Replace('\\', '/'), File.ReadAllBytes(file));
    }

    static void Pack(string name, string xml, BakeOutput output)
    {
        if (UnencipheredTables.Contains(name))
            output.Write($"{StoredTable.Folder}{name}.xml", xml);
        else
            output.Write($"{StoredTable.Folder}{name}.txt", StoredTable.Pack(xml));

        var readable = Directory.CreateDirectory(output.Source(ReadableFolder));
        File.WriteAllText(Path.Combine(readable.FullName, name + ".xml"), xml);
    }
}
