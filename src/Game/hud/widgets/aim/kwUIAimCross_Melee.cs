namespace Zelko;

/// <summary>The blade's claws, which grow round a fixed centre.</summary>
public class kwUIAimCross_Melee : kwUIAimCross
{
    public SceneNode mArrow1;
    public SceneNode mArrow2;

    public override void SetArrow(float spread) => mArrow2.LocalScale = new Vector3(spread);
}
