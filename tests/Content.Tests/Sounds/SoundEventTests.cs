using Zelko.Content;

namespace Zelko.Tests;

public class SoundEventTests : EngineTest
{
    [Fact]
    public void EveryEventPlaysAndOnlyLoopsGoOn()
    {
        var controller = new SceneNode("player").Add<VAudioController>();
        foreach (string name in SoundEvents.All.Keys)
            controller.PlayAudio(name);
        Assert.Equal(SoundEvents.All.Keys.Order(), Playing(controller));

        StepSeconds(6);
        Assert.Equal(SoundEvents.All.Where(known => known.Value.Manner.Loops).Select(known => known.Key).Order(), Playing(controller));
        Assert.Empty(Warnings);
    }

    [Fact]
    public void EverySoundThatACreaturesClipNamesIsThere() => Assert.All(Bestiary.All, creature =>
    {
        var model = Resources.Template(creature.TemplatePath)!;
        bool isBoss = model.GetBelow<iGrendakAudioController>(inactiveToo: true) is { m_bBoss: true };
        string suffix = isBoss ? iGrendakAudioController.BossSuffix : "";
        var cues = model.GetBelow<Animation>(inactiveToo: true)!.States.SelectMany(state => state.Clip!.Events);
        Assert.All(cues.Where(cue => cue.Method == Cue.SoundMethod), cue => Assert.Contains(cue.Argument + suffix, SoundEvents.All.Keys));
    });

    [Fact]
    public void APackHitByOneBlastDoesNotCryAllAtOnce()
    {
        var pack = Enumerable.Range(0, 12).Select(_ => new SceneNode("raptor").Add<VAudioController>()).ToList();
        pack.ForEach(raptor => raptor.PlayAudio("Ani_Hurt_Raptor"));
        Assert.InRange(pack.SelectMany(Playing).Count(), 1, 3);

        StepSeconds(1);
        pack[^1].PlayAudio("Ani_Hurt_Raptor");
        Assert.Single(Playing(pack[^1]));
    }

    [Theory]
    [InlineData("Fx_Impact_body", true)]
    [InlineData("Ani_Step_Trike", true)]
    [InlineData("Ani_Step_Rex", false)]
    [InlineData("Step_hunter", false)]
    [InlineData("Ani_Fall_Rex", false)]
    [InlineData("Ani_Attack_Raptor", false)]
    [InlineData("Ani_Dig_Ankylo", false)]
    [InlineData("Fx_Explosion_RPG", false)]
    [InlineData("SVO_Voice_Male01_Hurt", false)]
    public void OnlyWhatIsCommonStepsBackInAFight(string name, bool stepsBack) =>
        Assert.Equal(stepsBack, Resources.Template(VAudioController.EventFolder + name)!.Get<SoundSource>()!.StepsBack);

    static IEnumerable<string> Playing(VAudioController controller) => controller.Node.GetAllBelow<IVAudioEvent>(inactiveToo: false)
        .Where(sound => sound.isPlaying)
        .Select(sound => sound.Node.Name)
        .Order();
}
