/*
 * Draws a star of alternating tips and notches from one particle. Corner places both kinds, first
 * at full length for the two-coloured spikes and then at 52% for the core, which is left out below
 * 13 pixels. It adds 6 * points + 3 vertices at most, so up to 42 points fit the inherited
 * MostVertices of 256.
 */
namespace Zelko.Engine;

/// <summary>A flash: spikes of three lengths, each folded into a light and a dark half, round a bright core.</summary>
public sealed class StarForm(int points) : ParticleForm
{
    const float Notch = 0.34f;
    const float CoreShare = 0.52f;
    const float PixelsForCore = 13;

    internal override void Draw(ParticleBrush brush)
    {
        var list = brush.List;
        int light = brush.Add(brush.At(Vector2.Zero), brush.Middle);
        int dark = brush.Add(brush.At(Vector2.Zero), brush.Outer);
        for (int i = 0; i < points * 2; i += 2)
        {
            var tip = Corner(brush, i, 1);
            list.Triangle(light, brush.Add(tip, brush.Middle), brush.Add(Corner(brush, i + 1, 1), brush.Middle));
            list.Triangle(dark, brush.Add(tip, brush.Outer), brush.Add(Corner(brush, i + points * 2 - 1, 1), brush.Outer));
        }
        if (brush.Pixels < PixelsForCore)
            return;

        int core = brush.Add(brush.At(Vector2.Zero), brush.Inner);
        for (int i = 0; i < points * 2; i++)
            list.Triangle(core, brush.Add(Corner(brush, i, CoreShare), brush.Inner), core + 1 + (i + 1) % (points * 2));
    }

    Vector3 Corner(ParticleBrush brush, int index, float share)
    {
        float seed = brush.Particle.Seed;
        // Halving the index numbers the tips, so neighbours step through the three lengths in
        // turn, while notches stay at 0.34.
        float length = index % 2 == 1 ? Notch : 1 - 0.19f * ((index / 2 + (int)(seed * 9)) % 3);
        return brush.At(seed * MathF.Tau + index * MathF.PI / points, length * share * brush.Size);
    }
}
