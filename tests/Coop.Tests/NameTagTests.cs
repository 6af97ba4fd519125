namespace Zelko.Tests;

/// <summary>The names over the friends' heads, as the master sees them.</summary>
public sealed class NameTagTests : CoopTest
{
    public NameTagTests() => Stand(players: 3);

    /// <summary>Puts a friend so far ahead of the master's hunter and to their right. Gives the name that is drawn, or null.</summary>
    Label? Place(Peer friend, float ahead, float aside = 0)
    {
        var user = Master.User;
        friend.Do(() => friend.User.Pos = user.Pos + user.Dir2D * ahead + user.Node.Right * aside);
        var replica = Master.Battle.GetPlayer(friend.User.UID)!;
        Master.Do(() => replica.Pos = friend.User.Pos);
        Master.Step(SlowFrame);
        return replica.m_NetPlayerHUD!.m_Label is { Enabled: true } name ? name : null;
    }

    [Fact]
    public void AFriendHasANameWhereverTheFollowCameraSeesThem()
    {
        var camera = Master.Battle.GetCamera();
        float toCamera = Vector3.Distance(camera.Node.Position, Master.User.Pos);

        Assert.NotNull(Place(Second, ahead: 5));
        Assert.NotNull(Place(Second, ahead: -toCamera / 4));
        Assert.Null(Place(Second, ahead: -toCamera * 2));
        camera.Active = false;
        Assert.Null(Place(Second, ahead: 5));
    }

    [Fact]
    public void TheNamesOfFriendsSideBySideDoNotCoverEachOther()
    {
        Place(Second, ahead: 8);
        var other = Place(Third, ahead: 8, aside: 0.5f)!;
        var name = Place(Second, ahead: 8)!;

        float pitch = Math.Abs(name.Node.Position.Y - other.Node.Position.Y);
        Assert.InRange(pitch / (name.Node.LocalScale.Y * HudScreen.Scale), 1, 2);
    }
}
