/*
 * Binds a point of the skin to one or two joints by its distance from their stretches. At has
 * AddPulls gather a pull per joint from each eligible chain into one dictionary, then turns the
 * two strongest into a share. A point without any pull takes a joint from its nearest chain.
 */
namespace Zelko.Content;

/// <summary>Finds the two joints that carry a point of a piece's skin.</summary>
static class SkinWeights
{
    /// <summary>A joint's pull falls to a third at this share of its stretch's thickness.</summary>
    const float Falloff = 0.22f;

    const float MiddleLine = 0.02f;

    public static Binding At(Piece piece, Vector3 point)
    {
        Dictionary<int, float> pulls = [];
        foreach (var chain in piece.Chains)
            if (!chain.Hollow && !(chain.Sided && point.X < MiddleLine))
                AddPulls(pulls, chain, point);

        var strongest = pulls.OrderByDescending(pull => pull.Value).Take(2).ToArray();
        // A second pull of at most 1% of the first is dropped; the nearest chain decides when no
        // pull is above zero.
        if (strongest.Length < 2 || strongest[1].Value <= strongest[0].Value * 0.01f)
            return strongest is [{ Value: > 0 } only, ..] ? only.Key : piece.NearestChain(point).Locate(point).Ring.Joint;

        return new Binding(strongest[0].Key, strongest[1].Key, strongest[0].Value / (strongest[0].Value + strongest[1].Value));
    }

    static void AddPulls(Dictionary<int, float> pulls, Chain chain, Vector3 point)
    {
        int topJoint = chain.Stretches[0].Joint;
        float topLength = chain.Stretches.Where(stretch => stretch.Joint == topJoint).Sum(stretch => stretch.Length);
        foreach (var stretch in chain.Stretches)
        {
            float thickness = MathF.Max(0.02f, MathF.Min(stretch.From.Width, stretch.From.Above + stretch.From.Below));
            float pull = MathF.Exp(-MathF.Max(stretch.Distance(point, chain.Boxiness, chain.Cap), 0) / (thickness * Falloff));
            if (stretch.Joint == topJoint && chain.GrowsFrom is { } parent)
            {
                float way = (stretch.Start + stretch.Length * stretch.ShareAt(point)) / topLength;
                // At the chain's root 12% stays and 88% goes to the parent; at 0.4 of the way 56%
                // stays, from 0.75 on everything.
                float kept = float.Lerp(0.12f, 1, Maths.SmoothStep(0.05f, 0.75f, way));
                Raise(pulls, parent, pull * (1 - kept));
                pull *= kept;
            }

            Raise(pulls, stretch.Joint, pull);
        }
    }

    /// <summary>
    /// Keeps the largest pull, not the sum, so a joint gains nothing by having many stretches.
    /// </summary>
    static void Raise(Dictionary<int, float> pulls, int joint, float pull) =>
        pulls[joint] = MathF.Max(pull, pulls.GetValueOrDefault(joint));
}
