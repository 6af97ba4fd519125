namespace Zelko.Content;

// The parts that many weapons share. Those that hands close on lie where the family's handling puts the fists.
sealed partial class Smith
{
    /// <summary>Where a stock meets the shoulder.</summary>
    const float Butt = -0.32f;

    /// <summary>The pistol grip with its trigger guard, and the hold for the left hand.</summary>
    public void Grips(Paint paint)
    {
        var left = handling.LeftGrip - Vector3.UnitY * handling.Bore;
        Handle(paint, 0);
        Model.Hoop(At(0.062f, 0.028f - handling.Bore), Vector3.UnitX, 0.03f, 0.007f, Trim, 8);
        if (handling.LeftHandle == Vector3.UnitZ)
            Slab(paint, 0.034f, (left.Z - 0.1f, left.Y - 0.02f), (left.Z + 0.1f, left.Y - 0.012f),
                (left.Z + 0.13f, -0.005f), (left.Z - 0.11f, -0.005f));
        else
            Handle(paint, left.Z);
    }

    public void SolidStock(Paint paint, Paint pad)
    {
        Slab(paint, 0.028f, (-0.02f, 0.02f), (-0.02f, -0.045f), (Butt + 0.02f, -0.135f), (Butt + 0.02f, 0.005f));
        Block(pad, 0.033f, Butt - 0.01f, Butt + 0.025f, -0.142f, 0.012f);
    }

    public void OpenStock(Paint pad)
    {
        Model.Rod(At(-0.03f), At(Butt), 0.017f, Metal, 6);
        Model.Rod(At(-0.04f, -0.035f), At(Butt, -0.11f), 0.013f, Metal, 6);
        Block(pad, 0.03f, Butt - 0.01f, Butt + 0.04f, -0.135f, 0.03f);
    }

    /// <summary>A thigh bone in place of a stock.</summary>
    public void BoneStock()
    {
        Model.Tube([At(-0.02f, -0.01f), At(-0.17f, -0.035f), At(Butt + 0.03f, -0.055f)], [0.036f, 0.024f, 0.042f], 7, [Kit.Ivory]);
        Model.Ball(At(Butt + 0.03f, -0.02f), 0.043f, Kit.Ivory);
        Model.Ball(At(Butt + 0.035f, -0.095f), 0.043f, Kit.Ivory);
    }

    public void Receiver(Paint paint, float front = 0.2f, float halfWidth = 0.036f) =>
        Slab(paint, halfWidth, (-0.06f, -0.045f), (front, -0.045f), (front, 0.035f), (front - 0.03f, 0.048f),
            (-0.02f, 0.048f), (-0.06f, 0.02f));

    /// <summary>A barrel with a thicker mouth and a dark bore.</summary>
    public void Barrel(Paint paint, Paint mouth, float from, float to, float radius, float y = 0, float x = 0)
    {
        Pipe(paint, from, to - 0.02f, radius, y, x);
        Pipe(mouth, to - 0.055f, to, radius * 1.25f, y, x);
        Pipe(Dark * 0.4f, to - 0.01f, to + 0.002f, radius * 0.8f, y, x);
    }

    /// <summary>A funnel that opens toward the muzzle, with a paint down its throat.</summary>
    public void Bell(Paint paint, Paint throat, float from, float to, float narrow, float wide)
    {
        Turned(paint, 0, (from, narrow), (float.Lerp(from, to, 0.65f), float.Lerp(narrow, wide, 0.35f)), (to, wide));
        Pipe(throat, to - 0.004f, to + 0.003f, wide * 0.78f);
    }

    public void Scope(float from, float to, float y = 0.095f)
    {
        Turned(Dark, y, (from, 0.026f), (from + 0.04f, 0.019f), (to - 0.07f, 0.019f), (to - 0.04f, 0.031f), (to, 0.031f));
        Pipe(Glow, from - 0.003f, to + 0.003f, 0.017f, y);
        Block(Metal, 0.012f, from + 0.05f, to - 0.08f, y - 0.06f, y);
    }

    public void Magazine(Paint paint, float length, float curve) =>
        Slab(paint, 0.022f, (0.1f, -0.04f), (0.17f, -0.04f), (0.17f + curve, -0.03f - length), (0.1f + curve, -0.05f - length));

    /// <summary>A round magazine seen from its flat side.</summary>
    public void Drum(Paint paint, Paint hub, float z, float y, float radius)
    {
        Model.Rod(At(z, y, -0.04f), At(z, y, 0.04f), radius, paint, 10);
        Model.Rod(At(z, y, -0.046f), At(z, y, 0.046f), radius * 0.5f, hub);
    }

    /// <summary>A beast's head round the barrel that fires through its open jaws.</summary>
    public void Jaws(Paint skin, float from, float length, float size)
    {
        var place = Matrix4x4.CreateScale(size, size, length) * Matrix4x4.CreateTranslation(At(from));
        Model.Placed(place, () =>
        {
            Model.Box(new(0, 0.62f, 0.5f), new(0.85f, 0.55f, 0.5f), skin, Shaping.Turn(-0.02f), top: 0.8f, front: 0.62f);
            Model.Box(new(0, -0.62f, 0.42f), new(0.75f, 0.34f, 0.42f), skin * 0.8f, front: 0.6f);
            Model.BothSides(() =>
            {
                Model.Box(new(0.62f, 0.78f, 0.32f), new(0.16f, 0.13f, 0.07f), Glow);
                Model.Cone(new(0.5f, 1, 0.3f), new(0.75f, 1.7f, -0.15f), 0.16f, Trim);
                foreach (float z in Shaping.Steps(0.4f, 0.92f, 4))
                    Model.Box(new(0.82f - 0.36f * z, 0.02f, z), new(0.02f, 0.24f, 0.008f), Kit.Ivory, top: 6);
            });
        });
    }

    /// <summary>However long it is, it leans like the fist that closes on it.</summary>
    void Handle(Paint paint, float z)
    {
        const float Top = -0.03f, Lean = 0.32f;
        float bottom = -handling.Bore - 0.07f;
        float ahead = z + Lean * (Top - bottom);
        Slab(paint * 0.85f, 0.022f, (ahead - 0.047f, Top), (ahead + 0.008f, Top), (z + 0.008f, bottom), (z - 0.048f, bottom + 0.008f));
    }
}
