/*
 * Builds a whole setting into one yard and packs it into meshes, each under its resource path. The
 * constructor fills the yard and only then makes the baker, which needs the finished faces and
 * lamps. Make cuts the solid faces into facets, parts them by what the setting's eyes can see,
 * groups them into wedges and lights each wedge as it is packed. Ground, skyline, halos and folk
 * take their own ways past the cutting and sorting.
 */
namespace Zelko.Content.VillageParts;

/// <summary>Turns a setting's recipe into meshes with their light baked in, cut into wedges that cost nothing out of sight.</summary>
sealed class SettingMeshes
{
    const float WedgeDegrees = 14;

    /// <summary>Wedges are also cut at these distances, or the box round a long one would reach into nearly every view.</summary>
    static readonly float[] Rings = [11, 24];

    readonly Setting setting;
    readonly Yard yard = new();
    readonly LightBaker baker;

    public SettingMeshes(Setting setting)
    {
        this.setting = setting;
        foreach (var plot in setting.Plots)
            yard.Placed(plot.Placement, () => plot.House.Build(yard));
        setting.Build(yard);
        // Only the model's faces cast shadows. Growth, ground and folk receive light but block
        // none. Lamps are copied here, so a later one would go unnoticed.
        baker = new(yard.Model.Faces, [.. yard.Lamps], setting.MakeAtmosphere().SunDirection);
    }

    /// <summary>All meshes, by their resource paths.</summary>
    public IEnumerable<(string Path, Mesh Mesh)> Make()
    {
        var facets = yard.Model.Faces.AsParallel().AsOrdered().SelectMany(face => Faceting.Cut(face, baker.BrightnessAt));
        // Growth joins after the cutting, so its faces stay whole.
        var solids = BySight([.. facets, .. yard.Growth.Faces]);
        return
        [
            .. solids.SelectMany(course => InWedges(course.Key, course, wedge => Lit(yard.Model, wedge, baker.On, skinned: false))),
            .. InWedges(Course.Ground, yard.Ground.Faces, SmoothlyLit),
            .. InWedges(Course.Skyline, yard.Skyline.Faces, wedge => yard.Skyline.ToMesh(wedge, complete: null)),
            (setting.Folder(Course.Halos) + 0, Halo.ToMesh(yard.Halos)),
            .. setting.Folk.AsParallel().Select(extra => (setting.PathOf(extra), Lit(extra))),
        ];
    }

    ILookup<Course, Face> BySight(Face[] faces)
    {
        Sight[] sights = [.. setting.Eyes.AsParallel().Select(eye => new Sight(eye, yard.Model.Faces))];
        // Without eyes every face counts as seen. The order must be kept, since the next line
        // finds each answer by the face's index.
        bool[] seen = [.. faces.AsParallel().AsOrdered().Select(face => sights is [] || sights.Any(sight => sight.Reaches(face)))];
        return faces.Index().ToLookup(face => seen[face.Index] ? Course.Solids : Course.Hidden, face => face.Item);
    }

    /// <summary>
    /// Packing runs in parallel, so pack may only read shared state. Meshes can come out in any
    /// order; their paths tell them apart.
    /// </summary>
    IEnumerable<(string, Mesh)> InWedges(Course course, IEnumerable<Face> faces, Func<IEnumerable<Face>, Mesh> pack) => faces
        .GroupBy(face => WedgeOf(face.Center))
        .AsParallel()
        .Select(wedge => (setting.Folder(course) + wedge.Key, pack(wedge)));

    /// <summary>
    /// Yaw 30 at distance 15 gives "2_1": floor(30 / 14) is 2, and one ring is passed. Floor keeps
    /// yaw -5 in wedge -1, where a bare cast would merge it into wedge 0.
    /// </summary>
    static string WedgeOf(Vector3 point) =>
        $"{(int)MathF.Floor(Maths.Yaw(point) / WedgeDegrees)}_{Rings.Count(radius => Maths.Flat(point).Length() > radius)}";

    static Mesh Lit(Sculpture model, IEnumerable<Face> faces, Func<Face, BakedLight> lightOn, bool skinned)
    {
        // Equal faces would clash as keys, hence Distinct. All corners of a face take the same
        // light, which gives the flat facets.
        var lights = faces.Distinct().ToDictionary(face => face, lightOn);
        return model.ToMesh(faces, (face, vertex) => lights[face].WrittenInto(vertex, skinned));
    }

    // Who keeps to one spot is lit once, in his usual pose.
    Mesh Lit(Extra extra)
    {
        var (model, pose) = (extra.Sculpt(), extra.UsualPose());
        Lamp[] all =
            [.. yard.Lamps, .. extra.Lamps.Select(lamp => lamp with { Position = Vector3.Transform(lamp.Position, extra.Placement) })];
        BakedLight LightOn(Face face)
        {
            // The whole face follows the strongest bone of its corner C, first into the pose and
            // then to the figure's place in the setting.
            var motion = pose[face.C.Binding.Strongest] * extra.Placement;
            return baker.LampsAt(Vector3.Transform(face.Center, motion), Vector3.TransformNormal(face.Normal, motion).Unit(), all);
        }

        return Lit(model, model.Faces, LightOn, skinned: true);
    }

    Mesh SmoothlyLit(IEnumerable<Face> faces)
    {
        Vector3[] corners = [.. faces.SelectMany(face => new[] { face.A.Position, face.B.Position, face.C.Position })];
        // Corners at exactly the same position share a vertex, so light blends across the ground:
        // two triangles with a common edge need four vertices, not six. The indices hold only
        // while Keys come out in the order they were added.
        var numbers = corners.Distinct().Index().ToDictionary(point => point.Item, point => point.Index);
        return new([.. numbers.Keys.Select(GroundVertex)], [.. corners.Select(corner => numbers[corner])]);
    }

    Vertex GroundVertex(Vector3 point)
    {
        // The normal comes from the height function, not from the faces, so wedges agree along
        // their seams. Where the ground rises 0.5 per unit of x, Fall is -0.5 and the normal leans
        // downhill.
        float Fall(Vector3 step) => setting.Height(point - step / 2) - setting.Height(point + step / 2);
        var normal = new Vector3(Fall(Vector3.UnitX), 1, Fall(Vector3.UnitZ)).Unit();
        return baker.At(point, normal).WrittenInto(new(point, normal, setting.GroundAt(point).Speckled(point).Color), skinned: false);
    }
}
