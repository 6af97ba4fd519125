namespace Zelko.Engine;

/// <summary>
/// A tongue of fire: a hot drop in a cooler one, both flat. It leans along its flight as far as it is stretched, and else upward, so
/// that who sees a stream of them from behind still sees flames.
/// </summary>
public sealed class FlameForm : ParticleForm
{
    const float HeartShare = 0.55f;
    const float Sway = 0.5f;
    const float SwayRate = 14;

    /// <summary>From the foot round the drop, whose tip is its sixth corner.</summary>
    static readonly Vector2[] Outline =
    [
        new(0, -0.62f), new(0.42f, -0.46f), new(0.6f, -0.08f), new(0.46f, 0.34f), new(0.22f, 0.7f), new(0, 1.2f),
        new(-0.22f, 0.7f), new(-0.46f, 0.34f), new(-0.6f, -0.08f), new(-0.42f, -0.46f),
    ];

    // Opaque, it costs a software renderer the least.
    internal override ParticleGroup GroupOf(ParticleBrush brush) => ParticleGroup.Solid;

    internal override void Draw(ParticleBrush brush)
    {
        ref var particle = ref brush.Particle;
        var hot = Bytes4.FromUnit(new(particle.Color(), 1));
        var cool = Bytes4.FromUnit(new(particle.ColorCooled(1), 1));
        var along = (brush.Heading() * brush.Layer.Stretch + Vector3.UnitY) * brush.Size;
        var across = brush.Beside(along) * brush.Size;
        float bend = Sway * MathF.Sin((particle.Age + particle.Seed) * SwayRate);

        int first = brush.List.VertexCount;
        foreach (var corner in Outline)
        {
            float rise = MathF.Max(0, corner.Y);
            var place = across * (corner.X + bend * rise * rise) + along * corner.Y;
            brush.List.Add(particle.Position + place * HeartShare, hot);
            brush.List.Add(particle.Position + place, cool);
        }

        // A face has the colour of its last corner.
        brush.List.Fan(first, first, Outline.Length, 2);
        for (int i = 0; i < Outline.Length; i++)
        {
            int here = first + i * 2, next = first + (i + 1) % Outline.Length * 2;
            brush.List.Quad(next, here, here + 1, next + 1);
        }
    }
}
