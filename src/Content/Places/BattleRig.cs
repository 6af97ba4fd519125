namespace Zelko.Content;

/// <summary>What a battle needs in its scene besides the place: the game's object, the camera and the HUD.</summary>
public static class BattleRig
{
    public static void Build()
    {
        var camera = new SceneNode("Main Camera") { Position = Arena.Birth + iCameraTrail.Shoulder };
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
