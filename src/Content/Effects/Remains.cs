namespace Zelko.Content;

/// <summary>What a monster leaves where it was. These templates remove themselves.</summary>
static class Remains
{
    const int Scraps = 7;
    const int Keys = 80;

    /// <summary>As long as remains last that begin on the ground.</summary>
    const float Seconds = 4;

    const float FlightSeconds = 0.6f;
    const float ShrinkSeconds = 0.8f;
    const float BellyHeight = 1.2f;
    const float StainSize = 3.4f;

    /// <summary>The stain has soaked away when the scraps begin to shrivel.</summary>
    const float StainSeconds = Seconds - ShrinkSeconds;

    static readonly Vector4 StainColor = new(0.6f, 0.35f, 0.3f, 0.8f);

    /// <summary>A ghost of a creature in the last pose of a clip.</summary>
    public static SceneNode AfterImage(string creature, string clip)
    {
        var ghost = CreatureTemplates.Puppet(creature);
        ghost.GetBelow<SkinnedRenderer>()!.SharedMaterial = new(Shaders.Ghost);
        ghost.Add(new CCharMobBlinkDisappear { mEntity = ghost.GetBelow<Animation>()!.Node, mClip = clip });
        return ghost;
    }

    /// <summary>The skin of a burst grub: scraps that fly apart, lie round a stain and shrivel.</summary>
    public static SceneNode Husk(Coloring colors)
    {
        var husk = new SceneNode("Husk");
        var mesh = EffectLayers.ParticleBodies.Shape(scrap => Scrap(scrap, colors));
        var material = new Material(Shaders.Actor);
        var flights = Enumerable.Range(0, Scraps).Select(Flight).ToList();
        foreach (var flight in flights)
            new SceneNode(flight.Path, husk).Add(new MeshRenderer { Mesh = mesh, SharedMaterial = material });
        husk.Add<Animation>().Add(new Clip("death", Seconds, flights) { Wrap = WrapMode.HoldLast });
        husk.Add<VAudioController>();
        husk.Add<iMobBrokenDead>();

        var stain = new SceneNode("Stain", husk);
        stain.Add(Blots.Of(StainColor, StainSize));
        stain.Add(new iAlphaDisappear { fTime = StainSeconds });
        stain.Add(new iAutoDestroy { time = StainSeconds });
        return husk;
    }

    /// <summary>A torn cap of hide, darker inside: pale ones looked like paper that flies past the lens.</summary>
    static void Scrap(Sculpture scrap, Coloring colors)
    {
        const int Corners = 6;
        static Vector3 Corner(int index) =>
            Bearing.Direction(360f * index / Corners, 0) * (0.16f + 0.22f * Shaping.Hash(index % Corners, 1));

        var top = Vector3.UnitY * 0.08f;
        for (int index = 0; index < Corners; index++)
        {
            scrap.Triangle(top, Corner(index), Corner(index + 1), index % 3 == 0 ? colors.Back : colors.Side);
            scrap.Triangle(top, Corner(index + 1), Corner(index), colors.Side * 0.8f);
        }
    }

    static ClipTrack Flight(int scrap)
    {
        float luck = Shaping.Hash(scrap, 2), yaw = 360f * (scrap + luck / 2) / Scraps, size = 1.4f - 0.8f * luck;
        var landing = Bearing.Direction(yaw, 0) * (0.9f + 1.2f * luck);
        static float Flown(float share) => Maths.Clamp01(share * Seconds / FlightSeconds);
        static float Height(float flown) => (1 - flown) * (BellyHeight + 3.5f * flown);

        return new(
            $"Scrap{scrap}",
            ClipTrack.Keys(Keys, share => landing * Flown(share) + Vector3.UnitY * Height(Flown(share))),
            ClipTrack.Keys(Keys, share => Maths.Euler(360 * Flown(share), yaw, 0)),
            ClipTrack.Keys(Keys, share => new Vector3(size * Maths.Clamp01((1 - share) * Seconds / ShrinkSeconds))));
    }
}
