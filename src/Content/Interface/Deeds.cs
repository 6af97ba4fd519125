namespace Zelko.Content;

/// <summary>The words for what the player does, with mouse and keyboard or with a finger.</summary>
static class Deeds
{
    /// <summary>As the first word of a sentence.</summary>
    public static string Click => Input.TouchControl ? "Touch" : "Click";

    public static string ToGoOn => To("GO ON");

    /// <summary>Tells what a click anywhere does.</summary>
    public static string To(string deed) => $"{Click.ToUpperInvariant()} TO {deed}";
}
