/*
 * Copies a node tree in two passes. CopyNode first makes bare nodes and components and enters each
 * pair in twins; CopyTree then fills the fields of the new components. The order matters: a field
 * may point to a node or component anywhere in the tree, and its twin must exist before CopyValue
 * looks it up. Placing and waking are left to the caller, so hooks see filled fields.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Zelko.Engine;

/// <summary>Copies a tree of nodes with its components, turning references inside the tree toward the copy.</summary>
sealed class Copier
{
    const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, FieldInfo[]> CopiedFields = [];

    /// <summary>
    /// Compared by reference, so two distinct objects that count as equal keep separate twins.
    /// </summary>
    readonly Dictionary<object, object> twins = new(ReferenceEqualityComparer.Instance);
    readonly List<Component> originals = [];

    /// <summary>Makes the copy and tells the twin of each node and component; none of its hooks has run yet.</summary>
    public static (SceneNode Copy, IReadOnlyDictionary<object, object> Twins) CopyTree(SceneNode original, SceneNode? parent)
    {
        var copier = new Copier();
        var copy = copier.CopyNode(original, parent);
        foreach (var component in copier.originals)
            copier.CopyFields(component, copier.twins[component]);
        return (copy, copier.twins);
    }

    SceneNode CopyNode(SceneNode original, SceneNode? parent)
    {
        // Read before the twin joins its parent; otherwise a copy placed under its own original
        // would be found among these children and copied again.
        var children = original.Children;
        var copy = original.Twin(parent);
        twins[original] = copy;
        foreach (var component in original.Components)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            copy.Attach(twin);
            // Set by hand because FindCopiedFields leaves out the fields of Component itself.
            twin.Enabled = component.Enabled;
            twins[component] = twin;
            originals.Add(component);
        }
        foreach (var child in children)
            CopyNode(child, copy);
        return copy;
    }

    void CopyFields(object original, object twin)
    {
        foreach (var field in CopiedFields.GetOrAdd(original.GetType(), FindCopiedFields))
        {
            object? value = field.GetValue(original);
            // Null is written too, clearing what the constructor put there. A value of an uncopied
            // type, such as a dictionary behind an interface, leaves the constructor's value in
            // place.
            if (value == null || field.FieldType.IsValueType || IsCopied(value.GetType()))
                field.SetValue(twin, CopyValue(value));
        }
    }

    /// <summary>
    /// Nodes and components outside the copied tree have no twin, so they fall through to the last
    /// case and stay shared.
    /// </summary>
    object? CopyValue(object? value) => value switch
    {
        null or string or IResource => value,
        _ when twins.TryGetValue(value, out object? twin) => twin,
        Array array => CopyArray(array),
        IList list when IsList(list.GetType()) => CopyList(list),
        not Component when IsAuthored(value.GetType()) => CopyAuthored(value),
        _ => value,
    };

    Array CopyArray(Array array)
    {
        var copy = (Array)array.Clone();
        var element = array.GetType().GetElementType()!;
        // Clone has already copied plain values, so an int[] is finished here; references and
        // marked structs need CopyValue one by one.
        if (array.Rank == 1 && (!element.IsValueType || IsAuthored(element)))
            for (int i = 0; i < array.Length; i++)
                copy.SetValue(CopyValue(array.GetValue(i)), i);
        return copy;
    }

    IList CopyList(IList list)
    {
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (object? item in list)
            copy.Add(CopyValue(item));
        return copy;
    }

    object CopyAuthored(object original)
    {
        object twin = Activator.CreateInstance(original.GetType(), nonPublic: true)!;
        // Entered before its fields are copied, so two objects that point at each other do not
        // recurse without end.
        twins[original] = twin;
        CopyFields(original, twin);
        return twin;
    }

    static FieldInfo[] FindCopiedFields(Type type)
    {
        List<FieldInfo> fields = [];
        // Climbs class by class because GetFields omits the private fields of base classes, and
        // stops at Component so that the twin keeps its own node and life state.
        for (var owner = type; owner != null && owner != typeof(Component); owner = owner.BaseType)
            fields.AddRange(owner.GetFields(OwnFields));
        return [.. fields.Where(field => !field.IsDefined(typeof(NotCopiedAttribute)) && MayBeCopied(field.FieldType))];
    }

    // What stands behind an interface or `object` is known only from the value.
    static bool MayBeCopied(Type type) => type.IsInterface || type == typeof(object) || IsCopied(type);

    static bool IsCopied(Type type) =>
        type.IsValueType || type == typeof(string) || type == typeof(SceneNode)
        || type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(IResource))
        || (type.IsArray && MayBeCopied(type.GetElementType()!))
        || (IsList(type) && MayBeCopied(type.GenericTypeArguments[0]))
        || IsAuthored(type);

    static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    static bool IsAuthored(Type type) => !type.IsPrimitive && type.IsDefined(typeof(AuthoredAttribute), inherit: true);
}
