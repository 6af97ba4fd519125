namespace Zelko.Tests;

public class PoolTests : EngineTest
{
    const int Spark = PrefabPath.hit_blood;

    public PoolTests() =>
        Resources.Add(PrefabManager.GetPath(Spark), SceneNode.Template(() => new SceneNode("spark") { LocalScale = new(2) })!);

    static SceneNode Show(float seconds)
    {
        var spark = PrefabManager.GetPoolObject(Spark, seconds)!;
        spark.SetActiveWithChildren(true);
        return spark;
    }

    [Fact]
    public void AnObjectReturnsByItselfAndIsGivenOutAgain()
    {
        var spark = Show(1);
        spark.SetParent(new SceneNode("monster"));
        spark.Position = Vector3.One;
        spark.Get<kwUIPoolObject>()!.TakeBack(5);

        StepSeconds(0.9f);
        Assert.True(spark.Active);
        StepSeconds(0.2f);

        Assert.Equal((false, "GamePreLoad", Vector3.Zero), (spark.Active, spark.Parent!.Name, spark.LocalPosition));
        Assert.Same(spark, Show(0));
        Assert.Equal((null, new Vector3(2)), (spark.Parent, spark.LocalScale));
    }

    [Fact]
    public void APoolGrowsPassesOverDestroyedObjectsAndEndsWithTheBattle()
    {
        PrefabManager.AddPool(Spark, 2);
        Scenes.Find("GamePreLoad")!.Children[0].Destroy();

        SceneNode[] shown = [Show(0), Show(0), Show(0)];

        Assert.Equal(3, shown.Distinct().Count(spark => spark.Alive));
        PrefabManager.DestroyPreLoad();
        Assert.DoesNotContain(shown, spark => spark.Alive);
        Assert.True(Show(0).Alive);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(PrefabPath.buff_stealth_hold)]
    public void AnIdWithoutAPathGivesNothingQuietly(int id)
    {
        Assert.Null(PrefabManager.Get(id));
        Assert.Null(PrefabManager.GetPoolObject(id, 1));
        Assert.Empty(Warnings);
    }
}
