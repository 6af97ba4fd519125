namespace Zelko.Content;

/// <summary>Lays out the creatures' templates from their baked meshes.</summary>
public static class CreatureTemplates
{
    /// <summary>The far mesh looks as good as the near one from this many body heights away, and never nearer than this.</summary>
    const float FarHeights = 6, NearestFar = 11;

    /// <summary>A creature for scenery and cut-scenes, without an actor. Its "Entity" also knows the clips "idle" and "walk".</summary>
    public static SceneNode Puppet(string name) =>
        Puppet(Bestiary.Named(name) ?? throw new ArgumentException($"there is no creature \"{name}\"", nameof(name)));

    public static SceneNode Puppet(Creature creature)
    {
        var figure = BuildFigure(creature, creature.Shape());
        var animation = figure.Entity.Get<Animation>()!;
        Clip[] own = [.. animation.States.Select(state => state.Clip!)];
        foreach (var clip in own)
            clip.Events.Clear();
        animation.Add(own[0], "idle").Add(own[1], "walk");
        return figure.Root;
    }

    [Template(Creature.Folder)]
    static SceneNode? Template(string name)
    {
        if (Bestiary.Named(name) is not { } creature)
            return null;
        if (creature.Breed.Actor == null)
            return Puppet(name);

        var figure = BuildFigure(creature, creature.Shape());
        HitVolumes.Add(figure);
        ActorFittings.Add(figure, creature.Breed.Actor());
        return figure.Root;
    }

    static Figure BuildFigure(Creature creature, Anatomy body)
    {
        var root = new SceneNode(creature.Name);
        var entity = new SceneNode("Entity", root)
        {
            LocalPosition = Vector3.UnitY * body.Lift * creature.Scale,
            LocalScale = new Vector3(creature.Scale),
        };
        var figure = new Figure(creature, body, root, entity, body.Skeleton.BuildNodes(entity));
        var mesh = Resources.Mesh(creature.NearMeshPath);
        new SceneNode("Skin", entity).Add(new SkinnedRenderer
        {
            Mesh = mesh,
            FarMesh = Resources.Mesh(creature.FarMeshPath),
            FarDistance = MathF.Max(NearestFar, FarHeights * figure.Height),
            Bones = [.. figure.Joints],
            SharedMaterial = new Material(Shaders.Actor),
            GivesWay = true,
        });

        var animation = entity.Add(new Animation { PlaysByItself = true });
        foreach (var clip in CreatureClips.Make(creature, body))
            animation.Add(clip);
        return figure;
    }
}
