namespace Zelko.Tests;

public class WidgetTests : MenuTest
{
    [Theory]
    [InlineData(45, 100, 40)]
    [InlineData(150, 100, Top_Bar.ExpTravel)]
    [InlineData(7, 0, Top_Bar.ExpTravel)]
    [InlineData(int.MaxValue - 1, int.MaxValue, Top_Bar.ExpTravel - 1)]
    public void TheExperienceBarFillsItsWindowAndNoMore(int exp, int needed, float shown)
    {
        var bar = Open<Scene_Gold>().top_bar;

        bar.SetAllValue(level: 1, exp, needed, gold: 0, crystal: 0, role_id: 1);

        Assert.Equal(shown - Top_Bar.ExpTravel, bar.img_exp.LocalPosition.X);
    }

    [Fact]
    public void APriceIsCentredWithItsIconAndAWordAlone()
    {
        var face = Open<Scene_Gold>().popup_crystal_no_enough.btn_yes.Node.Get<PopupPriceBtn>()!;

        face.SetInfo(1200, UnitType.Crystal);
        Assert.Equal(MenuFrames.Crystal, face.img_unit_normal.texture);
        Assert.Equal(face.label_value_normal.TextWidth() / 2, face.img_unit_normal.Node.LocalPosition.X, 0.01f);

        face.SetInfo("OK");
        Assert.Equal(("", 0), (face.img_unit_normal.texture, face.label_value_normal.Node.LocalPosition.X));
    }

    [Fact]
    public void EveryThingInTheTablesHasItsPicture()
    {
        var mapping = VUIMappingInfo.Instance();
        var weapons = Data.m_WeaponCenter.GetData().Keys.Select(id => MenuPictures.Weapons + mapping.GetWeaponTexture(id));
        var worn = Data.m_AvatarCenter.GetData().Values.Select(part => MenuPictures.Armor + part.m_sIcon);

        AssertNone(weapons.Concat(worn).Where(path => MenuPictures.Find(path) == null));
    }
}
