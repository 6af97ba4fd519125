using static Zelko.VUIEvent;

namespace Zelko.Tests;

public class ProtocolTests : DataServerTest
{
    const int Requests = 3000;

    [Fact]
    public void TheHubCallsEachHandlerOnceInTurnUntilItIsTakenOff()
    {
        List<string> calls = [];
        void First(object? sender, string word) => calls.Add("first " + word);
        void Second(object? sender, string word) => calls.Add("second " + word);
        Hub.Register<string>(First);
        Hub.Register<string>(Second);
        Hub.Register<string>(First);

        Hub.Publish(this, "a");
        Hub.Unregister<string>(First);
        Hub.Publish(this, "b");
        Hub.Publish<object>(this, "c");

        Assert.Equal(["first a", "second a", "second b"], calls);
    }

    [Fact]
    public void TheMappingNamesThePicturesThatTheTablesName()
    {
        var materials = Data.m_ItemCenter.GetData().Values.Select(item => item.Get(1)!).Where(row => row.nType == kItemType.Material);
        var hunters = Data.m_CharacterCenter.GetData().Values;

        Assert.All(materials, row => Assert.Equal(row.sIcon, Mapping.GetStashTexture(row.nID)));
        Assert.All(hunters, hunter => Assert.Equal(hunter.Get(1)!.sIcon, Mapping.GetRoleTexture(hunter.nID)));
        Assert.All(hunters.SelectMany(hunter => hunter.ltCharacterPassiveSkill.Append(hunter.Get(1)!.nSkill)),
            id => Assert.Equal(Data.GetSkillInfo(id, 1)!.sIcon, Mapping.GetSkillTexture(id)));
    }

    [Fact]
    public void APictureWithoutAnAtlasIsNoWarning()
    {
        var rect = new Rect(1, 2, 3, 4);

        Assert.False(Common.GetAtlasSpriteSize("Artist/Atlas/Weapon/nothing", "nothing", ref rect));
        Assert.Empty(Warnings);
    }

    [Fact]
    public void TheGoldShopLeadsBackToWhoeverSentThePlayer()
    {
        (VUISceneType Scene, Action Leave)[] senders =
        [
            (VUISceneType.Scene_MainMenu, () => Ask(SceneMainMenuEventType.VUIEvent_EnterGold)),
            (VUISceneType.Scene_Equip, () => Ask(SceneEquipEventType.VUIEvent_EnterGold)),
            (VUISceneType.Scene_Forge, () => Ask(SceneForgeEventType.VUIEvent_EnterGold)),
            (VUISceneType.Scene_Tavern, () => Ask(SceneTavernEventType.VUIEvent_EnterGold)),
            (VUISceneType.Scene_Skill, () => Ask(SceneSkillEventType.VUIEvent_EnterGold)),
            (VUISceneType.Scene_Stash, () => Ask(SceneStashEventType.VUIEvent_EnterGold)),
            (VUISceneType.Scene_Map, () => Ask(SceneMapEventType.VUIEvent_EnterGold)),
            (VUISceneType.Scene_BlackMarket, () => Ask(SceneBlackMarketEventType.VUIEvent_EnterGold)),
            (VUISceneType.None, () => { }),
        ];
        foreach (var (scene, leave) in senders)
        {
            leave();
            Ask(SceneGoldEventType.VUIEvent_TopBar);
            Assert.Equal((int)scene, AnswersTo<BackEvent_SceneGold>(AndroidReturnPlugin.instance.ClickAndroidReturn).Single().wparam);
        }
    }

    [Fact]
    public void RandomRequestsLowerNothingThatIsOwnedAndLeaveASaveThatLoads()
    {
        var dice = new Random(10);
        int[][] numbers =
        [
            [int.MinValue, -1, 0, 9999, int.MaxValue],
            [.. Enumerable.Range(0, 15)],
            [.. Data.m_WeaponCenter.GetData().Keys, .. Data.m_AvatarCenter.GetData().Keys],
            [.. Data.m_ItemCenter.GetData().Keys],
            [.. Data.m_CharacterCenter.GetData().Values.SelectMany(hunter => hunter.ltCharacterPassiveSkill)],
        ];
        T Any<T>(T[] choices) => choices[dice.Next(choices.Length)];
        int Number() => Any(Any(numbers));
        SetPurse(3_000_000, 30_000);
        Data.m_ItemCenter.GetData().Keys.ToList().ForEach(id => Save.SetMaterialNum(id, 20));
        int atFirst = Levels().Count;

        for (int i = 0; i < Requests; i++)
        {
            var before = Levels();
            Ask<object>(Any(RequestsWith(Number(), Number(), Number(), dice.Next(37)).ToArray()));
            Assert.All(before, owned => Assert.True(Levels()[owned.Key] >= owned.Value, $"{owned} has fallen"));
            Assert.True(Save.GetMaterialData().Values.Append(Save.Gold).Append(Save.Crystal).Min() >= 0);
        }

        Assert.True(Levels().Count > atFirst, "nothing was bought");
        Save.Save();
        Assert.Equal((Save.Gold, Save.StashCount), (SaveOnDisk().Gold, SaveOnDisk().StashCount));
        Assert.Single(Ask(SceneStashEventType.VUIEvent_TopBar));
    }

    static Dictionary<(char, int), int> Levels() => Save.GetWeaponData().Select(each => (('w', each.Key), each.Value))
        .Concat(Save.GetAvatarData().Select(each => (('a', each.Key), each.Value)))
        .Concat(Save.GetPassiveSkillData().Select(each => (('s', each.Key), each.Value)))
        .ToDictionary();

    /// <summary>A request to each menu but the title; entering a level and the device's message would end the visit.</summary>
    static IEnumerable<object> RequestsWith(int wparam, int lparam, int rparam, int kind)
    {
        if (kind != (int)SceneMainMenuEventType.VUIEvent_ShowUDID)
            yield return new SendEvent_SceneMainMenu((SceneMainMenuEventType)kind, wparam, lparam);
        if (kind % 16 != (int)SceneMapEventType.VUIEvent_EnterLevel)
            yield return new SendEvent_SceneMap((SceneMapEventType)(kind % 16), wparam);
        yield return new SendEvent_SceneEquip((SceneEquipEventType)(kind % 28), wparam, lparam, (PopupType)rparam);
        yield return new SendEvent_SceneStash((SceneStashEventType)(kind % 11), wparam, lparam, rparam);
        yield return new SendEvent_SceneSkill((SceneSkillEventType)(kind % 16), wparam, lparam);
        yield return new SendEvent_SceneForge((SceneForgeEventType)(kind % 19), wparam, lparam, rparam);
        yield return new SendEvent_SceneTavern((SceneTavernEventType)(kind % 16), wparam);
        yield return new SendEvent_SceneGold((SceneGoldEventType)(kind % 8), wparam);
        yield return new SendEvent_SceneBlackMarket((SceneBlackMarketEventType)(kind % 10), wparam);
    }
}
