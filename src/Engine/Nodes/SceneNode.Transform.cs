using System.Runtime.InteropServices;

namespace Zelko.Engine;

public sealed partial class SceneNode
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;

    // The world pose is worked out on demand. Below a stale node every node is stale.
    bool stale = true;
    Matrix4x4 worldMatrix;
    Quaternion worldRotation;
    Vector3 worldScale;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => Parent == null ? localPosition : WorldMatrix.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Posed().worldRotation;
        set => LocalRotation = Quaternion.Normalize(Parent == null ? value : Quaternion.Conjugate(Parent.Rotation) * value);
    }

    /// <summary>The product of all scales from the root down; exact as long as no turned node lies below an uneven scale.</summary>
    public Vector3 WorldScale => Posed().worldScale;

    /// <summary>Takes a row vector from this node's space into the world.</summary>
    public ref readonly Matrix4x4 WorldMatrix => ref Posed().worldMatrix;

    /// <summary>Degrees about x, y and z, read as 0 to 360.</summary>
    public Vector3 EulerAngles
    {
        get => Maths.ToEuler(Rotation);
        set => Rotation = Maths.Euler(value);
    }

    public Vector3 LocalEulerAngles
    {
        get => Maths.ToEuler(localRotation);
        set => LocalRotation = Maths.Euler(value);
    }

    /// <summary>Writing it resets the roll; a zero vector changes nothing.</summary>
    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Face(value, null);
    }

    public Vector3 Right
    {
        get => Vector3.Transform(Vector3.UnitX, Rotation);
        set => Rotation = Maths.FromTo(Vector3.UnitX, value);
    }

    public Vector3 Up
    {
        get => Vector3.Transform(Vector3.UnitY, Rotation);
        set => Rotation = Maths.FromTo(Vector3.UnitY, value);
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, WorldMatrix);

    /// <summary>A world point in this node's space; along an axis of scale 0 it reads 0.</summary>
    public Vector3 ToLocal(Vector3 point)
    {
        var offset = (Parent?.ToLocal(point) ?? point) - localPosition;
        return Maths.Divide(Vector3.Transform(offset, Quaternion.Conjugate(localRotation)), localScale);
    }

    public void LookAt(Vector3 point, Vector3? up = null) => Face(point - Position, up);

    /// <summary>Turns the node about an axis of the world through its own position.</summary>
    public void Turn(Vector3 axis, float degrees) => Rotation = Maths.AngleAxis(degrees, axis) * Rotation;

    /// <summary>Carries the node round an axis of the world through a point, turning it as it goes.</summary>
    public void TurnAround(Vector3 point, Vector3 axis, float degrees)
    {
        Position = point + Vector3.Transform(Position - point, Maths.AngleAxis(degrees, axis));
        Turn(axis, degrees);
    }

    void Face(Vector3 direction, Vector3? up)
    {
        if (!Maths.Near(direction, Vector3.Zero))
            Rotation = Maths.Look(direction, up);
    }

    void SetWorldPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Position = position;
        Rotation = rotation;
        LocalScale = Parent == null ? scale : Maths.Divide(scale, Parent.WorldScale);
    }

    void MarkMoved()
    {
        if (stale)
            return;
        stale = true;
        foreach (var child in CollectionsMarshal.AsSpan(children))
            child.MarkMoved();
    }

    SceneNode Posed()
    {
        if (stale)
            WorkOutPose();
        return this;
    }

    void WorkOutPose()
    {
        stale = false;
        worldRotation = localRotation;
        worldScale = localScale;
        worldMatrix = Matrix4x4.CreateFromQuaternion(localRotation);
        if (localScale != Vector3.One)
            worldMatrix = Matrix4x4.CreateScale(localScale) * worldMatrix;
        worldMatrix.Translation = localPosition;
        if (Parent?.Posed() is not { } parent)
            return;

        worldMatrix *= parent.worldMatrix;
        worldRotation = parent.worldRotation * localRotation;
        worldScale *= parent.worldScale;
    }
}
