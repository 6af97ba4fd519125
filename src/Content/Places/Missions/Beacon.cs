namespace Zelko.Content;

/// <summary>A column of arrows that sink toward a goal, so that it is found from across the place.</summary>
static class Beacon
{
    const float Width = 0.9f, Foot = 1.3f, Top = 7;
    const int Arrows = 6;
    const int ArrowPixels = 32;

    /// <summary>In multiples of the pace at which a texture scrolls.</summary>
    const int SinkingPace = 24;

    const string CallClip = "call";
    const float CallSeconds = 1.8f, CallRadius = 3;

    static readonly Vector4 Gold = Colors.Hex(0xffd23e);

    public static void Raise(SceneNode goal)
    {
        var sign = new SceneNode(iGameSceneBase.GoalSign, goal);
        var column = new SceneNode("Column", sign);
        column.Add(new MeshRenderer { Mesh = Column(), SharedMaterial = new(Shaders.Unlit) { MainTexture = Arrow() } });
        column.Add(new iBillBoard { y = false });
        column.Add(new iUVAnim { m_Mode = iUVAnim.kMode.offsetY, m_nInvert = SinkingPace });
        column.Add(new iMaterialAlphaSpark
        {
            sTexName = Material.ColorName,
            colorSrc = Gold,
            colorDst = Gold with { W = 0.7f },
            fLensRoom = 3,
        });
        AddCall(sign);
    }

    /// <summary>A ring on the ground closes on the goal again and again.</summary>
    static void AddCall(SceneNode sign)
    {
        var ring = new SceneNode("Call", sign) { LocalPosition = Vector3.UnitY * 0.15f };
        ring.Add(new MeshRenderer { Mesh = Ring(), SharedMaterial = new(Shaders.Unlit) { Color = Gold } });
        var closing = new Clip(CallClip, CallSeconds, new ClipTrack("", Scales: [new(CallRadius), Vector3.Zero]));
        var animation = ring.Add<Animation>().Add(closing);
        ring.Add(new iAnimationPlayer { m_Animation = animation, m_sName = CallClip, m_bAutoPlay = true, m_nLoop = int.MaxValue });
    }

    static Mesh Column()
    {
        static Vertex Corner(float side, float height) =>
            new(new(side * Width / 2, height, 0), Colors.White with { W = height < Top ? 1 : 0.2f });

        return new(
            [Corner(-1, Foot), Corner(-1, Top), Corner(1, Top), Corner(1, Foot)],
            [0, 1, 2, 0, 2, 3],
            [new(0, 0), new(0, Arrows), new(1, Arrows), new(1, 0)]);
    }

    static Mesh Ring()
    {
        const int Sides = 24;
        const float Inner = 0.92f;
        static Vector3 At(int side) => Bearing.Direction(360f * side / Sides, 0);

        return EffectLayers.ParticleBodies.Shape(ring =>
        {
            for (int side = 0; side < Sides; side++)
            {
                ring.Triangle(At(side) * Inner, At(side), At(side + 1), 0xffffff);
                ring.Triangle(At(side) * Inner, At(side + 1), At(side + 1) * Inner, 0xffffff);
            }
        });
    }

    static Texture Arrow()
    {
        const float HalfStroke = 0.17f;
        var arrow = new Texture(ArrowPixels, ArrowPixels) { Repeats = true };
        for (int y = 0; y < ArrowPixels; y++)
            for (int x = 0; x < ArrowPixels; x++)
            {
                float stroke = ArrowPixels / 4f + MathF.Abs(x + 0.5f - ArrowPixels / 2f);
                arrow[x, y] = Colors.White with { W = Maths.Clamp01(HalfStroke * ArrowPixels - MathF.Abs(y + 0.5f - stroke)) };
            }
        return arrow;
    }
}
