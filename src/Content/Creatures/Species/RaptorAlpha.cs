/*
 * Turns the ordinary raptor into a heavier, maned one by changing the finished body and overriding
 * its hooks. The base constructor has already shaped everything when this one swells trunk, arms
 * and legs, and Adorn lets the base do its work before adding horns and scars. The base Adorn
 * calls the AddFeathers given here, so the plumage is replaced and not doubled.
 */
using static Zelko.Content.Shaping;

namespace Zelko.Content;

/// <summary>The pale leader of the pack: a red and black mane, fans on arms and tail, horns.</summary>
public sealed class RaptorAlpha : Raptor
{
    public RaptorAlpha()
    {
        // Raises the base's budget of 940 triangles for the thicker body.
        Body.Triangles = 1200;
        // Scales each section by a factor that peaks around Z 0.6, near the chest row at 0.54.
        // Where Bell is 1 the factors are 1.18, 1.3 and 1.12; where it is 0 the flesh keeps its
        // size.
        Trunk.Bulge(at => Vector3.One + new Vector3(0.18f, 0.3f, 0.12f) * Bell(at.Z, 0.6f, 0.38f));
        Arm!.Bulge(_ => new Vector3(1.18f));
        Legs[0].Flesh.Bulge(_ => new Vector3(1.18f));
    }

    protected override Coloring OwnPaints { get; } = new(0x2b2f3a, 0xd4cdbe, 0xf4ead2, 0x1d2029, 0xd8262e, Paint.Glow(0xffe03a));
    protected override float Sickle => 1.7f;

    protected override void Adorn(Sculpture model)
    {
        base.Adorn(model);
        model.On(Head).BothSides(() => model.Horn(new(0.095f, 1.99f, 1.2f), new(0.17f, 2.1f, 1.12f), new(0.17f, 2.22f, 0.94f), 0.032f));
        AddScars(model, new(0.3f, 1.32f, 0.52f), new(0.3f, 1.04f, 0.4f), 0.03f, count: 3);
        AddScars(model, new(-0.14f, 2, 1.33f), new(-0.15f, 1.8f, 1.22f), 0.024f);
    }

    /// <summary>
    /// Does not call the base version, so arm and tail feathers are set anew here.
    /// </summary>
    protected override void AddFeathers(Sculpture model)
    {
        Row(model, 12, 0.52f, 0.95f, 0.2f, spot => AddMane(model, spot, 0.24f + 0.36f * Bell(spot.Share, 0.62f, 0.34f), lean: 1.3f));
        Row(model, 8, 0.58f, 0.92f, 0.8f, spot => AddMane(model, spot, 0.2f + 0.2f * Bell(spot.Share, 0.5f, 0.4f), lean: 1.8f));
        model.BothSides(() =>
        {
            for (int i = 0; i < 7; i++)
            {
                float share = i / 6f;
                var root = Vector3.Lerp(new(0.235f, 0.88f, 0.58f), new(0.215f, 0.84f, 0.9f), share);
                // From the first feather to the last, the reach shortens from a factor of 0.58 to
                // 0.34 while its downward part grows from 0.05 to 0.35, which opens the fan.
                var reach = new Vector3(0.55f, -0.05f - 0.3f * share, -0.85f) * (0.58f - 0.24f * share);
                model.On(Forearm).Feather(root, reach, new(0, 0.8f, -0.35f), 0.13f, Plumage(i));
            }

            for (int i = 0; i < 5; i++)
            {
                var root = new Vector3(0.012f, 1.32f + i * 0.02f, -1.38f - i * 0.14f);
                model.On(Tail[^1]).Feather(root, new(0.26f, 0.1f, -0.42f), Vector3.One, 0.17f, Plumage(i));
            }
        });
    }

    /// <summary>
    /// Width is tied to length, so long and short feathers keep one shape. No joint is chosen here;
    /// the feather is drawn with whatever binding the row has set for the spot.
    /// </summary>
    void AddMane(Sculpture model, SkinSpot spot, float length, float lean) =>
        model.Feather(spot.Point, spot.Leaning(lean) * length, spot.Sideways + spot.Outward * 0.6f, length * 0.42f, Plumage(spot.Index));

    Paint Plumage(int feather) => feather % 2 == 0 ? Paints.Accent : Paints.Back;
}
