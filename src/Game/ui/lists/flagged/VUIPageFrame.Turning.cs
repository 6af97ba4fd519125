/*
 * Plays, rewinds or poses the pair of clips that make up one turn: one on the page that leaves and
 * one on the neighbour that comes. Turn and Rewind start both clips and count those that really
 * start in one of two locks; the end handlers count them down, and HandleInput takes nothing until
 * both are zero. Pose sets the same pair to a share of their length without locking, so a gesture
 * can lead the pages before Turn or Rewind takes over.
 */
using static Zelko.VUIPage;

namespace Zelko;

// Playing the clips of a turn; the frame is locked for as long as any of them runs.
public partial class VUIPageFrame
{
    int animLock;
    int rebackAnimLock;

    public bool IsLock => animLock > 0 || rebackAnimLock > 0;

    public void Forward(bool immediately = false) => Turn(Orientation.Forward, immediately);

    public void Back(bool immediately = false) => Turn(Orientation.Back, immediately);

    /// <summary>Poses the two pages of a turn at a share of it.</summary>
    public void Forward(float progress) => Pose(Orientation.Forward, progress);

    public void Back(float progress) => Pose(Orientation.Back, progress);

    /// <summary>Plays a begun turn back to its start.</summary>
    public void ForwardReback() => Rewind(Orientation.Forward);

    public void BackReback() => Rewind(Orientation.Back);

    public void Dismiss(int pageIndex, Orientation orientation) => Play(pageIndex, Leaving(orientation));

    public void BringIn(int pageIndex, Orientation orientation) => Play(pageIndex, Coming(orientation));

    public void Play(int pageIndex, AnimationFlag flag)
    {
        // A missing or hidden page starts no clip and must not be counted, or the frame would wait
        // for an end that nobody reports.
        if (Start(pageIndex, flag, backward: false, nameof(VUIPage.DoWhenAnimationEnd)))
            animLock++;
    }

    public void Reback(int pageIndex, AnimationFlag flag)
    {
        if (Start(pageIndex, flag, backward: true, nameof(VUIPage.DoWhenRebackAnimationEnd)))
            rebackAnimLock++;
    }

    /// <summary>Sets a clip to a share of its length; the sign of the progress is the direction in which it will play.</summary>
    public void Play(int pageIndex, AnimationFlag flag, float progress, bool isSample)
    {
        if (PageAt(pageIndex) is not { } page || Math.Abs(progress) > 1)
            return;

        var state = page.anim[page.GetAnimationName(flag)];
        float time = state.Length * Math.Abs(progress);
        if (isSample)
            page.anim.Pose(state.Name, time);
        // At 0 the speed keeps its sign. A progress of -0.25 on a clip of 2 seconds gives a time
        // of 0.5 and a negative speed.
        if (progress != 0)
            state.Speed = MathF.CopySign(state.Speed, progress);
        state.Time = time;
    }

    public void Unlock() => animLock = rebackAnimLock = 0;

    /// <summary>
    /// Unlock clears the counts without stopping the clips, so an end can still arrive at zero and
    /// must not push the count below it.
    /// </summary>
    public void HandlePageAnimEnd(VUIPage page) => animLock = Math.Max(animLock - 1, 0);

    public void HandleRebackPageAnimEnd(VUIPage page) => rebackAnimLock = Math.Max(rebackAnimLock - 1, 0);

    void Turn(Orientation orientation, bool immediately)
    {
        int next = Neighbour(orientation);
        if (PageAt(next) == null)
            return;

        if (immediately)
        {
            Pose(orientation, 1);
        }
        else
        {
            // Before the first page, at index -1, this finds no page and only the next one plays.
            Dismiss(CurrentPage, orientation);
            BringIn(next, orientation);
        }
        // Set after the clips have begun, because the leaving page and its neighbour are both
        // found from the old index.
        CurrentPage = next;
        Publish();
    }

    void Pose(Orientation orientation, float progress)
    {
        Play(CurrentPage, Leaving(orientation), progress, isSample: true);
        Play(Neighbour(orientation), Coming(orientation), progress, isSample: true);
    }

    void Rewind(Orientation orientation)
    {
        Reback(CurrentPage, Leaving(orientation));
        Reback(Neighbour(orientation), Coming(orientation));
    }

    bool Start(int pageIndex, AnimationFlag flag, bool backward, string finish) =>
        PageAt(pageIndex) is { } page && PageClips.Play(page.anim, page.GetAnimationName(flag), backward, ignoreTimeScale, finish);

    int Neighbour(Orientation orientation) => orientation == Orientation.Forward ? CurrentPage + 1 : CurrentPage - 1;

    static AnimationFlag Leaving(Orientation orientation) =>
        orientation == Orientation.Forward ? AnimationFlag.ForwardDismiss : AnimationFlag.BackDismiss;

    static AnimationFlag Coming(Orientation orientation) =>
        orientation == Orientation.Forward ? AnimationFlag.ForwardBringIn : AnimationFlag.BackBringIn;
}
