using Zelko.Bake;

namespace Zelko.Tests;

public class OvenTests : EngineTest
{
    /// <summary>Writes one file for each word of its source.</summary>
    class WordStep(string name, params string[] needs) : BakeStep
    {
        public int Runs;

        public override string Name => name;

        public override string[] Sources => [name];

        public override string[] Needs => needs;

        public override void Run(BakeOutput output)
        {
            Runs++;
            foreach (string word in File.ReadAllText(output.Source(name)).Split(' '))
                if (word == "broken")
                    Log.Error("a broken word");
                else
                    output.Write($"{word}.txt", word);
        }
    }

    readonly WordStep models = new("models");
    readonly WordStep icons = new("icons", "models");

    string Baked => Path.Combine(SaveFolder, "Resources");

    bool Bake(string modelWords, string iconWords)
    {
        File.WriteAllText(Path.Combine(SaveFolder, "models"), modelWords);
        File.WriteAllText(Path.Combine(SaveFolder, "icons"), iconWords);
        return new Oven(SaveFolder, Baked, TextWriter.Null).Bake([icons, models]);
    }

    [Fact]
    public void AStepRunsAgainOnlyWhenItsSourcesOrItsNeedsChange()
    {
        Bake("rex", "bow");
        Bake("rex", "bow");
        Bake("rex", "axe");
        Assert.Equal((1, 2), (models.Runs, icons.Runs));
        Bake("raptor", "axe");
        Assert.Equal((2, 3), (models.Runs, icons.Runs));
        Assert.Equal(["axe.txt", "raptor.txt"], Directory.GetFiles(Baked).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void AFileThatIsLostOrCutShortIsBakedAgain()
    {
        Bake("rex", "bow");
        File.Delete(Path.Combine(Baked, "rex.txt"));
        File.WriteAllText(Path.Combine(Baked, "bow.txt"), "b");

        Bake("rex", "bow");

        Assert.Equal(["bow", "rex"], Directory.GetFiles(Baked).Select(File.ReadAllText).Order());
    }

    [Fact]
    public void AFailedStepFailsAgainUntilItIsMended()
    {
        Assert.False(Bake("broken", "bow"));
        Assert.False(Bake("broken", "bow"));
        Assert.True(Bake("rex", "bow"));
    }
}
