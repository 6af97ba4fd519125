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
        Assert.Equal((face.label_value_normal.TextWidth() + MenuParts.PairGap) / 2, face.img_unit_normal.Node.LocalPosition.X, 0.01f);

        face.SetInfo("OK");
        Assert.Equal(("", 0), (face.img_unit_normal.texture, face.label_value_normal.Node.LocalPosition.X));
    }

    [Fact]
    public void EveryThingInTheTablesHasItsPicture()
    {
        // A host's table may have weapons of its own.
        Data.m_WeaponCenter.GetData()[404] = Data.m_WeaponCenter.GetData()[4];
        var mapping = VUIMappingInfo.Instance();
        var weapons = Data.m_WeaponCenter.GetData().Keys.Select(id => MenuPictures.Weapons + mapping.GetWeaponTexture(id));
        var worn = Data.m_AvatarCenter.GetData().Values.Select(part => MenuPictures.Armor + part.m_sIcon);

        AssertNone(weapons.Concat(worn).Where(path => MenuPictures.Find(path) == null));
    }

    [Fact]
    public void TheGuideSaysEachPageOfAStepBeforeHePoints()
    {
        (Save.LastLevel, Save.nTutorialVillageState) = (1001, (int)NewHelpState.Help01_ClickEnterForge);
        var overlay = Open<Scene_MainMenu>().popup_new_help!;
        var step = overlay.ShownStep!;
        List<(string Words, bool Points)> seen = [];

        for (int click = 0; click < 2; click++)
        {
            Pass(3);
            seen.Add((step.label_content!.label_text.Text, step.img_arrow.Active));
            Click(overlay.GetBtnMask());
        }

        Assert.Equal(step.new_help_content_list[step.help_state_now].content_list.Select(page => (page, false)), seen);
        Assert.True(step.img_arrow.Active);
    }

    [Fact]
    public void ALineBreakIsNeverShownHalfTyped()
    {
        var box = new PopupNewHelpStateContent { label_text = new() };
        box.AddText(@"a\nb");
        box.BeginTextScroll();
        List<string> shown = [];

        while (!box.IsTextOver())
        {
            box.UpdateTextScroll(FrameTime);
            shown.Add(box.label_text.Text);
        }

        Assert.Equal(["", "a", @"a\n", @"a\nb"], shown);
    }
}
