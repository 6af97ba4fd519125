namespace Zelko.Content.VillageParts;

/// <summary>The light at one face or point, as a vertex carries it to the shader.</summary>
/// <param name="Wavering">The share of the lamplight that flickers.</param>
/// <param name="Sky">The share of the sky's light that arrives.</param>
/// <param name="Sun">The share of the sun that is seen.</param>
readonly record struct BakedLight(Vector3 Lamplight, Flicker Flicker, float Wavering, float Sky, float Sun)
{
    /// <summary>Rounded to so few steps, many neighbours look alike and can share a vertex.</summary>
    const float LampSteps = 51, WaveringSteps = 8;

    /// <summary>A skinned vertex keeps its bones, and has no room for sky and sun.</summary>
    public Vertex WrittenInto(Vertex vertex, bool skinned)
    {
        var root = Vector3.Round(Vector3.SquareRoot(Lamplight / Vertex.BrightestLamplight) * LampSteps) / LampSteps;
        var shares = Bytes4.FromUnit(new(1 - Sun, 1 - Sky, MathF.Round(Wavering * WaveringSteps) / WaveringSteps, 0));
        vertex.Data = new(vertex.Data.X, skinned ? vertex.Data.Y : shares.X, (byte)Flicker, shares.Z);
        vertex.Lamplight = root * root * Vertex.BrightestLamplight;
        if (!skinned)
            vertex.MoreData.X = shares.Y;
        return vertex;
    }
}
