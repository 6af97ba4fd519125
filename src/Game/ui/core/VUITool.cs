using System.Reflection;

namespace Zelko;

/// <summary>The toolkit's helpers: calls by name, nodes and the bounds of controls.</summary>
public static partial class VUITool
{
    public static void VUIControlEventInvoke(VUIControl control, ReadOnlySpan<object?> arguments)
    {
        if (control.invokeObject is { Alive: true } target)
            ObjectFunctionInvoke(target.Get(control.componentName ?? ""), control.invokeFunctionName ?? "", arguments);
        else
            Log.Warning($"{control} has no object to call");
    }

    public static void ObjectFunctionInvoke(Component? target, string functionName, ReadOnlySpan<object?> arguments)
    {
        if (target?.Call(functionName, arguments) == true)
            return;

        Log.Warning(target == null ? "a control's event finds no component" : $"{target} has no method for a control's event");
        Log.Warning($"functionName:{functionName}");
    }

    /// <summary>Gives every text field of an object that holds none the empty text.</summary>
    public static void AmendFieldNullString(object target)
    {
        const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var type = target.GetType();
        foreach (var field in type.GetFields(Instance).Concat(type.GetFields(BindingFlags.Static | BindingFlags.Public)))
            if (field.FieldType == typeof(string) && field.GetValue(target) == null)
                field.SetValue(target, "");
    }

    /// <summary>The decimal digits, the least first.</summary>
    public static int[] UintToNumberArray(uint value) => [.. $"{value}".Reverse().Select(digit => digit - '0')];

    public static string GetHierarchy(SceneNode node) => $"\"{node.Path}\"";

    /// <summary>The component on the child of this name; either is made when it is missing.</summary>
    public static T FindOrAdd<T>(SceneNode parent, string name) where T : Component, new() =>
        (parent.Find(name) ?? new SceneNode(name, parent) { Layer = parent.Layer }).GetOrAdd<T>();

    public static void ResetPose(SceneNode node) =>
        (node.LocalPosition, node.LocalRotation, node.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);

    /// <summary>Moves a node in its parent's plane and keeps its depth.</summary>
    public static void MoveTo(this SceneNode node, float x, float y) => node.LocalPosition = new(x, y, node.LocalPosition.Z);

    public static Material CreateUITextureMaterial() => new(VUIShaders.Find(VUIShaders.Sprite));

    /// <summary>The box round the rectangles of all active controls from the child down, in the root's space.</summary>
    public static Bounds CalculateRelativeControlBounds(SceneNode root, SceneNode child) =>
        BoundsOfControls(child, control => Rect.Between(-control.size / 2, control.size / 2), root.ToLocal) ?? default;

    public static Bounds CalculateRelativeControlBounds(SceneNode node, bool includeInactive) => CalculateRelativeControlBounds(node, node);

    /// <summary>As the relative bounds, but in the world, and with each rectangle hanging from its control's upper left corner.</summary>
    public static Bounds CalculateAbsoluteControlBounds(SceneNode node, bool includeInactive) =>
        BoundsOfControls(node, control => new(0, -control.size.Y, control.size.X, control.size.Y), point => point)
        ?? new(node.Position, node.Position);

    static Bounds? BoundsOfControls(SceneNode node, Func<VUIControlImpl, Rect> areaOf, Func<Vector3, Vector3> fromWorld)
    {
        var corners = node.GetAllBelow<VUIControlImpl>()
            .SelectMany(control => Corners(areaOf(control)).Select(corner => fromWorld(control.Node.ToWorld(corner))))
            .ToList();
        return corners.Count > 0 ? Bounds.Around(corners) : null;
    }

    /// <summary>Shows a developer the rectangle of this size about a node.</summary>
    public static void Outline(SceneNode node, Vector2 size)
    {
        var corners = Corners(Rect.Between(-size / 2, size / 2));
        Gizmos.Color = Colors.White;
        for (int i = 0; i < corners.Length; i++)
            Gizmos.Line(node.ToWorld(corners[i]), node.ToWorld(corners[(i + 1) % corners.Length]));
    }

    static Vector3[] Corners(Rect area) =>
        [new(area.X, area.Max.Y, 0), new(area.Max, 0), new(area.Max.X, area.Y, 0), new(area.Min, 0)];
}
