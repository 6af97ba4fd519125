using Zelko.Content;
using static Zelko.Bake.Solids;

namespace Zelko.Bake;

// Skulls look along +z.
sealed partial class Spoil
{
    public void RaptorSkull() => Skull(snout: 0.2f, length: 1.2f, fang: 0.2f);

    public void TyrantSkull()
    {
        Skull(snout: 0.36f, length: 1.05f, fang: 0.3f);
        model.Tusk(new(0, 0.3f, 0.8f), new(0, 0.6f, 0.9f), new(0, 0.85f, 0.7f), 0.14f, quarry.Hide, quarry.Horn);
    }

    public void PlatebackSkull()
    {
        Skull(snout: 0.15f, length: 0.85f, fang: 0.09f);
        model.Tusk(new(0, 0.02f, 0.72f), new(0, 0.08f, 1.15f), new(0, -0.34f, 1.2f), 0.22f, quarry.Hide, quarry.Stripe);
    }

    /// <param name="snout">Half the height of the nose.</param>
    void Skull(float snout, float length, float fang)
    {
        model.Add(Cranium(snout, length));
        model.BothSides(() =>
        {
            Vector3 hinge = new(0.36f, -0.25f, -0.6f), chin = new(0.1f, -0.72f, length - 0.1f);
            model.Tube([hinge, new(0.34f, -0.52f, -0.25f), chin], [0.16f, 0.17f, 0.11f], 6, [quarry.Horn * 0.9f]);
            for (float share = 0.4f; share <= 1; share += 0.19f)
            {
                var upper = new Vector3(float.Lerp(0.4f, 0.14f, share), -0.1f, float.Lerp(-0.5f, length, share));
                var lower = Vector3.Lerp(new(0.34f, -0.45f, -0.45f), chin, share - 0.04f);
                model.Cone(upper, upper - Vector3.UnitY * (0.1f + fang), 0.1f, 0xfffaf0);
                model.Cone(lower, lower + Vector3.UnitY * (0.1f + fang * 0.6f), 0.08f, 0xfffaf0);
            }
            if (quarry.IsBoss)
                model.Tusk(new(0.25f, 0.42f, -0.3f), new(0.4f, 0.8f, -0.4f), new(0.42f, 0.92f, -0.9f), 0.16f, Gold, Gold);
        });
        for (int quill = 0; prime && quill < 4; quill++)
        {
            var outward = new Vector3(0, MathF.Cos(quill * 0.5f), -MathF.Sin(quill * 0.5f));
            var middle = new Vector3(0, 0.15f, -0.4f);
            model.Cone(middle + outward * 0.3f, middle + outward * 0.95f - Vector3.UnitZ * 0.1f, 0.2f, quarry.Accent);
        }
    }

    Piece Cranium(float snout, float length)
    {
        (Vector3 Center, float Radius)[] holes =
            [(new(0.44f, 0.24f, -0.3f), 0.25f), (new(0.33f, 0.1f, 0.25f), 0.15f), (new(0.17f, snout * 0.6f, length - 0.05f), 0.1f)];
        float Inside(Vector3 point) => holes.Max(hole => hole.Radius - Vector3.Distance(point, hole.Center));

        Ring[] rings =
        [
            new(new(0, 0.1f, -0.5f), 0.44f, 0.5f, 0.36f),
            new(new(0, 0.05f, 0.1f), 0.36f, 0.22f + snout * 0.7f, 0.22f),
            new(new(0, 0, length - 0.1f), 0.12f + snout * 0.4f, snout * 1.15f, 0.16f),
        ];
        var cranium = new Piece(new Chain(rings) { Boxiness = 0.35f })
        {
            Triangles = 320,
            Cell = 0.045f,
            RigidJoint = 0,
            Painter = facet => facet.Within(0) ? 0x2a1c1a : quarry.Horn.Speckled(facet.Center, 0.06f),
        };
        cranium.Borders.Add(Inside);
        return cranium;
    }
}
