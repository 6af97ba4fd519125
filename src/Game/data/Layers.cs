namespace Zelko;

/// <summary>The physics layers.</summary>
public static class PhysicLayer
{
    public const int LayerScene = 31;
    public const int LayerSceneIgnore = 30;
    public const int LayerSceneFloor = 29;
    public const int LayerSceneCollider = 28;
    public const int LayerPlayer = 27;
    public const int LayerMob = 26;
    public const int LayerItem = 25;
    public const int LayerSpawn = 24;
    public const int LayerBuilding = 23;
    public const int LayerSceneColliderFlyPass = 22;

    /// <summary>What stands free in the field: it stops all that <see cref="LayerScene"/> stops, but gives way to the camera.</summary>
    public const int LayerSceneProp = 20;
}

/// <summary>The layers of a character's animation; a higher one covers those below.</summary>
public static class AnimationLayer
{
    public const int IDLE = -1;
    public const int MOVEMENT = 0;
    public const int ACTION_IDLE = 1;
    public const int ACTION = 2;
}
