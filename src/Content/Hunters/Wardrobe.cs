using Zelko.Content.Outfits;

namespace Zelko.Content;

/// <summary>All that hunters wear, by the names of its models. Every part is sculpted in its place on the resting body.</summary>
public static class Wardrobe
{
    /// <summary>The hunters' own looks, from hunter 1 on.</summary>
    static readonly Outfit[] Hunters = [new Rourke(), new Brann(), new Imani(), new Sable(), new Osric(), new Tamsin(), new Varek()];

    static readonly Outfit[] Armours =
        [new LeatherArmour(), new BoneArmour(), new RaptorArmour(), new LavaArmour(), new GlacierArmour(), new TyrantArmour()];

    static readonly Dictionary<string, (Physique Physique, Action<Tailor> Make)> Parts = new(
    [
        .. Hunters.SelectMany((outfit, index) => PartsOf(outfit, $"hunter_{index + 1:d2}")),
        .. Armours.SelectMany((outfit, index) => PartsOf(outfit, $"avatar_{index + 1:d2}")),
        .. Jewels.Kinds.Select((jewel, index) =>
            Part($"shouzhuo_{index + 1}", Physique.Average, tailor => Jewels.Bracelets(tailor, jewel))),
        .. Jewels.Kinds.Select((jewel, index) =>
            Part($"xianglian_{index + 1}", Physique.Average, tailor => Jewels.Necklace(tailor, jewel))),
    ]);

    public static IEnumerable<string> Names => Parts.Keys;

    /// <summary>The names of the armours' head parts, which hide the face.</summary>
    public static IEnumerable<string> Helmets => Armours.Select((_, index) => $"avatar_{index + 1:d2}_h");

    public static bool Has(string name) => Parts.ContainsKey(name);

    /// <summary>The names of a hunter's own head, upper and lower part.</summary>
    public static string[] PartsOf(int hunter) => [$"hunter_{hunter:d2}_h", $"hunter_{hunter:d2}_u", $"hunter_{hunter:d2}_l"];

    /// <param name="far">For a hunter far away, and for every hunter's shadow.</param>
    public static Sculpture Sculpt(string name, bool far)
    {
        var (physique, make) = Parts[name];
        var tailor = new Tailor(physique, coarse: far);
        make(tailor);
        return tailor.Model;
    }

    static KeyValuePair<string, (Physique, Action<Tailor>)>[] PartsOf(Outfit outfit, string name) =>
    [
        Part(name + "_h", outfit.Physique, tailor => tailor.OnHead(() => outfit.Head(tailor))),
        Part(name + "_u", outfit.Physique, outfit.Upper),
        Part(name + "_l", outfit.Physique, outfit.Lower),
    ];

    static KeyValuePair<string, (Physique, Action<Tailor>)> Part(string name, Physique physique, Action<Tailor> make) =>
        new(name, (physique, make));
}
