using System.Threading.Tasks;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Draws each creature's head for the HUD and its whole body for the loading screen.</summary>
sealed class MonsterIconsStep : IconStep
{
    const string ModelPrefix = "model_";
    const float HeadSide = 40;

    /// <summary>Most hides are dark, made for sunlit ground; against the interface they need more light.</summary>
    const float Brightness = 1.25f;

    static readonly Vector2[] Window = Polygon.Hewn(HeadSide, HeadSide, 9.5f).Inset(0.5f);

    static readonly Move Snarl = new(1, """
        Jaw 0:.3
        Frill 0:1
        Still 0:1
        Wings 0:-1
        Fold 0:1
        """) { Aloft = true };

    static readonly Move Threat = new(1, """
        Jaw 0:.48
        Frill 0:1
        NeckYaw 0:.15
        NeckPitch 0:.1
        TailYaw 0:-.3
        TailPitch 0:.15
        Arms 0:-.5
        ArmsOut 0:.3
        HindStep 0:.25
        ForeStep 0:.15
        """);

    static readonly Move Swoop = new(1, """
        Jaw 0:.45
        Pitch 0:-.7
        NeckPitch 0:.5
        NeckYaw 0:-.7
        Still 0:1
        Wings 0:.45
        """) { Aloft = true };

    public override string Name => "monsters";

    public override string[] Needs => ["creatures"];

    protected override string[] OwnSources => ["src/Bake/Icons/Monsters", "src/Content/Creatures/Posing", "src/Content/Creatures/Moves"];

    public override void Run(BakeOutput output) => Parallel.ForEach(Bestiary.All, creature =>
    {
        string name = creature.Name[ModelPrefix.Length..];
        var body = creature.Shape();
        var faces = Likeness.FacesOf(creature.NearMeshPath);
        Write(output, IconAtlas.Monster, Head(name, body, faces.In(new Poser(body, Snarl).At(0))));

        var (move, view) = body is Winged ? (Swoop, new ModelView(-16, 0, 6)) : (Threat, new ModelView(-50, 9));
        var posed = faces.In(new Poser(body, move).At(0));
        Write(output, IconAtlas.LoadTip, Likeness.ForTip(name, posed, view with { Brightness = Brightness }));
    });

    static PaintedFrame Head(string name, Anatomy body, List<Face> faces)
    {
        const float Room = 1.22f;
        var view = new ModelView(Yaw: -42, Pitch: 8) { Brightness = Brightness, Ink = 0.9f, Contour = 0.4f };
        var head = Bounds.Around(faces
            .Where(face => body.Skeleton.IsAtOrBelow(face.C.Binding.Strongest, body.Head))
            .Select(face => Vector3.Transform(face.C.Position, view.Turn)));
        var center = Vector3.Transform(head.Center, Matrix4x4.Transpose(view.Turn));
        float height = Room * MathF.Max(head.Size.X, head.Size.Y);
        return Likeness.Through(Window, name, HeadSide, margin: 0, faces, view with { CloseUp = (center, height) });
    }
}
