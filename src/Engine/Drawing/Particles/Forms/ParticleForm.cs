namespace Zelko.Engine;

/// <summary>The groups in which particles are drawn, in their order. Flashes and rings so show through smoke.</summary>
enum ParticleGroup { Solid, Light, Mark, Smoke, Flat }

/// <summary>What a particle looks like: a small faceted body, a folded flat shape, or a light.</summary>
public abstract class ParticleForm
{
    /// <summary>The most vertices that it adds for one particle.</summary>
    internal virtual int MostVertices => 256;

    internal virtual ParticleGroup GroupOf(ParticleBrush brush) => brush.OnGround ? ParticleGroup.Mark : ParticleGroup.Flat;

    internal abstract void Draw(ParticleBrush brush);
}

/// <summary>Falls on actors and lies as a pool on the ground, as a <see cref="PointLight"/> does.</summary>
public sealed class LightForm : ParticleForm
{
    const float RadiusShare = 0.82f;

    internal static NearLights.Light LightOf(in Particle particle)
    {
        float strength = particle.Layer.Held
            ? 0.85f + 0.15f * MathF.Sin((particle.Age + particle.Seed) * 9)
            : (1 - particle.Progress) * (1 - particle.Progress * 0.3f);
        return new(particle.Position, particle.Size * RadiusShare, particle.Color() * particle.Layer.Opacity * strength);
    }

    // The view's strongest lights are drawn as pools, wherever they come from.
    internal override void Draw(ParticleBrush brush)
    {
    }
}
