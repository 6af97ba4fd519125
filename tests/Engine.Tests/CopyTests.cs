namespace Zelko.Tests;

public class CopyTests : EngineTest
{
    [Authored]
    class Move
    {
        public SceneNode? Goal;
    }

    class Beast : Component
    {
        public float Life = 1;
        public SceneNode? Head;
        public SceneNode? Spit;
        public Beast? Self;
        public List<int> Buffs = [];
        public Move[] Moves = [];
        public Dictionary<int, int> Memory = [];
        public Vector3 WokeAt;

        protected override void OnWake() => WokeAt = Head!.Position;
    }

    static Beast Template(SceneNode? spit = null) => SceneNode.Template(() =>
    {
        var root = new SceneNode("beast");
        var head = new SceneNode("head", root) { LocalPosition = Vector3.UnitZ };
        var beast = root.Add(new Beast { Life = 50, Head = head, Spit = spit, Buffs = [7], Moves = [new() { Goal = head }] });
        beast.Memory[1] = 1;
        return beast.Self = beast;
    });

    [Fact]
    public void TwoCopiesShareNoLife()
    {
        var template = Template();
        var (first, second) = (template.Copy(), template.Copy());
        first.Life = 0;
        first.Buffs.Add(8);
        first.Memory[2] = 2;

        Assert.Equal(50, second.Life);
        Assert.Equal([7], second.Buffs);
        Assert.Empty(second.Memory);
        Assert.False(template.IsAwake);
        Assert.Null(Scenes.Find("beast"));
    }

    [Fact]
    public void ReferencesInsideTheTreePointIntoTheCopyAndOthersStay()
    {
        var spit = SceneNode.Template(() => new SceneNode("spit"));
        var copy = Template(spit).Copy();
        Assert.Same(copy.Node.Find("head"), copy.Head);
        Assert.Same(copy.Head, copy.Moves[0].Goal);
        Assert.Same(copy, copy.Self);
        Assert.Same(spit, copy.Spit);
    }

    [Fact]
    public void ACopyStandsAtItsPlaceBeforeItWakes()
    {
        var copy = Template().Copy(new Vector3(5, 0, 0), Maths.Euler(0, 90, 0));
        Assert.Equal("beast(Copy)", copy.Node.Name);
        AssertNear(new(6, 0, 0), copy.WokeAt);
    }

    [Fact]
    public void ACopyBelowADestroyedNodeIsMissingWithItsComponents()
    {
        var corpse = new SceneNode("corpse");
        corpse.Destroy();
        Assert.False(Template().Copy(parent: corpse).Alive);
    }
}
