namespace Zelko.Engine;

/// <summary>The few point lights that count for a view: the strongest near its eye, with close neighbours melted into one.</summary>
sealed class NearLights
{
    const int Most = 3;
    const float MeltingShare = 0.55f;

    // Actors are lit a little beyond the pool of light on the ground.
    const float ActorReach = 1.6f;

    /// <summary>A light with the radius of its pool on the ground, which may lie there already.</summary>
    public readonly record struct Light(Vector3 Position, float Radius, Vector3 Color, bool HasPool = true);

    readonly Light[] lights = new Light[Most];
    int count;
    Vector3 eye;

    /// <summary>For the shaders: position and one by reach.</summary>
    public Vector4[] Places { get; } = new Vector4[Most];

    public Vector4[] Colors { get; } = new Vector4[Most];

    public ReadOnlySpan<Light> All => lights.AsSpan(0, count);

    public void Clear(Vector3 newEye)
    {
        (count, eye) = (0, newEye);
        Array.Clear(Colors);
    }

    public void Offer(Light light)
    {
        int weakest = 0;
        for (int i = 0; i < count; i++)
        {
            var other = lights[i];
            float radius = MathF.Max(light.Radius, other.Radius);
            if (light.HasPool == other.HasPool && Vector3.Distance(light.Position, other.Position) < radius * MeltingShare)
            {
                var (strong, weak) = Weight(light) > Weight(other) ? (light, other) : (other, light);
                Put(i, strong with { Radius = radius, Color = Vector3.Max(strong.Color, weak.Color * 0.8f) });
                return;
            }
            if (Weight(other) < Weight(lights[weakest]))
                weakest = i;
        }

        if (count < Most)
            Put(count++, light);
        else if (Weight(light) > Weight(lights[weakest]))
            Put(weakest, light);
    }

    /// <summary>The light that falls on a point.</summary>
    public Vector3 At(Vector3 point)
    {
        var sum = Vector3.Zero;
        foreach (var light in All)
        {
            float nearness = MathF.Max(0, 1 - Vector3.Distance(point, light.Position) / (light.Radius * ActorReach));
            sum += light.Color * nearness * nearness;
        }
        return sum;
    }

    float Weight(Light light) => light.Color.Length() * light.Radius / (3 + Vector3.Distance(light.Position, eye));

    void Put(int index, Light light)
    {
        lights[index] = light;
        Places[index] = new(light.Position, 1 / (light.Radius * ActorReach));
        Colors[index] = new(light.Color, 0);
    }
}
