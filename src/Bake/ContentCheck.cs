namespace Zelko.Bake;

/// <summary>A proof that names lead somewhere. Every class that derives from this one runs after the steps, in a fresh world.</summary>
public abstract class ContentCheck
{
    /// <summary>One line for each fault, saying where it stands. Any fault fails the bake.</summary>
    public abstract IEnumerable<string> FindFaults(string repository);
}
