using System.Globalization;

namespace Zelko.Content;

/// <summary>How a creature carries itself.</summary>
public enum Carriage { Biped, Quadruped, Flyer, WingWalker, Grub }

/// <summary>A leg's four joints from the hip down, the side it is on (1 right, -1 left) and when in a stride it steps.</summary>
public sealed record Leg(int Thigh, int Shin, int Ankle, int Toe, int Side, bool IsFore, float Phase, Chain Flesh);

/// <summary>
/// A creature's body in metres: its skeleton and the chains that melt into its skin. A species lays these out in its constructor,
/// which is cheap; only <see cref="Sculpt"/> makes triangles.
/// </summary>
public abstract partial class Anatomy
{
    protected const int TrunkRole = 0, HeadRole = 1, LimbRole = 2, CrestRole = 3;

    readonly List<Leg> legs = [];
    float? shutJaw;

    protected Anatomy(Carriage carriage, int triangles, float cell)
    {
        Carriage = carriage;
        Body = new Piece { Triangles = triangles, Cell = cell, Painter = PaintSkin };
        Body.Borders.AddRange(BellyBorder, point => MouthBorder(Skull, point, -1), MarkBorder, StripeBorder);
    }

    public Carriage Carriage { get; }
    public Skeleton Skeleton { get; } = new();

    /// <summary>All of the skin but the lower jaw.</summary>
    public Piece Body { get; }

    public Piece LowerJaw { get; private set; } = null!;

    /// <summary>One chain from the tail's tip to the neck's end, so that the line of the back is unbroken.</summary>
    public Chain Trunk { get; private set; } = null!;

    public Chain Skull { get; private set; } = null!;
    public int Hips { get; private set; }
    public int Chest { get; private set; }
    public int Head { get; private set; }
    public int Jaw { get; private set; }
    public int[] Neck { get; private set; } = [];
    public int[] Tail { get; private set; } = [];
    public IReadOnlyList<Leg> Legs => legs;

    /// <summary>The right arm or wing.</summary>
    public Chain? Arm { get; private set; }

    public Vector3 RightEye { get; protected set; }

    /// <summary>The measure of all movement: a move that sinks by 0.2 sinks by a fifth of this.</summary>
    public float HipHeight => Skeleton[Hips].Rest.Y;

    /// <summary>Half the trunk's greatest width.</summary>
    public float Girth => Trunk.Stretches.Max(stretch => stretch.From.Width);

    /// <summary>How far ahead of the hips the creature turns on the spot.</summary>
    public float Pivot => Carriage == Carriage.Quadruped ? legs.Average(leg => Skeleton[leg.Toe].Rest.Z) : 0;

    /// <summary>The jaw's angle at rest: a hunter shows its teeth, a plant eater closes its mouth.</summary>
    public float ShutJaw => shutJaw ??= Carriage == Carriage.Quadruped ? FindShutJaw() : 0.06f;

    /// <summary>How high a lying head is propped up by its horns and frill, beyond the skull itself.</summary>
    public virtual float HeadProp => 0;

    /// <summary>How high it hovers. Its poses lie so much lower, and the model's node holds it up until it dies.</summary>
    public virtual float Lift => 0;

    /// <summary>The joints of a chain, in its order.</summary>
    public static int[] JointsOf(Chain chain) =>
        [.. chain.Stretches.Select(stretch => stretch.Joint).Append(chain.Stretches[^1].To.Joint).Distinct()];

    /// <summary>Poses the joints that only this species has, after the body is posed.</summary>
    public virtual void PoseOwnParts(Pose pose, Channels channels)
    {
    }

    /// <summary>Lays out the trunk from rows "joint y z width above below", both from the hips outward; "-" names no joint.</summary>
    protected void ShapeTrunk(float blend, string forward, string tail)
    {
        var front = AxisRings(forward, Skeleton.None);
        (Hips, Chest) = (Skeleton.Find("hips"), Skeleton.Find("chest"));
        var back = AxisRings(tail, Hips);
        Neck = [.. front.Select(ring => ring.Joint).Where(joint => joint > Chest).Distinct()];
        Tail = [.. back.Select(ring => ring.Joint).Distinct()];

        // The chain runs from the tip toward the hips, so each stretch of the tail belongs to the joint at its far end.
        var fromTip = back.Select((ring, i) => ring with { Joint = i == 0 ? Hips : back[i - 1].Joint }).Reverse();
        Trunk = Melt(new Chain([.. fromTip, .. front], steps: 4) { Blend = blend, Role = TrunkRole });
    }

    protected void ShapeSkull(float boxiness, float detail, float blend, string rows)
    {
        var rings = AxisRings(rows, Neck[^1]);
        Head = rings[0].Joint;
        Skull = Melt(new Chain(rings, steps: 4) { Blend = blend, Boxiness = boxiness, Detail = detail, Role = HeadRole });
    }

    protected void ShapeJaw(float boxiness, int triangles, float cell, string rows)
    {
        var rings = AxisRings(rows, Head);
        var chain = new Chain(rings, steps: 4) { Boxiness = boxiness };
        Jaw = rings[0].Joint;
        LowerJaw = new Piece(chain) { RigidJoint = Jaw, Triangles = triangles, Cell = cell, Painter = PaintJaw };
        LowerJaw.Borders.AddRange(point => -chain.Locate(point).Height - 0.25f, point => MouthBorder(chain, point, 1));
    }

    /// <summary>Melts an egg into the right side of the head: a brow, a cheek. Its size is half-width, half-height and length.</summary>
    protected void ShapeBump(Vector3 center, Vector3 size, float blend, Vector3? axis = null) =>
        Melt(new Chain(Chain.Egg(center, size.X, size.Y, size.Z, Head, axis), steps: 2) { Blend = blend, Detail = 4, Role = HeadRole });

    /// <summary>Melts a crest from rows like the skull's into the head.</summary>
    protected void ShapeCrest(float blend, float detail, string rows) =>
        Melt(new Chain(AxisRings(rows, Head)) { Blend = blend, Detail = detail, Role = CrestRole });

    /// <summary>Lays out a pair of limbs from rows "joint x y z width depth" for the right one.</summary>
    protected Chain ShapeLimb(int parent, float blend, float detail, string rows)
    {
        List<Ring> rings = [];
        int joint = parent;
        foreach (var (name, numbers) in Rows(rows))
        {
            var center = new Vector3(numbers);
            joint = name == null ? joint : Skeleton.AddPair(name + ".{0}", joint, center);
            rings.Add(new Ring(center, numbers[3], numbers[4], numbers[4], joint));
        }

        return Melt(new Chain(rings) { Blend = blend, Detail = detail, Role = LimbRole, Sided = true, GrowsFrom = parent });
    }

    protected void ShapeArms(float blend, float detail, string rows) => Arm = ShapeLimb(Chest, blend, detail, rows);

    protected void ShapeLegs(int parent, float blend, Toes toes, string rows)
    {
        var flesh = ShapeLimb(parent, blend, 1.2f, rows);
        bool isFore = parent == Chest;
        foreach (int side in (int[])[1, -1])
        {
            int[] joints = [.. JointsOf(flesh).Select(joint => side > 0 ? joint : Skeleton.Opposite(joint))];
            float phase = (isFore ? 0.25f : 0) + (side > 0 ? 0 : 0.5f);
            legs.Add(new Leg(joints[0], joints[1], joints[2], joints[3], side, isFore, phase, flesh));
        }

        int toe = JointsOf(flesh)[^1];
        Body.Chains.AddRange(toes.Chains(toe, LimbRole));
        feet.Add((toe, toes));
    }

    /// <summary>Finds by halving the angle at which the jaw's rim lies on the skull.</summary>
    float FindShutJaw()
    {
        Vector3[] rim = [.. Enumerable.Range(0, 6).Select(i => LowerJaw.Chains[0].PointAt(0.35f + 0.11f * i, 0.7f, 0.6f))];
        float angle = 0;
        for (float step = 0.15f; step > 0.001f; step /= 2)
        {
            var hinge = Shaping.About(Skeleton[Jaw].Rest, Shaping.Turn(angle));
            angle += rim.Sum(point => Body.Field(Vector3.Transform(point, hinge))) > 0 ? -step : step;
        }

        return angle;
    }

    Chain Melt(Chain chain)
    {
        Body.Chains.Add(chain);
        return chain;
    }

    List<Ring> AxisRings(string rows, int joint)
    {
        List<Ring> rings = [];
        foreach (var (name, numbers) in Rows(rows))
        {
            var center = new Vector3(0, numbers[0], numbers[1]);
            joint = name == null ? joint : Skeleton.Add(name, joint, center);
            rings.Add(new Ring(center, numbers[2], numbers[3], numbers[4], joint));
        }

        return rings;
    }

    static IEnumerable<(string? Joint, float[] Numbers)> Rows(string table) =>
        from line in table.Split('\n')
        let words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        select (words[0] == "-" ? null : words[0], Array.ConvertAll(words[1..], word => float.Parse(word, CultureInfo.InvariantCulture)));
}
