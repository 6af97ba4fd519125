using System.Reflection;

namespace Zelko.Bake;

/// <summary>What must hold in any tree of nodes as it was laid out, before it wakes.</summary>
static class TreeRules
{
    const string EffectEnding = "_PlayEffect";

    static readonly Dictionary<Type, FieldInfo[]> RequiredFields = [];

    public static IEnumerable<string> FindFaults(SceneNode root) =>
        from node in WithOwnTemplates(root)
        from component in node.GetAll<Component>()
        from fault in EmptyFields(component).Concat(FaultsOf(component))
        select $"{node.Name}, {component.GetType().Name}: {fault}";

    /// <summary>The nodes of a tree, and those of the rows, tiles and effects that its menu components hold for copying.</summary>
    static IEnumerable<SceneNode> WithOwnTemplates(SceneNode root)
    {
        List<SceneNode> roots = [root];
        for (int i = 0; i < roots.Count; i++)
            foreach (var node in roots[i].Tree)
            {
                yield return node;
                roots.AddRange([.. node.Components.SelectMany(TemplatesHeldBy).Distinct().Except(roots)]);
            }
    }

    static IEnumerable<SceneNode> TemplatesHeldBy(Component component) =>
        from field in component.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
        where field.Name.Contains("template", StringComparison.Ordinal)
        select field.GetValue(component) into value
        select value as SceneNode ?? (value as Component)?.Node into node
        where node is { IsTemplate: true }
        select node.Root;

    static IEnumerable<string> FaultsOf(Component component) => component switch
    {
        Animation animation => ClipFaults(animation),
        CCharMob monster => MonsterFaults(monster),
        Avatar avatar => MissingClips(avatar.Node, [.. HunterClips.For(kCharMoveMode.Ground), .. HunterClips.For(kCharMoveMode.Fly)]),
        Sprite { Atlas: { } atlas, Frame: not "" } sprite when atlas.Find(sprite.Frame) == null && !IsExchanged(sprite) =>
            [$"there is no frame {sprite.Frame}"],
        iSpawnBullet shot => [.. MissingEffects(shot.nEffHit, shot.nEffHitGround, shot.nHitMask), .. MissingSounds(shot.sAudioHit)],
        iItem item => MissingSounds(item.sAudio),
        iMSModelShow show when !Resources.Has(iMSModelShow.ScriptFolder + show.filename) => [$"there is no script {show.filename}"],
        _ => MenuRules.FaultsOf(component),
    };

    /// <summary>The sprites of icons get a whole atlas of one picture from the code, and keep this frame name.</summary>
    static bool IsExchanged(Sprite sprite) => sprite.Frame == "icon";

    static IEnumerable<string> EmptyFields(Component component)
    {
        var type = component.GetType();
        if (!RequiredFields.TryGetValue(type, out var fields))
            RequiredFields[type] = fields = Array.FindAll(type.GetFields(BindingFlags.Instance | BindingFlags.Public), IsRequired);
        return fields.Where(field => field.GetValue(component) == null).Select(field => $"{field.Name} is empty");
    }

    /// <summary>A public field that may not be null is content's to fill.</summary>
    static bool IsRequired(FieldInfo field) =>
        !field.FieldType.IsValueType && new NullabilityInfoContext().Create(field).WriteState == NullabilityState.NotNull;

    static IEnumerable<string> ClipFaults(Animation animation) =>
        from clip in animation.States.Select(state => state.Clip!).Distinct()
        from fault in LostTracks(animation.Node, clip).Concat(clip.Events.SelectMany(call => EventFaults(animation.Node, clip, call)))
        select $"clip {clip.Name}: {fault}";

    static IEnumerable<string> LostTracks(SceneNode model, Clip clip) =>
        clip.Tracks.Where(track => track.Path != "" && model.Find(track.Path) == null).Select(track => $"there is no node {track.Path}");

    static IEnumerable<string> EventFaults(SceneNode model, Clip clip, ClipEvent call)
    {
        if (!model.GetAll<Component>().Exists(component => NamedCalls.Accepts(component, call.Method, [call.Argument])))
            return [$"nothing receives {call.Method}"];
        if (call.Time < 0 || call.Time > clip.Length)
            return [$"{call.Method} lies outside the clip"];
        return call switch
        {
            { Method: nameof(iGrendakAudioController.PlayAudioByMobType), Argument: string sound } =>
                MissingSounds(model.Get<iGrendakAudioController>()!.m_bBoss ? sound + iGrendakAudioController.BossSuffix : sound),
            { Argument: string sound } => MissingSounds(sound),
            { Argument: int effect } when call.Method.EndsWith(EffectEnding) => MissingEffects(effect),
            _ => [],
        };
    }

    static IEnumerable<string> MonsterFaults(CCharMob monster)
    {
        var volumes = monster.Node.GetAllBelow<Collider>(inactiveToo: true).FindAll(volume => volume.Node.Layer == PhysicLayer.LayerMob);
        if (volumes.Count == 0)
            yield return "nothing on the monsters' layer can be hit";
        foreach (string bone in (monster as CCharBoss)?.m_dictPartID.Keys.Except(volumes.Select(volume => volume.Node.Name)) ?? [])
            yield return $"the body part {bone} has no collider";
        if (monster.m_ModelHead == null)
            yield return "m_ModelHead is empty";
        foreach (string fault in MissingClips(monster.Node, monster.ClipTable))
            yield return fault;
    }

    static IEnumerable<string> MissingClips(SceneNode model, IEnumerable<CAnimInfo> table) =>
        from clip in table
        where model.GetBelow<Animation>()?.Has(clip.m_sAnimName) != true
        select $"there is no clip {clip.m_sAnimName}";

    static IEnumerable<string> MissingEffects(params int[] ids) =>
        ids.Where(id => id > 0 && PrefabManager.Get(id) == null).Select(id => $"there is no effect {id}");

    static IEnumerable<string> MissingSounds(string name) =>
        name == "" || Resources.Has(VAudioController.EventFolder + name) ? [] : [$"there is no sound event {name}"];
}
