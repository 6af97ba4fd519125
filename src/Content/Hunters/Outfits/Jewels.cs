/*
 * Models jewellery on a dressed hunter from one Kind, which sets the band, the stone and the
 * number of teeth. Bracelets works on both forearms and Necklace on the chest, through callbacks
 * that receive the model. Both put the stone at angle 0 and take the angles of the teeth from
 * Spread, which leaves that place free.
 */
using static Zelko.Content.HunterRig;

namespace Zelko.Content.Outfits;

/// <summary>Bracelets and necklaces, each kind richer than the one before. They are wide enough to lie over any armour.</summary>
static class Jewels
{
    /// <param name="Teeth">How many teeth stand on each side of the stone.</param>
    public sealed record Kind(Paint Band, Paint Stone, int Teeth);

    public static readonly Kind[] Kinds =
    [
        new(0x7a4e2c, 0x7fd04a, 1),
        new(0xd8c8a0, 0x3fb8f0, 2),
        new(Kit.Steel, 0xb070f0, 2),
        new(0x3a3438, 0xff7a2a, 3),
        new(Kit.Brass, 0xff3a4a, 4),
    ];

    public static void Bracelets(Tailor tailor, Kind kind) => tailor.OnBoth(Forearm, model =>
    {
        const float Radius = 0.068f;

        var center = Tailor.ArmAt(1.84f);
        var axis = (Rest(Hand) - Rest(Forearm)).Unit();
        // The spokes below are this direction turned about the axis, so it has to be square to the
        // axis for them to stay in the plane of the hoop.
        var outward = Vector3.UnitX.Across(axis).Unit();
        model.Hoop(center, axis, Radius, 0.017f, kind.Band);
        model.Shard(center + outward * Radius, center + outward * (Radius + 0.045f), 0.022f, kind.Stone.Glowing);
        // Four teeth a side reach 2.48 radians, short of the half turn. Five would reach 3.1,
        // where the two ends nearly meet at the back.
        foreach (float angle in Spread(kind.Teeth, 0.62f))
        {
            var spoke = Vector3.Transform(outward, Quaternion.CreateFromAxisAngle(axis, angle));
            model.Fang(center + spoke * Radius, center + spoke * (Radius + 0.04f) - axis * 0.025f, spoke * 0.01f, 0.012f);
        }
    });

    public static void Necklace(Tailor tailor, Kind kind) => tailor.On(Chest, model =>
    {
        const int Links = 14;

        // The cord rests on the nape and hangs down on the breast.
        static Vector3 At(float angle) =>
            new(0.135f * MathF.Sin(angle), 1.475f - 0.065f * MathF.Cos(angle), 0.025f + 0.145f * MathF.Cos(angle));

        // One point more than there are links brings the cord back to its start, at angles 0 and
        // Tau. That closes the loop, so the tube needs no caps. Angle 0 is the low front at height
        // 1.41, and half a turn on is the nape at 1.54.
        Vector3[] cord = [.. Enumerable.Range(0, Links + 1).Select(link => At(link * MathF.Tau / Links))];
        model.Tube(cord, [.. cord.Select(_ => 0.009f)], 4, [kind.Band], caps: false);
        model.Ball(At(0), 0.017f, kind.Band);
        model.Shard(At(0), At(0) + new Vector3(0, -0.085f, 0.02f), 0.027f, kind.Stone.Glowing);
        foreach (float angle in Spread(kind.Teeth, 0.3f))
            model.Fang(At(angle), At(angle) + new Vector3(0.03f * angle, -0.06f, 0.025f), Vector3.UnitZ * 0.01f, 0.012f);
    });

    /// <summary>
    /// Gives multiples of step on both sides of 0 without 0 itself: Spread(2, 0.3) yields -0.6,
    /// -0.3, 0.3 and 0.6. For zero teeth the result is empty, while a negative count makes Range
    /// throw.
    /// </summary>
    static IEnumerable<float> Spread(int each, float step) =>
        Enumerable.Range(-each, 2 * each + 1).Where(i => i != 0).Select(i => i * step);
}
