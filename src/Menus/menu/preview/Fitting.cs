namespace Zelko;

/// <summary>Dresses the hunter of a preview by the kinds and ids of the menus' records.</summary>
public static class Fitting
{
    /// <summary>The turn at which a shop shows its hunter: toward the goods on his left.</summary>
    const float ShopYaw = -40;

    static readonly Dictionary<WeaponType, int> Clothes = new()
    {
        [WeaponType.Armor_Head] = 0,
        [WeaponType.Armor_Body] = 1,
        [WeaponType.Armor_Leg] = 2,
    };

    static readonly Dictionary<WeaponType, int[]> Effects = new()
    {
        [WeaponType.Accessory_Halo] = [3],
        [WeaponType.Armor_Bracelet] = [4, 5],
        [WeaponType.Accessory_Necklace] = [6],
    };

    static VUIMappingInfo Mapping => VUIMappingInfo.Instance();

    /// <summary>Shows a hunter in what the player wears.</summary>
    public static void ShowHunter(this Role_Control preview, int modelID, int roleID)
    {
        preview.ChangeRole(modelID);
        preview.SetRoleFixedRotation(0, ShopYaw, 0);
        preview.WearOwn(roleID);
    }

    /// <summary>Shows the player's hunter with his weapon.</summary>
    public static void ShowHunter(this Role_Control preview, VUIPlayerInfo player)
    {
        preview.ShowHunter(player.avatar_model >= 1 ? player.avatar_model : player.role_id, player.role_id);
        if (player.default_weapon > 0)
            preview.ChangeWeapon(player.default_weapon);
    }

    /// <summary>Puts on what the player wears in every place.</summary>
    public static void WearOwn(this Role_Control preview, int roleID)
    {
        foreach (var kind in Clothes.Keys.Concat(Effects.Keys))
            preview.WearOwn(kind, roleID);
    }

    /// <summary>Puts on what a record names for every place.</summary>
    public static void Wear(this Role_Control preview, VUICharacterAttribute look, int roleID)
    {
        preview.TryOn(WeaponType.Armor_Head, look.m_nAvatarHead, roleID);
        preview.TryOn(WeaponType.Armor_Body, look.m_nAvatarUpper, roleID);
        preview.TryOn(WeaponType.Armor_Leg, look.m_nAvatarLower, roleID);
        preview.TryOn(WeaponType.Accessory_Halo, look.m_nAvatarHeadup, roleID);
        preview.TryOn(WeaponType.Armor_Bracelet, look.m_nAvatarBracelet, roleID);
        preview.TryOn(WeaponType.Accessory_Necklace, look.m_nAvatarNeck, roleID);
    }

    /// <summary>Takes off what was tried on in one place.</summary>
    public static void WearOwn(this Role_Control preview, WeaponType kind, int roleID)
    {
        if (Mapping.m_GetCharacterDefaultAvatar?.Invoke(roleID, kind, out int own) == true)
            preview.TryOn(kind, own, roleID);
    }

    /// <summary>Puts a weapon into the hunter's hand or a part on him; what cannot be seen on a hunter changes nothing.</summary>
    public static void TryOn(this Role_Control preview, WeaponType kind, int id, int roleID)
    {
        if (kind.IsWeapon())
        {
            preview.ChangeWeapon(id);
            return;
        }

        (SceneNode? model, Texture? texture) = (null, null);
        bool found = id > 0 && Mapping.m_GetAvatarModel?.Invoke(id, roleID, out model, out texture) == true;
        if (found && Clothes.TryGetValue(kind, out int part))
            preview.ChangeAvatar(part, model, texture);
        foreach (int place in Effects.GetValueOrDefault(kind, []))
            preview.ChangeAvatarEffect(place, model);
    }
}
