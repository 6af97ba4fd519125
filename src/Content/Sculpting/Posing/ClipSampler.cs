namespace Zelko.Content;

/// <summary>
/// Turns posing functions into the clips of one skeleton. It makes them all together, because what any clip moves every clip must
/// set, or a joint would stay as the last clip left it; what none moves is left out and costs nothing at run time.
/// </summary>
public sealed class ClipSampler(Skeleton skeleton)
{
    /// <summary>Keys that differ by less than this count as the same.</summary>
    const float Tolerance = 2e-4f;

    readonly List<(string Name, float Seconds, ClipTrack[] Tracks)> sampled = [];

    /// <summary>Samples a clip in even steps. The function gets the share of the clip that has passed, 0 to 1.</summary>
    public void Add(string name, float seconds, int steps, Func<float, Pose> poseAt)
    {
        var tracks = new ClipTrack[skeleton.Count];
        for (int joint = 0; joint < tracks.Length; joint++)
            tracks[joint] = new(skeleton.PathOf(joint), new Vector3[steps + 1], new Quaternion[steps + 1], new Vector3[steps + 1]);

        for (int key = 0; key <= steps; key++)
        {
            var pose = poseAt((float)key / steps);
            foreach (var (joint, track) in tracks.Index())
                (track.Positions![key], track.Rotations![key], track.Scales![key]) = pose.Local(joint);
        }

        sampled.Add((name, seconds, tracks));
    }

    /// <summary>The clips, in the order in which they were added.</summary>
    public List<Clip> Finish()
    {
        var atRest = new Pose(skeleton);
        var tracks = sampled.ConvertAll(_ => new List<ClipTrack>());
        for (int joint = 0; joint < skeleton.Count; joint++)
        {
            var (position, rotation, scale) = atRest.Local(joint);
            var all = sampled.ConvertAll(clip => clip.Tracks[joint]);
            bool moves = all.Exists(track => !Stays(track.Positions!, position));
            bool turns = all.Exists(track => !Stays(track.Rotations!, rotation));
            bool grows = all.Exists(track => !Stays(track.Scales!, scale));
            for (int clip = 0; clip < all.Count && (moves || turns || grows); clip++)
                tracks[clip].Add(Thinned(all[clip], moves, turns, grows));
        }

        return [.. sampled.Select((clip, index) => new Clip(clip.Name, clip.Seconds, tracks[index]))];
    }

    static ClipTrack Thinned(ClipTrack track, bool moves, bool turns, bool grows)
    {
        var (positions, rotations, scales) = (track.Positions!, track.Rotations!, track.Scales!);
        return new ClipTrack(
            track.Path,
            !moves ? null : Stays(positions, positions[0]) ? positions[..1] : positions,
            !turns ? null : Stays(rotations, rotations[0]) ? rotations[..1] : rotations,
            !grows ? null : Stays(scales, scales[0]) ? scales[..1] : scales);
    }

    static bool Stays(Vector3[] keys, Vector3 value) => Array.TrueForAll(keys, key => Vector3.Distance(key, value) < Tolerance);

    static bool Stays(Quaternion[] keys, Quaternion value) => Array.TrueForAll(keys, key => (key - value).Length() < Tolerance);
}
