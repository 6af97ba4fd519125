using System.Threading.Tasks;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>A step that draws a family of the pictures which the tables name.</summary>
abstract class IconStep : BakeStep
{
    /// <summary>The side of a thing's picture in units: more than its cell needs, because rewards are shown large.</summary>
    protected const float ThingSide = 48;

    const float ThingInk = 1.15f;

    public sealed override string[] Sources =>
        ["src/Bake/Icons/Shared", "src/Bake/Interface", "src/Content/Interface/Look", .. ModelStep.SculptingSources, .. OwnSources];

    protected abstract string[] OwnSources { get; }

    /// <summary>Writes a picture as an atlas of its own, in one of the folders of <see cref="IconAtlas"/>.</summary>
    protected static void Write(BakeOutput output, string folder, PaintedFrame picture)
    {
        using (picture.Image)
            AtlasWriter.Write(output, $"{InterfaceArt.IconFolder}{Path.GetFileName(folder.TrimEnd('/'))}/{picture.Name}", picture);
    }

    protected static void WriteThings(BakeOutput output, string folder, IEnumerable<Thing> things) => Parallel.ForEach(things, thing =>
    {
        var model = new Sculpture();
        thing.Build(model);
        var view = thing.View with { Fill = 0.9f, Ink = ThingInk, Contour = ThingInk / 2 };
        Write(output, folder, ModelPicture.Frame(thing.Name, ThingSide, ThingSide, model.Faces, view));
    });
}

/// <summary>Something small that is shown in a cell: the name of its icon, its model and how it stands.</summary>
sealed record Thing(string Name, Action<Sculpture> Build, ModelView View);
