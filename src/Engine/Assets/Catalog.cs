/*
 * Finds the static methods marked with SceneAttribute or TemplateAttribute and keeps them as
 * delegates by name or path. Register fills the tables; Scenes and BuildTemplate read them, so an
 * assembly must be registered before its scenes and templates can be found. A template path that
 * ends in "/" stands for a whole folder, whose function is given the rest of the path.
 */
using System.Reflection;

namespace Zelko.Engine;

/// <summary>The scenes and templates that are authored as functions, found by their attributes.</summary>
public static class Catalog
{
    const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly HashSet<Assembly> Known = [];
    static readonly Dictionary<string, Action> SceneLayouts = [];
    static readonly Dictionary<string, Func<SceneNode>> Templates = [];
    static readonly List<(string Folder, Func<string, SceneNode?> Build)> TemplateFolders = [];

    /// <summary>The paths of the templates that have a function of their own.</summary>
    public static IEnumerable<string> TemplatePaths => Templates.Keys;

    internal static IReadOnlyDictionary<string, Action> Scenes => SceneLayouts;

    /// <summary>Takes in all that an assembly authors; a second call for it does nothing.</summary>
    public static void Register(Assembly assembly)
    {
        lock (Known)
        {
            if (!Known.Add(assembly))
                return;
            foreach (var method in assembly.GetTypes().SelectMany(type => type.GetMethods(Statics)))
                Register(method);
        }
    }

    internal static SceneNode? BuildTemplate(string path)
    {
        if (Templates.TryGetValue(path, out var build))
            return build();
        // Folders come after exact paths and are tried in the order of registration; one that
        // returns null leaves the path to the next. A folder "Props/" gets "Crate" for
        // "Props/Crate".
        foreach (var (folder, buildInFolder) in TemplateFolders)
            if (path.StartsWith(folder, StringComparison.Ordinal) && buildInFolder(path[folder.Length..]) is { } template)
                return template;
        return null;
    }

    static void Register(MethodInfo method)
    {
        // Add throws on a scene name that is already taken, and CreateDelegate on a method whose
        // signature does not fit; the same holds for template paths below.
        foreach (var scene in method.GetCustomAttributes<SceneAttribute>())
            SceneLayouts.Add(scene.Name, method.CreateDelegate<Action>());

        foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
            if (template.Path.EndsWith('/'))
                TemplateFolders.Add((template.Path, method.CreateDelegate<Func<string, SceneNode?>>()));
            else
                Templates.Add(template.Path, method.CreateDelegate<Func<SceneNode>>());
    }
}
