namespace Zelko;

/// <summary>Where the bot wants to be: with an egg at the chest, near enough to its target, at loot, or before the fence.</summary>
sealed class BotErrands
{
    const float Urgent = 1.2f;
    const float Usual = 0.7f;
    const float Idle = 0.25f;

    /// <summary>The bot closes in to this share of its weapon's reach.</summary>
    const float ReachShare = 0.8f;

    /// <summary>At this distance from a boss's flank a blade reaches it, whatever the boss does.</summary>
    const float BladeDistance = 2.2f;

    /// <summary>It stoops for loot only while no monster is this near.</summary>
    const float CalmDistance = 12;
    const float LootDistance = 12;
    const float IdleLootDistance = 24;
    const float WaysideLootDistance = 6;

    const float PostBeforeFence = 7;
    const float GuardedDistance = 24;
    const float NearEnough = 4;
    const float SameCorner = 0.7f;

    readonly List<Vector3> corners = [];

    /// <summary>The direction of the first leg of the way; zero when the bot is content where it is.</summary>
    public Vector3 Heading { get; private set; }

    /// <summary>How much the errand weighs against the wish to keep away from monsters.</summary>
    public float Urgency { get; private set; }

    /// <summary>The distance that the bot would like to keep from monsters with the weapon in hand.</summary>
    public float Standoff { get; private set; }

    public void Plan(iGameSceneBase scene, CCharUser user, BotEyes eyes, bool attacks)
    {
        Standoff = attacks && user.GetCurWeaponLvlInfo() is { } weapon ? BotArms.Reach(weapon) * ReachShare : float.MaxValue;
        (var goal, Urgency) = Choose(scene, user, eyes);
        Heading = goal is { } place ? FirstLeg(user, place) : Vector3.Zero;
    }

    (Vector3? Goal, float Urgency) Choose(iGameSceneBase scene, CCharUser user, BotEyes eyes)
    {
        float distance = eyes.Target is { } seen ? user.FlatDistanceTo(seen.Pos) : float.MaxValue;
        if (user.IsTakenItem() && scene.GetTPManagerEnd()?.GetData() is { Count: > 0 } zones)
            return (zones.GetAt(0).Value.v3Pos, Urgent);
        var egg = NearestItem(scene, user, eggs: true, float.MaxValue);
        float lootDistance = egg != null ? WaysideLootDistance : eyes.Target == null ? IdleLootDistance : LootDistance;
        if (distance > CalmDistance && NearestItem(scene, user, eggs: false, lootDistance) is { } loot)
            return (loot, Usual);
        if (egg != null)
            return (egg, Usual);

        var post = scene.CurBuilding is { Alive: true } fence ? fence.Node.Position + fence.Node.Forward * PostBeforeFence : (Vector3?)null;
        if (post is { } front && Vector3.Dot(front - user.Pos, scene.CurBuilding!.Node.Forward) > PostBeforeFence)
            return (front, Urgent);
        bool isWorthChasing = post == null || distance < GuardedDistance;
        if (eyes.Target is { } target && isWorthChasing && (!IsNear(user, target) || !eyes.SeesTarget))
            return (target.Pos, Usual);

        // The middle of the arena leaves room to back away in every direction.
        var home = post ?? Vector3.Zero;
        return (user.FlatDistanceTo(home) > NearEnough ? home : null, Idle);
    }

    /// <summary>Only a blade breaks a boss's armour, so that boss is near when the blade reaches its flank.</summary>
    bool IsNear(CCharUser user, CCharMob target) => target is CCharBoss { isInBlack: true }
        ? Footprint.Of(target).GapTo(user.Pos) <= BladeDistance
        : user.FlatDistanceTo(target.Pos) <= Standoff + target.m_fSnout;

    static Vector3? NearestItem(iGameSceneBase scene, CCharUser user, bool eggs, float within)
    {
        Vector3? nearest = null;
        foreach (var node in scene.GetSceneItemList())
        {
            if (!node.Alive || node.Get<iItem>() is not { } item || item.isHasScreenTip != eggs)
                continue;
            float distance = user.FlatDistanceTo(node.Position);
            if (distance < within && (eggs || Navigation.Clearance(node.Position) >= Navigation.UsualRadius))
                (nearest, within) = (node.Position, distance);
        }
        return nearest;
    }

    Vector3 FirstLeg(CCharUser user, Vector3 goal)
    {
        if (Navigation.Path(user.Pos, goal, corners))
            foreach (var corner in corners)
                if (user.FlatDistanceTo(corner) > SameCorner)
                    return user.FlatDirectionTo(corner);
        return user.FlatDirectionTo(goal);
    }
}
