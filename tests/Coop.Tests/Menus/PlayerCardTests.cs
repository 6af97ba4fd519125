namespace Zelko.Tests;

public class PlayerCardTests
{
    [Fact]
    public void AWholeCardReplacesAllThatIsShownAlsoWithNothing()
    {
        var shown = new VUICoopPlayerInfo("1", new Texture(1, 1), "Ben", 1, [1], 1, 1, 1, 1, 1, "Hello", 1, 1, new());

        shown.Merge(new("", null, "Ana", 2, null, 3, 4, 5, 6, 0.7f, "", 8, 9, null));

        Assert.Equal(("", "Ana", "", 0.7f), (shown.id, shown.name, shown.status, shown.progress));
        Assert.Equal([2, 3, 8, 9], [shown.title_id, shown.likes, shown.all_ranking, shown.friends_ranking]);
        Assert.Equal([4, 5, 6], [shown.hunter_level, shown.hunter_exp, shown.hunter_update_exp]);
        Assert.All([shown.GC_texture, shown.title_id_list, (object?)shown.role_info], Assert.Null);
    }
}
