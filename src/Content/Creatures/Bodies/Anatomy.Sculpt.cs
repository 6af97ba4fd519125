namespace Zelko.Content;

/// <summary>A place on the skin, the directions out of it and toward the head, and its number and share (0 to 1) in a row.</summary>
public readonly record struct SkinSpot(Vector3 Point, Vector3 Outward, Vector3 Forward, int Index = 0, float Share = 0)
{
    public Vector3 Sideways => Vector3.Cross(Forward, Outward);

    /// <summary>0 at both ends of the row, 1 in its middle.</summary>
    public float Middle => MathF.Sin(Share * MathF.PI);

    /// <summary>The outward direction, swept back toward the tail.</summary>
    public Vector3 Leaning(float back) => (Outward - Forward * back).Unit();
}

// Turning the body into triangles, and setting hard parts onto its skin.
public abstract partial class Anatomy
{
    const float FarShare = 0.45f;

    readonly List<(int Joint, Toes Toes)> feet = [];

    /// <summary>The whole creature; seen from afar it has fewer than half the triangles and no claws or scars.</summary>
    public Sculpture Sculpt(bool far)
    {
        var model = new Sculpture(Skeleton) { Coarse = far };
        float share = far ? FarShare : 1;
        model.Add(Body, share);
        model.Add(LowerJaw, share);
        foreach (var (joint, toes) in far ? [] : feet)
            model.On(joint).BothSides(() => toes.AddClaws(model));

        Adorn(model);
        Coat?.Adorn(this, model);
        return model;
    }

    /// <summary>The spot on the trunk at a share of its length from the tail's tip, turned by an angle from the top to the right.</summary>
    public SkinSpot OnTrunk(float way, float angle)
    {
        var (stretch, ring) = Trunk.At(way);
        var outward = stretch.Side * MathF.Sin(angle) + stretch.Up * MathF.Cos(angle);
        var point = Body.Surfacing(ring.Center, outward);
        var normal = (outward + Body.Gradient(point).Unit()).Unit();
        normal = angle == 0 ? (normal with { X = 0 }).Unit() : normal;
        return new SkinSpot(point, normal, stretch.Along.Across(normal).Unit());
    }

    /// <summary>The spot of the skin nearest to a point; the parts added next follow it.</summary>
    public SkinSpot Follow(Sculpture model, Vector3 near)
    {
        var point = Body.Nearest(near);
        var outward = Body.Gradient(point).Unit();
        model.Binding = BindingAt(point);
        return new SkinSpot(point, outward, Vector3.UnitZ.Across(outward).Unit());
    }

    /// <summary>Sets parts that follow the skin in a row along the trunk; off the middle line the row is mirrored.</summary>
    public void Row(Sculpture model, int count, float from, float to, float angle, Action<SkinSpot> addPart)
    {
        if (angle == 0)
            AddParts();
        else
            model.BothSides(AddParts);

        void AddParts()
        {
            for (int i = 0; i < count; i++)
            {
                float share = i / (count - 1f);
                var spot = OnTrunk(float.Lerp(from, to, share), angle) with { Index = i, Share = share };
                model.Binding = BindingAt(spot.Point);
                addPart(spot);
            }
        }
    }

    /// <summary>Adds the species' hard parts: eyes, teeth, horns, plates.</summary>
    protected abstract void Adorn(Sculpture model);

    /// <summary>Eyes stand a little proud and look ahead, for a hunter mostly sees his prey from the front.</summary>
    protected void AddEyes(Sculpture model, float radius, float forward = 0.75f, float pupilWidth = 0.45f, float anger = 0.9f)
    {
        var facing = new Vector3(1, 0.08f, forward).Unit();
        var look = new EyeLook(Paints.Eye, Paints.Stripe * 0.7f, pupilWidth, anger);
        model.On(Head).BothSides(() => model.Eye(Body.Nearest(RightEye) + facing * radius * 0.3f, facing, radius, look));
    }

    protected void AddNostrils(Sculpture model, Vector3 near, float radius)
    {
        if (model.Coarse)
            return;

        var spot = Follow(model, near);
        var center = spot.Point + spot.Outward * radius * 0.15f;
        var (side, up) = Shaping.Frame(spot.Outward);
        model.BothSides(() => model.Fan(Sculpture.Circle(center, side * radius * 1.2f, up * radius * 0.8f, 4), center, _ => 0x120d0c));
    }

    /// <summary>Teeth along both jaws; the lower ones are fewer and smaller.</summary>
    protected void AddTeeth(Sculpture model, int count, float length, float from = 0.32f)
    {
        model.On(Head).BothSides(() => AddToothRow(model, Skull, count, from, -length));
        if (!model.Coarse)
            model.On(Jaw).BothSides(() => AddToothRow(model, LowerJaw.Chains[0], count - 2, from + 0.1f, length * 0.72f));
    }

    /// <summary>Hooked claws side by side at the end of the right arm, and of the left.</summary>
    protected void AddFingers(Sculpture model, int joint, Vector3 middle, int count, float gap, float length)
    {
        if (model.Coarse && length < 0.3f)
            return;

        model.On(joint).BothSides(() =>
        {
            for (int finger = 0; finger < count; finger++)
            {
                var root = middle + Vector3.UnitX * gap * (finger - (count - 1) / 2f);
                Vector3[] hook = [root, root + new Vector3(0, -0.3f, 0.55f) * length, root + new Vector3(0, -1, 0.6f) * length];
                model.Tube(hook, [length * 0.17f, length * 0.14f, 0], 4, [Horny.Claw, Horny.Claw, Horny.Claw * 1.3f], caps: false);
            }
        });
    }

    /// <summary>Scars of an old fight: so many side by side, each a pale ragged strip with a raw middle.</summary>
    protected void AddScars(Sculpture model, Vector3 from, Vector3 to, float width, int count = 1)
    {
        float shift = 0;
        for (int scar = 0; scar < (model.Coarse ? 0 : count); scar++)
        {
            // No claw cuts like its neighbour, and no two beasts were cut alike.
            float Chance(int number) => Shaping.Hash(from * (scar * 3 + number + 1));
            var start = Vector3.Lerp(from, to, 0.3f * Chance(0)) - Vector3.UnitZ * shift;
            var end = Vector3.Lerp(from, to, 0.75f + 0.35f * Chance(1)) - Vector3.UnitZ * (shift + width * 2 * (Chance(2) - 0.5f));
            AddScar(model, start, end, width * (0.6f + 0.5f * Chance(1)));
            shift += width * (2 + 2 * Chance(2));
        }
    }

    void AddScar(Sculpture model, Vector3 from, Vector3 to, float width)
    {
        const int Parts = 5;

        (Vector3 Center, Vector3 Across, Vector3 Lift) Station(int index)
        {
            var spot = Follow(model, Vector3.Lerp(from, to, (float)index / Parts));
            var across = Vector3.Cross(to - from, spot.Outward).Unit() * width;
            var center = spot.Point + spot.Outward * width * 0.22f + across * 0.5f * MathF.Sin(index * 2.3f);
            return (center, across * MathF.Sin((index + 0.25f) / (Parts + 0.5f) * MathF.PI), spot.Outward * width);
        }

        (float Share, float Height, Paint Paint) strip = (1, 0, Paints.Side.Mix(0xd8a090, 0.45f)), middle = (0.42f, 0.08f, 0x4a1a20);
        for (int part = 0; part < Parts; part++)
        {
            var (start, end) = (Station(part), Station(part + 1));
            foreach (var (share, height, paint) in new[] { strip, middle })
            {
                var (a, b) = (start.Center + start.Lift * height, end.Center + end.Lift * height);
                var (atA, atB) = (start.Across * share, end.Across * share);
                model.QuadFacing(start.Lift, a - atA, a + atA, b + atB, b - atB, paint);
            }
        }
    }

    static void AddToothRow(Sculpture model, Chain jaw, int count, float from, float rise)
    {
        for (int tooth = 0; tooth < count; tooth++)
        {
            float share = tooth / (count - 1f);
            float length = rise * (0.65f + 0.35f * MathF.Pow(MathF.Sin(share * 7 + 1), 2)) * (share > 0.9f ? 0.7f : 1);
            var root = jaw.PointAt(float.Lerp(from, 0.98f, share), 0.86f, rise < 0 ? -0.75f : 0.5f) - Vector3.UnitY * rise * 0.1f;
            model.Cone(root, root + new Vector3(0.01f, length, -0.15f * MathF.Abs(length)), MathF.Abs(rise) * 0.27f, Horny.Ivory, sides: 3);
        }
    }

    Binding BindingAt(Vector3 point) => point.X >= 0 ? Body.BindingAt(point) : Skeleton.Opposite(Body.BindingAt(point.Mirrored()));
}
