namespace Zelko.Content;

/// <summary>The moves of those that walk on four legs.</summary>
public static class QuadrupedMoves
{
    public static readonly Move Toss = new(1, """
        NeckPitch .34:.30 .52:-.36i .66:-.28 1:0
        HeadPitch .34:.22 .52:-.26i 1:0
        Z .34:-.14 .52:.24i .66:.18 1:0
        Y .34:-.05 .52:-.05 1:0
        Pitch .34:.05 .52:-.08 1:0
        TailYaw .34:-.5 .56:.6 1:0
        HeadRoll .34:-.1 .54:.3 1:0
        Jaw .40:0 .55:.3 .85:0
        """) { Contact = 0.52f, Cues = [Cue.Sound(0.25f, "Attack")] };

    public static readonly Move Roar = new(1.9f, """
        NeckPitch .34:.25 .60:-.42o 1.40:-.36 1.9:0
        HeadPitch .34:.15 .60:-.30 1.40:-.30 1.9:0
        Pitch .34:.05 .60:-.06o 1.40:-.05 1.9:0
        Y .34:-.08 .60:-.05o 1.40:-.05 1.9:0
        Jaw .34:0 .58:.55o 1.40:.50 1.60:0
        TailPitch .60:.45 1.40:.35 1.9:0
        Shake .55:0 .68:.8 1.30:.8 1.50:0
        ForeLift .30:0 .46:.22 .60:0i
        ForeStep .30:0 .46:.10 .60:0
        NeckYaw .6:0 .9:-.25 1.3:.25 1.8:0
        """) { Contact = 0.6f, Cues = Cue.Roar(0.6f) };

    /// <summary>Lowers its head and paws the ground.</summary>
    public static readonly Move Ready = new(0.8f, """
        Y .25:-.07 .80:-.05
        Z .25:-.10 .80:-.12
        Pitch .25:.05 .80:.06
        NeckPitch .25:.18 .80:.22
        HeadPitch .25:.12 .80:.14
        ForeStep .20:0 .34:.20 .50:-.26 .62:.16 .78:-.22
        ForeLift .20:0 .28:.16 .36:0 .50:0 .57:.14 .64:0
        TailPitch .30:.30 .80:.25
        """) { Cues = [Cue.Sound(0.05f, "Growl"), Cue.Effect<iSighEffect>(0.25f, PrefabPath.sigh)] };

    /// <summary>Throws its head back and fills its lungs, and ends in the pose of <see cref="BreatheFire"/>.</summary>
    public static readonly Move Inhale = new(0.8f, """
        Pitch .45:-.16 .62:-.18 .80:-.04i
        Z .45:-.22 .62:-.24 .80:.06i
        NeckPitch .45:-.60 .62:-.66 .80:-.25i
        HeadPitch .45:-.30 .62:-.30 .80:.12i
        Jaw .30:.25 .62:.10 .80:.6
        TailPitch .45:.5 .80:.35
        """) { Cues = [Cue.Sound(0.05f, "Growl"), Cue.Sound(0.65f, "Roar")] };

    // The cue comes two slow frames late in each round, or the fire would begin once more as the clip ends.
    public static readonly Move BreatheFire = new(0.5f, """
        Pitch 0:-.04
        Z 0:.06
        NeckPitch 0:-.25
        HeadPitch 0:.12
        NeckYaw .125:.1 .375:-.1 .5:0
        Jaw 0:.6
        Shake 0:.6
        TailPitch 0:.35
        """) { Loops = true, Cues = [Cue.Effect<iRoar>(0.13f, PrefabPath.stegosaurus_breath)] };

    public static readonly Move Rush = new(1, """
        Pitch 0:.04
        NeckPitch 0:.18
        HeadPitch 0:.16
        TailPitch 0:.25
        """);

    /// <summary>Rises on its hind legs and comes down with all its weight.</summary>
    public static readonly Move Stomp = new(1.5f, """
        Pitch .15:.05 .55:-.62 .66:-.66 .84:.06i .94:.02o 1.50:0
        Rear .15:0 .28:1 .74:1 .84:0i
        Tuck .25:0 .55:.5 .82:0
        Y .15:-.08 .55:-.03 .84:-.12i 1.05:-.10 1.50:0
        Z .55:-.14 .84:.04i 1.50:0
        NeckPitch .55:-.15 .90:.18 1.50:0
        Legs .55:.2 .82:0
        Jaw .30:0 .50:.5 .84:0
        TailPitch .55:1.1 .90:.2 1.50:0
        """) { Contact = 0.84f, Cues = [Cue.Sound(0.3f, "Attack"), .. Cue.Slam(0.84f)] };

    /// <summary>The death of one too broad to lie on its side: its legs give way.</summary>
    public static readonly Move Collapse = new(1.4f, """
        Pitch .07:-.22o .42:0i
        Yaw .07:.20o .42:0
        Roll .07:-.18o .30:.16 .42:.14
        Lie .06:0 .42:1i
        Y .42:0 .51:.07o .61:0i
        NeckPitch .07:-.48o .34:-.36 .52:0i
        NeckYaw .07:.30o .60:-.45
        HeadRoll .07:.3o .30:.2 .60:.55
        Jaw .07:.7o .45:.4 1.0:.25
        TailPitch .10:.7 .40:.7 .62:0i
        TailYaw .10:-.4o .7:.5
        """) { Cues = [Cue.Sound(0.02f, "Death"), .. Cue.Fall(0.42f)] };

    /// <summary>Blown off its feet, it rolls once over and lands on its belly.</summary>
    public static readonly Move Overturn = new(0.9f, """
        Y .32:.85o .64:0i .74:.12o .84:0i
        Pitch .20:-.35o .64:0
        Roll .64:-6.42l
        Hang .08:1
        Tuck .3:.3
        Lie .40:0 .66:1i
        Jaw .08:.7o .90:.25
        HeadRoll .5:0 .8:-.55
        NeckYaw .5:0 .8:.45
        TailYaw .3:.6 .8:-.5
        """) { Cues = [Cue.Sound(0.02f, "Death"), .. Cue.Fall(0.64f)] };

    public static readonly Move Curl = new(0.75f, """
        Curl .12:-.05 .60:1.05 .75:1
        Y .14:-.08o .30:0
        """) { Cues = [Cue.Sound(0.02f, "Hurt"), Cue.Effect<iRecoverSkill>(0.55f, PrefabPath.walk_dust)] };

    public static readonly Move Rock = new(1.6f, """
        Curl 0:1
        Tumble .4:.14 1.2:-.14 1.6:0
        """) { Loops = true };

    public static readonly Move Uncurl = new(0.9f, """
        Curl 0:1 .10:1.04 .55:0
        Y .50:0 .62:-.12o .90:0
        Shake .55:0 .65:1.2 .85:0
        """)
    {
        Cues = [Cue.Effect<iRecoverSkillRevive>(0.1f, PrefabPath.ballstate3), Cue.Sound(0.5f, "Growl")],
    };

    /// <summary>The blow makes the ball hop and spring open.</summary>
    public static readonly Move CurledDeath = new(1.3f, """
        Curl 0:1 .34:0l
        Y .08:.20o .30:0i .45:0 .55:.10o .66:0i
        Roll .45:.14
        Lie .06:0 .45:1i
        Hang 0:1
        Jaw .15:.7 1.0:.25
        HeadRoll .50:.55
        TailPitch .10:.8 .34:.8 .55:0i
        TailYaw .50:.5
        """)
    {
        Cues = [Cue.Effect<iRecoverSkillDeath>(0.02f, PrefabPath.ballstate2), Cue.Sound(0.05f, "Death"), .. Cue.Fall(0.45f)],
    };

    public static readonly Move DigIn = new(1.4f, """
        Pitch .25:.16 .60:.34 1.30:.55
        NeckPitch .25:.25 .65:.20
        Y .25:-.10 .60:-.22 1.30:-3.0i
        Z .60:.12 1.30:.45
        Dig .15:0 .25:1 1.05:1 1.25:0
        Hang .60:0 .85:1
        Tuck .60:0 1.0:.4
        TailPitch .5:.35 1.0:-.2 1.30:-.9
        TailYaw .25:0 .42:.25 .58:-.25 .75:.25 .92:-.25 1.1:0
        Mound .25:0 .80:1.1 1.4:1
        """) { Cues = [Cue.Sound(0.2f, "Dig"), Cue.Effect<iDigSkill>(0.25f, PrefabPath.dig_attack01)] };

    /// <summary>Only its mound is seen, and nothing of it can be hit.</summary>
    public static readonly Move Burrow = new(0.6f, """
        Y 0:-2.4
        Hang 0:1
        Mound 0:1 .15:.9 .30:1.05 .45:.92 .60:1
        Shake 0:1
        """)
    {
        Loops = true,
        Cues = [Cue.Sound(0.02f, "Dig"), Cue.Effect<iDigSkill>(0.02f, PrefabPath.dig_attack02)],
    };

    public static readonly Move BurstOut = new(1.5f, """
        Y 0:-3.0 .16:-2.9 .36:-.20o .54:.55o .78:0i .90:-.20o 1.20:0
        Pitch 0:-.5 .16:-.6 .36:-.85 .54:-.50 .78:.04 .90:.08 1.50:0
        Z 0:-.2 .54:.10 .78:0
        Hang 0:1 .66:1 .78:0
        Tuck 0:.5 .54:.3 .78:0
        NeckPitch 0:-.1 .54:-.25 .90:.25 1.20:0
        Jaw .30:.7 .70:.6 .85:0
        Shake .90:0 1.0:1.6 1.25:1.2 1.40:0
        TailPitch 0:-.2 .54:.3 .90:.35 1.50:0
        Mound 0:1 .30:1.35 .60:1.1 1.0:0
        """) { Contact = 0.3f, Cues = [.. Cue.Slam(0.3f), Cue.Sound(0.35f, "Attack"), .. Cue.Landing(0.78f)] };
}
