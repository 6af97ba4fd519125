using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Proves that every sound event has its files, and that every baked sound has an event.</summary>
sealed class SoundCheck : ContentCheck
{
    public override IEnumerable<string> FindFaults(string repository)
    {
        var baked = Resources.Below(SoundFiles.Folder).Select(take => take.Split('/')[1]).ToHashSet();
        foreach (var (name, played) in SoundEvents.All.Where(known => !baked.Contains(known.Value.Sound)))
            yield return $"sound event \"{name}\": no recipe makes \"{played.Sound}\"";
        foreach (string sound in baked.Except(SoundEvents.All.Values.Select(played => played.Sound)))
            yield return $"no sound event plays \"{sound}\"";
    }
}
