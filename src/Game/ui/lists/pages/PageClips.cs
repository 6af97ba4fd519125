namespace Zelko;

/// <summary>The two ways in which a page plays a clip.</summary>
static class PageClips
{
    /// <summary>Plays a clip from where its time stands; false when the page is hidden and nothing plays.</summary>
    /// <param name="realTime">False leaves it to the engine, and to the clip's own events to tell of its end.</param>
    /// <param name="finish">The message that ends a playback in real time.</param>
    public static bool Play(Animation animation, string clip, bool backward, bool realTime, string finish)
    {
        if (!animation.Node.ActiveInTree)
            return false;

        if (realTime)
        {
            VUIActiveAnimation.Play(animation, clip, backward ? VUIDirection.Reverse : VUIDirection.Forward)?.callWhenFinished = finish;
            return true;
        }

        animation[clip].Speed = backward ? -1 : 1;
        animation.Enabled = true;
        return animation.Play(clip);
    }
}
