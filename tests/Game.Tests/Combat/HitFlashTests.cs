namespace Zelko.Tests;

public class HitFlashTests : SkirmishTest
{
    [Fact]
    public void OnlyTheMonsterThatIsHurtLightsUpAndOnlyForAMoment()
    {
        var hide = new Material(Shaders.Actor);
        var (hurt, healed) = (Dummy(Vector3.Zero), Dummy(new(5, 0, 0)));
        var hurtSkin = hurt.Entity.Add(new SkinnedRenderer { SharedMaterial = hide });
        var healedSkin = healed.Entity.Add(new SkinnedRenderer { SharedMaterial = hide });

        hurt.OnHit(-1);
        healed.OnHit(1);
        Step();
        Assert.NotEqual(Vector4.Zero, hurtSkin.SharedMaterial!["_Tint"]);
        Assert.Equal(Vector4.Zero, healedSkin.SharedMaterial!["_Tint"]);

        StepSeconds(0.2f);
        Assert.Equal(Vector4.Zero, hurtSkin.SharedMaterial!["_Tint"]);
    }
}
