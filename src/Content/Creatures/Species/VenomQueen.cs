using static Zelko.Content.Shaping;

namespace Zelko.Content;

/// <summary>The spitters' queen: a three-pronged crest, a wide torn frill, and glowing sacs of venom down her throat.</summary>
public sealed class VenomQueen : Spitter
{
    public VenomQueen() : base(frillLength: 0.98f, torn: true)
    {
        Body.Triangles = 1250;
        Trunk.Bulge(at => Vector3.One + new Vector3(
            0.28f * Bell(at.Z, 0.8f, 0.8f),
            0.45f * Bell(at.Z, 0.75f, 0.6f),
            0.18f * Bell(at.Z, 0.6f, 0.8f) + 0.35f * Bell(at.Z, 1.4f, 0.2f)));
        Arm!.Bulge(_ => new Vector3(1.3f));
        Legs[0].Flesh.Bulge(_ => new Vector3(1.12f));
    }

    protected override Coloring OwnPaints { get; } =
        new(0x34102e, 0x9c2f7c, 0xe8dcb0, 0x200a1e, 0xc6ee2e, Paint.Glow(0xb8f02e)) { Mouth = 0x5a7a1a };

    protected override (float, float)[] CrestOutline =>
    [
        (-0.06f, -0.05f), (0.66f, -0.07f), (0.7f, 0.1f), (0.52f, 0.24f), (0.44f, 0.46f),
        (0.22f, 0.4f), (0.08f, 0.62f), (-0.14f, 0.46f), (-0.42f, 0.66f), (-0.3f, 0.2f),
    ];

    protected override void Adorn(Sculpture model)
    {
        base.Adorn(model);
        Row(model, 4, 0.8f, 0.9f, 2.3f, spot => model.Blister(spot, 0.07f, Paints.Eye, Paints.Back));
        Row(model, 14, 0.1f, 0.8f, 0, spot =>
        {
            float length = 0.14f + 0.36f * Bell(spot.Share, 0.78f, 0.3f);
            model.Spike(spot, spot.Leaning(0.7f) * length, length * 0.24f, Paints.Accent * 0.55f, Paints.Accent);
        });
        Row(model, 4, 0.6f, 0.74f, 1, spot => model.Spike(spot, spot.Leaning(0.9f) * 0.22f, 0.055f, Horny.Bone, Horny.Tip));
        model.On(Jaw).BothSides(() => model.Horn(new(0.13f, 2.5f, 2.05f), new(0.24f, 2.42f, 2.02f), new(0.27f, 2.3f, 1.86f), 0.035f));
        model.On(Head).BothSides(() => model.Horn(new(0.2f, 2.78f, 1.66f), new(0.36f, 2.88f, 1.52f), new(0.4f, 2.86f, 1.26f), 0.045f));
        AddScars(model, new(0.45f, 1.8f, 0.72f), new(0.45f, 1.42f, 0.56f), 0.042f, count: 3);
        AddScars(model, new(-0.2f, 2.93f, 2), new(-0.24f, 2.62f, 1.84f), 0.035f);
    }
}
