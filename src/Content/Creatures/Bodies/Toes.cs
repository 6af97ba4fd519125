/*
 * Lays out one fan of toe tips in Tips, from which Chains makes the flesh and AddClaws the claws,
 * so that a change to the fan moves both together.
 */
namespace Zelko.Content;

/// <summary>The toes of a right foot, fanning out from a point over an angle, each with a claw.</summary>
public sealed record Toes(Vector3 From, float Length, float Spread, float Radius, float ClawLength, float Blend)
{
    /// <summary>
    /// Must be at least 2, since the fan divides by Count - 1.
    /// </summary>
    public int Count { get; init; } = 3;
    public Paint ClawPaint { get; init; } = Horny.Claw;

    public IEnumerable<Chain> Chains(int joint, int role) => Tips().Select(toe =>
    {
        // Set above the tip's 0.85 Radius, whatever the height of From, so that the toe arches.
        var knuckle = Vector3.Lerp(From, toe.Tip, 0.6f) with { Y = Radius * 1.15f };
        Ring[] rings =
        [
            new(From, Radius * 1.1f, Radius * 1.2f, Radius, joint),
            new(knuckle, Radius, Radius, Radius, joint),
            new(toe.Tip, Radius * 0.8f, Radius * 0.75f, Radius * 0.7f, joint),
        ];
        return new Chain(rings, steps: 2) { Blend = Blend, Role = role, Detail = 2.5f, Sided = true };
    });

    public void AddClaws(Sculpture model)
    {
        var up = Vector3.UnitY * Radius;
        foreach (var (tip, along) in Tips())
        {
            var reach = along * ClawLength;
            // Starts a little behind the toe's tip and ends at 0.85 - 0.75 = 0.1 Radius above zero
            // height.
            Vector3[] hook = [tip + up * 0.1f - along * Radius * 0.2f, tip + reach * 0.6f + up * 0.15f, tip + reach - up * 0.75f];
            model.Tube(hook, [Radius * 0.62f, Radius * 0.4f, 0], 4, [ClawPaint, ClawPaint, ClawPaint * 1.1f], caps: false);
        }
    }

    IEnumerable<(Vector3 Tip, Vector3 Along)> Tips()
    {
        for (int toe = 0; toe < Count; toe++)
        {
            // Three toes and a Spread of 1 give -0.5, 0 and 0.5; an even Count has no toe at 0,
            // and so no longer middle one.
            float angle = (toe / (Count - 1f) - 0.5f) * Spread;
            var along = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle));
            yield return ((From + along * Length * (angle == 0 ? 1.15f : 1)) with { Y = Radius * 0.85f }, along);
        }
    }
}
