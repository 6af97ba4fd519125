namespace Zelko;

/// <summary>Writes the player's crystals or gold into the label on its node, beside an offer that costs some.</summary>
public class PurseBalance : Component
{
    public bool InGold;

    protected override void OnLate()
    {
        var save = iGameApp.GetInstance().m_GameData.m_DataCenter;
        if (InGold)
            Node.Get<Label>()?.Write($"YOU HAVE {save.Gold} GOLD");
        else
            Node.Get<Label>()?.Write($"YOU HAVE {save.Crystal} CRYSTALS");
    }
}
