namespace Zelko.Content.VillageParts;

/// <summary>The inside of a house, with nothing round it.</summary>
sealed class Room(House inside) : Setting
{
    public override string Name => inside.GetType().Name;
    public override Plot[] Plots { get; } = [new(inside)];
    public override Haze Haze => Dusk.Haze;

    public override Atmosphere MakeAtmosphere()
    {
        var air = Dusk.MakeAtmosphere();
        (air.MistStrength, air.RimLight) = (0, air.RimLight / 3);
        return air;
    }
}
