using SkiaSharp;
using Zelko.Bake;

namespace Zelko.Tests;

public class InterfaceTests : EngineTest
{
    readonly BakeOutput output;

    public InterfaceTests()
    {
        Folders.Resources = SaveFolder;
        output = new BakeOutput(SaveFolder, SaveFolder);
    }

    [Fact]
    public void FramesThatOverflowAPageAreAllFoundWhereTheyWerePainted()
    {
        static Vector4 ColorOf(int index) => new(index / 255f, 1, 0, 1);
        static PaintedFrame Frame(int index) => PaintedFrame.Paint(
            $"frame{index}", 100.3f + index, 140 - index, brush => brush.Fill(Polygon.Box(-9, -9, 200, 200), ColorOf(index)));

        AtlasWriter.Write(output, "Sheets/test", [.. Enumerable.Range(0, 16).Select(index => Frame(index).Sliced(3, 2))]);
        Resources.Rescan();
        var frames = AtlasDescription.Load("Sheets/test").Frames;

        Assert.Equal(2, frames.Values.DistinctBy(frame => frame.Page).Count());
        Assert.All(Enumerable.Range(0, 16), index =>
        {
            var frame = frames[$"frame{index}"];
            Assert.Equal((new Vector2(100.5f + index, 140 - index), new Borders(6, 4, 6, 4)), (frame.NaturalSize, frame.Borders));
            // The very corners: a stretched frame must not fade into its neighbour or into the gap.
            foreach (var uv in new[] { frame.Points.Min, frame.Points.Max }.Select(point => frame.Page.ToUv(point.X, point.Y)))
                Assert.True(Vector4.Distance(ColorOf(index), frame.Page.Material.MainTexture!.Sample(uv.X, uv.Y)) < 0.002f);
        });
    }

    [Fact]
    public void APointedSlabEndsInOneTipOnEachSide()
    {
        var outline = Polygon.Of(0, 5, 5, 0, 15, 0, 20, 5, 15, 10, 5, 10);
        var slab = new Slab(Colors.Red) { Foot = 3, Shadow = 0 };
        using var picture = SKBitmap.FromImage(PaintedFrame.Paint("plate", 20, 10, brush => slab.Paint(brush, outline)).Image);

        bool IsPainted(int x, int y) => picture.GetPixel(x, y).Alpha > 0;
        Assert.All(Enumerable.Range(0, picture.Width), x =>
            Assert.InRange(Enumerable.Range(1, picture.Height - 1).Count(y => IsPainted(x, y) && !IsPainted(x, y - 1)), 0, 1));
    }

    [Fact]
    public void CapitalsStandInTheMiddleOfTheLineInsideTheirOutlines()
    {
        FontWriter.Write(output, "Fonts/test", FontCut.Small);
        Resources.Rescan();
        var font = Font.Load("Fonts/test")!;
        var (letter, rim) = (font['H'], font.Rim!['H']);

        Assert.InRange((letter.Offset.Y + letter.Points.Height / 2) / font.LineHeight, 0.48f, 0.52f);
        Assert.Equal(letter.Advance, rim.Advance);
        Assert.True(rim.Offset.X < letter.Offset.X && rim.Offset.X + rim.Points.Width > letter.Offset.X + letter.Points.Width);
    }
}
