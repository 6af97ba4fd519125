using Zelko.Content;

namespace Zelko.Tests;

/// <summary>Every place from the hunter's start and from above; with a place's name, that one all round.</summary>
sealed class PlacesSheet : Sheet
{
    public override void Draw(Studio studio)
    {
        if (studio.Arguments.Length == 0)
        {
            ShootAll(studio, "places", () => LookFrom(studio, Arena.Birth, Vector3.UnitZ));
            ShootAll(studio, "places-above", () => LookDown(studio));
        }

        foreach (var place in studio.Arguments.Select(Place.Named).OfType<Place>())
            ShootAround(studio, place);
    }

    static void ShootAll(Studio studio, string name, Action aim)
    {
        foreach (var place in Place.All)
        {
            Begin(studio, place, 720);
            aim();
            studio.Shoot(place.SceneName);
        }

        studio.Save(name, columns: 2);
    }

    static void ShootAround(Studio studio, Place place)
    {
        const int Views = 8;

        Begin(studio, place, 640);
        for (int view = 0; view < Views; view++)
        {
            var outward = Plan.Around(MathF.PI / 2 - view * MathF.Tau / Views + 0.1f);
            LookFrom(studio, Navigation.Nearest(outward * (view % 2 == 0 ? 21 : 13), radius: 3) ?? default, outward);
            studio.Shoot();
        }

        LookDown(studio);
        studio.Shoot();
        studio.Save("place-" + place.Name, columns: 3);
    }

    static void Begin(Studio studio, Place place, int width)
    {
        studio.Empty(width, width * 9 / 16);
        PlaceScenery.Build(place);
        studio.Step(0.1f);
    }

    static void LookFrom(Studio studio, Vector3 feet, Vector3 forward)
    {
        var eye = feet + Vector3.Transform(iCameraTrail.Shoulder, Maths.Look(forward));
        studio.Look(eye, eye + forward - Vector3.UnitY * 0.045f);
    }

    static void LookDown(Studio studio)
    {
        Atmosphere.Current!.FogEnd *= 2.2f;
        studio.Look(new(8, 44, -54), new(0, 0, -5), fieldOfView: 50);
    }
}
