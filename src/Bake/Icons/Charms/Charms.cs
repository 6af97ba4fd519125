/*
 * Sculpts halos, badges and heartstones from three tables of paints and signs. All turns each
 * entry into a Thing, whose name ends in the entry's place counted from 1 and whose delegate
 * sculpts it by its rank, counted from 0. The rank also sets details such as spikes and feathers,
 * so moving an entry changes both its name and its shape. All three kinds set their sign in place
 * through Emblem.
 */
using Zelko.Content;
using static Zelko.Bake.Polygon;
using static Zelko.Bake.Solids;

namespace Zelko.Bake;

/// <summary>The worn things that have no model in the game: halos, badges and heartstones.</summary>
static class Charms
{
    /// <summary>Each halo has the colour and the sign of its effect.</summary>
    static readonly (Paint Light, Signs.Maker Sign)[] Halos =
    [
        (0x5ce04e, Signs.All["plus"]),
        (0x5cc8ff, Trinkets.Crystal),
        (0xb482ff, Signs.All["up"]),
        (0xff8a24, Signs.All["flame"]),
        (0xffd436, Signs.All["star"]),
    ];

    /// <summary>
    /// From lowest to highest: the first three get an ivory sign, the others a gold one.
    /// </summary>
    static readonly (Paint Metal, Paint Field, Signs.Maker Sign)[] Badges =
    [
        (0xc07c42, 0x4c8a3c, Signs.All["tent"]),
        (0xc07c42, 0x2f7aa8, Signs.All["slash"]),
        (Steel, 0x6a48a8, Signs.All["shield"]),
        (Gold, 0x2c4c88, Signs.All["star"]),
        (Gold, 0xb02c2c, Trinkets.Crown),
    ];

    /// <summary>
    /// The first two rocks stay matt, and the rest are glossy.
    /// </summary>
    static readonly (Paint Rock, Paint Heart)[] Stones =
    [
        (0x948e84, 0xf0604a),
        (0x565a66, 0xff8a2a),
        (0xeadcf0, 0xff6aa8),
        (0xb88a78, 0xe82c3c),
        (0x40345c, 0xc070ff),
        (0x3ca876, 0xd0ff8a),
        (0x34489c, 0xffe05a),
    ];

    public static IEnumerable<Thing> All =>
    [
        .. Halos.Select((_, rank) => new Thing($"guanghuan_{rank + 1}", model => Halo(model, rank), new(0, 26, -8))),
        .. Badges.Select((_, rank) => new Thing($"badge_{rank + 1}", model => Badge(model, rank), new(-14, 6))),
        .. Stones.Select((_, rank) => new Thing($"Stoneskin_{rank + 1:000}", model => Heartstone(model, rank), new(-12, 8))),
    ];

    static void Halo(Sculpture model, int rank)
    {
        var (light, sign) = Halos[rank];
        // Faces that look up are mixed with up to 0.6 of white, while those that look sideways or
        // down keep the plain light.
        model.Repainted(
            face => light.Mix(Vector3.One, 0.6f * MathF.Max(0, face.Normal.Y)).Glowing,
            () => model.Loop(Vector3.Zero, Vector3.UnitY, 0.9f, 0.13f, light));
        // The division drops the remainder, so the spikes grow in pairs: 4, 4, 6, 6 and 8 for
        // ranks 0 to 4.
        foreach (var foot in Sculpture.Circle(Vector3.Zero, Vector3.UnitZ * 0.9f, Vector3.UnitX * 0.9f, 4 + rank / 2 * 2))
            model.Shard(foot, foot * 1.15f + Vector3.UnitY * 0.45f, 0.11f, light);
        // Tips the sign back by about 34 degrees, as All has halos seen from above.
        var towardViewer = Matrix4x4.CreateRotationX(-0.6f);
        model.Placed(towardViewer, () => Emblem(model, sign, light.Mix(Vector3.One, 0.25f), Ivory, new(0, 0.9f, 0), 0.6f));
    }

    static void Badge(Sculpture model, int rank)
    {
        var (metal, field, sign) = Badges[rank];
        var outline = Signs.Mirrored(0, 1, 0.36f, 0.8f, 0.8f, 0.84f, 0.76f, -0.3f, 0, -1).Wound();
        model.Slice(outline, metal.Glossy);
        // The inset leaves a rim of metal around the field.
        model.Slice(outline.Inset(0.19f), field, 0.1f, 0.05f, 0.03f);
        Emblem(model, sign, rank < 3 ? Ivory : Gold, field, new(0, 0.06f, 0.25f), 0.46f);
        // The five ranks get 0, 0, 1, 2 and 3 feathers a side, each set lower and further in than
        // the last.
        for (int feather = 0; feather < rank - 1; feather++)
        {
            var wing = Of(0.6f, 0.6f, 1.2f, 0.9f, 1.08f, 0.45f, 0.6f, 0.2f).Moved(feather * -0.08f, feather * -0.4f);
            model.BothSides(() => model.Slice(wing, metal, -0.2f, 0.06f, 0.05f));
        }
    }

    static void Heartstone(Sculpture model, int rank)
    {
        var (rock, heart) = Stones[rank];
        model.Lump(Vector3.Zero, new(0.88f + rank * 0.01f, 0.98f, 0.45f), rank < 2 ? rock : rock.Glossy, roughness: 0.1f);
        // The dark heart is larger and lies behind the bright one, so its edge shows as a rim.
        Emblem(model, Signs.All["heart"], rock * 0.45f, rock, new(0, 0, 0.42f), 0.6f);
        Emblem(model, Signs.All["heart"], heart.Glossy, heart, new(0, 0, 0.52f), 0.48f);
    }

    /// <summary>
    /// Scaling comes first, so place is in the model's own units. The other way round, a height of
    /// 0.9 at size 0.6 would shrink to 0.54.
    /// </summary>
    static void Emblem(Sculpture model, Signs.Maker sign, Paint main, Paint second, Vector3 place, float size) =>
        model.Placed(Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(place), () => sign(model, main, second));
}
