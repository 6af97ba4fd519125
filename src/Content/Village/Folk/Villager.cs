namespace Zelko.Content.VillageParts;

/// <summary>A hunter's body in some clothes, busy with a chore.</summary>
sealed record Villager(string Name, Vector3 Foot, float Yaw, Outfit Outfit, Chore Chore) : Extra(Name, Foot, Yaw)
{
    /// <summary>Whether he is seen so near that he needs all his faces.</summary>
    public bool IsNear { get; init; }

    /// <summary>The closed way along which he strolls; none for one who stays.</summary>
    public Vector3[] Way { get; init; } = [];

    public override Lamp[] Lamps =>
        Chore.Lantern is { } center ? [new(center, Paints.WarmLight.Color * 1.6f, 3, Flicker.Lantern, 0.3f)] : [];

    public override Halo[] Halos =>
        [Halo.Shadow(default, 0.55f), .. Lamps.Select(lamp => Halo.Light(lamp.Position, 0.8f, Paints.WarmLight.Color * 0.3f))];

    public override Sculpture Sculpt()
    {
        var tailor = new Tailor(Outfit.Physique, coarse: !IsNear);
        tailor.OnHead(() => Outfit.Head(tailor));
        Outfit.Upper(tailor);
        Outfit.Lower(tailor);

        // The fist holds a tool as it holds a weapon: tipped forward by a right angle.
        var tool = new Sculpture();
        tool.Placed(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(HunterRig.Fist), () => Chore.Tool?.Invoke(tool));
        static Corner Held(Corner corner) => corner with { Binding = HunterRig.Weapon };
        tailor.Model.Faces.AddRange(tool.Faces.Select(face => face with { A = Held(face.A), B = Held(face.B), C = Held(face.C) }));
        return tailor.Model;
    }

    public override Pose UsualPose() => Chore.Motions[0].At(0).Solve();

    public override SceneNode BringToLife()
    {
        var node = new SceneNode(Name);
        node.Add(new SkinnedRenderer { Bones = [.. HunterRig.Skeleton.BuildNodes(node)] });
        var animation = node.Add(new Animation { PlaysByItself = true });
        foreach (var clip in Chore.MakeClips())
            animation.Add(clip);
        if (Chore.Kind is { } kind)
            node.Add(new NPC_Village { npc_type = kind });
        if (Chore == Chores.Forging)
            node.Add<Striker>();
        if (Way.Length > 0)
            node.Add(new Roamer { Way = Way, Speed = Chores.StrollingSpeed });
        return node;
    }
}
