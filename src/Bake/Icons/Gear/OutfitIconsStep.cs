using Zelko.Content;
using static Zelko.Content.HunterRig;

namespace Zelko.Bake;

/// <summary>Draws the hunters' portraits, and each thing they wear seen alone.</summary>
sealed class OutfitIconsStep : IconStep
{
    const float PortraitMargin = 13;

    /// <summary>The portrait frames of the hunters, from hunter 1 on. Those of the helmets bear the names of their models.</summary>
    static readonly string[] Portraits = ["avatar1", "avatar5", "avatar4", "avatar3", "avatar2", "avatar6"];

    static readonly ModelView PortraitView = new(Yaw: -24, Pitch: 2) { CloseUp = (new(0, 1.715f, 0.02f), 0.7f), Contour = 0.3f };

    /// <summary>From farther off, or the horns of some would leave the screen in a hunt.</summary>
    static readonly ModelView HelmetView = PortraitView with { CloseUp = (new(0, 1.735f, 0.02f), 0.77f) };

    static readonly ModelView Garment = new(Yaw: -24, Pitch: 6) { Brightness = 1.15f };

    public override string Name => "outfits";

    public override string[] Needs => ["hunters"];

    protected override string[] OwnSources => ["src/Bake/Icons/Gear/OutfitIconsStep.cs"];

    public override void Run(BakeOutput output)
    {
        WriteThings(output, IconAtlas.Weapon, Wardrobe.Names.Select(Worn));
        AtlasWriter.Write(output, InterfaceArt.PortraitsPath,
        [
            .. Portraits.Select((name, index) => Portrait(name, Wardrobe.PartsOf(hunter: index + 1), PortraitView)),
            .. Wardrobe.Helmets.Select(helmet => Portrait(helmet, [helmet, helmet[..^2] + "_u"], HelmetView)),
        ]);
    }

    /// <summary>A head in its frame, to which only its foot is cut: hat and hair may stick out, but no spike of a shoulder.</summary>
    static PaintedFrame Portrait(string name, string[] parts, ModelView view)
    {
        const float Side = CellFrames.PortraitSide;
        var lower = CellFrames.PortraitWindow.Where(corner => corner.Y > Side / 2).ToArray();
        const float Near = -PortraitMargin, Far = Side + PortraitMargin;
        Vector2[] window = [new(Near, Near), new(Far, Near), lower[0] with { X = Far }, .. lower, lower[^1] with { X = Near }];
        var faces = parts.SelectMany(Standing).Where(face => !IsOnArm(face)).ToList();
        return Likeness.Through(window, name, Side, PortraitMargin, faces, view, CellFrames.PaintPortraitFrame);
    }

    static Thing Worn(string part) => part switch
    {
        _ when part.StartsWith("shouzhuo") => new(part, model => AddBracelet(model, part), new(-20, 38, -8)),
        _ when part.StartsWith("xianglian") => new(part, model => model.Faces.AddRange(FacesOf(part)), new(-8, 22)),
        _ when part.EndsWith("_h") => new(part, model => model.Faces.AddRange(FacesOf(part).Where(IsAboveNeck)), Garment),
        _ => new(part, model => model.Faces.AddRange(Standing(part)), Garment),
    };

    static bool IsOnArm(Face face) =>
        new[] { UpperArm, Left(UpperArm) }.Any(arm => HunterRig.Skeleton.IsAtOrBelow(face.C.Binding.Strongest, arm));

    static bool IsAboveNeck(Face face) => face.C.Binding.Strongest != Neck;

    /// <summary>The right one of the pair, laid flat with its stone to the front.</summary>
    static void AddBracelet(Sculpture model, string part)
    {
        var upTheArm = (Rest(Forearm) - Rest(Hand)).Unit();
        var flat = Matrix4x4.CreateLookTo(Vector3.Zero, -Vector3.UnitX.Across(upTheArm), upTheArm);
        model.Placed(flat, () => model.Faces.AddRange(FacesOf(part).Where(face => face.A.Position.X > 0)));
    }

    /// <summary>A part without its pack, the arms near the body and the feet apart, which fills a square best.</summary>
    static List<Face> Standing(string part)
    {
        var turns = Enumerable.Repeat(Quaternion.Identity, HunterRig.Skeleton.Count).ToArray();
        foreach (var (joint, pitch, roll) in ((int, float, float)[])[(UpperArm, 0.1f, -0.2f), (Forearm, -0.5f, -0.6f), (Thigh, 0, 0.14f)])
            (turns[joint], turns[Left(joint)]) = (Shaping.Turn(pitch, 0, roll), Shaping.Turn(pitch, 0, -roll));
        var pose = new Pose(HunterRig.Skeleton);
        pose.TurnAll(turns);
        return FacesOf(part).Where(face => face.C.Binding.Strongest != Pack).In(pose);
    }

    static List<Face> FacesOf(string part) => Likeness.FacesOf(HunterTemplates.PartFolder + part);
}
