namespace Zelko.Content.VillageParts;

/// <summary>Finds out by rays which lamps, how much sky and how much sun reach a place among the finished houses.</summary>
sealed class LightBaker(IEnumerable<Face> faces, Lamp[] lamps, Vector3 towardSun)
{
    const float Lift = 0.025f;
    const float FaintestLamp = 0.012f;

    /// <summary>What is so near to the face or to the lamp casts no shadow: frames and shutters would draw dirty shards.</summary>
    const float FaceClearance = 0.17f, LampClearance = 0.24f;

    const int SkyRayCount = 14;
    const float SkyReach = 2.6f, DarkestSky = 0.3f, SunReach = 40;

    /// <summary>How far from a lamp a glowing face still wavers with it.</summary>
    const float GlowReach = 1.4f;

    static readonly Vector3[] LampPoints = [new(0, 0.07f, 0.13f), new(0.11f, -0.08f, -0.07f), new(-0.11f, 0.06f, -0.06f)];
    static readonly Vector3[] SunPoints = Outlines.Round(Vector3.Zero, 0.1f, 4, 0.4f);
    static readonly Vector3[] SkyRays = [.. Enumerable.Range(0, SkyRayCount).Select(SkyRay)];

    // Flames and lantern glass must not shade their own lamps.
    readonly Occluders occluders = new(faces.Where(face => face.Paint.Finish != Finish.Glow).Select(face => face.Positions));

    public BakedLight On(Face face) => face.Paint.Finish == Finish.Glow ? GlowAt(face.Center) : At(face.Center, face.Normal);

    public BakedLight At(Vector3 point, Vector3 normal)
    {
        point += normal * Lift;
        return LampsAt(point, normal, lamps) with { Sky = SkyAt(point, normal), Sun = SunAt(point) };
    }

    /// <summary>The lamplight alone. Its flicker is that of the strongest lamp.</summary>
    public BakedLight LampsAt(Vector3 point, Vector3 normal, Lamp[] shining)
    {
        var (sum, flicker) = (Vector3.Zero, Flicker.Steady);
        var (all, wavering, strongest) = (0f, 0f, 0f);
        foreach (var lamp in shining)
        {
            var light = LightOf(lamp, point, normal);
            float strength = light.Length();
            (sum, all, wavering) = (sum + light, all + strength, wavering + strength * lamp.Wavering);
            if (strength > strongest)
                (strongest, flicker) = (strength, lamp.Flicker);
        }

        return new(sum, flicker, all > 0 ? wavering / all : 0, Sky: 1, Sun: 1);
    }

    /// <summary>How bright a point would look without any shadow.</summary>
    public float BrightnessAt(Vector3 point)
    {
        float sum = 0;
        foreach (var lamp in lamps)
            sum += Vector3.Sum(lamp.Light) * lamp.ShareAt(point);
        return MathF.Sqrt(sum);
    }

    BakedLight GlowAt(Vector3 point)
    {
        float GapTo(Lamp lamp) => Vector3.Distance(lamp.Position, point);
        var nearest = lamps.Where(lamp => GapTo(lamp) < GlowReach).OrderBy(GapTo).FirstOrDefault();
        return new(Vector3.Zero, nearest.Flicker, nearest.Wavering, Sky: 1, Sun: 1);
    }

    Vector3 LightOf(Lamp lamp, Vector3 point, Vector3 normal)
    {
        var light = lamp.Light * lamp.ShareAt(point) * Maths.Clamp01(0.2f + 0.8f * Vector3.Dot(normal, (lamp.Position - point).Unit()));
        if (light.Length() < FaintestLamp)
            return Vector3.Zero;

        int seen = 0;
        foreach (var offset in LampPoints)
        {
            var way = lamp.Position + offset - point;
            seen += occluders.IsFree(point, way.Unit(), FaceClearance, way.Length() - LampClearance) ? 1 : 0;
        }

        return light * seen / LampPoints.Length;
    }

    float SkyAt(Vector3 point, Vector3 normal)
    {
        var (side, up) = Shaping.Frame(normal);
        int free = SkyRays.Count(ray => occluders.IsFree(point, side * ray.X + normal * ray.Y + up * ray.Z, 0, SkyReach));
        return float.Lerp(DarkestSky, 1, (float)free / SkyRayCount);
    }

    float SunAt(Vector3 point) =>
        (float)SunPoints.Count(offset => occluders.IsFree(point, (towardSun.Unit() + offset).Unit(), 0, SunReach)) / SunPoints.Length;

    // A spiral over the half ball round y that stays clear of the horizon.
    static Vector3 SkyRay(int number)
    {
        float height = 1 - 0.92f * (number + 0.5f) / SkyRayCount;
        return Plan.Around(number * Shaping.GoldenAngle, MathF.Sqrt(1 - height * height)) with { Y = height };
    }
}
