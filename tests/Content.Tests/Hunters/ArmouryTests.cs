using Zelko.Content;

namespace Zelko.Tests;

public class ArmouryTests
{
    [Fact]
    public void NoTwoPaintsLieInOnePlaceWhereTheyWouldFlicker() => Assert.All(Armoury.Names, name =>
    {
        var faces = Armoury.Sculpt(name).Faces;
        Assert.DoesNotContain(faces, face => faces.Exists(other => face.Paint.Color != other.Paint.Color && LiesOn(other, face)));
    });

    /// <summary>Whether two faces look the same way from one plane, and the middle of the first is within the second.</summary>
    static bool LiesOn(Face face, Face ground)
    {
        const float SamePlane = 0.001f;

        var (front, way) = (FrontOf(ground), face.Center - ground.A.Position);
        return MathF.Abs(Vector3.Dot(front, way)) < SamePlane && Vector3.Dot(front, FrontOf(face)) > 0.999f
            && Enumerable.Range(0, 3).All(corner => Vector3.Dot(front, Vector3.Cross(
                ground[corner + 1].Position - ground[corner].Position, face.Center - ground[corner].Position)) > 0);
    }

    static Vector3 FrontOf(Face face) => Vector3.Cross(face.B.Position - face.A.Position, face.C.Position - face.A.Position).Unit();
}
