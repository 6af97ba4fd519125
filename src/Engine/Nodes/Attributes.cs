namespace Zelko.Engine;

/// <summary>Orders the start, frame and late steps of a component class and its subclasses: lower first, then by age.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int order) : Attribute
{
    public int Order => order;
}

/// <summary>Marks a plain class or struct whose objects are copied along with the component that holds them.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>Marks a field that a copy does not take over: a cache, a handle, running state.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;

/// <summary>Marks a static function without parameters that lays out the scene of this name.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SceneAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>Marks a static function that builds the template at this path.</summary>
/// <remarks>A path that ends in a slash is a folder: its function takes the rest of the path and answers null for an unknown one.</remarks>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
}

/// <summary>Something that a template and its copies share: a mesh, a material, a texture, a clip, a sound.</summary>
public interface IResource;
