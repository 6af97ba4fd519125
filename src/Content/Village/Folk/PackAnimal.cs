using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>A small, slate-blue three-horn under a red blanket, with bags, a bedroll and two lanterns.</summary>
sealed record PackAnimal(Vector3 Foot, float Yaw) : Extra(nameof(PackAnimal), Foot, Yaw)
{
    static readonly Vector3 LanternCenter = new(1.3f, 2.1f, -0.3f);

    public override float Scale => 0.5f;

    public override Lamp[] Lamps =>
        [.. Lanterns.Select(center => new Lamp(center * new Vector3(2.6f, 1.5f, -2), WarmLight.Color * 1.7f, 5, Flicker.Lantern, 0.3f))];

    public override Halo[] Halos =>
        [Halo.Shadow(Vector3.UnitZ, 1.25f), .. Lanterns.Select(center => Halo.Light(center, 0.7f, WarmLight.Color * 0.3f))];

    static Vector3[] Lanterns => [LanternCenter, LanternCenter.Mirrored()];

    public override Sculpture Sculpt() => new Laden().Sculpt(far: false);

    public override Pose UsualPose() => new(new Laden().Skeleton);

    public override SceneNode BringToLife() => Beasts.Puppet("model_triceratops1", "Idle01", "Roar01");

    sealed class Laden : ThreeHorn
    {
        protected override Coloring OwnPaints { get; } = new(0x2c3f6e, 0x5f86c8, 0xc8d8f0, 0x22304e, 0xe8683a, 0xffd24a);

        protected override void Adorn(Sculpture model)
        {
            base.Adorn(model);
            model.On(new Binding(Hips, Chest, 0.5f));
            model.Fields(Blanket, 8, 5, (column, row) => column is 0 or 7 || row is 0 or 4 ? Brass : Scarlet);
            model.Placed(Plan.Placement(new(0, 2.78f, 0.55f), 4), () => model.Bedroll(default, 0.065f, 0xe8d4a4, DarkWood));
            model.BothSides(() =>
            {
                model.Placed(
                    Plan.Placement(new(1.08f, 1.8f, 0.6f), 6, MathF.PI / 2), () => model.Pouch(default, new(0.075f, 0.065f, 0.035f), Wood));
                model.Beam(new(0.5f, 2.5f, 0), LanternCenter + Vector3.UnitY * 0.45f, 0.04f, DarkWood);
                model.Placed(Plan.Placement(LanternCenter, 1.6f), () => model.LanternBody(default, WarmLight));
            });
        }

        static Vector3 Blanket(float s, float t)
        {
            var (sine, cosine) = MathF.SinCos(float.Lerp(-1.7f, 1.7f, s));
            return new(1.02f * sine, 1.8f + 0.76f * cosine, 1.3f - 1.5f * t);
        }
    }
}
