using System.Text.Json;
using Zelko.Bake;
using Zelko.Tests.Checks;

namespace Zelko.Tests.Tables;

/// <summary>The tables as they ship.</summary>
public sealed class PackedTableTests : EngineTest
{
    static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    [Fact]
    public void TheGameLoadsFromThePackedTablesWhatTheSourcesSay()
    {
        var packed = new iGameData();
        packed.LoadTables();

        Assert.Empty(Warnings);
        Assert.Equal(Dump(new Definitions(RealTables.Copy()).Data), Dump(packed));
    }

    [Fact]
    public void TheSaveOfAFinishedCampaignIsWrittenCheaplyAndComesBackWhole()
    {
        const int MostBytes = 1 << 20;
        var data = new iGameData();
        data.Load();
        new CampaignForecast(data).PlayUpTo(DirectHunt.EndlessHunt);

        long before = GC.GetAllocatedBytesForCurrentThread();
        data.m_DataCenter.Save();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, MostBytes);

        var again = new iDataCenter(data);
        again.Load();
        Assert.Equal(data.m_DataCenter.GetWeaponData(), again.GetWeaponData());
        Assert.Equal((data.m_DataCenter.Gold, data.m_DataCenter.LatestLevel), (again.Gold, again.LatestLevel));
    }

    static string Dump(iGameData data) => JsonSerializer.Serialize<object[]>(
    [
        data.m_WeaponCenter.GetData(), data.m_BuffCenter.GetData(), data.m_SkillCenter.GetDataSkillInfo(), data.m_MobCenter.GetData(),
        data.m_MGCenter.GetData(), data.m_GameLevelCenter.GetData(), data.m_AICenter.m_dictAIInfo, data.m_TaskCenter.GetData(),
        data.m_ItemCenter.GetData(), data.m_CharacterCenter.GetData(), data.m_AvatarCenter.GetData(), data.m_AchievementCenter.GetData(),
    ], WithFields);
}
