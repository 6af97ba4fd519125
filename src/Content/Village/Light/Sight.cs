namespace Zelko.Content.VillageParts;

/// <summary>Tells which faces can be seen from any of a few eyes: fewer than half of a village.</summary>
sealed class Sight(IEnumerable<Face> faces, Vector3[] eyes)
{
    /// <summary>A face that turns away by less than this may still show, as it sways or the camera leans.</summary>
    const float Leeway = 0.04f;

    /// <summary>The angle in radians between the points of a face that are tried; it would have to peep through a narrower gap.</summary>
    const float Grain = 0.012f;

    /// <summary>What is so near before a face does not hide it: leaves and cloth move by as much.</summary>
    const float Clearance = 0.12f;

    readonly Occluders occluders = new(faces.Select(face => face.Positions));

    public bool Reaches(Face face) => eyes.Any(eye => IsTurnedTo(face, eye) && IsInTheOpen(face, eye));

    static bool IsTurnedTo(Face face, Vector3 eye)
    {
        var (a, b, c) = face.Positions;
        return Vector3.Dot(Vector3.Cross(b - a, c - a).Unit(), (eye - face.Center).Unit()) > -Leeway;
    }

    bool IsInTheOpen(Face face, Vector3 eye)
    {
        var (a, b, c) = face.Positions;
        float length = MathF.Max(Vector3.Distance(a, b), Vector3.Distance(a, c));
        int steps = 1 + (int)(length / Vector3.Distance(eye, face.Center) / Grain);
        for (int towardB = 0; towardB <= steps; towardB++)
            for (int towardC = 0; towardB + towardC <= steps; towardC++)
                if (Shows(a + ((b - a) * towardB + (c - a) * towardC) / steps, eye))
                    return true;
        return false;
    }

    bool Shows(Vector3 point, Vector3 eye) => occluders.IsFree(point, (eye - point).Unit(), Clearance, Vector3.Distance(point, eye));
}
