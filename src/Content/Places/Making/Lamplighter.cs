namespace Zelko.Content;

/// <summary>Finds out by rays what the lights of a finished place throw on its faces.</summary>
sealed class Lamplighter(Site site)
{
    /// <summary>What is so near to the face or to the light casts no shadow, and fainter light is left out.</summary>
    const float FaceClearance = 0.3f, LightClearance = 0.9f, Faintest = 0.015f;

    /// <summary>The share that reaches a face that the light only grazes.</summary>
    const float Wrap = 0.45f;

    /// <summary>The points of a light, far enough apart for soft shadows.</summary>
    static readonly Vector3[] Points = [new(0, 0.5f, 0), new(0.5f, 0, 0.3f), new(-0.5f, 0.1f, 0.3f), new(0, -0.1f, -0.6f)];

    readonly NightLight[] lights = [.. site.Place.NightLights];

    // Leaves let light through, and what glows must not shade itself.
    readonly Occluders occluders = new(
        site[Stratum.Props].Faces.Where(face => face.Paint.Finish != Finish.Glow && !face.Sways).Select(face => face.Positions));

    public Face Light(Face face)
    {
        var sum = Vector3.Zero;
        foreach (var light in lights)
            sum += LightOn(face.Center + face.Normal * 0.05f, face.Normal, light);
        return face with { Lamplight = Rounded(sum * Warmth(face.Paint.Color)) };
    }

    // Part of the light keeps its own colour whatever it falls on: on grass and ice a warm lamp would look green.
    static Vector3 Warmth(Vector3 paint)
    {
        const float Kept = 0.5f, Darkest = 0.03f;
        var albedo = Vector3.Max(paint * paint, new(Darkest));
        return Vector3.Lerp(Vector3.One, new Vector3(Vector3.Sum(albedo) / 3) / albedo, Kept);
    }

    // To so few steps, as seen, that many neighbours look alike and can share a vertex.
    static Vector3 Rounded(Vector3 light)
    {
        const float Steps = 16;
        var root = Vector3.Round(Vector3.SquareRoot(light) * Steps) / Steps;
        return root * root;
    }

    Vector3 LightOn(Vector3 point, Vector3 normal, NightLight light)
    {
        float towardLight = Vector3.Dot(normal, (light.Position - point).Unit());
        var full = light.At(point) * Maths.Clamp01(Wrap + (1 - Wrap) * towardLight);
        if (Vector3.Sum(full) < Faintest)
            return Vector3.Zero;

        int free = Points.Count(offset =>
        {
            var way = light.Position + offset - point;
            return occluders.IsFree(point, way.Unit(), FaceClearance, way.Length() - LightClearance);
        });
        return full * free / Points.Length;
    }
}
