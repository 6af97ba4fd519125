using System.Xml.Linq;

namespace Zelko;

/// <summary>A cloud pack, read into a scratch save so that it can be held against another.</summary>
sealed class SaveCopy
{
    readonly iDataCenter save = new();

    SaveCopy(string pack) => Pack = pack;

    public string Pack { get; }

    public string State => save.State;

    public int Priority => save.Priority;

    public bool IsUntouched => save.IsUntouched;

    /// <summary>Null for a pack that is empty, damaged or too new.</summary>
    public static SaveCopy? Of(string pack) => pack != "" && new SaveCopy(pack) is var copy && copy.save.UnPack(pack) ? copy : null;

    /// <summary>Anything is ahead of a new player, even a save that has only gold or a name to show.</summary>
    public bool IsAheadOf(SaveCopy other) => (save.Standing, !IsUntouched).CompareTo((other.save.Standing, !other.IsUntouched)) > 0;

    /// <summary>Whether it comes from a server that was set back, and lacks what the player's save and the server have had since.</summary>
    public bool PassesOver(iDataCenter player, string server) => player.IsPassedOverBy(save, server);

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
