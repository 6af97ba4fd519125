using Zelko.Content.VillageParts;

namespace Zelko.Content;

/// <summary>The picture behind the title: a hunter looks over the misty valley at a giant, which roars now and then.</summary>
public static class TitleBackdrop
{
    const float GiantSize = 6, GiantYaw = -126;
    const string IdleClip = "idle", RoarClip = "roar";

    /// <summary>Looking up keeps the horizon low, and the sky free for the logo.</summary>
    static readonly Viewpoint View = new(new(-0.5f, 2.15f, -4.6f), new(0.9f, 5.6f, 14), 44);

    /// <summary>The picture is composed for this shape; a narrower screen sees more above and below instead of less at the sides.</summary>
    const float ComposedAspect = 1.6f;

    static readonly Vector3[] FlockWay = [new(-30, 30, 90), new(14, 27, 80), new(55, 48, 110), new(0, 34, 135)];

    public static void Build()
    {
        var valley = new Valley();
        var scenery = new Scenery(valley);
        var giant = Beasts.Puppet("model_tyrannosaurus_boss", IdleClip, RoarClip);
        giant.SetParent(scenery.Root);
        (giant.Position, giant.EulerAngles, giant.LocalScale) = (valley.OnGround(Valley.Lair), new(0, GiantYaw, 0), new(GiantSize));
        var skin = giant.GetBelow<SkinnedRenderer>(inactiveToo: true)!;
        (skin.SharedMaterial, skin.FarMesh) = (scenery.Lampless, null);
        giant.GetBelow<Animation>(inactiveToo: true)!.Node.Add<Roaring>();
        Beasts.Flock(scenery.Root, scenery.Lampless, 7, FlockWay);
        scenery.Root.SetLayerWithChildren(Scenery.Layer);

        var camera = Scenery.AddCamera(scenery.Root, View.FieldOfView * MathF.Max(1, ComposedAspect * Screen.Height / Screen.Width));
        camera.Node.Add(new Sway { View = View, Reach = new(0.6f, 0.1f, 0.4f) });
    }

    /// <summary>Slows the giant down to its size, and lets it roar.</summary>
    sealed class Roaring : Component
    {
        const float FirstPause = 3, Pause = 12, Slowness = 0.6f, Fade = 0.6f;

        protected override void OnStart() => Run(Roars(Node.Get<Animation>()!));

        static IEnumerable<Wait> Roars(Animation animation)
        {
            animation[IdleClip].Speed = animation[RoarClip].Speed = Slowness;
            for (float pause = FirstPause; ; pause = Pause)
            {
                yield return Wait.Seconds(pause);
                animation.CrossFade(RoarClip, Fade);
                yield return Wait.Seconds(animation[RoarClip].Length / Slowness);
                animation.CrossFade(IdleClip, Fade);
            }
        }
    }
}
