using System.Text;

namespace Zelko.Tests;

public class StoredFormTests : TableTest
{
    [Fact]
    public void TheCipherAndTheDigestMatchTheirPublishedValues()
    {
        Assert.Equal([0x053704ABu, 0x575D8C80u], XXTEAUtils.InnerEncrypt([0, 0], [0, 0, 0, 0]));
        Assert.Equal("900150983cd24fb0d6963f7d28e17f", MyUtils.GetMD5("abc"));
    }

    [Fact]
    public void ATableThatAnotherReleaseHasStoredCanBeRead() =>
        Assert.Equal("<title />", StoredTable.Unpack("w5ZhDXBkGWQ033nDkiVRl93140wwa5SiKzx0OQ=="));

    [Theory]
    [InlineData("a", 8)]
    [InlineData("four", 8)]
    [InlineData("Zähne", 12)]
    public void TextsComeBackUnderTheFirstSixteenLettersOfTheKey(string text, int cipherBytes)
    {
        string stored = XXTEAUtils.Encrypt(text, "sixteen_letters_a");

        Assert.Equal(cipherBytes, Convert.FromBase64String(stored).Length);
        Assert.Equal(text, XXTEAUtils.Decrypt(stored + "\n", "sixteen_letters_b"));
        Assert.Throws<InvalidDataException>(() => XXTEAUtils.Decrypt(stored, "another key"));
    }

    [Fact]
    public void HostileTextsAreRefused()
    {
        string bomb = StoredTable.Pack(new string(' ', 40 << 20));
        const string Entities = "<!DOCTYPE CNCPack [<!ENTITY a 'aaaa'>]><CNCPack><sign>&a;</sign></CNCPack>";

        Assert.Throws<InvalidDataException>(() => StoredTable.Unpack(bomb));
        Assert.Throws<System.Xml.XmlException>(() => XmlRow.Parse(Entities));
        Assert.Throws<InvalidOperationException>(() => MyUtils.Deserialize<CNCPack>(Encoding.UTF8.GetBytes(Entities)));
    }

    [Theory]
    [InlineData("<weapon id='2' lvl='1' damage='much'/>", "damage=\"much\" must be a number")]
    [InlineData("<weapon id='2' lvl='1' damage='NaN'/>", "must be a number")]
    [InlineData("<weapon id='2' lvl='1' materials='1,,2'/>", "must be a whole number")]
    [InlineData("<weapon id='2' lvl='1' iscrystalpurchase='1'/>", "must be true or false")]
    [InlineData("<weapon id='2' lvl='1' func='1,2,3,4'/>", "must be at most three whole numbers")]
    public void ABadValueEndsItsTableAloneAndIsNamed(string badRow, string complaint)
    {
        Ship("weapon", $"<weapon id='1' lvl='1'/>{badRow}<weapon id='3' lvl='1'/>");
        Ship("title", "<title id='1'/>");
        ExpectError("table weapon: <weapon id=\"2\">");
        ExpectError(complaint);

        var data = Start();

        Assert.NotNull(data.GetWeaponInfo(1));
        Assert.Null(data.GetWeaponInfo(3));
        Assert.NotNull(data.m_TitleCenter.Get(1));
    }

    [Fact]
    public void DamagedTablesStopNeitherTheOthersNorTheSave()
    {
        var before = Start().m_DataCenter;
        before.AddGold(77);
        before.Save();
        Ship("buff", "<buff id='1'/><buff id='1'/>");
        Ship("skillmonster", "<skillinfo><skill id='1' lvl='one'/></skillinfo>");
        Resources.Add("_Config/mob", "not Base64!");
        Ship("title", "<title id='1'/>");
        ExpectError("table buff: id 1 stands twice");
        ExpectError("error msg: m_SkillCenter Monster");
        ExpectError("error msg: m_MobCenter");
        var registered = new Dictionary<string, string>();
        var data = new iGameData { AddConfigInfo = (name, digest, _) => registered.Add(name, digest) };

        data.Load();

        Assert.NotNull(data.m_TitleCenter.Get(1));
        Assert.Equal(77, data.m_DataCenter.Gold);
        Assert.Equal(["weapon", "buff", "skillmonster", "skillplayer", "mob"], registered.Keys.Take(5));
        Assert.Equal(("", data.m_TitleCenter.sMD5), (registered["weapon"], registered["title"]));
    }

    [Fact]
    public void APushedTableReplacesTheLiveOneOnlyWhenItIsWhole()
    {
        Ship("weapon", "<weapon id='1' lvl='1'/>");
        var weapons = Start().m_WeaponCenter;
        string shippedDigest = weapons.sMD5;

        string[] useless = ["garbage", Stored("<weapon id='2' lvl='1'/><weapon id='x' lvl='1'/>"), Stored(""), Stored("<title id='2'/>")];
        Assert.All(useless, push => Assert.Null(weapons.OnFetch(push)));
        Assert.Equal([1], weapons.GetData().Keys);
        Assert.Equal(shippedDigest, weapons.sMD5);
        Assert.False(File.Exists(Utils.PathOf("weapon.txt")));

        string newer = Stored("<weapon id='2' lvl='1'/>");
        weapons.OnFetch(newer)!();
        Assert.Equal([2], weapons.GetData().Keys);
        Assert.Equal(MyUtils.GetMD5(newer), weapons.sMD5);
        Assert.Equal(newer, File.ReadAllText(Utils.PathOf("weapon.txt")));
    }

    [Fact]
    public void SkillFilesMergeAndADamagedPushMergesNothing()
    {
        Ship("skillmonster", "<skillinfo><skill id='1' lvl='1' func='13' action='9'/></skillinfo>"
            + "<comboinfo><combo id='5' skilllist='2,1'/></comboinfo>");
        Ship("skillplayer", "<skillinfo><skill id='1' lvl='1' actionloop='0'/></skillinfo><comboinfo><combo id='6'/></comboinfo>");
        var skills = Start().m_SkillCenter;

        Assert.Null(skills.OnFetchPlayerData(Stored("<skillinfo><skill id='1' lvl='1' action='4'/><skill id='x'/></skillinfo>")));

        var merged = skills.GetSkillInfo(1, 1)!;
        Assert.Equal((9, 0, "Skill 1"), (merged.nAnim, merged.nAnimLoop, merged.sName));
        Assert.True(skills.IsContainBlackComboSkill(5));
        Assert.Null(skills.GetSkillComboInfo(6));
        Assert.Contains(Warnings, warning => warning.StartsWith("fetch skillplayer failed"));
    }
}
