/*
 * Draws a particle as a streak from its position back along its heading, fading to nothing at the
 * tail. Below 11 pixels one triangle does; above that, two quads in different shades meet along
 * the middle.
 */
namespace Zelko.Engine;

/// <summary>A spark drawn out along its flight, folded lengthwise and widest just behind its head.</summary>
public sealed class StreakForm : ParticleForm
{
    const float PixelsForFold = 11;
    const float GrowthPerSecond = 50;

    internal override void Draw(ParticleBrush brush)
    {
        var head = brush.Particle.Position;
        var heading = brush.Heading();
        float length = brush.Size * brush.Layer.Stretch * (brush.Layer.Held ? MathF.Min(1, brush.Particle.Age * GrowthPerSecond) : 1);
        var side = brush.Beside(heading) * brush.Size / 2;
        int tail = brush.Add(head - heading * length, brush.Outer, 0);
        if (brush.Pixels < PixelsForFold)
        {
            brush.List.Triangle(tail, brush.Add(head + side, brush.Middle), brush.Add(head - side, brush.Inner));
            return;
        }

        // At full length, the limit of three sizes takes over once Stretch passes about 13.6, so
        // long streaks keep their bulge near the head.
        var widest = head - heading * MathF.Min(length * 0.22f, brush.Size * 3);
        brush.List.Quad(brush.Add(widest, brush.Inner), tail, brush.Add(widest + side, brush.Middle), brush.Add(head, brush.Inner));
        brush.List.Quad(brush.Add(widest, brush.Middle), tail, brush.Add(widest - side, brush.Outer), brush.Add(head, brush.Middle));
    }
}
