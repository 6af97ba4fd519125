namespace Zelko.Engine;

/// <summary>Finds what each trigger has met on its way since the last physics step, and tells its node.</summary>
sealed class Triggers
{
    // Another thing's box shows where its way ended; it may have crossed the trigger this far back.
    const float OthersWay = 1;

    readonly List<Solid> triggers = [];
    readonly List<Solid> near = [];
    readonly List<Triangle> triangles = [];
    readonly List<(int Trigger, float Rate, Solid Other)> meetings = [];
    HashSet<(Solid, Solid)> pairs = [];
    HashSet<(Solid, Solid)> pairsBefore = [];

    public void Step(PhysicsWorld world, List<Solid> solids)
    {
        triggers.Clear();
        meetings.Clear();
        foreach (var solid in solids)
            if (solid.Collider is { IsTrigger: true, Running: true } && solid.Triangles == null)
                FindMeetings(world, solid);
        foreach (var solid in solids)
            solid.Before = solid.Convex.Center;

        // In the order of impact, so that a projectile ends at the first thing on its way.
        meetings.Sort(static (a, b) => (a.Trigger, a.Rate).CompareTo((b.Trigger, b.Rate)));
        (pairs, pairsBefore) = (pairsBefore, pairs);
        pairs.Clear();
        foreach (var (trigger, _, other) in meetings)
            Report(triggers[trigger], other);
    }

    void FindMeetings(PhysicsWorld world, Solid trigger)
    {
        int layers = world.TriggerLayers[trigger.Collider.Layer];
        var covered = trigger.Extent.Swept(-trigger.Way);
        world.Gather(covered.Grown(OthersWay), near);
        foreach (var other in near)
            if (other.Collider.Node != trigger.Collider.Node && other.IsOn(layers) && FirstTouch(trigger, other, covered) is { } rate)
                meetings.Add((triggers.Count, rate, other));
        triggers.Add(trigger);
    }

    float? FirstTouch(Solid trigger, Solid other, in Extent covered)
    {
        if (other.Triangles == null)
        {
            var way = trigger.Way - other.Way;
            var start = trigger.Convex with { Center = trigger.Convex.Center - way };
            return covered.Meets(other.Extent.Swept(-other.Way)) ? Sweep.Against(start, way, other.Convex)?.Rate : null;
        }

        triangles.Clear();
        other.Triangles.Gather(covered, triangles);
        var before = trigger.Convex with { Center = trigger.Before };
        float? first = null;
        foreach (var triangle in triangles)
            if (Sweep.Against(before, trigger.Way, triangle) is { } contact && !(first <= contact.Rate))
                first = contact.Rate;
        return first;
    }

    void Report(Solid trigger, Solid other)
    {
        pairs.Add((trigger, other));
        var hook = pairsBefore.Contains((trigger, other)) ? Hook.TriggerStay : Hook.TriggerEnter;
        foreach (var component in trigger.Collider.Node.Components)
            if (component is { Alive: true, IsAwake: true } && trigger.Collider.Running && other.Collider.Running)
                component.Fire(hook, other.Collider);
    }
}
