/*
 * Checks the geometry that sprites produce: position, size, texture points, clipping, and the
 * shapes cut from a frame. The tests set up a component, let the loop step so that it rebuilds its
 * mesh, and read the corners back. QuadsOf does this for rectangular sprites, whereas AreaOf adds
 * up the triangles of sectors, circles and polygons. Most of them use the frame "picture", 100 x
 * 60 points at (10, 20) in its atlas, drawn at two points per unit.
 */
namespace Zelko.Tests;

public class SpriteTests : ToolkitTest
{
    VUIMeshSprite Picture() => Put(new VUIMeshSprite { m_texture = "picture" });

    SceneNode Clip(float left, float bottom, float right, float top) =>
        Put(new VUIRect { size = new(right - left, top - bottom) }, (left + right) / 2, (bottom + top) / 2).Node;

    /// <summary>Each quad's area in units, and the frame's points at its upper left and lower right corner.</summary>
    static List<(Rect Area, Vector2 From, Vector2 To)> QuadsOf(VUIFrameSprite sprite)
    {
        // Setters take effect in the mesh only with a step, so the reading always begins with one.
        Step();
        var quads = sprite.Quads.Corners.ToArray().Chunk(4);
        // Corners run from the upper left by way of the upper right and lower right to the lower
        // left. Corners 3 and 1 therefore span the area, and 0 and 2 hold the texture points.
        return [.. quads.Select(quad => (Rect.Between(quad[3].Position, quad[1].Position), quad[0].Uv, quad[2].Uv))];
    }

    /// <summary>
    /// Counts just the triangle of the first three corners in each group of four. That suits meshes
    /// made of wedges; a rectangle would come out at half its area.
    /// </summary>
    static float AreaOf(QuadList quads) => quads.Corners.ToArray().Chunk(4)
        .Sum(fan => Vector3.Cross(new(fan[1].Position - fan[0].Position, 0), new(fan[2].Position - fan[0].Position, 0)).Length() / 2);

    /// <summary>
    /// Frame points count downward, so 20 is the top edge and 80 the bottom one. Flipping swaps 10
    /// and 110 and leaves the area alone.
    /// </summary>
    [Theory]
    [InlineData(VUILabel.VUIPivot.Center, false, -25, -15, 10, 110)]
    [InlineData(VUILabel.VUIPivot.TopLeft, false, 0, -30, 10, 110)]
    [InlineData(VUILabel.VUIPivot.Center, true, -25, -15, 110, 10)]
    public void ASpriteIsHalfItsFramesPointsLarge(VUILabel.VUIPivot pivot, bool flip, float x, float y, float left, float right)
    {
        var sprite = Put(new VUIMeshSprite { m_texture = "picture", pivot = pivot, m_flipX = flip });

        Assert.Equal([(new(x, y, 50, 30), new(left, 20), new(right, 80))], QuadsOf(sprite));
    }

    [Fact]
    public void ATextureOfItsOwnIsMappedFromItsUpperLeftCorner()
    {
        var sprite = Put(new VUIMeshSprite { useCustomize = true, customizeTexture = new(512, 512), customizeRect = new(10, 20, 100, 60) });

        // Texture coordinates run from 0 to 1 and upward: left is 10 / 512, and the top is 1 - 20
        // / 512 = 0.9609375.
        Assert.Equal([(new(-25, -15, 50, 30), new(0.01953125f, 0.9609375f), new(0.21484375f, 0.84375f))], QuadsOf(sprite));
    }

    [Fact]
    public void WindowsCutPictureAndFrameAlikeAndTwoThatDoNotMeetLeaveNothing()
    {
        var sprite = Picture();
        sprite.m_showClipObj = Clip(0, -100, 100, 100);
        // Half of the width is cut away, so the picture must start at its middle point, 10 + 50 =
        // 60, and not be squeezed.
        Assert.Equal([(new(0, -15, 25, 30), new(60, 20), new(110, 80))], QuadsOf(sprite));

        sprite.otherClips.Add(Clip(-100, -100, -5, 100).Get<VUIRect>()!);
        sprite.NeedLaterUpdate = true;
        Assert.Empty(QuadsOf(sprite));
    }

    /// <summary>
    /// The sprite covers 1500 square units. A hole of 20 x 10 inside it leaves four strips with
    /// 1300, while one that merely touches the right edge at 25 takes nothing.
    /// </summary>
    [Theory]
    [InlineData(-10, -5, 10, 5, 4, 1300)]
    [InlineData(0, -100, 100, 100, 1, 750)]
    [InlineData(25, -100, 100, 100, 1, 1500)]
    [InlineData(-100, -100, 100, 100, 0, 0)]
    public void AHoleLeavesTheStripsRoundIt(float left, float bottom, float right, float top, int strips, float area)
    {
        var sprite = Picture();
        sprite.m_hideClipObj = Clip(left, bottom, right, top);

        var quads = QuadsOf(sprite);

        Assert.Equal((strips, area), (quads.Count, quads.Sum(quad => quad.Area.Width * quad.Area.Height)));
        // The sprite's centre is the point (60, 50), so each strip must show the part of the
        // picture that belongs at its place.
        Assert.All(quads, quad => Assert.Equal(new(60 + 2 * quad.Area.X, 50 - 2 * quad.Area.Max.Y), Vector2.Round(quad.From)));
    }

    [Fact]
    public void ABinderCutsWhatMovesBelowItUntilItsRectangleIsTakenAway()
    {
        var binder = Put(new VUIClipBinder());
        var sprite = Put(new VUIMeshSprite { m_texture = "picture" }, under: binder);
        binder.SetClipRect(Clip(-25, -100, 25, 100).Get<VUIRect>());
        Step();

        // The window is not below the binder and stays put. The sprite now reaches from 5 to 55,
        // of which 5 to 25 is visible.
        binder.Node.LocalPosition = new(30, 0, 0);
        Assert.Equal(20, QuadsOf(sprite).Single().Area.Width);

        binder.SetClipRect(null);
        Assert.Equal(50, QuadsOf(sprite).Single().Area.Width);
    }

    [Fact]
    public void ACopyDrawsItselfAndAnUnknownFrameDrawsNothing()
    {
        var original = Picture();
        Step();

        var copy = original.Copy(parent: Root.ControlManager.Node);
        // Changing the original afterward shows that the copy has its own texture name and mesh.
        original.texture = "no such frame";

        Assert.Single(QuadsOf(copy));
        Assert.Empty(QuadsOf(original));
    }

    [Fact]
    public void ANineSliceKeepsItsCornersAndHidesWhenTheyDoNotFit()
    {
        var panel = Put(new VUIMeshSpriteSliced { m_texture = "square", size = new(200, 100) });
        panel.borderLeft = panel.borderRight = panel.borderTop = panel.borderBottom = 10;

        var cells = QuadsOf(panel);
        // The size is given in points, so 200 x 100 becomes 100 x 50 units and a border of 10
        // becomes 5. The centre stretches points 10 to 54 of the 64 over 90 x 40 units.
        Assert.Equal(9, cells.Count);
        Assert.Contains((new(-50, 20, 5, 5), new(0, 0), new(10, 10)), cells);
        Assert.Contains((new(-45, -20, 90, 40), new(10, 10), new(54, 54)), cells);
        Assert.Contains((new(45, -25, 5, 5), new(54, 54), new(64, 64)), cells);

        panel.FillCenter = false;
        Assert.Equal(8, QuadsOf(panel).Count);
        // Two borders of 10 need 20 points of width, one more than there is.
        panel.Size = new(19, 100);
        Assert.Empty(QuadsOf(panel));
    }

    /// <summary>
    /// The second angle is what is taken away. Area follows angle on this oblong only because the
    /// wedges are quadrants or halves; a cut of 45 degrees would not give an eighth.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(90, 360, 0)]
    [InlineData(90, 90, 0.75f)]
    [InlineData(-270, 270, 0.25f)]
    [InlineData(350, 180, 0.5f)]
    public void ASectorShowsWhatItsWedgeLeaves(float begin, float taken, float share)
    {
        var dial = Put(new VUIMeshSector { m_texture = "picture", m_beginAngle = begin, m_rotateAngle = taken });

        Step();

        AssertNear(50 * 30 * share, AreaOf(dial.Quads), 0.1f);
    }

    [Fact]
    public void ASectorEmptiesClockwise()
    {
        var dial = Put(new VUIMeshSector { m_texture = "picture", m_beginAngle = 90, m_rotateAngle = 90 });

        Step();

        // From 90 degrees, the top, a clockwise quarter removes the upper right, so no corner may
        // remain inside it.
        Assert.DoesNotContain(dial.Quads.Corners.ToArray(), corner => corner.Position is { X: > 0.01f, Y: > 0.01f });
    }

    [Fact]
    public void ACircleShowsTheTopOfItsFrameAtItsTop()
    {
        var disc = Put(new VUIMeshCircle { m_texture = "picture", m_sectors = 4 });

        Step();

        // Four sectors make a square standing on its tip, with an area of twice the radius
        // squared, here 50.
        AssertNear(2 * 50 * 50, AreaOf(disc.Quads), 0.1f);
        AssertNear(new Vector3(60, 20, 0), new(disc.Quads.Corners.ToArray().MaxBy(corner => corner.Position.Y).Uv, 0));
    }

    /// <summary>
    /// Sorted by angle, neighbours are 90 degrees apart and span triangles of 10 * 10 / 2 = 50.
    /// Three make 150, and closing the ring adds a fourth.
    /// </summary>
    [Theory]
    [InlineData(false, 150)]
    [InlineData(true, 200)]
    public void APolygonJoinsItsCornersInTheOrderOfTheirAngles(bool around, float area)
    {
        float[] angles = [180, 0, -90, 90];
        var corners = Array.ConvertAll(angles, angle => new VUIPolygon.VertexData(angle, 10, Colors.White));
        var chart = Put(new VUIPolygon { around = around, vertices = corners });
        Step();
        var quads = chart.Node.Get<QuadList>()!;
        AssertNear(area, AreaOf(quads));

        // Index 3 follows the order given, so it means the corner at 90 degrees. The negative
        // length counts as zero, which flattens the two triangles beside it.
        Assert.True(chart.SetLength(3, -1, immediately: true));
        Assert.False(chart.SetLength(4, 0, immediately: true));
        AssertNear(area - 100, AreaOf(quads));
    }

    [Fact]
    public void ABrokenAtlasLeavesTheLoadedOneAsItWas()
    {
        ExpectError("atlas");

        Root.TextureManagers[0].Initialize("<OutputParam>");

        // The frame from the atlas loaded earlier is still found after the failed load, and only
        // as a retina one.
        Assert.Equal(new(10, 20, 100, 60), Root.GetTextureInfo("picture", isRetina: true)?.rect);
        Assert.Null(Root.GetTextureInfo("picture", isRetina: false));
    }
}
