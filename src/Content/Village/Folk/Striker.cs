namespace Zelko.Content.VillageParts;

/// <summary>Lets the whole forge flash with each stroke of the smith's hammer.</summary>
sealed class Striker : Component
{
    public void Strike() => Node.GetAbove<Flickering>()?.Flash();
}
