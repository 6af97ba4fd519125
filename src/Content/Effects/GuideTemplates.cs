namespace Zelko.Content;

/// <summary>The row of arrows that shows the way to a goal.</summary>
static class GuideTemplates
{
    static readonly Vector4 Amber = Colors.Hex(0xffb038, 0);

    [Template("Artist/Custom/RoadSignPath")]
    static SceneNode Path() => new SceneNode("RoadSignPath").Add(new iRoadSignPath { mPrefab = Sign() }).Node;

    static SceneNode Sign()
    {
        var sign = new SceneNode("RoadSign");
        var material = new Material(Shaders.Unlit) { Color = Colors.Hex(0xffd84a) };
        var arrow = sign.Add(new MeshRenderer { Mesh = Arrow(), SharedMaterial = material });
        sign.Add(new iRoadSign { m_MeshFilter = arrow, m_Color = Amber, m_fSpeed = 1.4f });
        return sign;
    }

    // Folded like a roof and tilted up, so that it also shows from a low camera behind it.
    static Mesh Arrow()
    {
        Vector3 front = new(0.55f, -0.05f, 0), back = new(0.55f, -0.27f, -0.45f);
        Vector3[] corners = [new(0, 0.3f, 0.5f), new(0, 0.08f, 0.05f), front, back, front.Mirrored(), back.Mirrored()];
        return new(Array.ConvertAll(corners, corner => new Vertex(corner, Colors.White)), [0, 2, 3, 0, 3, 1, 0, 1, 5, 0, 5, 4]);
    }
}
