using System.Diagnostics.CodeAnalysis;

namespace Zelko;

/// <summary>The questions that casts and trees keep asking about actors.</summary>
public static class ActorSenses
{
    /// <summary>The actor is there, alive, and not hidden by stealth.</summary>
    public static bool CanBeTargeted([NotNullWhen(true)] this CCharBase? actor) =>
        actor is { Alive: true, isDead: false, isStealth: false };

    public static Vector3 FlatDirectionTo(this CCharBase actor, Vector3 point) => Maths.Normal(Maths.Flat(point - actor.Pos));

    public static float FlatDistanceTo(this CCharBase actor, Vector3 point) => Maths.Flat(point - actor.Pos).Length();

    public static bool IsUnderground(this CCharMob mob) => mob.GetBone(kBonePart.Body).Position.Y < mob.Pos.Y;

    public static float MoveSpeed(this CCharBase actor) => Math.Max(actor.Property.GetValue(kProEnum.MoveSpeed), 0);

    /// <summary>Turns the actor about the vertical by a share, 0 to 1, of its angle to a point.</summary>
    public static void TurnToward(this CCharBase actor, Vector3 point, float share) =>
        actor.Dir2D = Bearing.Veer(actor.Dir2D, actor.FlatDirectionTo(point), share);
}
