/*
 * Adds a body's constant small motions to the channels, on top of the values read from the move.
 * PoseBody first sets now and phase, then calls AddUndertone and AddShake, and turns the channels
 * into joint turns after that. AddUndertone runs one branch, chosen by carriage and then by how
 * the body steps. Motion tied to steps follows phase; the rest follows now.Wave.
 */
using static Zelko.Content.Channel;
using static Zelko.Content.Shaping;

namespace Zelko.Content;

// What a body does beneath every move: it breathes, sways with its steps, or rides the air.
public sealed partial class Poser
{
    void AddUndertone()
    {
        // This comes before the branches because WingBeat and AddFlight scale by 1 - now[Fists]:
        // at 1 the wings stop beating and bear weight in WalkOnWings.
        if (body.Carriage == Carriage.WingWalker && !move.Aloft && !move.Uses(Fists))
            now[Fists] = 1;

        // A moving flyer and a turning body also have a Gait, so both are tested before the check
        // for one, or they would stride.
        if (body.Carriage == Carriage.Grub)
            AddBobbing();
        else if (IsFlying)
            AddFlight();
        else if (move.StepsRound)
            AddTurning();
        else if (Gait != null)
            AddStriding();
        else
            AddBreathing();
    }

    void AddBreathing()
    {
        float breath = now.Wave(0.35f) * Alive;
        now[Y] += 0.008f * (breath - Alive);
        now[NeckPitch] += 0.03f * breath;
        now[HeadPitch] -= 0.02f * breath;
        now[TailYaw] += 0.22f * now.Wave(0.16f) * Alive;
    }

    void AddStriding()
    {
        float bounce = phase * 2;
        // The constant part outweighs the wave: at Haste 1 the height runs from -0.075 to -0.015
        // hip heights, so the hips stay below rest and the legs keep some bend.
        now[Y] += (0.01f + 0.02f * Haste) * Wave(bounce + 0.1f) - 0.015f - 0.03f * Haste;
        now[X] += (IsBiped ? 0.035f * (1 - Haste) : 0.015f) * Wave(phase + 0.05f);
        now[Roll] += (IsBiped ? 0.045f : 0.03f) * Wave(phase + 0.05f);
        now[Yaw] += (IsBiped ? 0.07f : 0.03f) * Wave(phase + 0.3f);
        now[Pitch] += Haste * (IsBiped ? 0.06f : 0.03f * Wave(bounce + 0.2f));
        now[NeckPitch] += 0.05f * Wave(bounce + 0.35f) + (IsBiped ? 0.34f : 0.05f) * Haste;
        now[HeadPitch] -= 0.04f * Wave(bounce + 0.25f);
        // Reads the yaw after the stride has been added to it, so the neck takes back half of the
        // total.
        now[NeckYaw] -= now[Yaw] * 0.5f;
        now[TailYaw] += 0.16f * Wave(phase + 0.55f);
        now[TailPitch] += 0.04f * Wave(bounce);
        now[Jaw] += IsBiped ? 0.08f * Haste : 0;
    }

    /// <summary>The head leads into a turn and the tail curls after it.</summary>
    void AddTurning()
    {
        now[Y] += 0.012f * Wave(phase * 2) - 0.03f;
        now[X] += 0.015f * Wave(phase);
        now[Roll] += 0.035f * Wave(phase);
        now[Yaw] += move.Side * 0.06f * Wave(phase * 2 + 0.1f);
        now[NeckYaw] += move.Side * 0.4f;
        now[HeadYaw] += move.Side * 0.1f;
        now[TailYaw] -= move.Side * 0.42f;
    }

    void AddFlight()
    {
        float airborne = (1 - now[Fists]) * Alive;
        now[Pitch] -= 0.12f * airborne;
        now[NeckPitch] += 0.1f * airborne;
        now[Y] -= 0.06f * WingBeat(0);
        if (body.Carriage != Carriage.WingWalker)
            return;

        // It stretches its long neck out ahead, and keeps high enough for its wings to clear the ground.
        now[Pitch] += 0.2f * airborne;
        now[NeckPitch] += 0.6f * airborne;
        now[HeadPitch] -= 0.2f * airborne;
        now[Y] += 0.42f * airborne;
        // Set, not added: FootOf takes Hang as the share by which feet leave their steps and go
        // with the body.
        now[Hang] = 1 - now[Fists];
    }

    void AddBobbing()
    {
        now[Y] += 0.07f * now.Wave(1) + 0.03f * now.Wave(2.5f);
        now[X] += 0.08f * now.Wave(0.5f);
        now[Roll] += 0.16f * now.Wave(0.5f, 0.2f) + 0.05f * now.Wave(2);
        now[Pitch] += 0.09f * now.Wave(1, 0.3f);
        now[TailPitch] += 0.25f * now.Wave(1, 0.55f);
    }

    void AddShake()
    {
        now[HeadYaw] += 0.07f * now[Shake] * now.Wave(7.5f);
        now[HeadRoll] += 0.05f * now[Shake] * now.Wave(7.5f, 0.25f);
        now[Roll] += 0.02f * now[Shake] * now.Wave(7.5f);
        now[TailYaw] += 0.15f * now[Shake] * now.Wave(3.7f);
    }
}
