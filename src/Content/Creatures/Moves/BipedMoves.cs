namespace Zelko.Content;

/// <summary>The moves of those that run on two legs.</summary>
public static class BipedMoves
{
    public const float TakeOff = 0.33f, TouchDown = 0.84f;

    public static readonly Move Bite = new(0.95f, """
        Pitch .30:-.18 .48:.24i .60:.20 .95:0
        Z .30:-.12 .48:.26i .60:.22 .95:0
        Y .30:.02 .48:-.09i .95:0
        NeckPitch .30:-.34 .48:.36i .60:.28 .95:0
        HeadPitch .30:-.10 .48:-.04 .95:0
        Jaw .26:.62 .42:.72 .48:0i
        HeadYaw .49:0 .56:.20 .64:-.18 .75:0
        Arms .30:.5 .48:-.7 .95:0
        TailPitch .30:-.2 .50:.2 .95:0
        """) { Contact = 0.48f, Cues = [Cue.Sound(0.22f, "Attack")] };

    /// <summary>The bite of one so tall that it must stoop to its prey.</summary>
    public static readonly Move LowBite = new(1.05f, """
        Pitch .30:-.16 .52:.36i .66:.33 1.05:0
        Z .30:-.12 .52:.16i .66:.13 1.05:0
        Y .30:.02 .52:-.14i .66:-.13 1.05:0
        NeckPitch .30:-.34 .52:.55i .66:.48 1.05:0
        HeadPitch .30:-.10 .52:.12 .66:.12 1.05:0
        Jaw .26:.62 .46:.74 .52:0i
        HeadYaw .53:0 .61:.22 .70:-.20 .82:0
        Arms .30:.5 .52:-.7 1.05:0
        TailPitch .30:-.1 .54:-.25 1.05:0
        Frill .28:.8o .55:.8 1:0
        """) { Contact = 0.52f, Cues = [Cue.Sound(0.24f, "Attack")] };

    public static readonly Move Claw = new(1.05f, """
        Yaw .28:-.30 .46:.30i .62:.34 1.05:0
        Roll .28:-.12 .46:.08 1.05:0
        Pitch .28:-.22 .46:.14i .62:.12 1.05:0
        Z .28:-.06 .46:.18i .62:.16 1.05:0
        Arm .28:-1.5 .46:-.25i .62:0
        Arms .28:-.2 .46:-.4 .62:-.4 1.05:0
        ArmsOut .28:.4 .46:-.1i 1.05:0
        HeadYaw .28:.35 .46:-.15 1.05:0
        Jaw .25:.3 .55:.45 .90:0
        TailYaw .30:.4 .52:-.5 1.05:0
        """) { Contact = 0.46f, Cues = [Cue.Sound(0.12f, "Attack"), Cue.Sound(0.34f, "Swing")] };

    public static readonly Move Roar = new(2, """
        Y .36:-.10 .62:.02o 1.50:.01 2.0:0
        Z .36:-.06 .62:.06o 1.50:.06 2.0:0
        Pitch .36:.13 .62:-.20o 1.50:-.17 2.0:0
        NeckPitch .36:.34 .62:-.26o 1.50:-.22 2.0:0
        HeadPitch .36:.10 .62:-.12o 1.50:-.12 2.0:0
        Jaw .36:0 .60:.70o 1.50:.62 1.72:0
        TailPitch .36:-.25 .62:.40 1.50:.30 2.0:0
        Arms .36:-.3 .62:-.75 1.50:-.65 2.0:0
        ArmsOut .36:0 .62:.45 1.50:.40 2.0:0
        NeckYaw .62:0 .90:-.25 1.35:.25 1.8:0
        Shake .55:0 .70:1 1.40:1 1.60:0
        Frill .30:0 .60:1o 1.60:1 1.95:0
        """) { Contact = 0.62f, Cues = Cue.Roar(0.62f) };

    /// <summary>Lowers its head and scrapes the ground.</summary>
    public static readonly Move Ready = new(0.8f, """
        Y .25:-.12 .80:-.11
        Pitch .25:.12 .80:.14
        NeckPitch .25:.20 .80:.30
        TailPitch .30:.25 .80:.20
        Jaw .30:.25 .80:.2
        HindStep .20:0 .34:.16 .50:-.22 .62:.12 .78:-.20
        HindLift .20:0 .28:.12 .36:0 .50:0 .57:.10 .64:0
        Arms .25:-.5
        """) { Cues = [Cue.Sound(0.05f, "Growl")] };

    public static readonly Move Rush = new(1, """
        Pitch 0:.08
        NeckPitch 0:.16
        Jaw 0:.32
        Arms 0:-.55
        ArmsOut 0:.2
        """);

    public static readonly Move RoaringRun = new(1, """
        NeckPitch 0:-.3
        HeadPitch 0:-.1
        Jaw .15:.7 .8:.62 1:0
        Shake .15:1 .8:1 1:0
        """)
    {
        Strides = 2,
        Cues = [Cue.Sound(0.05f, "Roar")],
    };

    /// <summary>The game carries the body forward between <see cref="TakeOff"/> and <see cref="TouchDown"/>.</summary>
    public static readonly Move Leap = new(1.3f, """
        Y .28:-.26 .36:.02i .61:.70o .86:-.04i .97:-.26o 1.30:0
        Pitch .28:.16 .40:-.34 .62:-.05 .86:.06 .97:.16 1.30:0
        NeckPitch .28:.15 .40:.10 .80:.05 .97:.22 1.30:0
        Hang .35:0 .42:1 .78:1 .86:0
        Tuck .36:0 .60:.50 .84:.05
        Legs .36:0 .42:-.45 .62:.10 .82:.55 .86:0
        Arms .28:.6 .60:-1.0 .86:-.6 1.1:0
        ArmsOut .30:0 .60:.4 .97:0
        Jaw .30:0 .60:.55 .84:.5 .90:0i
        TailPitch .28:-.1 .42:-.30 .70:.30 .97:.40 1.30:0
        """) { Contact = 0.88f, Cues = [Cue.Sound(0.36f, "Attack"), .. Cue.Landing(0.88f)] };

    /// <summary>The game carries the body sideways all through it.</summary>
    public static readonly Move HopLeft = new(0.5f, """
        Y 0:-.10 .24:.34o .43:-.04i .50:-.14o
        Hang .05:1 .38:1 .44:0
        Tuck .24:.45 .43:0
        Roll .10:.32 .38:-.26 .50:-.08
        TailYaw .15:-.5 .45:.4
        HeadRoll .10:-.25 .38:.2 .50:0
        ArmsOut .2:.5 .5:0
        """) { Cues = [Cue.Sound(0.45f, "Step")] };

    /// <summary>Bounds into view and barks.</summary>
    public static readonly Move Entrance = new(1.5f, """
        Y .12:-.22 .32:.50o .52:-.02i .62:-.22o .90:0
        Hang .14:0 .20:1 .46:1 .53:0
        Tuck .16:0 .32:.5 .52:0
        Pitch .12:.14 .26:-.25 .62:.16 .86:-.20o 1.20:-.16 1.50:0
        NeckPitch .62:.25 .86:-.30o 1.20:-.22 1.50:0
        Jaw .66:0 .82:.7o 1.20:.6 1.36:0
        Shake .78:0 .88:1 1.15:1 1.30:0
        Arms .30:-.8 .62:.2 .86:-.7 1.5:0
        TailPitch .62:.4 1.5:0
        """) { Cues = [.. Cue.Landing(0.53f), Cue.Sound(0.72f, "Roar")] };

    public static readonly Move Spit = new(1.15f, """
        Pitch .38:-.20 .54:.14i .68:.10 1.15:0
        NeckPitch .38:-.45 .54:.34i .70:.26 1.15:0
        HeadPitch .38:.10 .54:-.12 .70:-.10 1.15:0
        Z .38:-.12 .54:.12i .68:.10 1.15:0
        Y .38:.02 .54:-.06 1.15:0
        Jaw .38:.12 .50:.75i .70:.65 .90:0
        Frill .26:1o .85:1 1.15:0
        Swell .38:1 .50:1 .60:0
        Arms .38:.5 .54:-.5 1.15:0
        TailPitch .38:-.2 .54:.25 1.15:0
        """) { Contact = 0.54f, Cues = [Cue.Sound(0.08f, "Attack"), Cue.Sound(0.5f, "Spit")] };

    /// <summary>Gulps, and spews a fountain into the air.</summary>
    public static readonly Move Spray = new(1.6f, """
        Y .45:-.16 .70:.02o 1.20:0
        Pitch .45:.24 .70:-.36o 1.15:-.30 1.60:0
        NeckPitch .45:.45 .70:-.40o 1.15:-.35 1.60:0
        HeadPitch .45:.20 .70:-.75o 1.15:-.70 1.60:0
        Jaw .50:0 .68:.8i 1.10:.7 1.30:0
        Swell .20:.7 .30:.3 .48:1.2 .66:1.2 .78:0
        Frill .30:.3 .68:1o 1.25:1 1.60:0
        Shake .66:0 .76:1 1.10:1 1.25:0
        ArmsOut .50:0 .70:.5 1.5:0
        TailPitch .45:.1 .70:.5 1.6:0
        """) { Contact = 0.7f, Cues = [Cue.Sound(0.1f, "Attack"), Cue.Sound(0.66f, "Spit")] };

    /// <summary>Cocks a leg and fouls the ground.</summary>
    public static readonly Move MarkGround = new(1.8f, """
        X .35:.12 1.40:.12 1.80:0
        Roll .35:-.30 1.40:-.32 1.80:0
        Y .35:-.08 1.40:-.08 1.80:0
        TailPitch .40:.9 1.35:1.0 1.80:0
        HindLift .20:0 .50:.45 1.30:.48 1.60:0
        HindStep .20:0 .50:-.22 1.30:-.22 1.60:0
        NeckYaw .50:-.7 1.30:-.6 1.80:0
        Shake .9:0 1.1:.8 1.3:0
        Frill .5:.4 1.3:.4 1.7:0
        """) { Contact = 0.9f, Cues = [Cue.Sound(0.3f, "Growl"), Cue.Effect<iPee>(0.6f, PrefabPath.dilophosaurus_pee)] };

    /// <summary>Rears up and hammers its skull into the ground.</summary>
    public static readonly Move HeadSlam = new(1.6f, """
        Pitch .50:-.42 .60:-.44 .78:.48i .88:.42o 1.05:.44 1.60:0
        NeckPitch .50:-.40 .60:-.42 .78:.72i .88:.62o 1.05:.66 1.60:0
        HeadPitch .50:-.30 .78:.12i 1.05:.10 1.60:0
        Y .50:.02 .60:.02 .78:-.16i 1.05:-.15 1.60:0
        Z .55:-.14 .78:.10i 1.60:0
        Jaw .30:.6 .62:.6 .76:0i
        TailPitch .55:.55 .82:-.35 1.60:0
        Shake 1.05:0 1.20:1.4 1.50:0
        Arms .55:-.7 .80:.4 1.6:0
        """) { Contact = 0.78f, Cues = [Cue.Sound(0.25f, "Attack"), .. Cue.Slam(0.78f)] };

    /// <summary>Tears a rock out of the ground with its jaws and flings it.</summary>
    public static readonly Move JawThrow = new(1.9f, """
        Pitch .42:.42 .75:.44 1.02:.10 1.16:-.34o 1.35:-.28 1.90:0
        NeckPitch .42:.66 .75:.70 1.02:.35 1.16:-.35o 1.35:-.28 1.90:0
        HeadPitch .42:.25 .75:.25 1.16:-.30o 1.90:0
        Y .42:-.15 .80:-.16 1.16:.01 1.90:0
        NeckYaw .75:0 1.0:-.6 1.16:.25i 1.90:0
        Jaw .30:.55 .50:.25i 1.08:.25 1.16:.75o 1.60:0
        Shake .48:0 .58:1.6 .80:0
        TailPitch .45:-.3 1.2:.4 1.9:0
        """) { Contact = 1.14f, Cues = TearAndThrow(0.5f, 1) };

    /// <summary>Raises both fists and brings them down.</summary>
    public static readonly Move FistSlam = new(1.6f, """
        Pitch .50:-.55 .62:-.58 .78:.26i .88:.22o 1.05:.23 1.60:0
        Arms .50:-1.5 .62:-1.6 .78:-.45i 1.05:-.42 1.60:0
        ArmsOut .35:.7 .62:.6 .78:-.12 1.60:0
        Y .50:.02 .62:.02 .78:-.13i 1.05:-.12 1.60:0
        Z .55:-.14 .78:.16i 1.60:0
        NeckPitch .55:-.1 .80:.15 1.6:0
        Jaw .30:.6 .85:.5 1.2:0
        TailPitch .55:.7 .82:-.2 1.60:0
        """) { Contact = 0.78f, Cues = [Cue.Sound(0.25f, "Attack"), .. Cue.Slam(0.78f)] };

    /// <summary>Scoops a rock out of the ground with both hands and heaves it.</summary>
    public static readonly Move Heave = new(1.8f, """
        Pitch .40:.22 .72:.24 1.05:-.48o 1.25:-.40 1.80:0
        Y .40:-.13 .72:-.16 1.05:.02 1.80:0
        Z .40:.10 .72:-.08 1.05:.10 1.80:0
        Arms .25:-.9 .45:-.4i .72:-.25 1.05:-1.45o 1.25:-1.4 1.80:0
        ArmsOut .25:.4 .45:-.1 1.05:0 1.25:.4 1.8:0
        NeckPitch .45:.3 1.05:-.1 1.8:0
        Jaw .80:0 1.0:.6 1.45:0
        Shake .45:0 .55:1.2 .75:0
        TailPitch .45:-.1 1.1:.6 1.8:0
        """) { Contact = 1, Cues = TearAndThrow(0.45f, 0.85f) };

    static Cue[] TearAndThrow(float tear, float cry) =>
        [Cue.Sound(tear, "Dig"), Cue.Effect<iThrowStone>(tear, PrefabPath.throw_rock), Cue.Sound(cry, "Attack")];
}
