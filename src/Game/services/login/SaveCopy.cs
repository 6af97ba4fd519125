using System.Xml.Linq;

namespace Zelko;

/// <summary>A cloud pack, read into a scratch save so that it can be held against another.</summary>
sealed class SaveCopy
{
    SaveCopy(string pack) => Pack = pack;

    public string Pack { get; }

    public iDataCenter Save { get; } = new();

    /// <summary>Null for a pack that is empty, damaged or too new.</summary>
    public static SaveCopy? Of(string pack) => pack != "" && new SaveCopy(pack) is var copy && copy.Save.UnPack(pack) ? copy : null;

    /// <summary>Writes it as a dated save file, which the game never reads or deletes. Gives its name, or null when it cannot.</summary>
    public string? Keep(string origin)
    {
        string stem = $"gamedata-{origin}-{Clock.Now:yyyy-MM-dd-HHmmss}";
        string name = $"{stem}.xml";
        for (int number = 2; File.Exists(Utils.PathOf(name)); number++)
            name = $"{stem}-{number}.xml";

        var document = XElement.Parse(StoredForm.UnZip(Pack));
        document.SetAttributeValue(iDataCenter.PriorityField, iDataCenter.SetAside);
        return Utils.FileSaveString(name, XXTEAUtils.Encrypt(document.ToString(), BuildSettings.SaveKey)) ? name : null;
    }
}
