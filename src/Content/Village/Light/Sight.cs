namespace Zelko.Content.VillageParts;

/// <summary>Tells which faces an eye can see among others, whichever way it looks.</summary>
sealed class Sight(Vector3 eye, IEnumerable<Face> faces)
{
    /// <summary>A face that turns away by less than this may still show, as it sways or the camera leans.</summary>
    const float Leeway = 0.04f;

    /// <summary>The angle in radians between the points of a face that are tried; it would have to peep through a narrower gap.</summary>
    const float Grain = 0.012f;

    /// <summary>What is so near before a face does not hide it: leaves and cloth move, and shingles have cracks between them.</summary>
    const float Clearance = 0.35f;

    // The back of a face is not drawn, and so hides nothing.
    readonly Occluders occluders = new(faces.Where(face => Facing(face, eye) > 0).Select(face => face.Positions));

    public bool Reaches(Face face) => Facing(face, eye) > -Leeway && IsInTheOpen(face);

    static float Facing(Face face, Vector3 eye)
    {
        var (a, b, c) = face.Positions;
        return Vector3.Dot(Vector3.Cross(b - a, c - a).Unit(), (eye - face.Center).Unit());
    }

    bool IsInTheOpen(Face face)
    {
        var (a, b, c) = face.Positions;
        float length = MathF.Max(Vector3.Distance(a, b), Vector3.Distance(a, c));
        int steps = 1 + (int)(length / Vector3.Distance(eye, face.Center) / Grain);
        for (int towardB = 0; towardB <= steps; towardB++)
            for (int towardC = 0; towardB + towardC <= steps; towardC++)
                if (Shows(a + ((b - a) * towardB + (c - a) * towardC) / steps))
                    return true;
        return false;
    }

    bool Shows(Vector3 point) => occluders.IsFree(point, (eye - point).Unit(), Clearance, Vector3.Distance(point, eye));
}
