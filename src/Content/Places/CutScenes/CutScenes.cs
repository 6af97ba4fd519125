namespace Zelko.Content;

/// <summary>The camera moves that open a level and that announce a boss, named by their place and their kind: "Forest_Opening".</summary>
static class CutScenes
{
    const float FadeSeconds = 0.5f;

    static readonly Vector3 LastBossHead = Arena.BossEntrance + 4.5f * Vector3.UnitY;

    /// <summary>One uncut move: the ways of the camera and of the point it looks at.</summary>
    sealed record Shot(float Seconds, Vector3[] Eye, Vector3[] Focus, TrackType Easing = TrackType.Linear);

    [Template("Artist/CutScene/")]
    static SceneNode? Build(string name) => name.Split('_') is [var placeName, var kind] && Place.Named(placeName) is { } place
        ? kind switch
        {
            "Opening" => Film(name, Passing(place.Landmarks.West, 1), Passing(place.Landmarks.East, -1), DownTheLane()),
            "Boss" => Film(name, UpFromItsFeet(height: 4.5f), BeforeItsAdvance(height: 6.5f)),
            "TallBoss" => Film(name, UpFromItsFeet(height: 5.7f), BeforeItsAdvance(height: 5.7f)),
            "GiantBoss" => Film(name, UpFromItsFeet(height: 7), BeforeItsAdvance(height: 7)),
            "LastBoss" => Film(name, ClosingIn(LastBossHead, nearest: 12)),
            "SkyBoss" => Film(name, ClosingIn(Arena.SkyBossEntrance + 2 * Vector3.UnitY, nearest: 14)),
            _ => null,
        }
        : null;

    // A slow arc on the arena's side of a sight, to the left or to the right.
    static Shot Passing(Vector3 sight, int direction)
    {
        var back = Maths.Normal(Maths.Flat(-sight));
        Vector3 Eye(float degrees, float distance, float height) =>
            Maths.Flat(sight) + Vector3.Transform(back, Maths.Euler(0, degrees * direction, 0)) * distance
            + Vector3.UnitY * (MathF.Max(sight.Y * 0.6f, 2) + height);

        return new(2.3f, [Eye(-14, 17, 3.2f), Eye(0, 15.5f, 2.8f), Eye(14, 14.5f, 2.6f)], [sight, sight]);
    }

    // Backward from the far end of the main lane to where the battle's camera takes over.
    static Shot DownTheLane()
    {
        var end = Arena.Birth + iCameraTrail.Shoulder;
        Vector3[] focus = [Arena.BossEntrance + Vector3.UnitY * 2, Arena.Birth + iCameraTrail.Mark];
        return new(4.8f, [new(0, 4.5f, 6), new(0.5f, 3.2f, -5), end], focus, TrackType.EaseInOutSine);
    }

    // From the grass at its side, the look climbs with the roar. The beast stands in the picture from its claws to its horns.
    static Shot UpFromItsFeet(float height) => new(
        2.5f,
        AtEntrance(new(height, 1.2f, -height * 1.3f), new(height * 0.85f, 1.2f, -height * 1.8f)),
        AtEntrance(new(0, height * 0.45f, -height * 0.45f), new(0, height * 0.6f, -height * 0.45f)),
        TrackType.EaseOutCubic);

    // It sets off, and the camera gives ground before it. The smallest boss runs the fastest, so it needs more room than its height asks.
    static Shot BeforeItsAdvance(float height) => new(
        1.3f,
        AtEntrance(new(-height * 0.25f, 1.2f, -height * 1.8f), new(-height * 0.25f, 1.2f, -height * 1.8f - 7)),
        AtEntrance(new(0, height * 0.54f, -height * 0.3f), new(0, height * 0.54f, -height * 1.2f)));

    static Vector3[] AtEntrance(params Vector3[] offsets) => Array.ConvertAll(offsets, offset => Arena.BossEntrance + offset);

    // From above and afar to a low view, from which the boss looms. It ends with the roar, before the boss leaves the picture.
    static Shot ClosingIn(Vector3 boss, float nearest) => new(
        2.7f,
        [boss + new Vector3(-3, 4, -nearest - 9), boss + new Vector3(1, 0.5f, -nearest - 3), boss + new Vector3(3, -1.6f, -nearest)],
        [boss - Vector3.UnitY, boss],
        TrackType.EaseOutCubic);

    static SceneNode Film(string name, params Shot[] shots)
    {
        var root = new SceneNode(name);
        var order = root.Add<RoamOrder>();
        foreach (var shot in shots)
            order.roamlist.Add(new() { cameraRoam = Move(shot, root), lasttime = shot.Seconds });
        root.Add(new CameraFadeEvent { isFadeIn = true, fadeInTime = FadeSeconds });
        return root;
    }

    static CameraRoam Move(Shot shot, SceneNode parent)
    {
        var node = new SceneNode("Shot", parent);
        return node.Add(new CameraRoam
        {
            type = RoamType.DefinedFocus,
            cameraFocusType = FocusType.LookAt,
            cameraPath = node.Add(new Tracks.Path { nodes = [.. shot.Eye], type = InterpType.Cubic }),
            cameraTrackType = shot.Easing,
            cameraTime = shot.Seconds,
            focusPath = node.Add(new Tracks.Path { nodes = [.. shot.Focus], type = InterpType.Linear }),
            focusTrackType = shot.Easing,
            focusTime = shot.Seconds,
        });
    }
}
