namespace Zelko;

/// <summary>Writes the player's crystals into the label on its node, beside an offer that costs some.</summary>
public class CrystalBalance : Component
{
    protected override void OnLate() =>
        Node.Get<Label>()?.Write($"YOU HAVE {iGameApp.GetInstance().m_GameData.m_DataCenter.Crystal} CRYSTALS");
}
