namespace Zelko;

/// <summary>The crossbow's ring, which grows with the spread.</summary>
public class kwUIAimCross_HandGun : kwUIAimCross
{
    public SceneNode? mArrow1;

    public override void SetArrow(float spread) => mArrow1?.LocalScale = new Vector3(spread);
}

/// <summary>The blade's claws, which grow round a fixed centre.</summary>
public class kwUIAimCross_Melee : kwUIAimCross
{
    public SceneNode? mArrow1;
    public SceneNode? mArrow2;

    public override void SetArrow(float spread) => mArrow2?.LocalScale = new Vector3(spread);
}

/// <summary>The rifle's three fangs, which move outward.</summary>
public class kwUIAimCross_AutoRifle : kwUIAimCross
{
    public SceneNode? mArrow1;
    public SceneNode? mArrow2;
    public SceneNode? mArrow3;

    public override void SetArrow(float spread)
    {
        PlaceFang(mArrow1, new Vector2(0, 1), spread);
        PlaceFang(mArrow2, new Vector2(-0.7f, -0.5f), spread);
        PlaceFang(mArrow3, new Vector2(0.7f, -0.5f), spread);
    }

    static void PlaceFang(SceneNode? fang, Vector2 direction, float spread) =>
        Place(fang, direction, spread, new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y))));
}

/// <summary>The shotgun's two brackets, which face the centre.</summary>
public class kwUIAimCross_ShootGun : kwUIAimCross
{
    public SceneNode? mArrow1;
    public SceneNode? mArrow2;
    public SceneNode? mArrow3;

    public override void SetArrow(float spread)
    {
        Place(mArrow2, Vector2.UnitX, spread, new Vector3(0, 0, 180));
        Place(mArrow3, -Vector2.UnitX, spread, Vector3.Zero);
    }
}

/// <summary>The stream weapon's four corners: the upper right picture, mirrored into the other three.</summary>
public class kwUIAimCross_HoldGun : kwUIAimCross
{
    public SceneNode? mArrow1;
    public SceneNode? mArrow2;
    public SceneNode? mArrow3;
    public SceneNode? mArrow4;

    public override void SetArrow(float spread)
    {
        Place(mArrow1, new Vector2(-1, 1), spread, new Vector3(0, 180, 0));
        Place(mArrow2, new Vector2(1, 1), spread, Vector3.Zero);
        Place(mArrow3, new Vector2(-1, -1), spread, new Vector3(180, 180, 0));
        Place(mArrow4, new Vector2(1, -1), spread, new Vector3(180, 0, 0));
    }
}

/// <summary>The launcher's range ring, which grows with the spread.</summary>
public class kwUIAimCross_Rocket : kwUIAimCross
{
    public SceneNode? mArrow1;

    public override void SetArrow(float spread) => mArrow1?.LocalScale = new Vector3(spread);
}
