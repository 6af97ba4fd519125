/*
 * Builds the things that shine: lanterns, candles, windows and fires. The methods on a yard add
 * solid shapes to its model, then call Shine for the lamp and Glow for the halo, mostly about the
 * same point and with one shared flicker. LanternBody and Flame take a bare sculpture and add
 * shapes alone, so whoever calls them directly gets no lamp or halo. For candles and windows the
 * strength also decides whether there is a lamp at all.
 */
using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>All that gives light: each is a glowing model with its lamp and its halo.</summary>
static class Lights
{
    static readonly Paint Embers = 0xffe070;

    /// <summary>A lantern round a point, on a cord that reaches so far above it.</summary>
    public static void Lantern(this Yard yard, Vector3 center, Paint light, float strength = 1.4f, float cord = 0)
    {
        // The paint itself is compared, so a violet or pink that differs at all from these two
        // gets the common lantern flicker.
        var flicker = light == VioletLight || light == PinkLight ? Flicker.Violet : Flicker.Lantern;
        yard.Model.LanternBody(center, light);
        // The cord starts just below the cap's tip at 0.27, so the two join. Even with a cord of 0
        // a stub of 0.02 remains, which gives the cord a direction.
        yard.Model.Cord(center + Vector3.UnitY * 0.25f, center + Vector3.UnitY * (0.27f + cord), Soot);
        yard.Shine(center, light * strength, 3 + 1.4f * strength, flicker, 0.35f);
        yard.Glow(center, light * 0.3f, 1.1f, flicker);
    }

    public static void LanternBody(this Sculpture model, Vector3 center, Paint light)
    {
        var glass = light.Mix(0xffffff, 0.16f).Glowing;
        (float, float)[] profile =
            [(0, -0.17f), (0.07f, -0.17f), (0.1f, -0.12f), (0.115f, 0), (0.085f, 0.125f), (0.17f, 0.12f), (0, 0.27f)];
        // Seven profile points of radius and height make six bands, with one paint for each. The
        // two of glass lie between -0.12 and 0.125; a new point needs a new paint in the same
        // place.
        model.Lathe(center, profile, 6, [Soot, Soot, glass * 0.9f, glass, Soot, Soot * 1.4f]);
    }

    /// <summary>
    /// At strength 0 the candle keeps its halo but gets no lamp, which suits candles that stand in
    /// numbers.
    /// </summary>
    public static void Candle(this Yard yard, Vector3 foot, float strength = 0)
    {
        yard.Model.Lathe(foot, [(0.035f, 0), (0.03f, 0.14f), (0.018f, 0.17f), (0, 0.22f)], 5, [Paint.Glow(0xd8b070), Embers.Glowing]);
        yard.Glow(foot + Vector3.UnitY * 0.19f, WarmLight * 0.3f, 0.42f, Flicker.Lantern);
        if (strength > 0)
            yard.Shine(foot + Vector3.UnitY * 0.4f, WarmLight * strength, 3, Flicker.Lantern, 0.4f);
    }

    /// <summary>A window in a wall that faces the front. Its lamp hangs far out, where it makes no white spot on the wall.</summary>
    public static void Window(this Yard yard, Vector3 center, Vector2 size, Paint light, float strength, Paint? shutters = null)
    {
        var model = yard.Model;
        // A width of exactly 0.9 still gets two columns.
        int columns = size.X > 0.9f ? 3 : 2;
        Vector3 At(float s, float t, float z = 0.07f) => center + new Vector3((s - 0.5f) * size.X, (t - 0.5f) * size.Y, z);

        // Every triangle with its own brightness reads as glass.
        model.Repainted(
            face => (light * (0.68f + 0.36f * Shaping.Hash(face.Center))).Glowing,
            () => model.Fields((s, t) => At(s, t, 0.03f), columns, 2, light));
        // Bars stand at 0.07 before the wall and the panes at 0.03, so the bars stay in front. The
        // thick outer posts depend on Steps giving exactly 0 and 1 at its ends.
        foreach (float s in Shaping.Steps(0, 1, columns + 1))
            model.Beam(At(s, 0), At(s, 1), s is 0 or 1 ? 0.05f : 0.022f, DarkWood);
        // Here half serves twice: as the bar's thickness and as the share of the width by which it
        // juts out. At a width of 2 the sill's 0.07 reaches 0.14 past each side.
        foreach (var (t, half) in new[] { (0, 0.07f), (0.5f, 0.022f), (1, 0.06f) })
            model.Beam(At(-half, t), At(1 + half, t), half, DarkWood);
        if (shutters is { } paint)
            foreach (float s in new[] { -0.19f / size.X, 1 + 0.19f / size.X })
                model.Box(At(s, 0.5f, 0.11f), new(0.13f, size.Y / 2, 0.02f), paint.Speckled(At(s, 0)));
        // A window without strength keeps its glowing panes but has neither lamp nor halo.
        if (strength == 0)
            return;

        yard.Shine(center + new Vector3(0, -0.25f, 1.05f), light * strength, 2.8f + 2.2f * strength, Flicker.Window, 0.08f);
        yard.Glow(At(0.5f, 0.5f), light * 0.12f, MathF.Max(size.X, size.Y) * 1.15f, Flicker.Window);
    }

    /// <summary>Tongues of a colour round a pale core, about as high as the size.</summary>
    public static void Flame(this Sculpture model, Vector3 foot, float size, Paint color, Paint? core = null) =>
        model.Waving(point => 0.55f * (point.Y - foot.Y) / size, () =>
        {
            // Five steps up to 0.8 of a turn lie 72 degrees apart. Ending at a full turn would put
            // the last tongue on the first.
            foreach (float angle in Shaping.Steps(0, MathF.Tau * 0.8f, 5))
            {
                // The hash takes angle and size but not the foot, so flames of equal size have the
                // same shape wherever they stand.
                float height = 0.75f + 0.35f * Shaping.Hash(angle, size);
                Vector3[] tongue =
                    [Facings.Round(angle, 0.17f), Facings.Round(angle + 0.5f, 0.19f, height * 0.4f), Facings.Round(angle, 0.05f, height)];
                var paint = color.Speckled(tongue[2], 0.2f).Glowing;
                model.Tube([.. tongue.Select(point => foot + point * size)], [0.12f * size, 0.14f * size, 0], 4, [paint], caps: false);
            }

            model.Lathe(foot, [(0.25f * size, 0), (0.29f * size, 0.2f * size), (0, 0.75f * size)], 5, [(core ?? Embers).Glowing]);
        });

    /// <summary>An open fire with its light and its sparks.</summary>
    public static void Fire(this Yard yard, Vector3 foot, Paint color, float strength = 2.6f)
    {
        var heart = foot + Vector3.UnitY * 0.45f;
        yard.Model.Flame(foot, 0.92f, color);
        yard.Shine(heart, color * strength, 8, Flicker.Fire, 0.8f);
        yard.Glow(heart, color * 0.33f, 1.8f, Flicker.Fire);
        yard.Sparks(heart, 1.8f);
    }

    public static void Sparks(this Yard yard, Vector3 origin, float height) => yard.Swarm(origin, 0xffa040, Drift.Rising, height);

    /// <summary>The skill master's blue fire in its bowl.</summary>
    public static void BlueFire(this Yard yard, Vector3 foot)
    {
        // These heights are matched by hand: the legs end at 0.62, the bowl starts at 0.5, and the
        // flame rises from 0.72 with a size of 0.85, which puts the heart near its middle. Move
        // one and the others must follow.
        var heart = foot + Vector3.UnitY * 1.15f;
        yard.Model.Tripod(foot, 0.5f, 0.62f, 0.28f, Iron);
        yard.Model.Bowl(foot + Vector3.UnitY * 0.5f, 0.52f, Iron * 1.1f, Iron * 0.6f);
        yard.Model.Flame(foot + Vector3.UnitY * 0.72f, 0.85f, BlueLight, 0xb8ecff);
        yard.Shine(heart, BlueLight * 2.5f, 7.5f, Flicker.BlueFire, 0.8f);
        yard.Glow(heart, BlueLight * 0.28f, 1.8f, Flicker.BlueFire);
        yard.Swarm(heart, BlueLight, Drift.Circling, 2.2f, 10);
    }
}
