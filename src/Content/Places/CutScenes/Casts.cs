namespace Zelko.Content;

/// <summary>The creatures of the opening cut-scenes: they wait in the north, storm past the camera and leave southward.</summary>
static class Casts
{
    /// <summary>A part to play: its script and where it begins.</summary>
    sealed record Role(string Script, Vector3 Start);

    static readonly Role[] Runners =
        [new("RunnerLead", new(-2.4f, 0, 23)), new("RunnerLeft", new(-3.2f, 0, 29)), new("RunnerRight", new(2.6f, 0, 25))];

    static readonly Role[] Flyers = [new("FlyerLeft", new(-6, 9, 30)), new("FlyerRight", new(7, 10, 30))];
    static readonly Role LowFlyer = new("FlyerLow", new(0, 4, 25));

    /// <summary>The models of each cast; without a runner a third flyer takes the lane.</summary>
    static readonly Dictionary<string, (string? Runner, string Flyer)> Models = new()
    {
        ["Forest_Opening"] = ("model_velociraptor1", "model_pterodactyl1"),
        ["Lava_Opening"] = ("model_dilophosaurus2", "model_pterodactyl1"),
        ["Lava2_Opening"] = ("model_velociraptor3", "model_pterodactyl1"),
        ["Ice_Opening"] = ("model_triceratops2", "model_pterodactyl2"),
        ["Snow_Opening"] = ("model_velociraptor1", "model_pterodactyl2"),
        ["Sky_Opening"] = (null, "model_pterodactyl1"),
        ["Swamp_Opening"] = ("model_dilophosaurus1", "model_pterodactyl1"),
        ["Ruin_Opening"] = ("model_velociraptor1", "model_pterodactyl1"),
        ["Canyon_Opening"] = ("model_triceratops1", "model_pterodactyl1"),
    };

    [Template("Artist/CutScene/CGContent/")]
    static SceneNode? Build(string name)
    {
        if (!Models.TryGetValue(name, out var models))
            return null;

        var cast = new SceneNode(name);
        cast.Add<iMSModelShowManager>();
        foreach (var role in models.Runner == null ? [.. Flyers, LowFlyer] : Flyers)
            Hire(models.Flyer, role, cast);
        if (models.Runner is { } runner)
            foreach (var role in Runners)
                Hire(runner, role, cast).Add<FloorFollower>();
        return cast;
    }

    static SceneNode Hire(string model, Role role, SceneNode cast)
    {
        var actor = CreatureTemplates.Puppet(model);
        actor.SetParent(cast);
        actor.Position = role.Start;
        actor.Forward = -Vector3.UnitZ;
        actor.Add(new iMSModelShow { filename = role.Script, isEditor = true, m_MSModel = actor.Add<iMSModel>() });
        return actor;
    }
}
