namespace Zelko.VNetSdk;

/// <summary>The pose of a node at a moment, in the forms in which it can travel.</summary>
public sealed class NetworkTransform
{
    static readonly string[] Keys = ["x", "y", "z", "rx", "ry", "rz"];

    public Vector3 Position { get; private set; }
    public Vector3 AngleRotation { get; private set; }
    public double TimeStamp { get; set; }

    /// <summary>Only the turn about the vertical.</summary>
    public Vector3 AngleRotationFPS => Vector3.UnitY * AngleRotation.Y;

    public Quaternion Rotation => Maths.Euler(AngleRotationFPS);

    float[] Values => [Position.X, Position.Y, Position.Z, AngleRotation.X, AngleRotation.Y, AngleRotation.Z];

    public static NetworkTransform FromTransform(SceneNode node) =>
        new() { Position = node.Position, AngleRotation = node.LocalEulerAngles };

    public static NetworkTransform FromTypedObject(TypedObject data)
    {
        var pose = data.GetTypedObject("transform") ?? new TypedObject();
        return Of([.. Keys.Select(key => (float)pose.GetDouble(key))], pose.GetLong("t"));
    }

    public static NetworkTransform FromTypedArray(TypedArray data) =>
        Of([.. Keys.Select((_, index) => data.GetFloat(index))], data.GetLong(Keys.Length));

    static NetworkTransform Of(ReadOnlySpan<float> values, long time) =>
        new() { Position = new(values), AngleRotation = new(values[3..]), TimeStamp = time };

    public void Update(SceneNode node) => (node.Position, node.LocalEulerAngles) = (Position, AngleRotation);

    public bool IsDifferent(SceneNode node, float accuracy) =>
        Vector3.Distance(Position, node.Position) > accuracy || Vector3.Distance(AngleRotation, node.LocalEulerAngles) > accuracy;

    public void Load(NetworkTransform other) =>
        (Position, AngleRotation, TimeStamp) = (other.Position, other.AngleRotation, other.TimeStamp);

    public NetworkTransform Clone() => (NetworkTransform)MemberwiseClone();

    public void ToTypedObject(TypedObject data)
    {
        var pose = new TypedObject();
        foreach (var (key, value) in Keys.Zip(Values))
            pose.PutDouble(key, value);
        pose.PutLong("t", Convert.ToInt64(TimeStamp));
        data.PutTypedObject("transform", pose);
    }

    public TypedArray ToTypedArray()
    {
        var data = new TypedArray();
        foreach (float value in Values)
            data.AddFloat(value);
        data.AddLong(Convert.ToInt64(TimeStamp));
        return data;
    }
}
