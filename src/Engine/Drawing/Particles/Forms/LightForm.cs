namespace Zelko.Engine;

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
