namespace Zelko.Content;

/// <summary>How an eye looks.</summary>
/// <param name="PupilWidth">1 for a round pupil, less for a slit.</param>
/// <param name="Anger">How steeply the lid falls toward the nose; 0 for no lid.</param>
public sealed record EyeLook(Paint Iris, Paint Rim, float PupilWidth = 0.45f, float Anger = 0.55f)
{
    public Paint Pupil { get; init; } = 0x120d0c;
}

public sealed partial class Sculpture
{
    /// <summary>A shallow dome of rim, iris and pupil, with a glint and the lid that gives a face its character.</summary>
    public void Eye(Vector3 center, Vector3 facing, float radius, EyeLook look)
    {
        var outward = facing.Unit() * radius;
        var up = Vector3.UnitY.Across(facing.Unit()).Unit() * radius;
        var side = Vector3.Cross(up, facing.Unit());
        Vector3 At(float x, float y, float height) => center + side * x + up * y + outward * height;
        Vector3[] Round(float size, float height, float width = 1) =>
            Circle(At(0, 0, height), side * size * width, up * size, Coarse ? 6 : 8);

        var (iris, pupil) = (Round(0.95f, 0.3f), Round(0.5f, 0.55f, look.PupilWidth));
        var rim = Round(1.25f, -0.25f);

        // The socket closes the dome from behind, where it stands off a round head.
        Fan([.. Enumerable.Reverse(rim)], At(0, 0, -1.8f), _ => look.Rim);
        Band(rim, iris, _ => look.Rim);
        Band(iris, pupil, _ => look.Iris.Finish == Finish.Glow ? look.Iris : look.Iris.Glossy);
        Fan(pupil, At(0, 0, 0.6f), _ => look.Pupil.Glossy);
        var glint = new Paint(Vector3.One, Finish.Gloss);
        Quad(At(0.12f, -0.06f, 0.68f), At(0.44f, -0.06f, 0.68f), At(0.44f, 0.26f, 0.68f), At(0.12f, 0.26f, 0.68f), glint);
        if (look.Anger <= 0)
            return;

        var (atEar, atNose) = (0.62f + look.Anger * 0.055f, 0.62f - look.Anger * 0.55f);
        var (start, end) = side.Z > 0 ? (atEar, atNose) : (atNose, atEar);
        var crease = At(0, (start + end) / 2 - 0.02f, 0.82f);
        Quad(At(-1.3f, start, 0.45f), At(1.3f, end, 0.45f), At(1.15f, 1.35f, -0.1f), At(-1.15f, 1.35f, -0.1f), look.Rim * 1.2f);
        Quad(crease, At(1.3f, end, 0.45f), At(1.1f, 1.2f, 0.1f), At(0, 1.2f, 0.5f), look.Rim * 1.5f);
        Quad(At(-1.3f, start, 0.45f), crease, At(0, 1.2f, 0.5f), At(-1.1f, 1.2f, 0.1f), look.Rim * 1.5f);
    }
}
