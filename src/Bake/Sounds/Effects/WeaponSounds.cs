/*
 * Names the weapon sounds and gives each a loudness and a function that renders it. The function
 * gets a Dice and builds the sound in layers, each laid in at a level in decibels and a start in
 * seconds. The three firearms share Gun.Fire and differ only in the numbers of their records,
 * while the two jets are loops with separate sounds for their ends. Each draw moves the dice on,
 * so a draw added or moved changes the random values that come after it in that sound.
 */
using static Zelko.Bake.Contour;
using static Zelko.Bake.SoundRecipe;
using static Zelko.Bake.Struck;

namespace Zelko.Bake;

/// <summary>What the hunters' weapons sound like.</summary>
static class WeaponSounds
{
    /// <summary>
    /// Wander holds 256 values before it starts over, so a jet of 6.5 seconds can take rates up to
    /// 39 a second without a repeat; the fastest here is 30.
    /// </summary>
    const double JetSeconds = 6.5;
    const double JetFold = 0.5;

    /// <summary>
    /// Body and Kick give a start and an end in hertz and a fall in seconds. The body's fall also
    /// sets the length of the noise, at eight times the fall: 0.4 seconds here, 0.256 for Automatic
    /// and 0.68 for Shotgun.
    /// </summary>
    static readonly Gun Rifle = new(Crack: (0.006, 2), Body: (6500, 650, 0.05), Kick: (190, 68, 0.045), Drive: 4, Echo: (-9, 1.1));
    static readonly Gun Automatic = new(Crack: (0.005, 1), Body: (7000, 900, 0.032), Kick: (210, 92, 0.03), Drive: 3.5f, Echo: (-14, 0.7));
    static readonly Gun Shotgun = new(Crack: (0.009, 0), Body: (4600, 330, 0.085), Kick: (150, 50, 0.08), Drive: 5, Echo: (-8, 1.3));

    public static IEnumerable<SoundRecipe> Recipes =>
    [
        Once("Weapon_fire_crossbow", LoudnessPlan.Shot, Crossbow, takes: 4),
        Once("Weapon_fire_rifle", LoudnessPlan.Shot, Rifle.Fire, takes: 4),
        Once("Weapon_fire_autorifle", LoudnessPlan.AutomaticShot, Automatic.Fire, takes: 5),
        Once("Weapon_fire_shotgun", LoudnessPlan.Shot + 2, Shotgun.Fire, takes: 4),
        Once("Weapon_fire_rpg", LoudnessPlan.Rocket, Rocket, takes: 4),
        Once("Weapon_fire_pulse", LoudnessPlan.Shot, Pulse, takes: 4),
        Looping("Weapon_fire_flame", LoudnessPlan.Jet, Flame),
        Looping("Weapon_fire_ice", LoudnessPlan.Jet, Frost),
        Once("Weapon_flame_end", LoudnessPlan.Jet, FlameEnd, takes: 4),
        Once("Weapon_ice_end", LoudnessPlan.Jet, FrostEnd, takes: 4),
        Once("Weapon_nobullet_crossbow", LoudnessPlan.Handling, dice => dice.Click(1150, 0.009).Add(dice.Click(760, 0.014), -8, 0.035)),
        Once("Weapon_nobullet_gun", LoudnessPlan.Handling, dice => dice.Click(2500, 0.007).Add(dice.Click(1600, 0.009), -7, 0.028)),
        Once("Weapon_nobullet_rpg", LoudnessPlan.Handling, dice => dice.Click(820, 0.018).Add(dice.Click(1700, 0.01), -6, 0.06)),
        Once("Weapon_nobullet_flamethrower", LoudnessPlan.Handling,
            dice => dice.Click(1900, 0.006).Add(dice.Burst(0.04, 2500, 16000), -6, 0.02)),
        Swing("Weapon_melee_light", 0.24, 2050),
        Swing("Weapon_melee_light_f", 0.26, 1830),
        Swing("Weapon_melee_light_s", 0.34, 1460),
        Swing("Weapon_melee_heavy", 0.4, 1040),
        Swing("Weapon_melee_heavy_f", 0.44, 920),
        Swing("Weapon_melee_heavy_s", 0.55, 740),
    ];

    public static Signal Flame(Dice dice)
    {
        // The shaping comes before the fold, because a wander does not end on the value it began
        // with, and that would be a jump at the seam.
        var flame = dice.Noise(JetSeconds).Low(420).Low(900).Shape(dice.Wander(13, 0.45) * dice.Wander(3, 0.2))
            .Blend(dice.Noise(JetSeconds).Band(1500, 0.6).Shape(dice.Wander(22, 0.6)), -7)
            .Blend(dice.Noise(JetSeconds).High(3500).Shape(dice.Wander(30, 0.5)), -17)
            .Drive(1.8f).FoldToLoop(JetFold);
        // The sparks go in after the fold and take their length from its result; in a ring they
        // cross the seam without being cut.
        return flame.Blend(dice.Grains(flame.Seconds, 0.035, dice.Spark, ring: true), -14);
    }

    static Signal Frost(Dice dice)
    {
        // The wander moves the middle of the band between 1150 / 1.15 = 1000 and 1150 * 1.15 =
        // 1322 hertz.
        var frost = dice.Noise(JetSeconds).High(2600).Low(11000).Shape(dice.Wander(16, 0.3))
            .Blend(dice.Noise(JetSeconds).Band(1150 * dice.Wander(2, 0.15), 1.4).Shape(dice.Wander(7, 0.3)), -3)
            .Blend(dice.Noise(JetSeconds).Low(260), -8)
            .Bell(7000, -6, 0.5)
            .FoldToLoop(JetFold);
        return frost.Blend(dice.Grains(frost.Seconds, 0.05, dice.Crystal, ring: true), -12);
    }

    /// <summary>
    /// By 0.9 seconds the envelope is down to exp(-0.896 / 0.13), about a thousandth, so the noise
    /// can stop there almost unheard.
    /// </summary>
    static Signal FlameEnd(Dice dice) => dice.Noise(0.9).Low(Glide((0, 2600), (0.6, 160))).High(60).Shape(Hit(0.004, 0.13)).Unit()
        .Add(Thump(120, 55, 0.02, 0.05), -7)
        .Layer(dice.Grains(0.4, 0.03, dice.Spark), -13, 0.05);

    static Signal FrostEnd(Dice dice) => dice.Noise(0.9).Low(Glide((0, 9000), (0.6, 1500))).High(900).Shape(Hit(0.004, 0.13)).Unit()
        .Layer(dice.Grains(0.5, 0.04, dice.Crystal).Shape(Hit(0.001, 0.2)), -5, 0.02);

    static SoundRecipe Swing(string name, double seconds, double hertz) =>
        Once(name, LoudnessPlan.Swing, dice => dice.Whoosh(seconds, hertz), takes: 4);

    /// <summary>A new hunter hears two of these a second for hours, so neither string nor snap may be shrill.</summary>
    static Signal Crossbow(Dice dice)
    {
        // Drawn once for both string and chime, so the chime stays at 2.1 times the string,
        // wherever that falls between 157 and 173 hertz.
        double hertz = 165 * dice.Vary(0.05);
        var limbs = dice.Twang(hertz, 0.5, secondsToSilence: 0.35, brightness: 0.55, pluck: 0.12)
            .Add(Chime(hertz * 2.1, (1, 0, 0.16), (2.76, -5, 0.1), (5.4, -11, 0.06)), -4);
        var bolt = dice.Noise(0.22).Band(Glide((0, 3200), (0.22, 1100)), 2.2).Shape(Swell(0.03, 0.22));
        // The parts start within 12 milliseconds of each other, click first and bolt last, so that
        // they fuse into one shot.
        return dice.Click(1900, 0.005).Gain(-5)
            .Add(dice.Burst(0.011, 700, 6000), 0, 0.004)
            .Layer(limbs.High(260).Low(5000).Shape(Hit(0.001, 0.085)), 1, 0.005)
            .Add(Thump(210, 105, 0.012, 0.025), -10, 0.006)
            .Layer(bolt, -14, 0.012)
            .Drive(1.8f).Outdoors(dice, -18, 0.35, 0.6);
    }

    static Signal Rocket(Dice dice)
    {
        // The filter opens to 5200 hertz in 0.18 seconds and then closes. The line reaches 0 at
        // 1.25, just where the noise stops, so change these together.
        var jet = dice.Noise(1.25).Low(Glide((0, 900), (0.18, 5200), (0.6, 2600), (1.25, 500))).High(160)
            .Shape(Line((0, 0), (0.05, 1), (0.3, 0.8), (1.25, 0)) * dice.Wander(45, 0.35));
        var whine = dice.Noise(1.2).Band(Glide((0, 500), (0.25, 1500), (1.2, 420)), 5).Shape(Swell(0.1, 1.2));
        return Thump(150, 48, 0.03, 0.09)
            .Add(dice.Burst(0.02, 300, 6000), -4)
            .Add(jet.Drive(2.5f), -3, 0.02)
            .Layer(whine, -9, 0.03)
            .Drive(1.5f).Outdoors(dice, -14, 1, 1.4);
    }

    /// <summary>A living gun: a wet cough, and an orb that warbles away.</summary>
    static Signal Pulse(Dice dice)
    {
        var pitch = dice.Vary(0.06) * Glide((0, 900), (0.07, 310), (0.6, 130)) * Sway(31, 0.09);
        // The filter stays at four times the pitch, so the warble and the fall keep the same
        // overtones. Hit alone would still leave about 0.7 percent at 0.6 seconds; the line takes
        // that to 0.
        var orb = Signal.Saw(0.6, pitch).Low(pitch * 4, 3).Shape(Hit(0.004, 0.12) * Line((0.4, 1), (0.6, 0)));
        return orb.Unit()
            .Add(Thump(220, 70, 0.025, 0.06), -5)
            .Add(dice.Burst(0.015, 600, 7000), -3)
            .Layer(dice.Grains(0.2, 0.02, dice.Droplet), -10, 0.01)
            .Drive(2).Outdoors(dice, -14, 0.7, 1.2);
    }

    /// <summary>A firearm: the crack of the bullet, the body of the blast, the kick, and the hills' answer.</summary>
    sealed record Gun(
        (double Fall, double Db) Crack, (double From, double To, double Fall) Body, (double From, double To, double Fall) Kick,
        float Drive, (double Db, double Tail) Echo)
    {
        /// <summary>
        /// Two samples of push, four of nothing and eight of pull: a jump far shorter than a
        /// millisecond, laid on the start of the crack.
        /// </summary>
        static readonly float[] PressureJump = [1, 0.8f, 0, 0, 0, 0, .. Enumerable.Repeat(-0.8f, 8)];

        public Signal Fire(Dice dice)
        {
            double tuning = dice.Vary(0.08);
            // For the rifle, at a tuning of 1, the cut-off falls from 6500 to 1300 hertz in 0.075
            // seconds and to 650 by 0.3. The tuning moves the start alone, so each shot ends
            // equally dull.
            var dulling = Glide((0, Body.From * tuning), (Body.Fall * 1.5, Body.To * 2), (Body.Fall * 6, Body.To));
            // The noise is driven alone first, then once more together with kick and crack. The
            // faint click joins after that, at 0.1 seconds for the rifle, so neither drive
            // distorts it.
            return dice.Noise(Body.Fall * 8).Low(dulling).Shape(Hit(0.0006, Body.Fall)).Drive(Drive)
                .Add(Thump(Kick.From * tuning, Kick.To * tuning, Kick.Fall * 0.4, Kick.Fall), -5)
                .Add(dice.Burst(Crack.Fall, 1400, 16000).Add(new(PressureJump)), Crack.Db)
                .Drive(2)
                .Add(dice.Click(2100, 0.006), -23, Body.Fall + 0.05)
                .Outdoors(dice, Echo.Db, Echo.Tail, 1.5).Trim(-52);
        }
    }
}
