namespace Zelko.Content;

/// <summary>The moves of all that walk.</summary>
public static class CommonMoves
{
    public static readonly Move Idle = new(6.4f, """
        NeckYaw .8:0 1.3:.34 2.3:.30 2.9:-.26 4.0:-.30 4.6:0
        HeadRoll 1.3:0 1.6:-.14 2.3:-.14 2.7:0
        NeckPitch 4.4:0 4.9:.22 5.5:.20 6.1:0
        HeadPitch 4.8:0 5.0:.10 5.15:.02 5.3:.10 5.8:0
        Jaw 3.0:0 3.3:.16 3.7:.14 4.0:0
        Frill 3.0:0 3.3:.22 3.8:.18 4.2:0
        """) { Loops = true };

    public static readonly Move Walk = new(1, "Frill 0:.45");

    public static readonly Move TurnLeft = new(1.2f) { StepsRound = true, Strides = 2, Loops = true };

    public static readonly Move Brake = new(0.7f, """
        Pitch 0:.05 .18:-.16o .70:0
        Z .18:-.12o .70:0
        Y .18:-.12o .70:0
        NeckPitch 0:.30 .18:-.20 .70:0
        TailPitch 0:.2 .20:-.35 .70:0
        Shake .30:0 .40:1.2 .65:0
        """) { Contact = 0.1f, Cues = Cue.Landing(0.1f) };

    // The game fades hurts in over 0.3 s, so they hold their peak that long.
    public static readonly Move HurtHead = new(0.6f, """
        HeadYaw .08:.60o .30:.45 .60:0
        HeadRoll .08:.35o .30:.25 .60:0
        NeckPitch .10:-.45o .30:-.35 .60:0
        NeckYaw .10:.50o .30:.35 .60:0
        Jaw .08:.6o .35:.5 .60:0
        Pitch .12:-.12o .30:-.09 .60:0
        Z .12:-.10o .30:-.08 .60:0
        """) { Cues = [Cue.Sound(0.02f, "Hurt")] };

    public static readonly Move Hurt = new(0.55f, """
        Pitch .08:-.16o .28:-.12 .55:0
        Yaw .08:.26o .28:.20 .55:0
        Roll .08:.18o .28:.12 .55:0
        Z .08:-.16o .28:-.13 .55:0
        Y .10:-.09o .28:-.08 .55:0
        NeckPitch .10:.25o .30:.20 .55:0
        NeckYaw .10:-.55o .30:-.42 .55:0
        Jaw .08:.55o .32:.5 .55:0
        TailYaw .10:-.65o .30:-.45 .55:0
        Frill .08:.6o .30:.5 .55:0
        """) { Cues = [Cue.Sound(0.02f, "Hurt")] };

    public static readonly Move HurtLeg = new(0.85f, """
        Y .10:-.16o .30:-.20 .62:-.03 .85:0
        Roll .10:.14o .30:.18 .62:0 .85:0
        X .10:-.05o .30:-.08 .85:0
        Pitch .12:.10o .30:.08 .62:-.03 .85:0
        HindLift .04:0 .14:.16o .36:.12 .56:0
        HindStep .04:0 .14:.12 .36:.10 .56:0
        NeckPitch .14:.30 .62:-.05 .85:0
        NeckYaw .14:-.45 .40:-.30 .85:0
        Jaw .10:.5o .40:.2 .70:0
        Arms .14:-.6 .62:0
        """) { Cues = [Cue.Sound(0.02f, "Hurt")] };

    public static readonly Move Death = new(1.45f, """
        Pitch .20:-.14o .45:.06 .95:0
        Yaw .20:.12 .95:.10
        Roll .20:-.10o .40:.06 .95:1.50i 1.06:1.42o 1.18:1.50i
        Z .20:-.10o .45:-.06
        X .40:0 .95:-.30i
        Lie .40:0 .95:1i
        NeckPitch .20:-.25o .50:.05 .95:-.10
        Jaw .20:.7o .95:.3 1.45:.22
        HindStep .10:0 .28:-.18
        HindLift .10:0 .19:.10 .28:0
        TailPitch .3:.2 1.2:0
        Frill .15:1o .5:1 1.2:0
        """) { Cues = [Cue.Sound(0.02f, "Death"), .. Cue.Fall(0.95f)] };

    /// <summary>A giant staggers aside, comes down like a tree, and bounces once.</summary>
    public static readonly Move GiantDeath = new(1.45f, """
        Pitch .12:-.14o .40:.04 .70:.10 1.04:0
        Yaw .14:.16o .42:.10 1.0:.06
        Roll .18:-.26o .32:-.20 .56:.10i .74:.46l .90:.96l 1.04:1.58l 1.15:1.30o 1.27:1.50i
        X .18:.20o .32:.18 .56:.06i .74:-.08l 1.04:-.42l
        Z .16:-.10o .45:-.04
        Y .40:-.04 .60:-.10 .80:-.08 1.04:0 1.15:.15o 1.27:0i
        Lie .36:0 .56:.12i .74:.36l .90:.66l 1.04:1l
        NeckPitch .14:-.40o .42:-.10 .80:-.35 1.06:.10i 1.17:-.25o 1.29:-.05i
        NeckYaw .16:.35o .42:.1 .80:.45 1.08:-.12i 1.2:0
        Jaw .14:.75o .50:.35 .90:.6 1.10:.2 1.45:.28
        HindStep .06:0 .26:.14
        HindLift .06:0 .18:.24 .32:0
        TailPitch .3:.3 .85:.55 1.14:0i 1.22:.14o 1.32:0i
        TailYaw .2:-.3 .8:.5 1.1:0
        Frill .15:1o .5:1 1.2:0
        Arms .15:-.6o .6:-.2 1.0:-.5 1.2:0
        """) { Cues = [Cue.Sound(0.02f, "Death"), .. Cue.Fall(1.04f)] };

    /// <summary>Blown off its feet. The game slides the body back for as long as this lasts, so it ends as the skid does.</summary>
    public static readonly Move ThrownDeath = new(0.9f, """
        Pitch .08:-.30o .26:-.75 .60:-.20i .70:-.06o .85:0
        Z .60:-.50l .90:-.65o
        Y .24:.40o .58:0i .68:.10o .78:0i
        Roll .10:.05 .60:-1.35i .70:-1.62o .85:-1.50
        Hang .02:0 .08:1
        Legs .14:.45 .55:.3
        Tuck .3:.2
        Lie .28:0 .60:1i
        NeckPitch .08:.40o .35:-.25 .60:-.40o .90:-.20
        Jaw .08:.8o .65:.5 .90:.25
        Arms .15:-1.2o .70:-.3
        TailPitch .15:.6 .60:.1 .90:0
        """) { Cues = [Cue.Sound(0.02f, "Death"), .. Cue.Fall(0.6f)] };

    /// <summary>Winds up, hops, and whirls all the way round so that the tail sweeps what stands before it.</summary>
    public static readonly Move Whirl = new(1.5f, """
        Yaw .42:-.30 .55:.10i 1.0:.12 1.5:0
        Spin .48:0 .79:3.14i 1.04:6.283o
        Y .40:-.14 .50:-.02i .74:.13o 1.0:-.02i 1.12:-.14o 1.5:0
        Hang .45:0 .52:1 .95:1 1.03:0
        Tuck .50:0 .74:.30 1.0:0
        Pitch .40:.06 .74:-.10 1.10:.06 1.5:0
        TailYaw .42:.75 .62:-.45 .78:-.10 1.08:.70o 1.5:0
        TailPitch .42:.25 .77:-.32 1.1:.10 1.5:0
        NeckYaw .42:-.35 .62:.55 1.0:.35 1.4:0
        Jaw .40:.3 .90:.4 1.3:0
        Arms .42:-.4 1.1:-.4 1.5:0
        """) { Contact = 0.76f, Cues = [Cue.Sound(0.1f, "Growl"), Cue.Sound(0.55f, "Swing"), .. Cue.Landing(1.03f)] };
}
