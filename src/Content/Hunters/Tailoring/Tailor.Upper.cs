/*
 * Shapes the torso, arms and hands of an outfit on the resting skeleton, and what is worn over
 * them. Soft parts are chains of rings that Cloth melts into a piece; hard parts go through On or
 * OnBoth, which bind them to a joint, and OnBoth also mirrors them. The physique's chest and arm
 * factors scale both the body and what lies over it, so a change to one must be matched in the
 * other. Order matters: Harness needs the Piece that Trunk returns, and Emblem rests on the
 * foremost face made so far, or on z 0 while there is none.
 */
using static Zelko.Content.HunterRig;

namespace Zelko.Content;

// The trunk and the arms.
sealed partial class Tailor
{
    /// <summary>The radius of an average bare arm along its way.</summary>
    static readonly (float Way, float Radius)[] ArmGirths = [(0.05f, 0.068f), (0.5f, 0.06f), (1, 0.05f), (1.3f, 0.054f), (2, 0.036f)];

    public Piece Trunk(Paint paint, params Panel[] panels)
    {
        float chest = physique.Chest;
        // From the hips up to the neck. Those two end rings ignore the chest, so they are alike in
        // every physique. The second ring's width stops growing at a factor of 1.1: a chest of 1
        // gives 0.142, one of 1.2 gives 0.152 instead of 0.171.
        Ring[] rings =
        [
            Oval(0, 1.02f, 0, 0.135f, 0.11f, Pelvis),
            Oval(0, 1.1f, 0, 0.138f * MathF.Min(chest * 1.03f, 1.1f), 0.112f * chest, Spine),
            Oval(0, 1.21f, 0.004f, 0.162f * chest, 0.122f * chest, Chest),
            Oval(0, 1.33f, 0.008f, 0.192f * chest, 0.135f * chest, Chest),
            Oval(0, 1.43f, -0.004f, 0.18f * chest, 0.108f * chest, Chest),
            Oval(0, 1.49f, -0.01f, 0.09f, 0.072f, Chest),
        ];
        List<Chain> chains = [new(rings) { Boxiness = 0.25f, Cap = 0.4f }];
        // Bust and belly are forward shifts along z as well as switches: at 0 or below, no chain
        // is added.
        if (physique.Bust > 0)
            chains.Add(new([Oval(0.055f, 1.325f, 0.05f + physique.Bust, 0.064f, 0.06f, Chest)]) { Blend = 0.04f });
        if (physique.Belly > 0)
            chains.Add(new([Oval(0, 1.16f, physique.Belly, 0.15f, 0.125f, Spine)]) { Blend = 0.05f });
        return Cloth(paint, 380, 0.018f, [.. chains], panels);
    }

    /// <summary>Both arms, with sleeves down to a way along them and another paint from there on.</summary>
    public void Arms(Paint sleeve, float sleeveEnd, Paint below)
    {
        const float Slack = 0.008f;

        // Only rings up to the sleeve's end get the slack. With an end of 1, those at 0.05, 0.5
        // and 1 are widened, while 1.3 and 2 keep the bare girth. The ring at the elbow itself
        // already belongs to the forearm.
        var rings = ArmGirths.Select(girth => Round(
            ArmAt(girth.Way), girth.Radius * physique.Arms + (girth.Way <= sleeveEnd ? Slack : 0), girth.Way < 1 ? UpperArm : Forearm));
        // The extra first ring is bound to the chest, so the top of the sleeve stays with the
        // trunk when the arm moves.
        var arm = new Chain([Round(new(0.12f, 1.425f, -0.005f), 0.062f * physique.Arms, Chest), .. rings]) { Sided = true };
        var down = (Rest(Hand) - Rest(UpperArm)).Unit();
        // The border is the distance past the sleeve's end along the line from shoulder to hand:
        // negative above it, positive where the lower paint takes over.
        Cloth(sleeve, 300, 0.015f, [arm], new Panel(below, point => Vector3.Dot(point - ArmAt(sleeveEnd), down)));
    }

    /// <summary>A cuff or a guard round both arms, thicker than they are by so much at either end.</summary>
    public void ArmBand(float from, float to, Paint paint, float thickness = 0.014f, float? endThickness = null) => OnBoth(
        (from + to) / 2 < 1 ? UpperArm : Forearm,
        _ => Sheathe(ArmAt, ArmGirth, (from, thickness), (to, endThickness ?? thickness), paint));

    /// <summary>Fists closed round a handle that runs along z.</summary>
    public void Fists(Paint glove, Paint? fingers = null) => OnBoth(Hand, model =>
    {
        // Hands follow only 60% of the arms' deviation: arms of 1.2 give hands of 1.12.
        float size = float.Lerp(1, physique.Arms, 0.6f);
        var down = (Fist - Rest(Hand)).Unit();
        // The offsets below are written for a hand that hangs straight down; this turns them to
        // the real direction of the arm. At scales positions only, so radii need their own factor
        // of size.
        var turn = Maths.FromTo(-Vector3.UnitY, down);
        var skin = fingers ?? glove;
        Vector3 At(float x, float y, float z) => Fist + Vector3.Transform(new Vector3(x, y, z) * size, turn);

        model.Tube(
            [At(0, 0.085f, 0), At(0.004f, 0.035f, 0), At(0, -0.022f, 0)], [0.038f * size, 0.054f * size, 0.05f * size], 6, [glove * 0.9f]);

        // From the tip back, which turns a flat side outward.
        (float X, float Y, float Spread, float Radius, float Shade)[] joints =
        [
            (-0.046f, -0.012f, 0.0197f, 0.0125f, 1), (-0.036f, -0.038f, 0.022f, 0.0165f, 1), (0.02f, -0.05f, 0.0244f, 0.018f, 0.92f),
            (0.045f, 0, 0.0267f, 0.0205f, 1.08f), (0.026f, 0.036f, 0.0267f, 0.016f, 1),
        ];
        // A length stretches a finger along y alone and thickens it by half as much: 0.8 gives 0.9
        // of the radius.
        float[] lengths = [0.8f, 0.97f, 1.06f, 0.93f];
        // Subtracting 1.5 centres the four fingers on z 0, at -1.5 to 1.5 spreads. Odd ones are 5%
        // darker, which sets neighbours apart.
        foreach (var (finger, length) in lengths.Index())
            model.Tube(
                [.. joints.Select(joint => At(joint.X, joint.Y * length, joint.Spread * (finger - 1.5f)))],
                [.. joints.Select(joint => joint.Radius * (1 + length) / 2 * size)],
                coarse ? 3 : 5,
                [.. joints.Select(joint => skin * (joint.Shade * (finger % 2 == 0 ? 1 : 0.95f)))]);

        model.Tube([At(-0.004f, 0.052f, 0.034f), At(-0.045f, 0.036f, 0.048f), At(-0.068f, 0.006f, 0.04f), At(-0.065f, -0.017f, 0.022f)],
            [0.024f * size, 0.022f * size, 0.0185f * size, 0.014f * size], 6, [skin * 1.05f]);
    });

    /// <summary>Domed plates on both shoulders, in layers down the arm.</summary>
    public void Pauldrons(Paint plate, Paint rim, float size = 1, int layers = 2) => OnBoth(UpperArm, model =>
    {
        for (int layer = 0; layer < layers; layer++)
        {
            // Scale and turn come before the move, so they act about the plate's own centre and
            // leave its place on the arm alone. Each layer shrinks by 13%, so the factor stays
            // above zero for at most eight layers.
            var place = Matrix4x4.CreateScale(size * physique.Arms * (1 - 0.13f * layer))
                * Matrix4x4.CreateRotationZ(-0.55f - 0.12f * layer)
                * Matrix4x4.CreateTranslation(ArmAt(0.06f + 0.2f * layer) + new Vector3(0.01f, 0.01f, 0));
            (float, float)[] dome = [(0, -0.01f), (0.108f, -0.02f), (0.112f, 0), (0.098f, 0.045f), (0.06f, 0.082f), (0, 0.095f)];
            model.Placed(place, () => model.Lathe(default, dome, RoundSides, [rim * 0.6f, rim, plate]));
        }
    });

    /// <summary>A scarf, a ruff or a gorget round the neck.</summary>
    public void Collar(Paint paint, float size = 1) => On(Chest, model => model.Lathe(
        new(0, 1.5f, -0.005f),
        [(0.07f, -0.04f * size), (0.112f * size, -0.035f * size), (0.118f * size, 0), (0.09f * size, 0.04f), (0.05f, 0.045f)],
        9,
        [paint * 0.8f, paint, paint * 1.08f, paint * 0.85f]));

    /// <summary>A shaggy fur round the neck and over the shoulders.</summary>
    public void Mantle(Paint fur)
    {
        // The collar is wider than the circle of roots below and hides where the tufts begin.
        Collar(fur, 1.15f);
        var reach = new Vector3(0.19f, 0, 0.155f) * physique.Chest;
        foreach (var spoke in Sculpture.Circle(default, Vector3.UnitX, Vector3.UnitZ, 14))
        {
            // Tips hang at 1.4 in front and behind and rise to 1.47 over the shoulders.
            var (root, tip) = (new Vector3(0, 1.51f, 0) + spoke * 0.08f,
                new Vector3(0, 1.4f + 0.07f * MathF.Abs(spoke.X), 0) + spoke * reach);
            On(Chest, model => model.Shard(root, tip, 0.042f, fur * 0.95f));
        }
    }

    /// <summary>A boss on the middle of the breast.</summary>
    public void Emblem(Paint rim, Paint heart) => On(Chest, model => model.Plate(
        Front(0, 1.32f) + Vector3.UnitZ * 0.004f,
        Vector3.UnitX,
        Vector3.UnitY,
        0.016f,
        [(0, -0.07f), (0.055f, 0), (0.035f, 0.045f), (-0.035f, 0.045f), (-0.055f, 0)],
        heart,
        rim));

    /// <summary>The two straps of a pack.</summary>
    public void Harness(Piece trunk, Paint paint) =>
        Model.BothSides(() => Strap(trunk, new(0.105f * physique.Chest, 1.33f, 0), new(1, 0.12f, 0), 0.036f, paint));

    /// <summary>Adds what is carried on the back, where z 0 is the back itself.</summary>
    public void Carry(Action<Sculpture> build) =>
        Model.Placed(Matrix4x4.CreateTranslation(0, 0, -0.118f * physique.Chest), () => On(Pack, build));

    // A tube that follows a limb's girth, so that no muscle shows through it.
    void Sheathe(
        Func<float, Vector3> limbAt, Func<float, float> girthAt, (float Way, float Gap) from, (float Way, float Gap) to, Paint paint)
    {
        const float LongestStretch = 0.25f;

        // Longer bands ask for more steps, so that they follow the bend and the girth: from 1.2 to
        // 1.9 it is 2 + 2 = 4. A band of no length still asks for 2.
        float[] shares = [.. Shaping.Steps(0, 1, 2 + (int)((to.Way - from.Way) / LongestStretch))];
        float WayAt(float share) => float.Lerp(from.Way, to.Way, share);
        // At the elbow, with average arms and a gap of 0.014, this is 0.05 * 1.08 + 0.014 = 0.068.
        float RadiusAt(float share) => girthAt(WayAt(share)) * 1.08f + float.Lerp(from.Gap, to.Gap, share);
        Model.Tube([.. shares.Select(WayAt).Select(limbAt)], [.. shares.Select(RadiusAt)], RoundSides, [paint]);
    }

    /// <summary>
    /// The bare arm without the sleeve's slack, so a band's gap must also cover that slack.
    /// </summary>
    float ArmGirth(float way) => Girth(ArmGirths, way) * physique.Arms;

    /// <summary>
    /// Needs at least two entries, in rising order of way and with no way repeated, or the clamp or
    /// the division fails.
    /// </summary>
    static float Girth((float Way, float Radius)[] girths, float way)
    {
        // Picks the entry that ends the stretch: 0.75 has two entries below it and lies halfway
        // from 0.5 to 1, which gives 0.055. Past either end the clamp keeps the outermost stretch,
        // and the line is carried on beyond it.
        int next = Math.Clamp(girths.Count(girth => girth.Way < way), 1, girths.Length - 1);
        var (before, after) = (girths[next - 1], girths[next]);
        return float.Lerp(before.Radius, after.Radius, (way - before.Way) / (after.Way - before.Way));
    }
}
