namespace Zelko.Engine;

/// <summary>The groups in which particles are drawn, in their order. Flashes and rings so show through smoke.</summary>
enum ParticleGroup { Solid, Light, Mark, Smoke, Fire, Flat }

/// <summary>What a particle looks like: a small faceted body, a folded flat shape, or a light.</summary>
public abstract class ParticleForm
{
    /// <summary>The most vertices that it adds for one particle.</summary>
    internal virtual int MostVertices => 256;

    internal virtual ParticleGroup GroupOf(ParticleBrush brush) => brush.OnGround ? ParticleGroup.Mark : ParticleGroup.Flat;

    internal abstract void Draw(ParticleBrush brush);
}
