namespace Zelko.Content;

/// <summary>Makes a place's hazards hurt.</summary>
static class DamageZones
{
    const string Fountain = "Artist/Effect/Custom/lava_vent";

    /// <summary>A hunter must be well inside the shore to be hurt: brushing it is forgiven.</summary>
    const float HurtingShare = 0.8f;

    /// <summary>The percentage of the hunter's life that each hurt takes, and the seconds from one to the next.</summary>
    static readonly Dictionary<HazardKind, (float Percent, float Seconds)> Harm = new()
    {
        [HazardKind.Thorns] = (2, 0.8f),
        [HazardKind.Lava] = (4, 0.6f),
        [HazardKind.Vent] = (5, 0.8f),
        [HazardKind.IcyWater] = (2, 1),
        [HazardKind.HotSpring] = (2, 1),
        [HazardKind.Bog] = (2, 0.8f),
        [HazardKind.Spikes] = (3, 0.8f),
        [HazardKind.Tar] = (3, 1),
    };

    public static void Build(Place place)
    {
        var root = new SceneNode("Hazards");
        foreach (var hazard in place.Hazards)
        {
            var zone = new SceneNode(hazard.Kind.ToString(), root) { Position = hazard.Center, Layer = PhysicLayer.LayerSpawn };
            var (percent, seconds) = Harm[hazard.Kind];
            zone.Add(new SphereCollider { IsTrigger = true, Center = Vector3.UnitY * 0.4f, Radius = hazard.Radius * HurtingShare });
            zone.Add(new iSceneDamage { m_Mode = iSceneDamage.kMode.Continue, m_fDamageRate = percent, m_fInvertal = seconds });
            if (hazard.Kind == HazardKind.Vent)
                MakeErupt(zone);
            else if (hazard.Kind == HazardKind.Lava)
                zone.Add(new LavaGrave { Pool = hazard });
        }
    }

    static void MakeErupt(SceneNode vent)
    {
        Resources.Template(Fountain)?.Copy(vent.Position, parent: vent);
        vent.Add(new iSparyGagma { m_v2RandomTime = new(4, 8), m_fTime = 3 });
    }
}
