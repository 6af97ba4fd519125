namespace Zelko.Content.VillageParts;

/// <summary>Someone who lives in a setting. The bake works the lamplight of his spot into his mesh.</summary>
/// <param name="Yaw">Where he looks, in degrees.</param>
abstract record Extra(string Name, Vector3 Foot, float Yaw)
{
    public virtual float Scale => 1;

    /// <summary>The lamps that he carries, in his own space.</summary>
    public virtual Lamp[] Lamps => [];

    /// <summary>His shadow and the glow of his lamps, in his own space.</summary>
    public abstract Halo[] Halos { get; }

    public Matrix4x4 Placement => Plan.Placement(Foot, Scale, Yaw * Maths.ToRadians);

    public abstract Sculpture Sculpt();

    public abstract Pose UsualPose();

    /// <summary>A node at the origin with a skinned renderer on or below it, which is left for the caller to fill.</summary>
    public abstract SceneNode BringToLife();
}
