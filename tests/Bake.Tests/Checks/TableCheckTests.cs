using Zelko.Bake;

namespace Zelko.Tests.Checks;

public sealed class TableCheckTests : EngineTest
{
    static readonly (string Row, string Attribute, string? Value, string Fault)[] Breakages =
    [
        ("weapon/weapon", "damage", "much", "must be a number"),
        ("weapon/weapon", "dammage", "3", "does not read dammage"),
        ("weapon/weapon[@id=1]", "attackmodevalue", "120,5", "must list 1 values"),
        ("weapon/weapon[@id=2]", "attackmodevalue", "4,140,0", "0 is no moment"),
        ("weapon/weapon[@id=2]", "shootaudio", "Weapon_fire_rifle", "Weapon_fire_rifle_f is no sound event"),
        ("weapon/weapon[@id=4]", "model", "250", "no muzzle"),
        ("weapon/weapon[@id=5]", "attackmodevalue", "1100,40,140", "1100 is no projectile"),
        ("weapon/weapon", "eff_hit", "1008", "1008 is no id of a template in PrefabPath"),
        ("weapon/weapon", "icon", "weapon001", "weapon001 is no icon"),
        ("weapon/weapon[@lvl=5]", "lvl", "7", "follows a gap"),
        ("weapon/weapon", "materialscount", "1", "differ in length"),
        ("buff/buff[2]", "id", "1", "stands twice"),
        ("buff/buff", "effhold", "1203", "must list 2 values"),
        ("skillplayer/skill[@id=1]", "valuex", "999", "999 is no buff"),
        ("skillplayer/skill[@id=1]", "icon", "nothing", "no skill icon"),
        ("skillmonster/combo", "skilllist", "9001", "9001 is no active skill"),
        ("mob/mob", "aimanager", null, "aimanager is missing"),
        ("mob/mob[@id=1]", "meleerange", "40", "no combo begins between"),
        ("mob/mob[@id=1]", "model", "10011", "no action that the model plays"),
        ("mob/mob[@id=105]", "bodypart3", null, "hardiness of part 3"),
        ("ai/trigger", "ai", "77", "77 is no AI"),
        ("gamewave/mob", "mob_id", "1,999", "999 is no monster"),
        ("gamewave/gamewave[@trigger=2]", "triggervalue", "101,1", "must list 3 values"),
        ("gamewave/gamewave[@cutscene]", "cutscene", "Nowhere_Boss", "no cut-scene"),
        ("gamelevel/gamelevel", "scenename", "SceneMoon", "no scene"),
        ("gamelevel/gamelevel", "mood", "9", "9 is no mood that has a look"),
        ("gamelevel/gamelevel", "hp_cfg_def", "999", "999 is no set of 3"),
        ("gamelevel/gamelevel[@id=1002]", "tpbegin_cfg", null, "tpbegin_cfg is missing"),
        ("gamelevel/gamelevel[@id=1001]", "task", "1005", "no wave brings the prey"),
        ("gamelevel/gamelevel[@id=1003]", "task", "1001", "can never be cleared"),
        ("gamelevel/gamelevel[@id=1001]", "cutscenecontent", "Raptors_Skywings", "the opening shows model_pterodactyl1"),
        ("gamelevel/gamelevel[@id=1001]", "isskyscene", "true", "into the sky"),
        ("gamelevel/gamelevel[@id=2010]", "gamewave", "20102,20103", "what wave 20103 waits for never happens"),
        ("gamewave/gamewave[@id=10011]", "israndom", "true", "loses all but bosses"),
        ("weapon/weapon[@id=4][@lvl=3]", "materials", "100021,100003,100020", "no level rewards 100020 by the time"),
        ("item/item[@id=100001]", "id", "100099", "no recipe takes this material"),
        ("blackmarket/node", "iscrystal", "true", "must cost 4 times the forge's gold"),
        ("hunterlevel/node", "gamelevellist", "1005,1004", "level 1004 has a fence"),
        ("weapon/weapon[@id=14]", "type", "3", "does not list it under its kind"),
        ("achievement/achievement[@daily]", "step1", "80,1,300", "a factor on a level's gold"),
        ("shopdisplay/shop_weapon_bow", "display", "1,2", "2 is no weapon of this shelf"),
        ("hunterlevel/node", "gamelevellist", "1002", "a fence or eggs"),
        ("blackmarket/blackmarket", "date", "H24", "no date"),
        ("gamelevel/gamelevel[@id=5007]", "mood", "0", "third hunt in a row with this place"),
        ("gamelevel/gamelevel[@id=10002]", "gamewave", "100061,100062,100063", "for 10 hunts nothing has been new"),
        ("achievement/achievement", "step2", "5,3,100", "3 is no number from 1 to 2"),
    ];

    // One test for all, as each new world would build the models again.
    [Fact]
    public void EachKindOfBreakageIsNamedWithItsFileAndLine()
    {
        Assert.Empty(TableCheck.FindFaults(RealTables.Copy()));
        Assert.All(Breakages, breakage =>
        {
            var tables = RealTables.Copy();
            var origin = Origin.Of(tables.Set(breakage.Row, breakage.Attribute, breakage.Value));
            Assert.Contains(TableCheck.FindFaults(tables), fault => fault.StartsWith($"{origin}: ") && fault.Contains(breakage.Fault));
        });
    }

    [Fact]
    public void ABadValueDoesNotHideThoseAfterItNorBlameTheRowsThatNameItsRow()
    {
        var tables = RealTables.Copy();
        var broken = new[] { tables.Set("mob/mob[@id=1]", "life", "x"), tables.Set("mob/mob[@id=105]", "skill", "1,,2") }.Select(Origin.Of);

        Assert.Equal(broken.Select(origin => $"{origin}"), TableCheck.FindFaults(tables).Select(fault => fault.Split(": ")[0]));
    }

    [Theory]
    [InlineData("weapon/weapon", Tutorial.Rifle, "purchaseprice", "5000", Tutorial.FirstHunt)]
    [InlineData("weapon/weapon", Tutorial.Rifle, "materialscount", "99,1", Tutorial.FirstHunt)]
    [InlineData("skillplayer/skill", Tutorial.Skill, "purchaseprice", "5000", Tutorial.SecondHunt)]
    [InlineData("weapon/weapon[@lvl=2]", Tutorial.Crossbow, "materialscount", "1,99", Tutorial.ThirdHunt)]
    public void ATutorialPurchaseThatCannotBePaidIsNamed(string rows, int id, string attribute, string value, int hunt)
    {
        var tables = RealTables.Copy();
        tables.Set($"{rows}[@id={id}]", attribute, value);

        string fault = Assert.Single(new TutorialPurse(new Definitions(tables).Data).FindFaults());
        Assert.EndsWith($" {id} after level {hunt}", fault);
    }
}
