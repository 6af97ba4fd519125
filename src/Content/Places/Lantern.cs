namespace Zelko.Content;

/// <summary>A lantern on a pole that is wedged into cover, higher than the lens that follows a hunter can fly.</summary>
/// <param name="Heading">The way it leans, in radians from north toward east.</param>
public readonly record struct Lantern(float X, float Z, float Heading)
{
    /// <summary>Where it hangs, seen from the middle of the cover, when it leans north.</summary>
    static readonly Vector3 Hook = new(0, 5.4f, 1.9f);

    static readonly Vector3 Glass = Hook - Vector3.UnitY * 0.5f;

    /// <summary>Where its light comes from: lower, so that the cover throws a shadow.</summary>
    static readonly Vector3 Source = new(0, 2.5f, 2.7f);

    // Snow throws back so much that it would burn out under the usual light.
    public NightLight LightIn(Place place) =>
        new(Vector3.Transform(Source, PlacementIn(place)), Camp.Windowlight, 11, place.Climate == Climate.Frozen ? 1.2f : 2.2f);

    public Vector3 GlassIn(Place place) => Vector3.Transform(Glass, PlacementIn(place));

    public Matrix4x4 PlacementIn(Place place) => Plan.Placement(place.OnGround(Plan.Spot(X, Z)), yaw: Heading);

    public static Sculpture Sculpt()
    {
        var model = new Sculpture();
        Vector3[] pole = [new(0, 0.4f, 0.3f), new(0, 5, 0.8f), Hook + new Vector3(0, 0.12f, 0.15f)];
        model.Tube(pole, [0.08f, 0.05f, 0], 4, [Camp.DarkWood], caps: false);
        model.Tube([Hook, Glass + Vector3.UnitY * 0.3f], [0.025f, 0.025f], 3, [Camp.Iron], caps: false);
        (float, float)[] profile = [(0, -0.26f), (0.17f, -0.21f), (0.2f, 0), (0.15f, 0.17f), (0.25f, 0.16f), (0, 0.34f)];
        model.Lathe(Glass, profile, 6, [Camp.Iron, Camp.Lamplight, Camp.Lamplight * 0.9f, Camp.Iron, Camp.Iron * 1.3f]);
        return model;
    }
}
