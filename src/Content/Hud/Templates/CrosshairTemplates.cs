namespace Zelko.Content;

/// <summary>One crosshair for each type of weapon, all round the same small diamond.</summary>
static class CrosshairTemplates
{
    const string Prefix = "Artist/GameUI/TolvAimPoint_";

    /// <summary>The spread at which a ring has its drawn size; the game scales the ring's node by the spread.</summary>
    const float RingSpread = 9.5f;

    [Template(Prefix + "HandGun")]
    static SceneNode Crossbow() =>
        Cross((cross, _) => new kwUIAimCross_HandGun { mArrow1 = Ring(cross, "aim.bow", 26), Min = 9, Max = 15, fExpand = 5 });

    [Template(Prefix + "Melee")]
    static SceneNode Melee() =>
        Cross((cross, dot) =>
            new kwUIAimCross_Melee { mArrow1 = dot, mArrow2 = Ring(cross, "aim.claw", 28), Min = 9, Max = 15, fExpand = 5 });

    [Template(Prefix + "Rocket")]
    static SceneNode Rocket() =>
        Cross((cross, _) => new kwUIAimCross_Rocket { mArrow1 = Ring(cross, "aim.rocket", 34), Min = 9, Max = 15, fExpand = 6 });

    [Template(Prefix + "AutoRifle")]
    static SceneNode Rifle() => Cross((cross, _) => new kwUIAimCross_AutoRifle
    {
        mArrow1 = Arrow(cross, "aim.fang", 4.5f),
        mArrow2 = Arrow(cross, "aim.fang", 4.5f),
        mArrow3 = Arrow(cross, "aim.fang", 4.5f),
        Min = 9,
        fExpand = 4,
    });

    [Template(Prefix + "ShootGun")]
    static SceneNode Shotgun() => Cross((cross, dot) => new kwUIAimCross_ShootGun
    {
        mArrow1 = dot,
        mArrow2 = Arrow(cross, "aim.bracket", 6),
        mArrow3 = Arrow(cross, "aim.bracket", 6),
        Min = 12,
        Max = 24,
    });

    [Template(Prefix + "HoldGun")]
    static SceneNode Thrower() => Cross((cross, _) => new kwUIAimCross_HoldGun
    {
        mArrow1 = Arrow(cross, "aim.corner", 6.3f),
        mArrow2 = Arrow(cross, "aim.corner", 6.3f),
        mArrow3 = Arrow(cross, "aim.corner", 6.3f),
        mArrow4 = Arrow(cross, "aim.corner", 6.3f),
        Min = 11,
        fExpand = 4,
    });

    static SceneNode Cross(Func<SceneNode, SceneNode, kwUIAimCross> layOut)
    {
        var cross = Pieces.Root("AimPoint");
        return cross.Add(layOut(cross, Arrow(cross, "aim.dot", 3))).Node;
    }

    static SceneNode Arrow(SceneNode cross, string frame, float width) => cross.Icon(frame, 0, 0, width).Node;

    static SceneNode Ring(SceneNode cross, string frame, float width)
    {
        var ring = cross.Group("Ring");
        ring.Icon(frame, 0, 0, width / RingSpread);
        return ring;
    }
}
