namespace Zelko.Engine;

/// <summary>A node that clips move, with the pose that is being blended for it.</summary>
/// <remarks>What the weights leave over comes from the last blend, not from the node, which the game may have turned since.</remarks>
sealed class Joint(SceneNode node)
{
    const float ShortestCatchUp = 0.12f;

    /// <summary>One of position, rotation and scale.</summary>
    struct Channel(Vector4 start)
    {
        public Vector4 Value = start;
        public bool Written;
        Vector4 layerMean;
        float layerWeight;

        public void Add(Vector4 sample, float weight)
        {
            layerWeight += weight;
            layerMean = Vector4.Lerp(layerMean, sample, weight / layerWeight);
        }

        /// <summary>Adds a rotation. Between two there are two ways round, and a clip keeps to the one that was shorter at first.</summary>
        /// <remarks>A body that whirls as it fades would else flip over.</remarks>
        public void AddTurn(Vector4 sample, float weight, ref Vector4 last)
        {
            var near = last != default ? last : layerWeight > 0 ? layerMean : Value;
            last = Vector4.Dot(sample, near) < 0 ? -sample : sample;
            Add(last, weight);
        }

        public void EndLayer(bool isRotation)
        {
            if (layerWeight == 0)
                return;
            if (isRotation)
                layerMean = layerMean == default ? Value : Vector4.Normalize(layerMean);
            Value = layerWeight >= 1 ? layerMean : Blend(Value, layerMean, layerWeight, isRotation);
            (layerWeight, Written) = (0, true);
        }
    }

    Channel position = new(node.LocalPosition.AsVector4());
    Channel rotation = new(node.LocalRotation.AsVector4());
    Channel scale = new(node.LocalScale.AsVector4());

    Vector3 shownPlace = node.LocalPosition;
    Quaternion shownTurn = node.LocalRotation;
    Vector3 placeLag;
    Quaternion turnLag;
    float lagWeight;
    float lagSeconds;

    public SceneNode Node => node;

    public void Add(ClipTrack track, float fraction, float weight, ref Vector4 lastTurn)
    {
        if (track.Positions is { } positions)
            position.Add(Sample(positions, fraction), weight);
        if (track.Rotations is { } rotations)
            rotation.AddTurn(Sample(rotations, fraction), weight, ref lastTurn);
        if (track.Scales is { } scales)
            scale.Add(Sample(scales, fraction), weight);
    }

    /// <summary>Lays what was added since the last call over the layers below.</summary>
    public void EndLayer()
    {
        position.EndLayer(isRotation: false);
        rotation.EndLayer(isRotation: true);
        scale.EndLayer(isRotation: false);
    }

    /// <summary>Lets the node go in several frames from where it is seen to where the last blend has it.</summary>
    /// <remarks>Whatever the clips do meanwhile is seen in full, such as a shot's kick.</remarks>
    public void CatchUp(float seconds)
    {
        placeLag = shownPlace - position.Value.AsVector3();
        turnLag = shownTurn * Quaternion.Inverse(rotation.Value.AsQuaternion());
        (lagWeight, lagSeconds) = (1, Math.Max(seconds, ShortestCatchUp));
    }

    /// <summary>Writes to the node what a clip has moved.</summary>
    public void Apply(float seconds)
    {
        if (lagWeight > 0)
            lagWeight = Math.Max(lagWeight - seconds / lagSeconds, 0);
        if (position.Written)
            node.LocalPosition = shownPlace = position.Value.AsVector3() + placeLag * lagWeight;
        if (rotation.Written)
            node.LocalRotation = shownTurn = Trailing(rotation.Value.AsQuaternion());
        if (scale.Written)
            node.LocalScale = scale.Value.AsVector3();
        position.Written = rotation.Written = scale.Written = false;
    }

    Quaternion Trailing(Quaternion turn) => lagWeight == 0 ? turn : Quaternion.Slerp(Quaternion.Identity, turnLag, lagWeight) * turn;

    static Vector4 Sample(Vector3[] keys, float fraction)
    {
        var (index, rate) = Place(keys.Length, fraction);
        return (rate == 0 ? keys[index] : Vector3.Lerp(keys[index], keys[index + 1], rate)).AsVector4();
    }

    static Vector4 Sample(Quaternion[] keys, float fraction)
    {
        var (index, rate) = Place(keys.Length, fraction);
        return rate == 0 ? keys[index].AsVector4() : Blend(keys[index].AsVector4(), keys[index + 1].AsVector4(), rate, isRotation: true);
    }

    static (int Index, float Rate) Place(int keys, float fraction)
    {
        float place = fraction * (keys - 1);
        return ((int)place, place - (int)place);
    }

    static Vector4 Blend(Vector4 from, Vector4 to, float rate, bool isRotation) =>
        isRotation ? Vector4.Normalize(Vector4.Lerp(from, Vector4.Dot(from, to) < 0 ? -to : to, rate)) : Vector4.Lerp(from, to, rate);
}
