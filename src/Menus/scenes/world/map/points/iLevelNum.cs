namespace Zelko;

/// <summary>Writes a fixed number into the label of its child "txtLabel".</summary>
public class iLevelNum : Component
{
    public const string LabelName = "txtLabel";

    public int nLevelID;

    protected override void OnStart() => Node.Find(LabelName)?.Get<VUILabel>()?.Text = $"{nLevelID}";
}
