namespace Zelko.Content;

/// <summary>A lantern on a pole that is wedged into cover and leans out of it, so that it stands in nobody's way.</summary>
/// <param name="Heading">The way it leans, in radians from north toward east.</param>
public readonly record struct Lantern(float X, float Z, float Heading)
{
    /// <summary>Where it hangs, seen from the middle of the cover, when it leans north.</summary>
    static readonly Vector3 Hook = new(0, 3.1f, 2.7f);

    static readonly Vector3 Glass = Hook - Vector3.UnitY * 0.6f;

    public NightLight LightIn(Place place) => new(Vector3.Transform(Glass, PlacementIn(place)), Camp.Windowlight, 11, 2.2f);

    public Matrix4x4 PlacementIn(Place place) => Site.Placement(place.OnGround(Arena.Spot(X, Z)), yaw: Heading);

    public static Sculpture Sculpt()
    {
        var model = new Sculpture();
        Vector3[] pole = [new(0, 0.4f, 0.5f), new(0, 2.9f, 1.5f), Hook + new Vector3(0, 0.12f, 0.15f)];
        model.Tube(pole, [0.1f, 0.08f, 0], 4, [Camp.Wood, Camp.Wood, Camp.DarkWood], caps: false);
        model.Tube([Hook, Glass + Vector3.UnitY * 0.4f], [0.025f, 0.025f], 3, [Camp.Iron], caps: false);
        (float, float)[] profile = [(0, -0.32f), (0.21f, -0.26f), (0.25f, 0), (0.18f, 0.21f), (0.31f, 0.2f), (0, 0.42f)];
        model.Lathe(Glass, profile, 6, [Camp.Iron, Camp.Lamplight, Camp.Lamplight * 0.9f, Camp.Iron, Camp.Iron * 1.3f]);
        return model;
    }
}
