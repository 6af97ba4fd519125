namespace Zelko.Content;

/// <summary>A joint: the name of its node, the number of its parent (-1 for none) and its resting place in the model.</summary>
/// <param name="Heading">The yaw of the joint's own axes at rest. It matters only for a joint that is squeezed along them.</param>
public sealed record Joint(string Name, int Parent, Vector3 Rest, float Heading = 0)
{
    /// <summary>From the joint's own space into the model's, at rest.</summary>
    public Matrix4x4 Frame { get; } = Matrix4x4.CreateRotationY(Heading) * Matrix4x4.CreateTranslation(Rest);

    public Matrix4x4 BindPose { get; } = Matrix4x4.CreateTranslation(-Rest) * Matrix4x4.CreateRotationY(-Heading);
}

/// <summary>Numbered joints, parents first. At rest their axes are the model's, which makes posing simple.</summary>
public sealed class Skeleton
{
    public const int None = -1;

    readonly List<Joint> joints = [];
    readonly Dictionary<int, int> opposites = [];

    public int Count => joints.Count;

    public Joint this[int joint] => joints[joint];

    public int Add(string name, int parent, Vector3 rest, float heading = 0)
    {
        if (Find(name) != None)
            throw new ArgumentException($"the skeleton has a joint \"{name}\" already", nameof(name));

        joints.Add(new Joint(name, parent, rest, heading));
        return joints.Count - 1;
    }

    /// <summary>Adds a joint on the right and its twin on the left, and gives the right one. "{0}" in the name becomes R and L.</summary>
    public int AddPair(string name, int rightParent, Vector3 rightRest, float heading = 0)
    {
        int right = Add(string.Format(name, "R"), rightParent, rightRest, heading);
        int left = Add(string.Format(name, "L"), Opposite(rightParent), rightRest.Mirrored(), -heading);
        (opposites[right], opposites[left]) = (left, right);
        return right;
    }

    /// <summary>The number of the joint of this name, or <see cref="None"/>.</summary>
    public int Find(string name) => joints.FindIndex(joint => joint.Name == name);

    /// <summary>A joint's twin on the other side; a joint on the middle line is its own.</summary>
    public int Opposite(int joint) => opposites.GetValueOrDefault(joint, joint);

    public Binding Opposite(Binding binding) => binding with { First = Opposite(binding.First), Second = Opposite(binding.Second) };

    public bool IsAtOrBelow(int joint, int ancestor) => joint != None && (joint == ancestor || IsAtOrBelow(joints[joint].Parent, ancestor));

    /// <summary>The path of a joint's node from the node that holds the skeleton.</summary>
    public string PathOf(int joint) =>
        joints[joint].Parent == None ? joints[joint].Name : $"{PathOf(joints[joint].Parent)}/{joints[joint].Name}";

    /// <summary>Makes a node for each joint below a holder, at rest, and gives them in the joints' order.</summary>
    public SceneNode[] BuildNodes(SceneNode holder)
    {
        var nodes = new SceneNode[Count];
        var atRest = new Pose(this);
        foreach (var (index, joint) in joints.Index())
        {
            var (position, rotation, _) = atRest.Local(index);
            var parent = joint.Parent == None ? holder : nodes[joint.Parent];
            nodes[index] = new SceneNode(joint.Name, parent) { LocalPosition = position, LocalRotation = rotation };
        }

        return nodes;
    }

    internal void Describe(Mesh mesh)
    {
        mesh.BoneNames = [.. joints.Select(joint => joint.Name)];
        mesh.BindPoses = [.. joints.Select(joint => joint.BindPose)];
    }
}
