using static Zelko.VUIEvent;

namespace Zelko.Tests;

/// <summary>What the skill shop does besides a plain purchase.</summary>
public class SkillsRequestTests : DataServerTest
{
    [Fact]
    public void TheSkillShopTellsLockedUnlockedAndBoughtApart()
    {
        var ids = Data.GetCharacterInfo(3)!.ltCharacterPassiveSkill;
        Save.UnlockPassiveSkill(ids[0]);
        Save.SetSkillSign(ids[0], kSignState.NeverLookWhenUnlock);
        Save.SetPassiveSkill(ids[1], 3);
        SetPurse(int.MaxValue, int.MaxValue);
        Ask(SceneMainMenuEventType.VUIEvent_EnterSale, (int)OnSaleType.Skill, ids[1]);

        var shop = Ask(SceneSkillEventType.VUIEvent_SkillInfo).Single().info!.all_skill_info!;

        Assert.Equal([1, 4, 3, 2, 5, 6], shop.all_role_skill_list.Select(list => list.id));
        Assert.Equal((true, 3, ids[1]), (shop.open_link, shop.role_link_id, shop.role_skill_link_id));
        var list = shop.all_role_skill_list[2];
        Assert.Equal(
            [(true, false, 1, NewMarkType.None), (false, true, 0, NewMarkType.New), (false, true, 3, NewMarkType.Mark),
                (false, false, 0, 0)],
            list.skill_list_info.Take(4).Select(skill => (skill.active_skill, skill.unlock, skill.level, list.new_mark_list![skill.id])));

        var marks = Ask(SceneSkillEventType.VUIEvent_SkillChoose, 3, ids[0])[0].info!.all_skill_info!.all_role_skill_list.Single();
        Assert.Equal(NewMarkType.Mark, marks.new_mark_list![ids[0]]);
        Assert.Equal(kSignState.LookedWhenUnlock, SaveOnDisk().GetSkillSignData()[ids[0]]);
    }

    [Fact]
    public void NoSkillIsSoldThatNoneOfThePlayersHuntersCanUse()
    {
        var sold = Ask(SceneSkillEventType.VUIEvent_SkillInfo).Single().info!.all_skill_info!.all_role_skill_list
            .SelectMany(list => list.skill_list_info).Where(skill => skill.obstacle == "").Select(skill => skill.id).ToList();
        SetPurse(1_000_000, 1_000_000);
        string before = Save.Pack();

        Assert.Equal(Data.GetCharacterInfo(Save.CurCharID)!.ltCharacterPassiveSkill, sold[1..]);
        foreach (int id in Data.m_SkillCenter.GetDataSkillInfo().Keys.Except(sold))
        {
            Ask(SceneSkillEventType.VUIEvent_SkillUnlcok, 0, id);
            Ask(SceneSkillEventType.VUIEvent_SkillUpdate, 0, id);
        }

        Assert.Equal(before, Save.Pack());
    }
}
