namespace Zelko.Engine;

/// <summary>Turns the particles that a view sees into triangles with their final colours, and draws them group by group.</summary>
sealed class ParticlePass
{
    const int IndicesPerVertex = 6;

    readonly record struct Entry(ParticleGroup Group, float Depth, int Index) : IComparable<Entry>
    {
        public int CompareTo(Entry other) => ((int)Group, other.Depth).CompareTo(((int)other.Group, Depth));
    }

    /// <summary>How each group is drawn, in the order of the groups.</summary>
    public static readonly (Shader Shader, DrawMode Mode)[] Looks =
    [
        (Shaders.FacetedParticles, DrawMode.Solid),
        (Shaders.SmoothParticles, DrawMode.Sheet with { Blending = Blending.Brighten }),
        (Shaders.SmoothParticles, DrawMode.Sheet),
        (Shaders.SoftParticles, DrawMode.Sheet),
        (Shaders.SmoothParticles, DrawMode.Sheet),
        (Shaders.SmoothParticles, DrawMode.Sheet),
    ];

    readonly TriangleStream stream;
    readonly View view;
    readonly TriangleList list = new();
    readonly ParticleBrush brush;
    readonly List<Entry> entries = [];

    /// <summary>Where the indices of each group begin, and the last group's end.</summary>
    readonly int[] starts = new int[Looks.Length + 1];

    public ParticlePass(TriangleStream stream, View view)
    {
        (this.stream, this.view) = (stream, view);
        brush = new(list, view);
    }

    static Span<Particle> Particles => Single<ParticleField>.Instance.All;

    /// <summary>Before anything is drawn, because actors need the lights.</summary>
    public void OfferLights()
    {
        foreach (ref var particle in Particles)
            if (particle is { Layer.Form: LightForm, Age: >= 0, Size: > 0.1f } && view.Sees(particle.SceneLayer))
                view.Lights.Offer(LightForm.LightOf(particle));
    }

    /// <summary>Makes the triangles, which a software renderer gives time for while it paints the shadows.</summary>
    public void Gather()
    {
        var rest = SeenParticles();
        list.Clear();
        for (int group = 0; group < Looks.Length; group++)
        {
            if (group == (int)ParticleGroup.Light)
                AddPools();
            for (; !rest.IsEmpty && (int)rest[0].Group == group; rest = rest[1..])
                Add(Particles[rest[0].Index]);
            starts[group + 1] = list.IndexCount;
        }
    }

    public void Draw()
    {
        if (list.IndexCount == 0)
            return;

        stream.Upload(list);
        for (int group = 0; group < Looks.Length; group++)
            stream.Draw(view, starts[group], starts[group + 1], Looks[group].Shader.PlainMaterial, Looks[group].Mode);
    }

    Span<Entry> SeenParticles()
    {
        entries.Clear();
        var particles = Particles;
        for (int i = 0; i < particles.Length; i++)
        {
            ref var particle = ref particles[i];
            if (particle is { Layer.Form: not LightForm, Age: >= 0 } && view.Sees(particle.SceneLayer) && brush.Take(particle))
                entries.Add(new(particle.Layer.Form.GroupOf(brush), brush.Depth, i));
        }

        return entries.Sorted();
    }

    void Add(in Particle particle)
    {
        var form = particle.Layer.Form;
        if (list.HasRoom(form.MostVertices, form.MostVertices * IndicesPerVertex) && brush.Take(particle))
            form.Draw(brush);
    }

    void AddPools()
    {
        foreach (var light in view.Lights.All)
            if (light.HasPool)
                AddPool(light);
    }

    /// <summary>A disc that brightens the ground's own colour, the weaker the higher the light hangs.</summary>
    void AddPool(NearLights.Light light)
    {
        const int Sides = 10;
        const float Whitening = 0.38f;
        var (position, radius, color, _) = light;
        float strength = 1 - MathF.Abs(position.Y - ParticleField.GroundBelow(position)) / (radius * 1.3f);
        if (strength <= 0 || !list.HasRoom(Sides * 3, Sides * 3 * IndicesPerVertex))
            return;

        var shine = new Vector4(Vector3.Lerp(color, new(Colors.Brightest(color)), Whitening) * strength, 0);
        int first = list.VertexCount;
        for (int i = 0; i < Sides; i++)
        {
            var outward = ParticleBrush.Level(i * MathF.Tau / Sides, radius);
            list.Add(brush.Grounded(position + outward * 0.45f), Bytes4.FromUnit(shine * 0.46f));
            list.Add(brush.Grounded(position + outward), default);
        }
        list.Join(first, Sides, 2, closed: true);
        list.Fan(list.Add(brush.Grounded(position), Bytes4.FromUnit(shine)), first, Sides, 2);
    }
}
