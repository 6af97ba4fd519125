namespace Zelko;

/// <summary>The caption of a claim button.</summary>
public class Btn_Achievement : Component
{
    public enum BtnAchievementState { State_Normal, State_Disable, State_Finish }

    static readonly Vector4 Gray = Colors.Hex(0x505050);

    public VUILabel label_text;

    // Grey letters would drown in an outline.
    public void SetStateText(BtnAchievementState state)
    {
        bool normal = state == BtnAchievementState.State_Normal;
        label_text.Text = state == BtnAchievementState.State_Finish ? "RECEIVED" : "CLAIM";
        (label_text.color, label_text.colorBK) = normal ? (Colors.White, Label.Ink) : (Gray, Colors.Clear);
    }
}
