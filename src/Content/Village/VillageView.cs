using Zelko.Content.VillageParts;

namespace Zelko.Content;

/// <summary>The living places of the village, blurred and darkened behind their menus.</summary>
public static class VillageView
{
    /// <summary>People farther than this from the house in view are lost in the blur.</summary>
    const float SeenPeople = 7.5f;

    static readonly Vector3 Drift = new(0.22f, 0.05f, 0.1f);

    /// <summary>Fills the picture with a place. Its cameras draw before all others, and see nothing of the menu.</summary>
    /// <param name="calm">Blurs and darkens more, for a screen full of text.</param>
    public static void Behind(VillagePlace place, bool calm = false) =>
        Blurring.Blur(Sharp(place), rounds: calm ? 2 : 1, darkness: calm ? new(0.3f, 0.65f) : new(0.12f, 0.55f));

    /// <summary>The same view without the blur.</summary>
    public static Camera Sharp(VillagePlace place)
    {
        Setting setting = place switch
        {
            VillagePlace.Tavern => new Room(new Taproom()),
            VillagePlace.Skills => new Room(new Den()),
            _ => new Square(),
        };
        var plot = setting is Square square ? square[place] : setting.Plots[0];
        var view = plot.House.View!.Value;
        var scenery = new Scenery(setting, shows: foot => Plan.Apart(foot, plot.Foot) < SeenPeople);
        scenery.ShowHidden();
        var camera = Scenery.AddCamera(scenery.Root, view.FieldOfView);
        camera.Node.Add(new Sway { View = view with { Eye = plot.Place(view.Eye), Target = plot.Place(view.Target) }, Reach = Drift });
        return camera;
    }
}
