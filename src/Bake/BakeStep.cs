namespace Zelko.Bake;

/// <summary>One family of resources. Every class that derives from this one is a step of the bake; steps run side by side.</summary>
public abstract class BakeStep
{
    /// <summary>One lower-case word, for the line of progress and for --only.</summary>
    public abstract string Name { get; }

    /// <summary>The files and folders, from the repository's root, whose change makes the step run again.</summary>
    public abstract string[] Sources { get; }

    /// <summary>The names of the steps whose results this one reads through <see cref="Resources"/>.</summary>
    public virtual string[] Needs => [];

    /// <summary>Writes the resources. A logged error fails the bake.</summary>
    public abstract void Run(BakeOutput output);
}
