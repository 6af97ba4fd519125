namespace Zelko;

// What the previews of a hunter need: the models of the parts and the flash of a weapon.
public sealed partial class VUIMappingInfo
{
    public delegate SceneNode? FireEffect(int weaponID);

    public delegate bool GetAvatarModel(int avatarID, int characterID, out SceneNode? model, out Texture? texture);

    public delegate bool GetCharacterDefaultAvatar(int characterID, WeaponType kind, out int avatarID);

    public GetAvatarModel? m_GetAvatarModel;
    public GetCharacterDefaultAvatar? m_GetCharacterDefaultAvatar;

    FireEffect? fire_effect_function;

    public FireEffect? GetFireEffect() => fire_effect_function;

    public void SetFireEffect(FireEffect? function) => fire_effect_function = function;

    public void SetGetAvatarModel(GetAvatarModel? function) => m_GetAvatarModel = function;

    public void SetGetCharacterDefaultAvatar(GetCharacterDefaultAvatar? function) => m_GetCharacterDefaultAvatar = function;

    /// <summary>Makes the muzzle flash of a weapon, which the caller places and destroys.</summary>
    public SceneNode? DoFireEffect(int weaponID) =>
        App.m_GameData.GetWeaponInfo(weaponID, 1) is { } weapon ? PrefabManager.Get(weapon.nFire)?.Copy() : null;

    /// <summary>The template of a part, which is a mesh with its texture or an effect; false for an unknown part.</summary>
    public bool GetAvatarModelFunc(int avatarID, int characterID, out SceneNode? model, out Texture? texture)
    {
        (model, texture) = (null, null);
        if (App.m_GameData.m_AvatarCenter.Get(avatarID) is not { } part)
            return false;

        if (part.m_sModel.Length > 0)
        {
            model = PrefabManager.Get($"{iMacroDefine.path_model_root}/{part.m_sModel}");
            texture = PrefabManager.GetObject(Avatar.TexturePath(part, characterID)) as Texture;
        }

        if (part.m_sEffect.Length > 0)
            model = PrefabManager.Get($"{iMacroDefine.path_effect_root}/{part.m_sEffect}");
        return true;
    }

    /// <summary>The part that a hunter shows in a place when nothing is tried on, or -1; false for a place that never shows.</summary>
    public bool GetCharacterDefaultAvatarFunc(int characterID, WeaponType kind, out int avatarID)
    {
        var hunter = App.m_GameData.GetCharacterInfo(characterID, 1);
        var outfit = Outfit.Of(App.m_GameData.m_DataCenter).On(hunter);
        int? part = kind switch
        {
            WeaponType.Armor_Head => Clothing(outfit.Head),
            WeaponType.Armor_Body => Clothing(outfit.Upper),
            WeaponType.Armor_Leg => Clothing(outfit.Lower),
            WeaponType.Armor_Bracelet => outfit.Bracelet,
            WeaponType.Accessory_Halo => outfit.Headup,
            WeaponType.Accessory_Necklace => outfit.Neck,
            _ => null,
        };
        avatarID = part ?? -1;
        return part != null;

        int? Clothing(int id) => id >= 1 || hunter != null ? id : null;
    }
}
