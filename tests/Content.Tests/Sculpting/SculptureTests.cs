using Zelko.Content;

namespace Zelko.Tests;

public class SculptureTests
{
    static Piece Ball(bool symmetric) =>
        new(new Chain([Ring.Oval(0, 2, 0, 1, 1)])) { Symmetric = symmetric, Triangles = 300, Cell = 0.09f };

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AMeltedBallIsClosedFacesOutwardAndKeepsItsBudget(bool symmetric)
    {
        var sculpture = new Sculpture();
        sculpture.Add(Ball(symmetric));
        var mesh = sculpture.ToMesh();

        Assert.InRange(mesh.Triangles.Length / 3, 290, 300);
        Assert.Empty(MeshShape.OpenEdges(mesh));
        Assert.InRange(MeshShape.Volume(mesh), 4.0f, 4.3f);
        Assert.True(mesh.Vertices.Length < 1.3f * mesh.Triangles.Length / 3, "about one vertex for each face");
    }

    [Fact]
    public void ABorderSplitsTheColorsAlongACleanLine()
    {
        var ball = Ball(symmetric: true);
        ball.Borders.Add(point => point.Y - 2.3f);
        ball.Painter = facet => facet.Within(0) ? 0xff0000 : 0x0000ff;
        var sculpture = new Sculpture();
        sculpture.Add(ball);

        foreach (var face in sculpture.Faces)
            for (int corner = 0; corner < 3; corner++)
                Assert.True((face[corner].Position.Y - 2.3f) * (face.Paint.Color.X > 0 ? 1 : -1) > -0.03f, $"{face} crosses the border");
    }

    [Fact]
    public void HardPartsAreClosedAndFaceOutwardEvenWhenMirrored()
    {
        Action<Sculpture>[] solids =
        [
            model => model.Box(Vector3.One, new Vector3(1, 2, 3), 0xffffff, Shaping.Turn(1, 2), top: 0.5f, front: 0.7f),
            model => model.Tube([Vector3.Zero, Vector3.UnitY, new(1, 2, 0)], [0.3f, 0.2f, 0.1f], 5, [0xffffff]),
            model => model.Plate(Vector3.One, Vector3.UnitZ, Vector3.UnitY, 0.1f, [(0, 0), (1, 0), (1, 1), (0, 1)], 0xffffff, 0),
            model => model.Lathe(Vector3.One, [(0, 0), (1, 0), (0.5f, 1), (0, 2)], 7, [0xffffff]),
        ];

        foreach (var solid in solids)
            foreach (float mirror in (float[])[1, -1])
            {
                var sculpture = new Sculpture();
                sculpture.Placed(Matrix4x4.CreateScale(mirror, 1, 1), () => solid(sculpture));
                Assert.Empty(MeshShape.OpenEdges(sculpture.ToMesh()));
                Assert.True(MeshShape.Volume(sculpture.ToMesh()) > 0);
            }
    }

    [Fact]
    public void EveryPackedTriangleEndsInAVertexWithItsOwnPaintAndNormal()
    {
        var sculpture = new Sculpture();
        sculpture.Lathe(Vector3.Zero, [(0, 0), (1, 0), (0.5f, 1), (0, 2)], 6, [0xff0000, 0x00ff00, 0x0000ff]);
        var mesh = sculpture.ToMesh();

        foreach (var (index, face) in sculpture.Faces.Index())
        {
            var carrier = mesh.Vertices[mesh.Triangles[3 * index + 2]];
            Assert.True(Vector3.Distance(face.Paint.Color, carrier.Color.AsVector3()) < 0.01f);
            Assert.True(Vector3.Dot(face.Normal, carrier.Normal) > 0.98f);
        }
    }
}
