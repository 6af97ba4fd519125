namespace Zelko;

/// <summary>The sets of layers that the battle's rays look for.</summary>
public static class RayMask
{
    public const int Floor = 1 << PhysicLayer.LayerSceneFloor;
    public const int Scenery = 1 << PhysicLayer.LayerScene | 1 << PhysicLayer.LayerSceneProp;
    public const int SceneryAndFloor = Scenery | Floor;
    public const int Monsters = 1 << PhysicLayer.LayerMob;
    public const int Shot = SceneryAndFloor | Monsters;
    public const int WallsForFlyers = Scenery | 1 << PhysicLayer.LayerSceneCollider;
    public const int Walls = WallsForFlyers | 1 << PhysicLayer.LayerSceneColliderFlyPass;
    public const int WallsAndBuildings = Walls | 1 << PhysicLayer.LayerBuilding;

    /// <summary>What stops shots and falling bodies. The floor of a sky level is unseen, and only carries those who fly.</summary>
    public static int Visible => iGameApp.GetInstance().m_GameScene is { IsSkyScene: true } ? Scenery : SceneryAndFloor;

    /// <summary>What stops the camera.</summary>
    public static int Opaque => Visible & ~(1 << PhysicLayer.LayerSceneProp);
}
