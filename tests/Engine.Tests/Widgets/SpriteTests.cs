namespace Zelko.Tests;

public class SpriteTests : EngineTest
{
    const string Description = """
        <OutputParam><textureInfo/><textureInfoHD><TextureInfo><textureFile>page</textureFile><frames>
          <FrameInfo><frameName>icon</frameName><x>0</x><y>0</y><width>50</width><height>25</height></FrameInfo>
          <FrameInfo><frameName>panel</frameName><x>0</x><y>50</y><width>48</width><height>48</height><margin>4</margin>
            <borderLeft>10</borderLeft><borderTop>6</borderTop><borderRight>10</borderRight><borderBottom>12</borderBottom></FrameInfo>
        </frames></TextureInfo></textureInfoHD></OutputParam>
        """;

    static T Make<T>(T sprite, string frame) where T : Sprite
    {
        Resources.Add("Sheets/test", Description);
        Resources.Add("Sheets/page", new Texture(200, 200) { PixelsPerPoint = 2 });
        sprite.Atlas = new Atlas { Description = "Sheets/test" };
        sprite.Frame = frame;
        sprite.Pivot = Pivot.BottomLeft;
        return new SceneNode("sprite") { LocalScale = new(100, 40, 1) }.Add(sprite);
    }

    [Fact]
    public void AnUnknownFrameShowsTheFirst() =>
        Assert.Equal([(new(0, 0, 100, 40), new(0, 0.75f), new(0.5f, 1), Colors.White)], new QuadList(Make(new Sprite(), "other")));

    [Fact]
    public void SlicedCornersAndMarginsKeepTheirSize()
    {
        var quads = new QuadList(Make(new SlicedSprite(), "panel"));

        Assert.Equal(new Rect(-2, -2, 7, 8), quads[0].Place);
        Assert.Equal(new Rect(5, 6, 90, 31), quads[4].Place);
        Assert.Equal(new Rect(95, 37, 7, 5), quads[8].Place);
    }

    [Theory]
    [InlineData(false, 50, 40, 0.25f, 1)]
    [InlineData(true, 100, 20, 0.5f, 0.875f)]
    public void AFillCutsThePictureInsteadOfSqueezingIt(bool fromBelow, float width, float height, float u, float v)
    {
        var sprite = Make(new FilledSprite { Fill = 0.5f, FromBelow = fromBelow }, "icon");
        Assert.Equal([(new(0, 0, width, height), new(0, 0.75f), new(u, v), Colors.White)], new QuadList(sprite));

        (sprite.Frame, sprite.Fill) = ("panel", 0);
        Assert.Empty(new QuadList(sprite));
    }
}
