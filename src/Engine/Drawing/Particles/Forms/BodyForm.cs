namespace Zelko.Engine;

/// <summary>A small faceted body of radius 1, its length along z. Its faces are lit as the scene is.</summary>
public sealed class BodyForm(Mesh mesh) : ParticleForm
{
    const float Opaque = 0.96f;
    const float SmokeLightShare = 0.55f;

    /// <summary>Simpler meshes, each for less than so many pixels, the smallest first.</summary>
    public (float Pixels, Mesh Mesh)[] StandIns { get; init; } = [];

    /// <summary>Smoke that is not opaque has no outline. It thins out near the eye, and at its end if it does not shrink away.</summary>
    public bool IsSmoke { get; init; }

    /// <summary>By how many shades its rim is ahead of its heart when it shines by itself, which makes a lump a ball of fire.</summary>
    public float Cooling { get; init; }

    /// <summary>Whether the mesh's own colours stand in place of the palette's.</summary>
    public bool IsPainted { get; init; }

    /// <summary>How far its wings beat, as a share of their span.</summary>
    public float Flap { get; init; }

    internal override int MostVertices => mesh.Vertices.Length;

    internal override ParticleGroup GroupOf(ParticleBrush brush) =>
        OpacityOf(brush) >= Opaque ? ParticleGroup.Solid : Burns(brush) ? ParticleGroup.Fire : ParticleGroup.Smoke;

    internal override void Draw(ParticleBrush brush)
    {
        float opacity = OpacityOf(brush);
        if (opacity < 1 - Opaque || brush.Depth < ParticleBrush.NearestDepth)
            return;

        var shown = MeshFor(brush.Pixels);
        var turn = TurnOf(brush);
        Span<Vector3> places = stackalloc Vector3[shown.Vertices.Length];
        Place(brush, shown, turn, places);
        AddFaces(brush, shown, turn, places, opacity < Opaque ? opacity : 1);
    }

    bool Burns(ParticleBrush brush) => Cooling > 0 && brush.Layer.Lit < 0.2f;

    float OpacityOf(ParticleBrush brush)
    {
        // From its surface on: a puff is metres wide.
        const float GoneAt = 1;
        const float WholeAt = 5;
        if (!IsSmoke)
            return 1;

        var layer = brush.Layer;
        bool shrinksAway = layer.Size.End <= 0;
        float left = layer.Held ? 1 : shrinksAway ? layer.Opacity : brush.Opacity;

        // Trails of several attackers would close round the subject like a wall.
        float wholeAt = layer.PerMetre > 0 ? MathF.Max(WholeAt, brush.View.ToSubject.Length() * 2) : WholeAt;
        return left * Maths.Rate(GoneAt, wholeAt, brush.Depth - brush.Size);
    }

    Mesh MeshFor(float pixels)
    {
        foreach (var standIn in StandIns)
            if (pixels < standIn.Pixels)
                return standIn.Mesh;
        return mesh;
    }

    static Quaternion TurnOf(ParticleBrush brush)
    {
        ref var particle = ref brush.Particle;
        float roll = brush.Layer.Spin == 0 ? 0 : particle.Turned;
        return brush.Layer.Facing switch
        {
            Facing.Flight => Maths.Look(brush.Heading()) * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll),
            Facing.Camera => Maths.Look(-brush.View.Forward, brush.View.Up) * Quaternion.CreateFromYawPitchRoll(MathF.Sin(roll) / 2, 0, 0),
            Facing.Effect => particle.Frame,
            _ => Quaternion.CreateFromAxisAngle(particle.Axis, particle.Turned),
        };
    }

    void Place(ParticleBrush brush, Mesh shown, Quaternion turn, Span<Vector3> places)
    {
        const float BeatRate = 17;
        var toWorld = Matrix4x4.CreateScale(new Vector3(1, 1, brush.Layer.Stretch) * brush.Size) * Matrix4x4.CreateFromQuaternion(turn);
        toWorld.Translation = brush.Particle.Position;
        float beat = Flap == 0 ? 0 : Flap * MathF.Sin(brush.Particle.Age * BeatRate);
        for (int i = 0; i < places.Length; i++)
        {
            var point = shown.Vertices[i].Position;
            places[i] = Vector3.Transform(point with { Y = point.Y + MathF.Abs(point.X) * beat }, toWorld);
        }
    }

    // Faces that are turned away are left out here with their vertices, which halves the work of a software renderer.
    void AddFaces(ParticleBrush brush, Mesh shown, Quaternion turn, Span<Vector3> places, float opacity)
    {
        var (layer, view, list) = (brush.Layer, brush.View, brush.List);
        bool burns = Burns(brush);
        var color = IsPainted ? Vector3.One : brush.Particle.Color();
        var light = new FaceLight(view, brush.Particle.Position, layer.Lit * (IsSmoke ? SmokeLightShare : 1), IsSmoke);

        Span<int> added = stackalloc int[places.Length];
        added.Fill(-1);
        for (int i = 0; i < shown.Triangles.Length; i += 3)
        {
            var (a, b, c) = (shown.Triangles[i], shown.Triangles[i + 1], shown.Triangles[i + 2]);
            if (Vector3.Dot(Vector3.Cross(places[b] - places[a], places[c] - places[a]), places[a] - view.Eye) >= 0)
                continue;

            list.Triangle(
                AddOnce(brush, places[a], opacity, ref added[a]),
                AddOnce(brush, places[b], opacity, ref added[b]),
                AddOnce(brush, places[c], opacity, ref added[c]));
            if (burns)
                continue;

            ref var carrier = ref shown.Vertices[c];
            var normal = Vector3.Transform(Maths.Normal(carrier.Normal / new Vector3(1, 1, layer.Stretch)), turn);
            var lit = light.On(color * carrier.Color.AsVector3(), normal);
            byte strength = list.Vertices[added[c]].Color.W;
            list.Vertices[added[c]] = new(places[c], Bytes4.FromUnit(new Vector4(lit, 1)) with { W = strength });
        }
    }

    /// <summary>Fire has its colour here; anything else has one for each face.</summary>
    int AddOnce(ParticleBrush brush, Vector3 place, float opacity, ref int number)
    {
        const float Firmness = 1.5f;
        if (number >= 0)
            return number;

        // 1 at the heart that the eye sees, and 0 at the outline, where smoke ends in nothing, or it would be a pane of glass.
        var middle = brush.Particle.Position;
        float heart = Maths.Clamp01(Vector3.Dot(place - middle, Maths.Normal(brush.View.Eye - middle)) / brush.Size);
        var color = Burns(brush) ? brush.Particle.ColorCooled(Cooling * (1 - heart)) : default;
        float strength = opacity < 1 ? opacity * MathF.Min(1, Firmness * heart) : 1;
        return number = brush.List.Add(place, Bytes4.FromUnit(new Vector4(color, 1) * strength));
    }

    /// <summary>The scene's light at one place, so that a stone that flies looks like a stone that lies.</summary>
    readonly struct FaceLight(View view, Vector3 place, float share, bool soft)
    {
        readonly Vector3 lamps = share > 0.3f ? view.Lights.At(place) / 2 : Vector3.Zero;
        readonly float far = Maths.Rate(view.FogRange.X, view.FogRange.Y, Vector3.Distance(place, view.Eye));

        public Vector3 On(Vector3 color, Vector3 normal)
        {
            float sunny = Maths.Clamp01(Vector3.Dot(normal, view.Sun) * 0.85f + 0.15f);
            var shining = color * (soft ? 0.9f + 0.12f * sunny : 0.84f + 0.2f * sunny + 0.06f * normal.Y);
            if (share <= 0)
                return shining;

            var air = view.Air;
            var light = color * color * (Vector3.Lerp(air.GroundLight, air.SkyLight, normal.Y / 2 + 0.5f) + air.SunLight * sunny + lamps);
            light = Vector3.Lerp(light, air.FogColor, far * far);
            return Vector3.Lerp(shining, Colors.OfLight(light), share);
        }
    }
}
