namespace Zelko;

/// <summary>Which hunters, weapons and avatar parts the shops show, and in what order.</summary>
public class iShopDisplayCenter : iBaseCenter
{
    public readonly List<int> m_ltCharacter = [];
    public readonly List<int> m_ltWeapon_Melee = [];
    public readonly List<int> m_ltWeapon_Autorifle = [];
    public readonly List<int> m_ltWeapon_Bow = [];
    public readonly List<int> m_ltWeapon_Shotgun = [];
    public readonly List<int> m_ltWeapon_Rocket = [];
    public readonly List<int> m_ltWeapon_Holdgun = [];
    public readonly List<int> m_ltAvatar_Armor = [];
    public readonly List<int> m_ltAvatar_Accessory = [];
    public readonly List<int> m_ltSellInBlack = [];

    /// <summary>Whether only the black market sells a weapon or an avatar part.</summary>
    public bool IsInSellInBlack(int nID) => m_ltSellInBlack.Contains(nID);

    /// <summary>A new list of all ranged weapons.</summary>
    public List<int> GetRangeList() =>
        [.. m_ltWeapon_Autorifle, .. m_ltWeapon_Bow, .. m_ltWeapon_Shotgun, .. m_ltWeapon_Rocket, .. m_ltWeapon_Holdgun];

    /// <summary>Replaces the lists that the table names; the others keep their ids.</summary>
    public override void Read(XmlRow table)
    {
        foreach (var row in table.Rows())
            if (ShelfOf(row.Name) is { } shelf)
                SetData(shelf, row.Ints(shelf == m_ltSellInBlack ? "itemlist" : "display"));
    }

    static void SetData(List<int> shelf, int[] ids)
    {
        if (ids.Length == 0)
            return;

        shelf.Clear();
        shelf.AddRange(ids);
    }

    List<int>? ShelfOf(string element) => element switch
    {
        "shop_character" => m_ltCharacter,
        "shop_weapon_melee" => m_ltWeapon_Melee,
        "shop_weapon_autorifle" => m_ltWeapon_Autorifle,
        "shop_weapon_bow" => m_ltWeapon_Bow,
        "shop_weapon_shotgun" => m_ltWeapon_Shotgun,
        "shop_weapon_rocket" => m_ltWeapon_Rocket,
        "shop_weapon_holdgun" => m_ltWeapon_Holdgun,
        "shop_avatar_armor" => m_ltAvatar_Armor,
        "shop_avatar_accessory" => m_ltAvatar_Accessory,
        "shop_sellinblack" => m_ltSellInBlack,
        _ => null,
    };
}
