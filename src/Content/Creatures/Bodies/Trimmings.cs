namespace Zelko.Content;

/// <summary>The hard parts that grow from creatures' skins. On a coarse model most have three sides, and all their colours.</summary>
public static class Trimmings
{
    /// <summary>Three corners must stand so much farther out to show as much as a round part.</summary>
    const float CoarseWidth = 1.25f;

    /// <summary>A low bony pyramid with a light tip that is drawn back.</summary>
    public static void Scute(this Sculpture model, SkinSpot spot, float radius, float height, Paint paint, Paint tipPaint)
    {
        var foot = model.Ring(spot.Point - spot.Outward * radius * 0.18f, spot.Sideways * radius, spot.Forward * radius * 1.25f, 5);
        var tip = spot.Point + spot.Outward * height - spot.Forward * radius * 0.45f;
        Vector3[] waist = [.. foot.Select(point => Vector3.Lerp(point, tip, 0.55f) + spot.Outward * height * 0.08f)];
        model.Stepped(foot, waist, tip, paint, tipPaint);
    }

    /// <summary>An uneven slab of rock or bone with bevelled sides. Its size is half-width, thickness and half-length.</summary>
    public static void Slab(this Sculpture model, SkinSpot spot, Vector3 size, Paint side, Paint top)
    {
        Vector3[] outline =
        [
            .. model.Ring(Vector3.Zero, spot.Sideways * size.X, spot.Forward * size.Z, 6)
                .Select(corner => corner * (0.84f + 0.32f * Shaping.Hash(spot.Point + corner))),
        ];
        var rise = spot.Outward * size.Y;
        model.Stepped(
            [.. outline.Select(corner => spot.Point + corner - rise * 0.6f)],
            [.. outline.Select(corner => spot.Point + corner * 0.74f + rise * (0.75f + 0.5f * Shaping.Hash(spot.Point - corner)))],
            spot.Point + rise * 1.1f,
            side,
            top);
    }

    /// <summary>A blister or a gem in a dark setting.</summary>
    public static void Blister(this Sculpture model, SkinSpot spot, float radius, Paint paint, Paint setting)
    {
        var (side, up) = Shaping.Frame(spot.Outward);
        Vector3[] Round(float size, float height) =>
            model.Ring(spot.Point + spot.Outward * radius * height, side * radius * size, up * radius * size, 6);

        if (!model.Coarse)
            model.Band(Round(1.4f, -0.35f), Round(1, 0.12f), _ => setting);
        model.Stepped(Round(1, 0), Round(0.75f, 0.5f), spot.Point + spot.Outward * radius * 0.78f, paint * 0.86f, paint);
    }

    /// <summary>A crystal or an icicle, thickest at two thirds of its length.</summary>
    public static void Crystal(this Sculpture model, Vector3 foot, Vector3 reach, float radius, Paint paint, Paint tipPaint)
    {
        var (side, up) = Shaping.Frame(reach.Unit());
        Vector3[] Round(float size, float way) => model.Ring(foot + reach * way, side * radius * size, up * radius * size, 4);
        model.Stepped(Round(0.8f, -0.12f), Round(1.1f, 0.62f), foot + reach, paint, tipPaint);
    }

    /// <summary>A spike that leaves the skin steeply and bends back toward its tip.</summary>
    public static void Spike(this Sculpture model, SkinSpot spot, Vector3 reach, float radius, Paint paint, Paint tipPaint)
    {
        var foot = spot.Point - spot.Outward * radius * 0.5f;
        var bend = spot.Point + Vector3.Lerp(reach, spot.Outward * reach.Length(), 0.3f) * 0.5f;
        var (sides, width) = model.Coarse ? (3, radius * CoarseWidth) : (5, radius);
        model.Tube([foot, bend, spot.Point + reach], [width, width * 0.66f, 0], sides, [paint, paint, tipPaint], caps: false);
    }

    /// <summary>A horn of the usual ivory.</summary>
    public static void Horn(this Sculpture model, Vector3 foot, Vector3 bend, Vector3 tip, float radius) =>
        model.Horn(foot, bend, tip, radius, Horny.Root, Horny.Tip, model.Coarse ? 4 : 6);

    /// <summary>What is left of a broken horn.</summary>
    public static void Stump(this Sculpture model, Vector3 foot, Vector3 end, float radius)
    {
        var along = (end - foot).Unit();
        var (side, up) = Shaping.Frame(along);
        Vector3[] splinters =
        [
            .. Sculpture.Circle(end, side * radius * 0.78f, up * radius * 0.78f, 6)
                .Select((point, i) => point + along * radius * (i % 2 == 0 ? 0 : 0.5f + 0.5f * Shaping.Hash(point))),
        ];
        model.Band(Sculpture.Circle(foot, side * radius, up * radius, 6), splinters, _ => Horny.Root);
        model.Fan(splinters, end - along * radius * 0.1f, _ => Horny.Tip * 0.85f);
    }

    /// <summary>A feather: a kite folded along its shaft, seen from both sides.</summary>
    public static void Feather(this Sculpture model, Vector3 root, Vector3 reach, Vector3 across, float width, Paint paint)
    {
        var half = across.Across(reach.Unit()).Unit() * width / 2;
        var fold = Vector3.Cross(reach.Unit(), half) * 0.44f;
        var widest = root + reach * 0.45f - fold;
        model.TwoSided(() =>
        {
            model.Triangle(root - reach * 0.06f, root + reach, widest + half, paint);
            model.Triangle(root - reach * 0.06f, widest - half, root + reach, paint * 0.72f);
        });
    }

    // One of three corners points back: to a side, it would leave that side of the beast darker than the other.
    static Vector3[] Ring(this Sculpture model, Vector3 center, Vector3 first, Vector3 second, int sides) => model.Coarse
        ? Sculpture.Circle(center, second * CoarseWidth, first * -CoarseWidth, 3)
        : Sculpture.Circle(center, first, second, sides);

    static void Stepped(this Sculpture model, Vector3[] foot, Vector3[] waist, Vector3 tip, Paint paint, Paint tipPaint)
    {
        static float Shade(int side) => side % 2 == 0 ? 1 : 0.9f;

        model.Band(foot, waist, side => paint * Shade(side));
        model.Fan(waist, tip, side => tipPaint * Shade(side));
    }
}
