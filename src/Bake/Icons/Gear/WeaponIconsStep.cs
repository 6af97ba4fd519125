using System.Threading.Tasks;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Draws each weapon, its muzzle to the upper left, for the HUD and for the loading screen.</summary>
sealed class WeaponIconsStep : IconStep
{
    const float Width = 96, Height = 56;

    static readonly ModelView Gun = new(Yaw: -74, Pitch: 12, Roll: -9) { Fill = 0.94f, Ink = 0.9f, Contour = 0.3f, Brightness = 1.15f };

    /// <summary>From above, or the bow would be a line.</summary>
    static readonly ModelView Crossbow = Gun with { Yaw = -72, Pitch = 34, Roll = -4 };

    static readonly ModelView Blade = Gun with { Yaw = -84, Pitch = 6, Roll = -24 };

    public override string Name => "weapons";

    public override string[] Needs => ["hunters"];

    protected override string[] OwnSources => ["src/Bake/Icons/Gear/WeaponIconsStep.cs"];

    public override void Run(BakeOutput output) => Parallel.ForEach(Armoury.Names, model =>
    {
        string name = model.Replace("weapon_", "Weapon");
        var handling = Armoury.HandlingOf(model);
        var view = handling == Handling.Melee ? Blade : handling == Handling.Crossbow ? Crossbow : Gun;
        var faces = Likeness.FacesOf(Armoury.Folder + model).ConvertAll(face => face with { Paint = Lifted(face.Paint) });
        Write(output, IconAtlas.Weapon, ModelPicture.Frame(name, Width, Height, faces, view));
        Write(output, IconAtlas.LoadTip, Likeness.ForTip(name, faces, view));
    });

    /// <summary>Black steel would sink into the dark panels on which weapons are shown.</summary>
    static Paint Lifted(Paint paint)
    {
        float darkness = 1 - Colors.Brightest(paint.Color);
        return paint.Mix(Solids.Steel, 0.3f * MathF.Pow(darkness, 3));
    }
}
