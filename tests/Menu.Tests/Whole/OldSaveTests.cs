namespace Zelko.Tests;

public class OldSaveTests : PlayTest
{
    [Fact]
    public void ASaveOfAShorterCampaignGoesOnInTheVillageWithItsShareOfThisOne()
    {
        new CampaignForecast(Data).PlayUpTo(1004);
        (Save.SceneProccess, Save.nTutorialVillageState) = (15, iDataCenter.VillageTutorialFinished);
        App.SaveData();

        Restart();
        Open<Scene_Main>();
        Click(nameof(Scene_Main.VUIEvent_Enter));

        Assert.Contains("1.5%", Arrive<Scene_MainMenu>().label_finished.Text);
    }
}
