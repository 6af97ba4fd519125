namespace Zelko.Content;

/// <summary>Where a bone lies: its two ends, and the side toward which its limb bends.</summary>
public readonly record struct BoneLine(Vector3 From, Vector3 To, Vector3 Bend);

/// <summary>Solves legs and arms of two bones.</summary>
public static class Limbs
{
    /// <summary>A limb never straightens fully: its knee would have no side to bend to.</summary>
    public const float FullReach = 0.998f;

    /// <summary>Where the knee lies between a hip and an ankle. An ankle out of reach is moved to where the limb can be.</summary>
    public static Vector3 Knee(Vector3 hip, ref Vector3 ankle, float upper, float lower, Vector3 bend)
    {
        var along = (ankle - hip).Unit();
        float span = Math.Clamp(Vector3.Distance(hip, ankle), MathF.Abs(upper - lower) * 1.02f + 0.001f, (upper + lower) * FullReach);
        ankle = hip + along * span;

        float toKnee = (upper * upper - lower * lower + span * span) / (2 * span);
        return hip + along * toKnee + bend.Across(along).Unit() * MathF.Sqrt(MathF.Max(0, upper * upper - toKnee * toKnee));
    }

    /// <summary>The motion that takes a bone from where it rested to where it lies now, without twist.</summary>
    public static Matrix4x4 Carry(BoneLine rest, BoneLine now) =>
        Matrix4x4.CreateTranslation(-rest.From) * Matrix4x4.Transpose(Axes(rest)) * Axes(now) * Matrix4x4.CreateTranslation(now.From);

    static Matrix4x4 Axes(BoneLine bone)
    {
        var along = (bone.To - bone.From).Unit();
        var side = Vector3.Cross(bone.Bend, along);
        side = side.LengthSquared() < 1e-8f ? Shaping.Frame(along).Side : side.Unit();
        return Matrix4x4.Create(side.AsVector4(), Vector3.Cross(along, side).AsVector4(), along.AsVector4(), Vector4.UnitW);
    }
}
