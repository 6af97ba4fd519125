namespace Zelko.Content;

/// <summary>The creatures of the opening cut-scenes: they wait in the north, storm past the camera and leave southward.</summary>
static class Casts
{
    /// <summary>A part to play: its script and where it begins.</summary>
    sealed record Role(string Script, Vector3 Start);

    static readonly Role[] Runners =
        [new("RunnerLead", new(-2.4f, 0, 23)), new("RunnerLeft", new(-3.2f, 0, 29)), new("RunnerRight", new(2.6f, 0, 25))];

    static readonly Role[] Flyers = [new("FlyerLeft", new(-1.5f, 6, 28)), new("FlyerRight", new(2, 7.5f, 32))];
    static readonly Role LowFlyer = new("FlyerLow", new(1, 2.5f, 31));

    /// <summary>The models of each cast; without a runner a third flyer takes the lane.</summary>
    static readonly Dictionary<string, (string? Runner, string? Flyer)> Models = new()
    {
        ["Raptors"] = ("model_velociraptor1", null),
        ["Raptors_Skywings"] = ("model_velociraptor1", "model_pterodactyl1"),
        ["Raptors_FrostSkywings"] = ("model_velociraptor1", "model_pterodactyl2"),
        ["FrostRaptors"] = ("model_velociraptor2", null),
        ["FrostRaptors_Skywings"] = ("model_velociraptor2", "model_pterodactyl1"),
        ["FrostRaptors_FrostSkywings"] = ("model_velociraptor2", "model_pterodactyl2"),
        ["Spitters"] = ("model_dilophosaurus1", null),
        ["CinderSpitters"] = ("model_dilophosaurus2", null),
        ["Skywings"] = (null, "model_pterodactyl1"),
    };

    [Template("Artist/CutScene/CGContent/")]
    static SceneNode? Build(string name)
    {
        if (!Models.TryGetValue(name, out var models))
            return null;

        var cast = new SceneNode(name);
        cast.Add<iMSModelShowManager>();
        if (models.Flyer is { } flyer)
            foreach (var role in models.Runner == null ? [.. Flyers, LowFlyer] : Flyers)
                Hire(flyer, role, cast);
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
