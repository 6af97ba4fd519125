namespace Zelko.Tests;

public class TextTests : ToolkitTest
{
    const string Red = "{color:FF0000FF}", End = "{color}";

    /// <summary>The first corner of each letter, which is its upper right one. At this scale a pixel is a unit.</summary>
    QuadCorner[] Print(VUILabel label)
    {
        (label.fontHD, label.scale) = (Font, 2);
        Put(label);
        Step();
        return [.. label.Node.Get<QuadList>()!.Corners.ToArray().Chunk(4).Select(quad => quad[0])];
    }

    [Theory]
    [InlineData("one two three", 75, true, "one two\nthree")]
    [InlineData("one two three", 65, true, "one\ntwo\nthree")]
    [InlineData("abcdefgh", 30, true, "abc\ndef\ngh")]
    [InlineData("abc", 5, true, "a\nb\nc")]
    [InlineData("one\\ntwo\n\nsix", 100, true, "one\ntwo\n\nsix")]
    [InlineData(Red + "one" + End + " two", 70, true, Red + "one" + End + " two")]
    [InlineData("one two three", 0.4f, true, "one two three")]
    [InlineData("one two three", 55, false, "one t")]
    [InlineData("one\ntwo", 100, false, "one")]
    [InlineData("", 100, true, "")]
    public void TextWrapsBetweenWordsAndInsideOnlyWhenItMust(string text, float width, bool multiline, string wrapped) =>
        Assert.Equal(wrapped, Font.WrapText(text, width, multiline, encoding: true));

    [Theory]
    [InlineData("a" + Red + "b" + End + "c", "abc")]
    [InlineData(End + "a", "a")]
    [InlineData("ab{color:FF00FF}", "ab{color:FF00FF}")]
    [InlineData("{colour}", "{colour}")]
    public void OnlyWholeTagsAreStripped(string text, string plain) => Assert.Equal(plain, VUITool.StripSymbols(text, romveColor: true));

    [Fact]
    public void RunsNestAndKeepTheLabelsAlphaAndTheKerning()
    {
        var letters = Print(new() { text = $"A{Red}V{{color:00FF0080}}c{End}d{End}{End}e", color = new(1, 1, 1, 0.5f) });

        Vector4 own = new(1, 1, 1, 0.5f), red = new(1, 0, 0, 0.5f), green = new(0, 1, 0, 0.5f);
        Assert.Equal([own, red, green, red, own], letters.Select(letter => letter.Color));
        Assert.Equal([10, 18, 28, 38, 48], letters.Select(letter => letter.Position.X));
    }

    [Fact]
    public void CapitalsArePrintedAndMeasuredButTheTextStays()
    {
        var label = new VUILabel { text = "av", capitals = true };

        // Only the capitals are kerned.
        Assert.Equal([10, 18], Print(label).Select(letter => letter.Position.X));
        Assert.Equal((18, "av"), (label.Bounds.Size.X, label.Text));
    }

    [Theory]
    [InlineData(VUIFont.Alignment.Left, -10)]
    [InlineData(VUIFont.Alignment.Center, 0)]
    [InlineData(VUIFont.Alignment.Right, 10)]
    public void LinesAreAlignedInsideABlockThatThePivotPlacesAtAnyScale(VUIFont.Alignment alignment, float endOfFirstLetter)
    {
        var label = new VUILabel { text = "abcd\nef", alignment = alignment, pivot = VUILabel.VUIPivot.Center };
        Assert.Equal(new(endOfFirstLetter, 0), Print(label)[4].Position);

        label.Scale = 6;
        Step();
        Assert.Equal(new(3 * endOfFirstLetter, 0), label.Node.Get<QuadList>()!.Corners[4 * 4].Position);
    }

    [Fact]
    public void ALabelWrapsAtItsWidthInUnitsAndShrinksToItsRoom()
    {
        var label = new VUILabel { text = "one two three four", maxLineWidth = 100 };
        Print(label);
        Assert.Equal(new(100, 40, 0), label.Bounds.Size);

        (label.LineWidth, label.fit) = (0, new(90, 0));
        Step();
        Assert.Equal(new(90, 10, 0), label.Bounds.Size);
    }

    [Fact]
    public void ATextIdShowsTheTablesTextOrNothing()
    {
        VUITextManager.ParserXml("""<texts><hello value=" Hi {0} "/></texts>""", VUITextManager.Instance().GetCenter());
        var label = new VUILabel { textID = "unknown", text = "stale" };
        Assert.Empty(Print(label));

        label.SetFormatText("hello", 7);
        Assert.Equal("Hi 7", label.Text);
    }

    [Fact]
    public void TheGlyphTableGrowsAndAShortLineEndsTheReading()
    {
        ExpectError("Too few entries in a 'char' line (broken, 3)");
        var font = new VUIBMFont();

        VUIBMFont.Reader.Load(font, "broken", """
            char id=65 x=1 y=2 w=3 h=4 dx=5 dy=6 advance=7
            char id=300 x=0 y=0 w=0 h=0 dx=0 dy=0 advance=9
            char id=262144 x=0 y=0 w=0 h=0 dx=0 dy=0 advance=9
            char id=66 x=1
            char id=67 x=1 y=2 w=3 h=4 dx=5 dy=6 advance=7
            """u8.ToArray());

        Assert.Equal((65_536, 7, 9), (font.glyphCount, font.GetGlyph(65)?.advance, font.GetGlyph(300)?.advance));
        Assert.Null(font.GetGlyph(67));
    }
}
