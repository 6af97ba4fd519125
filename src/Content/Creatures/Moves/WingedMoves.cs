namespace Zelko.Content;

/// <summary>The moves of flyers and of the hovering grubs.</summary>
public static class WingedMoves
{
    /// <summary>The game turns and carries a diving body, so this only makes it sleek and brings it down to a hunter's height.</summary>
    const string Stoop = """
        Still 0:1
        Fold 0:.3 .15:1 .80:.95 1:.5
        Wings 0:.7 .15:.30
        Pitch 0:-.2 .15:.35 .70:.25 1:-.2
        Y 0:.1 .45:-.35 .75:-.6 1:-.3
        NeckPitch .15:-.15
        Jaw .15:0 .40:.55 .80:.5 .90:0i
        """;

    public static readonly Move Hover = new(4, """
        Pitch 0:-.38
        NeckPitch 0:.3
        TailPitch 0:-.2
        NeckYaw .6:0 1.0:.35 1.8:.3 2.4:-.3 3.2:-.3 3.8:0
        """) { Loops = true, Aloft = true };

    public static readonly Move Fly = new(4 / 3f) { Loops = true, Aloft = true, Cues = [Cue.Sound(0.3f, "Wing")] };

    public static readonly Move Glide = new(4, """
        Still 0:1 2.5:1 2.8:0 3.6:0 4:1
        Wings 0:.06 1.3:.16 2.6:.06
        Roll 0:-.10 2:.10 4:-.10
        """) { Loops = true, Aloft = true };

    public static readonly Move Peck = new(0.9f, """
        Pitch .30:-.40 .50:.38i .90:0
        Z .30:-.10 .50:.36i .90:0
        NeckPitch .30:-.3 .50:.35i .90:0
        HeadPitch .50:.3i .90:0
        Jaw .30:.55 .50:0i
        """) { Contact = 0.5f, Aloft = true, Cues = [Cue.Sound(0.22f, "Attack")] };

    public static readonly Move Scream = new(1.9f, """
        NeckPitch .32:.30 .55:-.45o 1.40:-.4 1.9:0
        Pitch .32:.05 .55:-.55 1.40:-.50 1.9:0
        HeadPitch .32:0 .55:-.3 1.4:-.3 1.9:0
        Jaw .32:0 .53:.65o 1.40:.6 1.60:0
        Shake .50:0 .62:1 1.35:1 1.50:0
        Wings .32:-.1 .55:.35 1.40:.30 1.9:0
        Still .4:0 .55:.7 1.3:.7 1.6:0
        """) { Contact = 0.55f, Aloft = true, Cues = Cue.Roar(0.55f) };

    /// <summary>Rears up with its wings high: the warning before a dive.</summary>
    public static readonly Move RearUp = new(0.7f, """
        Pitch .40:-.60 .70:-.45
        Y .45:.18
        Z .45:-.15
        Still .25:1
        Wings .15:-.3 .45:.85 .70:.90
        NeckPitch .40:.35
        Jaw .20:0 .35:.6 .70:.3
        """) { Aloft = true, Cues = [Cue.Sound(0.15f, "Attack")] };

    public static readonly Move Dive = new(1, $"""
        {Stoop}
        Roll .5:.12 1:0
        """) { Aloft = true };

    public static readonly Move Corkscrew = new(1, $"""
        {Stoop}
        Roll .10:0 .90:12.566
        Y .3:.2 .8:.2 1:0
        """) { Aloft = true };

    public static readonly Move PullUp = new(0.8f, """
        Pitch 0:-.2 .25:-.65o .80:0
        Y 0:-.3 .80:0
        Still 0:1 .5:1 .8:0
        Fold 0:.5 .15:0o
        Wings 0:.3 .15:.8 .35:-.55i .60:.4 .80:0
        """) { Aloft = true, Cues = [Cue.Sound(0.25f, "Wing")] };

    /// <summary>Claps both wings forward.</summary>
    public static readonly Move Gust = new(1.4f, """
        Pitch .50:-.75 .72:-1.0i .90:-.90 1.40:0
        Z .50:.05 .80:-.25o 1.40:0
        Y .50:.10 .80:.20o 1.40:0
        Still .25:1 1.05:1 1.40:0
        Wings .50:1.0 .56:1.05 .72:-.85i .92:-.75 1.40:0
        NeckPitch .50:.35 .80:.55 1.40:0
        Jaw .50:.1 .70:.55 1.10:0
        """) { Contact = 0.7f, Aloft = true, Cues = [Cue.Sound(0.2f, "Attack"), Cue.Sound(0.6f, "Swing")] };

    public static readonly Move Hurt = new(0.5f, """
        Pitch .08:-.55o .28:-.45 .50:0
        Roll .08:.45o .28:.35 .50:0
        Z .08:-.18o .28:-.15 .50:0
        Y .25:-.10 .50:0
        Still 0:1 .4:1 .5:0
        Wings .08:.7o .25:.6 .40:-.2 .50:0
        NeckYaw .09:-.5o .30:-.4 .50:0
        Jaw .07:.55o .30:.5 .50:0
        """) { Aloft = true, Cues = [Cue.Sound(0.02f, "Hurt")] };

    /// <summary>Tumbles once over while the game lets it drop, and is flat on its belly when a fall from its usual height ends.</summary>
    public static readonly Move Fall = new(1.4f, """
        Pitch .08:-.7o .18:-.6 .42:.5 .68:.05 .82:0
        Roll .06:.4o .55:5.3l .74:6.283o
        Y .08:.10o .74:0 .82:.06o .90:0i
        Lie .28:0 .74:1i
        Still .05:1
        Wings .08:.9o .45:1.0 .68:.75 .85:-.13i
        Fold .20:.6 .82:.3
        Jaw .07:.7 1.1:.2
        NeckYaw .07:.5o .25:0 .67:0 .95:.6
        HeadPitch .07:-.6o .25:0 .50:0 .78:-.8
        HeadRoll .67:0 .95:.9
        """) { Aloft = true, Cues = [Cue.Sound(0.02f, "Death"), .. Cue.Fall(0.74f)] };

    /// <summary>The fall of one with legs, which ends on its side.</summary>
    public static readonly Move Crash = new(1.5f, """
        Pitch .08:-.7o .18:-.6 .46:.4 .74:0
        Roll .08:-.4o .30:.05 .50:.50i .63:1.05l .74:1.56l .85:1.30o .97:1.50i
        Y .74:0 .85:.15o .97:0i
        Lie .27:0 .50:.36i .63:.70l .74:1l
        Still .08:1
        Wings .10:.9 .28:-.4 .44:.5 .70:0
        Jaw .07:.7 1.4:.22
        NeckPitch .08:-.6o .76:.1 .87:-.25o .99:0i
        """) { Aloft = true, Cues = [Cue.Sound(0.02f, "Death"), .. Cue.Fall(0.74f)] };

    public static readonly Move TakeOff = new(1.3f, """
        Y .30:-.24 .42:0i .85:.30o 1.30:0
        Pitch .30:.10 .42:-.45 .80:-.25 1.30:0
        Fists 0:1 .38:1 .62:0
        Still 0:1 1.15:1 1.30:0
        Wings .30:0 .56:.95 .74:-.65i .98:.60 1.15:-.45i 1.30:0
        NeckPitch .30:.25 .50:-.10 1.30:0
        """) { Contact = 0.72f, Aloft = true, Cues = [Cue.Sound(0.64f, "Wing"), Cue.Sound(1.08f, "Wing")] };

    /// <summary>A stab of the beak from the ground.</summary>
    public static readonly Move Stab = new(1.1f, """
        Pitch .35:-.10 .55:.20i .70:.18 1.10:0
        Z .35:-.12 .55:.14i .70:.12 1.10:0
        Y .35:0 .55:-.12i .70:-.11 1.10:0
        NeckPitch .35:-.45 .55:1.05i .70:.98 1.10:0
        HeadPitch .35:.15 .55:.05i 1.10:0
        Jaw .32:.45 .48:.5 .55:0i
        """) { Contact = 0.55f, Cues = [Cue.Sound(0.25f, "Attack")] };

    /// <summary>Rears on its hind legs, spreads its wings and claps them forward.</summary>
    public static readonly Move StandingGust = new(1.7f, """
        Fists 0:1 .10:1 .42:0 1.20:0 1.62:1
        Still 0:1
        Pitch .55:-.70 .85:-.90i 1.10:-.80 1.62:0
        Z .55:-.05 .90:-.18o 1.70:0
        Wings .20:0 .62:.95 .70:1.0 .86:-.55i 1.08:-.50 1.40:0
        Fold .70:.2 .86:-.45i 1.08:-.4 1.4:0
        NeckPitch .55:.45 .90:.70 1.62:0
        Jaw .60:.1 .84:.55 1.25:0
        """) { Contact = 0.84f, Cues = [Cue.Sound(0.3f, "Attack"), Cue.Sound(0.74f, "Swing")] };

    public static readonly Move StandingScream = new(2.2f, """
        Fists 0:1 .25:1 .60:0 1.65:0 2.10:1
        Still 0:1
        Pitch .25:.08 .65:-.70o 1.60:-.65 2.10:0
        Y .25:-.12 .65:0
        Wings .65:.25 1.10:.45 1.60:.25 1.90:0
        NeckPitch .25:.30 .65:.25 1.60:.25 2.10:0
        HeadPitch .40:0 .70:-.35 1.60:-.35 2.1:0
        Jaw .45:0 .68:.65o 1.55:.6 1.80:0
        Shake .62:0 .75:1 1.50:1 1.65:0
        """) { Contact = 0.7f, Cues = Cue.Roar(0.7f) };

    /// <summary>Springs up with one beat of its wings and drops onto its fists.</summary>
    public static readonly Move Pounce = new(1.9f, """
        Y .32:-.24 .44:.04i .85:.85o 1.0:.85 1.22:0i 1.36:-.22o 1.90:0
        Pitch .32:.10 .50:-.50 .95:-.35 1.20:.05 1.36:.10 1.90:0
        Fists 0:1 .38:1 .58:0 1.05:0 1.22:1
        Hang .42:0 .50:1 1.12:1 1.22:0
        Legs .6:0 1.05:.3 1.22:0
        Still 0:1
        Wings .35:0 .56:.9 .76:-.6i 1.0:.9 1.20:0
        Jaw .8:0 1.0:.55 1.4:0
        NeckPitch .32:.25 .9:.3 1.36:.4 1.9:0
        """) { Contact = 1.22f, Cues = [Cue.Sound(0.66f, "Wing"), .. Cue.Slam(1.22f)] };

    public static readonly Move Scuttle = new(1, """
        NeckPitch 0:.75
        HeadPitch 0:-.15
        Jaw 0:.25
        """);

    public static readonly Move Drift = new(2) { Loops = true };

    public static readonly Move Buzz = new(2, """
        Pitch 0:.1
        HeadPitch 0:-.3
        Jaw 0:.25 .5:.5 1:.25 1.5:.5 2:.25
        """)
    {
        Loops = true,
        Cues = [Cue.Sound(0.1f, "Wing")],
    };

    /// <summary>Swells in gulps and bursts, leaving nothing to be seen.</summary>
    public static readonly Move Burst = new(1.1f, """
        Swell .20:.10 .28:.02 .50:.22 .60:.10 .98:.62i 1.04:-.98l
        Shake .30:0 .60:1 .95:2.2
        Pitch .25:-.35 .95:-.5
        Y .30:.08 .95:.25
        Jaw .5:.6 .95:.9
        """) { Contact = 0.99f, Cues = [Cue.Sound(0.1f, "Roar")] };

    public static readonly Move Pop = new(0.6f, """
        Swell .07:-.18o .50:.50i .56:-.98l
        Pitch .07:-.9o .20:-.8 .5:-.2
        Roll .5:.9
        Y .15:.12o .5:-.10
        Shake .2:2
        Jaw .1:.9
        """) { Contact = 0.51f, Cues = [Cue.Sound(0.02f, "Hurt")] };
}
