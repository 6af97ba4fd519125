namespace Zelko.Content;

/// <summary>A joint: the name of its node, the number of its parent (-1 for none) and its resting place in the model.</summary>
public sealed record Joint(string Name, int Parent, Vector3 Rest);

/// <summary>Numbered joints, parents first. At rest no joint is turned, which makes skinning and posing simple.</summary>
public sealed class Skeleton
{
    public const int None = -1;

    readonly List<Joint> joints = [];
    readonly Dictionary<int, int> opposites = [];

    public int Count => joints.Count;

    public Joint this[int joint] => joints[joint];

    public int Add(string name, int parent, Vector3 rest)
    {
        if (Find(name) != None)
            throw new ArgumentException($"the skeleton has a joint \"{name}\" already", nameof(name));

        joints.Add(new Joint(name, parent, rest));
        return joints.Count - 1;
    }

    /// <summary>Adds a joint on the right side and its twin on the left, and gives the right one. "{0}" in the name becomes R and L.</summary>
    public int AddPair(string name, int rightParent, Vector3 rightRest)
    {
        int right = Add(string.Format(name, "R"), rightParent, rightRest);
        int left = Add(string.Format(name, "L"), Opposite(rightParent), rightRest.Mirrored());
        (opposites[right], opposites[left]) = (left, right);
        return right;
    }

    /// <summary>The number of the joint of this name, or <see cref="None"/>.</summary>
    public int Find(string name) => joints.FindIndex(joint => joint.Name == name);

    /// <summary>A joint's twin on the other side; a joint on the middle line is its own.</summary>
    public int Opposite(int joint) => opposites.GetValueOrDefault(joint, joint);

    public bool IsAtOrBelow(int joint, int ancestor) => joint != None && (joint == ancestor || IsAtOrBelow(joints[joint].Parent, ancestor));

    /// <summary>The path of a joint's node from the node that holds the skeleton.</summary>
    public string PathOf(int joint) => joints[joint].Parent == None ? joints[joint].Name : $"{PathOf(joints[joint].Parent)}/{joints[joint].Name}";

    /// <summary>Makes a node for each joint below a holder, at rest, and gives them in the joints' order.</summary>
    public SceneNode[] BuildNodes(SceneNode holder)
    {
        var nodes = new SceneNode[Count];
        foreach (var (index, (name, parent, rest)) in joints.Index())
            nodes[index] = parent == None
                ? new SceneNode(name, holder) { LocalPosition = rest }
                : new SceneNode(name, nodes[parent]) { LocalPosition = rest - joints[parent].Rest };
        return nodes;
    }

    internal void Describe(Mesh mesh)
    {
        mesh.BoneNames = [.. joints.Select(joint => joint.Name)];
        mesh.BindPoses = [.. joints.Select(joint => Matrix4x4.CreateTranslation(-joint.Rest))];
    }
}
