namespace Zelko.Content.VillageParts;

/// <summary>Where a house stands in a setting, whose middle looks along +z.</summary>
/// <param name="Angle">Its direction from the middle, in degrees to the right.</param>
/// <param name="Turn">How many degrees it is turned to the right from facing the middle.</param>
sealed record Plot(House House, float Angle = 0, float Distance = 0, float Turn = 0)
{
    /// <summary>From the house's own space, whose z points at the visitor, into the setting's.</summary>
    public Matrix4x4 Placement =>
        Matrix4x4.CreateScale(1, 1, -1) * Plan.Placement(Foot, 1, (Angle + Turn) * Maths.ToRadians);

    public Vector3 Foot => Spot(Angle, Distance);

    public IEnumerable<Villager> People =>
        House.People.Select(person => person with { Foot = Place(person.Foot), Yaw = Angle + Turn + 180 - person.Yaw });

    /// <summary>The level point so many degrees to the right and so far from the middle.</summary>
    public static Vector3 Spot(float angle, float distance) => Facings.Round(angle * Maths.ToRadians, distance);

    public Vector3 Place(Vector3 ownPoint) => Vector3.Transform(ownPoint, Placement);
}
