namespace Zelko.Tests;

public class LabelTests : EngineTest
{
    const string Description = """
        info face="Test Face"
        common lineHeight=10 base=8 scaleW=100 scaleH=100 pages=1
        page id=0 file="page.png"
        char id=32 x=0 y=0 width=0 height=0 xoffset=0 yoffset=0 xadvance=5
        char id=63 x=0 y=0 width=2 height=10 xoffset=0 yoffset=0 xadvance=2
        char id=65 x=10 y=0 width=10 height=10 xoffset=0 yoffset=0 xadvance=10
        char id=86 x=20 y=0 width=10 height=10 xoffset=0 yoffset=0 xadvance=10
        kerning first=65 second=86 amount=-3
        """;

    static Label Make(string text, Pivot pivot = Pivot.TopLeft) =>
        new SceneNode("label") { LocalScale = new(10) }
            .Add(new Label { Font = new("Fonts/test", Description), Text = text, Pivot = pivot });

    [Theory]
    [InlineData("AA A", 3.5f)]
    [InlineData("AV", 1.7f)]
    [InlineData("[FF0000]A[-]V", 1.7f)]
    [InlineData("A\nAAA\nA", 3)]
    [InlineData("[AAAAAV]", 6.1f)]
    public void WidthCountsKerningAndStrayBracketsButNoColorMarks(string text, float width) =>
        Assert.Equal(width, Make(text).PrintedWidth, 3);

    [Fact]
    public void MarksNestAndKeepTheLabelsAlpha()
    {
        var label = Make("A[FF0000]A[00FF00]A[-]A[-]A[-]A");
        var own = label.Color = new(0, 0, 1, 0.5f);
        Vector4 red = new(1, 0, 0, 0.5f);

        Assert.Equal([own, red, new(0, 1, 0, 0.5f), red, own, own], new QuadList(label).Select(quad => quad.Color));
    }

    [Fact]
    public void OnlyDarkMarksHaveALightRim()
    {
        Folders.Resources = SaveFolder;
        foreach (string ending in (string[])["", Font.RimEnding])
            File.WriteAllText(Path.Combine(SaveFolder, $"test{ending}.fnt"), Description);
        var label = Make("A[FF0000]A[-]A[A9BFC8]A");
        label.Font = Font.Load("test");
        label.Alpha = 0.5f;
        var ink = Label.Ink with { W = 0.5f };

        Assert.Equal([ink, new(1, 1, 1, 0.5f), ink, ink], new QuadList(label).Take(4).Select(quad => quad.Color));
    }

    [Fact]
    public void WrapsBetweenWordsAndAlignsEachLine()
    {
        var label = Make("A A AAAA A", Pivot.TopRight);
        label.MaxWidth = 3;

        Assert.Equal(
            [new(-25, -10), new(-10, -10), new(-40, -22), new(-30, -22), new(-20, -22), new(-10, -22), new Vector2(-10, -34)],
            new QuadList(label).Select(quad => quad.Place.Min));
    }

    [Fact]
    public void ShrinksToItsWidthAroundItsPivot()
    {
        var label = Make("AAAAA", Pivot.Center);
        (label.MaxWidth, label.Shrinks) = (2, true);

        Assert.Equal(new Rect(-10, -2, 20, 4), new QuadList(label).Bounds);
    }

    [Fact]
    public void ACopyOfATemplateHasItsOwnText()
    {
        var template = SceneNode.Template(() => Make("AV"));
        var copy = template.Copy();
        Assert.Equal(1.7f, copy.PrintedWidth, 3);

        copy.Write($"{12}");
        Assert.Equal(("AV", "12"), (template.Text, copy.Text));
        Assert.Equal(0.4f, copy.PrintedWidth, 3);
    }

    [Fact]
    public void AShortLineEndsTheFontWithAnError()
    {
        ExpectError("Too few entries in a 'char' line (broken, 2)");
        var font = new Font("broken", Description.Replace("char id=86", "char id=1\r\nchar id=86"));

        Assert.Equal((10, font['?']), (font['A'].Advance, font['V']));
    }
}
