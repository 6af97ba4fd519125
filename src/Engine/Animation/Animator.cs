/*
 * Advances the enabled animations, which pose their nodes and put the clip events they pass into
 * one shared list.
 */
namespace Zelko.Engine;

/// <summary>Steps every running <see cref="Animation"/>: first all poses, then all clip events.</summary>
sealed class Animator
{
    readonly List<Animation> running = [];
    readonly List<(SceneNode Node, ClipEvent Call)> events = [];

    public void Add(Animation animation) => running.Add(animation);

    public void Remove(Animation animation) => running.Remove(animation);

    public void Step(float seconds)
    {
        foreach (var animation in running)
            if (animation.Running)
                animation.Advance(seconds, events);

        // Sent after the loop above, because a called method may enable or disable an Animation,
        // and changing running during its foreach would throw.
        foreach (var (node, call) in events)
            node.Send(call.Method, call.Argument);
        events.Clear();
    }
}
