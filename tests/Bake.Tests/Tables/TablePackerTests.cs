using System.Xml.Linq;
using Zelko.Bake;

namespace Zelko.Tests;

public class TablePackerTests : EngineTest
{
    /// <summary>A name that no address could hold.</summary>
    string Checkout => Path.Combine(SaveFolder, "100% 🦖");

    string Tables => Path.Combine(Checkout, TableStep.Folder);

    void Write(string file, string rows)
    {
        string path = Path.Combine(Tables, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, $"<table>\n{rows}\n</table>");
    }

    string Expanded(string rows)
    {
        Write("sample.xml", rows);
        var expanded = TableSource.Expand(Tables, "sample").Elements().Select(row => row.ToString(SaveOptions.DisableFormatting));
        return string.Concat(expanded).Replace('"', '\'').Replace(" />", "/>");
    }

    iGameData BakeAndLoad()
    {
        Folders.Resources = Path.Combine(SaveFolder, "Resources");
        new TableStep().Run(new BakeOutput(Checkout, Folders.Resources));
        var data = new iGameData();
        data.LoadTables();
        return data;
    }

    [Fact]
    public void OneLineBecomesSixtyLevelsThatTheGameLoads()
    {
        Write("common.xml", "<define Toughness='{1 + (lvl - 1) / 2}'/>");
        Write("mob.xml", "<mob base='raptor' lvl='1..60' type='{kMobType.Velociraptor}' life='{_life * Toughness}'/>");
        Write("mob.forest.xml", "<mob like='raptor' id='7' _life='40' name='Räuber {lvl}'/>");
        Write("_StartPoint/StartPoint_1.xml", "<point lvl='1..2'/>");

        var data = BakeAndLoad();

        Assert.Equal(60, data.m_MobCenter.Get(7)!.m_dictMobInfoLevel.Count);
        var strongest = data.GetMobInfo(7, 60)!;
        Assert.Equal((kMobType.Velociraptor, 1220f, "Räuber 60"), (strongest.nType, strongest.fLife, strongest.sName));
        Assert.DoesNotContain("<mob", Resources.Text("_Config/mob"));
        Assert.Contains("<point lvl='1..2'/>", Resources.Text("_Config/_StartPoint/StartPoint_1"));
    }

    [Fact]
    public void ABrokenTableFailsTheBakeAndTheOthersAreStillPacked()
    {
        Write("buff.xml", "<buff id='1'>");
        Write("title.xml", "<title id='1' name='Rookie'/>");
        ExpectError("buff.xml:3");

        Assert.Equal("Rookie", BakeAndLoad().m_TitleCenter.Get(1)!.sName);
    }

    [Theory]
    [InlineData("<r a='1..2' b='{a}..2'/>", "<r a='1' b='1'/><r a='1' b='2'/><r a='2' b='2'/>")]
    [InlineData("<r a='1..3' when='{a != 2}'/>", "<r a='1'/><r a='3'/>")]
    [InlineData("<r desc='Kill {0} in {1 + 1} days...'/>", "<r desc='Kill {0} in 2 days...'/>")]
    [InlineData("<r base='x' a='1' b='1' c='1'/><r base='y' b='2'/><r like='x, y' c=''/>", "<r a='1' b='2'/>")]
    [InlineData("<r base='x'><p v='{id}'/><q v='1'/></r><r like='x' id='5'><q v='2'/></r>", "<r id='5'><p v='5'/><q v='2'/></r>")]
    [InlineData("<rows base='two'><r a='{-_n}'/><s/></rows><rows like='two' _n='0..1'/>", "<r a='0'/><s/><r a='-1'/><s/>")]
    public void RowsAreExpanded(string source, string expected) => Assert.Equal(expected, Expanded(source));

    [Theory]
    [InlineData("2 + 3 * 4 ^ 2 - 8 / 4 / 2", "49")]
    [InlineData("-2 ^ 2 + 2 ^ -1 + (1 + 6) % 4", "-0.5")]
    [InlineData("0.1 + 0.2 = 0.3 and 1 > 2 or 2 <= 2", "true")]
    [InlineData("round(125, 50) + round(2.5) + floor(-0.5) + ceil(0.1 * 30)", "155")]
    [InlineData("if(min(3, 1) = max(0, 1), 'a, b', 'c')", "a, b")]
    [InlineData("pick(9, 1, 2) + item(2, '10, 20, 30')", "22")]
    [InlineData("pack(1, 2)", "65538")]
    public void FormulasAreWorkedOut(string formula, string expected) => Assert.Equal(expected, Formula.Evaluate(formula, name => name));

    [Theory]
    [InlineData("<r a='{life}'/>", "nothing is called life")]
    [InlineData("<r a='{kMobType.Unicorn}'/>", "nothing is called kMobType.Unicorn")]
    [InlineData("<r a='{b}' b='{a + 1}'/>", "a depends on itself")]
    [InlineData("<r a='{1 / 0}'/>", "a: the result is no number")]
    [InlineData("<r a='{(1 + 2}'/>", "a ) is missing")]
    [InlineData("<r a='{1 2}'/>", "unexpected 2")]
    [InlineData("<r a='5..1'/>", "a range runs upward")]
    [InlineData("<r like='x'/>", "no base row \"x\"")]
    [InlineData("<r base='x'/><r base='x'/>", "\"x\" is declared twice")]
    public void MistakesAreNamedWithFileAndLine(string source, string mistake)
    {
        string message = Assert.Throws<TableFault>(() => Expanded(source)).Message;

        Assert.StartsWith("sample.xml:2: ", message);
        Assert.Contains(mistake, message);
    }

    [Fact]
    public void AMistakeThatShowsInAPatternIsNamedWithTheRowThatUsesIt()
    {
        Write("common.xml", "<rows base='pair'><r a='{_size}'/></rows>");

        string message = Assert.Throws<TableFault>(() => Expanded("<rows like='pair' _size='1'/>\n<rows like='pair'/>")).Message;

        Assert.StartsWith("sample.xml:3 (by common.xml:2): ", message);
    }
}
