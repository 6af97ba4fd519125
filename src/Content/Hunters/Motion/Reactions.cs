using static Zelko.Content.Shaping;

namespace Zelko.Content;

/// <summary>What befalls a hunter: blows, stupor, death, and the end of a hunt.</summary>
static class Reactions
{
    public static Posture Flinch(Stances stances, float moment)
    {
        var struck = stances.Ready.Nudged(new(-0.34f, 0.2f, 0.12f), new(-0.3f, -0.35f, 0.2f), new(0, -0.03f, -0.1f), new(-0.35f, -0.3f, 0));
        return Posture.Through(moment, (0, stances.Ready), (0.22f, struck), (1, stances.Ready));
    }

    /// <summary>Thrown off the feet forward (1) or backward (-1), to land in a crouch and rise again.</summary>
    public static Posture Thrown(Stances stances, Posture start, float way, float moment)
    {
        var flung = start.Nudged(new(-0.4f * way, -0.2f, 0), new(-0.4f * way, 0, 0), new(0, 0.05f, -0.04f), new(-0.5f, -0.6f, 0)) with
        {
            Shift = new(0, 0.12f, 0.1f * way),
            Tumble = new(0.65f * way, 0, 0.1f),
            Airborne = 1,
            LeftFoot = new(new(-0.2f, 0.25f, 0.1f - 0.2f * way), 0.5f),
            RightFoot = new(new(0.2f, 0.1f, -0.15f * way), 0.6f),
        };
        var caught = start.Toward(stances.Slumped, 0.7f) with
        {
            Shift = new(0, -0.3f * (1 - start.Airborne), 0),
            Gaze = new(0.2f, 0, 0),
            Airborne = start.Airborne,
            LeftFoot = start.LeftFoot,
            RightFoot = start.RightFoot,
        };
        return Posture.Through(moment, (0, start), (0.2f, flung), (0.55f, caught), (1, start));
    }

    public static Posture Reel(Stances stances, float cycle)
    {
        var (across, along) = (Wave(cycle), Wave(cycle + 0.25f));
        var slumped = stances.Slumped with { Shift = stances.Slumped.Shift + new Vector3(0.06f * across, 0, 0.04f * along) };
        return slumped.Nudged(new(0.1f * along - 0.1f, 0, -0.16f * across), new(0.2f * along - 0.2f, 0.3f * across, -0.35f * across));
    }

    /// <summary>Reels back, sinks to the knees and falls on the face, the weapon flung out before the head.</summary>
    public static Posture Die(Stances stances, float moment)
    {
        var struck = Flinch(stances, 0.22f) with { Shift = new(0, -0.06f, -0.1f), Gaze = new(-0.6f, 0, 0.2f) };
        var kneeling = stances.Slumped with
        {
            Shift = new(0, -0.47f, 0.05f),
            LeftFoot = new(new(-0.15f, 0, -0.3f), 1.3f),
            RightFoot = new(new(0.17f, 0, -0.33f), 1.3f),
        };
        var fallen = new Posture
        {
            Shift = new(0, -0.81f, 0.4f),
            Tumble = new(1.5f, 0, 0),
            Gaze = new(0.1f, 1.1f, 0),
            Grip = new(0.22f, 1.88f, 0.13f),
            Aim = stances.IsMelee ? new(-0.9f, MathF.PI / 2, 0) : new(-0.1f, -MathF.PI / 2, 0),
            LeftFoot = new(new(-0.26f, 0, -0.6f), 2.3f, 0.2f),
            RightFoot = new(new(0.2f, 0, -0.62f), 2.3f, -0.2f),
        };
        var bounced = fallen with { Shift = fallen.Shift + Vector3.UnitY * 0.04f, Chest = new(-0.12f, 0, 0) };
        var now = Posture.Through(
            moment, (0, stances.Ready), (0.13f, struck), (0.42f, kneeling), (0.5f, kneeling),
            (0.78f, fallen), (0.87f, bounced), (1, fallen));

        // The hips topple over the knees in an arc.
        return now with { Shift = now.Shift + new Vector3(0, 0.11f, 0.1f) * Bell(moment, 0.65f, 0.085f) };
    }

    /// <summary>Goes limp in the jetpack's straps.</summary>
    public static Posture DieAloft(Stances stances, float moment)
    {
        var struck = stances.Hovering.Nudged(new(-0.4f, 0, 0), new(-0.6f, 0, 0), aim: new(-0.6f, -0.4f, 0)) with
            { Tumble = new(-0.4f, 0, 0) };
        var limp = stances.Slumped with
        {
            Shift = new(0, 0.03f, 0),
            Tumble = new(0.55f, 0, 0.15f),
            Airborne = 1,
            Grip = new(0.12f, 1.02f, 0.55f),
            LeftFoot = new(new(-0.12f, 0.08f, 0.4f), 0.5f),
            RightFoot = new(new(0.12f, 0.04f, 0.3f), 0.6f),
        };
        return Posture.Through(moment, (0, stances.Hovering), (0.2f, struck), (0.8f, limp), (1, limp));
    }

    /// <summary>A leap with the weapon thrust up, and a second thrust after landing.</summary>
    public static Posture Cheer(Stances stances, float moment)
    {
        var (easy, raised) = (stances.AtEase, stances.Raised);
        var crouched = easy.Nudged(chest: new(0.35f, 0, 0), grip: new(0, 0, 0.08f)) with { Shift = new(0, -0.24f, -0.06f) };
        var aloft = raised with
            { Shift = new(0, 0.3f, 0), LeftFoot = Lifted(easy.LeftFoot, 0.5f), RightFoot = Lifted(easy.RightFoot, 0.32f) };
        var landed = raised.Nudged(chest: new(0.2f, 0, 0), grip: new(0, -0.25f, 0), aim: new(0.35f, 0, 0)) with
            { Shift = crouched.Shift / 2 };
        return Posture.Through(
            moment, (0, easy), (0.13f, crouched), (0.29f, aloft), (0.45f, landed), (0.6f, raised), (0.8f, raised), (1, easy));

        static Foothold Lifted(Foothold foot, float height) => foot with { Place = foot.Place + Vector3.UnitY * height, Heel = 0.7f };
    }

    public static Posture StandProud(Stances stances, float cycle) =>
        Travel.Breathe(stances.AtEase, 2 * cycle).Nudged(gaze: new(-0.06f, 0.35f * Wave(cycle), 0));

    /// <summary>Looks to the sky, and drops to one knee.</summary>
    public static Posture Despair(Stances stances, float moment)
    {
        var sighing = stances.Slumped with { Chest = new(-0.1f, 0, 0), Gaze = new(-0.5f, 0, 0), Shift = new(0, -0.05f, 0) };
        return Posture.Through(moment, (0, stances.Ready), (0.3f, sighing), (0.75f, Mourn(stances, 0)), (1, Mourn(stances, 0)));
    }

    public static Posture Mourn(Stances stances, float cycle)
    {
        var kneeling = stances.Slumped with
        {
            Shift = new(0, -0.46f, -0.12f),
            Grip = stances.Slumped.Grip + new Vector3(0, 0.14f, 0.08f),
            RightFoot = new(new(0.16f, 0, -0.5f), 1.25f, 0.1f),
        };
        return Travel.Breathe(kneeling, cycle).Nudged(gaze: new(0, 0.25f * Wave(cycle), 0));
    }
}
