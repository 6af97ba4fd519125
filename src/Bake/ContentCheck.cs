namespace Zelko.Bake;

/// <summary>A proof that names lead somewhere. Every class that derives from this one runs after the steps.</summary>
/// <remarks>The checks share one world, so that each template is built once.</remarks>
public abstract class ContentCheck
{
    /// <summary>One line for each fault, saying where it stands. Any fault fails the bake.</summary>
    public abstract IEnumerable<string> FindFaults(string repository);
}
