using Zelko.Content;
using static Zelko.Bake.Quarry;

namespace Zelko.Bake;

/// <summary>Draws the materials of the forge, the vouchers and the egg.</summary>
sealed class MaterialIconsStep : IconStep
{
    const int Vouchers = 5;

    static readonly ModelView Upright = new(Yaw: -16, Pitch: 12);
    static readonly ModelView Aslant = new(Yaw: -10, Pitch: 14, Roll: -20);
    static readonly ModelView Flat = new(Yaw: -16, Pitch: -6);
    static readonly ModelView Profile = new(Yaw: -62, Pitch: 10, Roll: 6);

    /// <summary>
    /// An icon's name is species, grade and part, then 1 for the plain piece or 3 for the prime one. Each row gives the name,
    /// with {0} for the grade, and the grades in which the part is found.
    /// </summary>
    static readonly (string Name, Action<Spoil> Shape, ModelView View, (string Word, Quarry Quarry)[] Grades)[] Parts =
    [
        ("xunmenglong_{0}_longgu", spoil => spoil.Bone(), Aslant with { Roll = -42 }, Shared(Quarry.Raptor)),
        ("xunmenglong_{0}_duanwei", spoil => spoil.Tail(), new(28, 8), Graded(Quarry.Raptor, FrostMutant, AlphaRaptor)),
        ("xunmenglong_{0}_tougu", spoil => spoil.RaptorSkull(), Profile, Graded(Quarry.Raptor, FrostMutant, AlphaRaptor)),
        ("shuangguanlong_{0}_longpi", spoil => spoil.Hide(), Flat, Shared(Quarry.Spitter)),
        ("shuangguanlong_{0}_duzhi", spoil => spoil.Venom(), new(0, 12, -14), Graded(Quarry.Spitter, LavaMutant, AlphaSpitter)),
        ("shuangguanlong_{0}_guan", spoil => spoil.Crest(), Flat, Graded(Quarry.Spitter, LavaMutant, AlphaSpitter)),
        ("sanjiaolong_{0}_linke", spoil => spoil.Scales(), Flat, Shared(Threehorn)),
        ("sanjiaolong_{0}_touke", spoil => spoil.Frill(), Flat, Graded(Threehorn, FrostMutant, AlphaThreehorn)),
        ("sanjiaolong_{0}_jiao", spoil => spoil.Horn(), Aslant, Graded(Threehorn, FrostMutant, AlphaThreehorn)),
        ("yilong_{0}_longzhua", spoil => spoil.Foot(), new(14, 16, -12), Shared(Skywing)),
        ("yilong_{0}_yizhua", spoil => spoil.Talon(), Upright with { Roll = 14 }, Graded(Skywing, FrostMutant, AlphaSkywing)),
        ("yilong_{0}_yimo", spoil => spoil.Wing(), new(-8, 4), Graded(Skywing, FrostMutant, AlphaSkywing)),
        ("bawanglong_{0}_ya", spoil => spoil.Fang(), new(0, -16, 14), [("BOSS", Quarry.Tyrant)]),
        ("bawanglong_{0}_beijia", spoil => spoil.Armour(), Upright, [("BOSS", Quarry.Tyrant)]),
        ("bawanglong_{0}_touke", spoil => spoil.TyrantSkull(), Profile, [("BOSS", Quarry.Tyrant)]),
        ("jibeilong_{0}_weici", spoil => spoil.Spikes(), Upright, [("BOSS", Sailback)]),
        ("jibeilong_{0}_xiongmo", spoil => spoil.ChestHide(), Flat, [("BOSS", Sailback)]),
        ("jibeilong_{0}_gusui", spoil => spoil.Marrow(), Aslant with { Roll = -42 }, [("BOSS", Sailback)]),
        ("jianlong_{0}_beici", spoil => spoil.BackPlates(), Upright, [("BOSS", Plateback)]),
        ("jianlong_{0}_duanwei", spoil => spoil.Tail(), new(28, 8), [("boss", Plateback)]),
        ("jianlong_{0}_tougu", spoil => spoil.PlatebackSkull(), Profile, [("boss", Plateback)]),
        ("shuangqiyilong_{0}_toujiao", spoil => spoil.Horn(), Aslant, [("boss", Stormwing)]),
        ("shuangqiyilong_{0}_tuijia", spoil => spoil.Greave(), Upright with { Roll = 10 }, [("boss", Stormwing)]),
        ("shuangqiyilong_{0}_ya", spoil => spoil.Fang(), new(0, -16, 14), [("boss", Stormwing)]),
    ];

    static readonly (string Name, Action<Sculpture, bool> Shape)[] Ores =
    [
        ("shangu_gongyou_tiekuangshi", Finds.Iron),
        ("yulin_gongyou_caishuijing", Finds.RainCrystal),
        ("yanjiang_gongyou_rongyankuai", Finds.Lavastone),
        ("bingchuan_gongyou_bingjiejin", Finds.GlacierIce),
    ];

    public override string Name => "materials";

    protected override string[] OwnSources => ["src/Bake/Icons/Materials"];

    public override void Run(BakeOutput output) => WriteThings(output, IconAtlas.Material,
    [
        .. from part in Parts
           from grade in part.Grades
           let name = string.Format(part.Name, grade.Word)
           from thing in PlainAndPrime(name, part.View, (model, prime) => part.Shape(new(model, grade.Quarry, prime)))
           select thing,
        .. Ores.SelectMany(ore => PlainAndPrime(ore.Name, Upright, ore.Shape)),
        .. Tones.Rarities.Take(Vouchers).Select((color, index) =>
            new Thing($"duihuanquan_{index + 1}", model => Finds.Voucher(model, color.AsVector3()), new(-16, 14, 18))),
        new("xiyou_lierenzhengming", Finds.Seal, Flat),
        new("dan", model => Trinkets.Egg(model, 0xf2e2bc, 0x5f9a4a), Aslant with { Roll = -12 }),
    ]);

    static (string, Quarry)[] Shared(Quarry quarry) => [("gongyou", quarry)];

    static (string, Quarry)[] Graded(Quarry common, Quarry mutant, Quarry boss) => [("putong", common), ("bianyi", mutant), ("BOSS", boss)];

    static Thing[] PlainAndPrime(string name, ModelView view, Action<Sculpture, bool> shape)
    {
        // One prime part goes by its bare name.
        string primeName = name == "yilong_BOSS_yizhua" ? name : name + "3";
        return [new(name + "1", model => shape(model, false), view), new(primeName, model => ShapePrime(model, view, shape), view)];
    }

    /// <summary>Every prime piece glints in its upper right corner, so that it is told from the plain one whatever its shape.</summary>
    static void ShapePrime(Sculpture model, ModelView view, Action<Sculpture, bool> shape)
    {
        shape(model, true);
        var seen = Bounds.Around(model.Faces.Select(face => Vector3.Transform(face.A.Position, view.Turn)));
        float side = MathF.Max(seen.Size.X, seen.Size.Y);
        var corner = seen.Center.AsVector2() + new Vector2(0.42f * side);
        model.Placed(Matrix4x4.Transpose(view.Turn), () => model.Sparkle(new(corner, seen.Max.Z), 0.15f * side));
    }
}
