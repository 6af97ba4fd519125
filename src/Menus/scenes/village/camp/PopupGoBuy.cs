namespace Zelko;

/// <summary>Tells where to get something for a slot for which the player owns nothing.</summary>
public class PopupGoBuy : PopupOnlyText
{
    public enum GoBuyType { Weapon, WeaponInBlack, Skill }

    static readonly string[] Texts =
        ["GO BUY EQUIP IN THE FORGE.", "GO BUY EQUIP\n IN THE BLACK MARKET.", "GO BUY SKILL IN THE GET SKILLS."];

    GoBuyType go_buy_type;

    /// <summary>The kind of slot, or for a skill the hunter, on which the shop is to open.</summary>
    public int m_nLinkID { get; private set; } = -1;

    public void Show(GoBuyType type, int linkID)
    {
        (go_buy_type, m_nLinkID) = (type, linkID);
        SetInfo(Texts[(int)type]);
        Show();
    }

    public GoBuyType GetGoBuyType() => go_buy_type;
}
