namespace Zelko.Content;

/// <summary>What a battle needs in its scene besides the place: the game's object, the camera and the HUD.</summary>
public static class BattleRig
{
    /// <summary>Where the camera stands from the hunter's feet as a battle begins, which puts the hunter at the left third.</summary>
    public static readonly Vector3 Shoulder = new(1.1f, 2.1f, -3.6f);

    public static void Build()
    {
        var camera = new SceneNode("Main Camera") { Position = Arena.Birth + Shoulder };
        camera.Add(new Camera { FieldOfView = 58, Near = 0.15f, Layers = ~Physics.Mask(Widget.HudLayer, Overlay.Layer) });
        camera.Add<Listener>();
        camera.Add<iCameraController>();
        camera.Add<iCameraTrail>();
        camera.Add<iCameraFocus>();
        camera.Add<iCameraReveal>();

        BattleHud.Build();
        var game = new SceneNode("Game");
        game.Add<iGameUIBase>();
        game.Add<iGame>();
    }
}
