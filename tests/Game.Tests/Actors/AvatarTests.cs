namespace Zelko.Tests;

public class AvatarTests : EngineTest
{
    static Avatar Model() => SceneNode.Template(() =>
    {
        var entity = new SceneNode("Entity");
        _ = new SceneNode("neck", new SceneNode("hip", entity));
        var slot = new SceneNode("slot", entity);
        slot.Add(new SkinnedRenderer { SharedMaterial = new Material(Shaders.Actor) });
        return entity.Add(new Avatar { m_AvatarPart = [slot] });
    });

    static SceneNode Part(params string[] bones) =>
        SceneNode.Template(() => new SceneNode("part").Add(new SkinnedRenderer { Mesh = new Mesh([], []) { BoneNames = bones } }).Node);

    static SkinnedRenderer Slot(Avatar avatar) => avatar.m_AvatarPart[0]!.Get<SkinnedRenderer>()!;

    [Fact]
    public void APartBendsWithItsWearerAndItsTextureShowsOnNoOther()
    {
        var model = Model();
        var (wearer, other) = (model.Copy(), model.Copy());
        var texture = new Texture(1, 1);
        wearer.ReplaceAvatar(0, Part("neck", "hip"), texture);

        Assert.Equal([wearer.Node.Find("hip/neck"), wearer.Node.Find("hip")], Slot(wearer).Bones);
        Assert.Same(texture, Slot(wearer).SharedMaterial!.MainTexture);
        Assert.Null(Slot(other).SharedMaterial!.MainTexture);
    }

    [Fact]
    public void ABoneThatTheWearerLacksIsReportedAndThePartStillShows()
    {
        var wearer = Model().Copy();
        wearer.ReplaceAvatar(0, Part("hip", "tail"), texture: null);

        Assert.Equal(["tail be not finded in player bones"], Warnings);
        Assert.Equal([wearer.Node.Find("hip"), null], Slot(wearer).Bones);
        Assert.NotNull(Slot(wearer).Mesh);
    }
}
