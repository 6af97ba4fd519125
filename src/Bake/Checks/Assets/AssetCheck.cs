namespace Zelko.Bake;

/// <summary>Builds every template and scene, and proves that they are whole and hold what the code asks for by name.</summary>
sealed class AssetCheck : ContentCheck
{
    /// <summary>Two optional tables, and pieces of the HUD for which nothing asks: the HUD pools its own by name.</summary>
    static readonly int[] NotShipped =
    [
        PrefabPath.configRecipe, PrefabPath.configBattleGroup,
        PrefabPath.txtWaveTip, PrefabPath.LifeBar, PrefabPath.txtDamageNormal, PrefabPath.txtDamageCritical, PrefabPath.txtExp,
        PrefabPath.UIMissionCompeleted, PrefabPath.UIMissionFailed,
    ];

    public override IEnumerable<string> FindFaults(string repository)
    {
        // Building reports a missing mesh, picture or sound only as a warning.
        List<string> faults = [];
        void NoteWarning(LogLevel level, string text) => faults.AddRange(level == LogLevel.Warning ? [text] : []);
        Log.Written += NoteWarning;

        var names = new NamesInUse();
        foreach (var (owner, root) in Templates().Concat(SceneRoots()))
        {
            faults.AddRange(TreeRules.FindFaults(root).Select(fault => $"{owner}: {fault}"));
            names.Take(root);
        }
        Log.Written -= NoteWarning;
        return faults.Concat(new NamesInCode(names).FindFaults(repository)).Distinct();
    }

    static IEnumerable<(string Owner, SceneNode Root)> Templates()
    {
        var numbered = PrefabPathTable.All.Where(resource => !NotShipped.Contains(resource.Key)).Select(resource => resource.Value);
        foreach (string path in numbered.Union(Catalog.TemplatePaths).Union(NamedByTables()))
            if (Resources.Any(path) is SceneNode template)
                yield return (path, template);
    }

    /// <summary>The templates that only a folder's function builds; the check of the tables names those that are missing.</summary>
    static IEnumerable<string> NamedByTables()
    {
        var data = new iGameData();
        data.LoadTables();
        var (levels, waves) = (data.m_GameLevelCenter.GetData().Values, data.m_MGCenter.GetData().Values);
        var worn = data.m_AvatarCenter.GetData().Values;
        return new (string Folder, IEnumerable<string> Names)[]
        {
            (CCameraRoam.CutSceneFolder, levels.Select(level => level.sCutScene).Concat(waves.Select(wave => wave.sCutScene))),
            (CCameraRoam.ContentFolder, levels.Select(level => level.sCutSceneContent).Concat(waves.Select(wave => wave.sCutSceneContent))),
            ("Artist/Custom/", levels.Select(level => level.sSceneName + "_ZhaLan")),
            (iMacroDefine.path_model_root + "/", worn.Select(part => part.m_sModel)),
            (iMacroDefine.path_effect_root + "/", worn.Select(part => part.m_sEffect)),
        }.SelectMany(family => family.Names.Where(name => name != "").Select(name => family.Folder + name)).Where(Resources.Has);
    }

    static IEnumerable<(string Owner, SceneNode Root)> SceneRoots() =>
        Scenes.Names.SelectMany(name => Scenes.LayOutAsleep(name).Select(root => (name, root)));
}
