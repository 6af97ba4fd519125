using static Zelko.Bake.Domain;

namespace Zelko.Bake;

/// <summary>The hunters and all that they wield, wear and pick up.</summary>
sealed class GearRules : TableRules
{
    static readonly Domain WeaponTypes = Of(typeof(kWeaponType));
    static readonly Domain ActionTypes = Of(typeof(kWeaponActionType));
    static readonly Domain Elements = Of(typeof(kWeaponElementType));
    static readonly Domain Slots = Of(typeof(kAvatarPart));
    static readonly Domain ItemTypes = Of(typeof(kItemType));
    static readonly Domain Sector = Between(0, 360);

    protected override void Check()
    {
        CheckTable("weapon", CheckWeapon);
        CheckTable("character", CheckHunter);
        CheckTable("avatar", CheckAvatar);
        CheckTable("item", CheckItem);

        CheckFixedIds("character", Known.Character, iDataCenter.FirstHunter);
        var blades = Ids("melee weapon", id => Data.GetWeaponInfo(id, 1)?.nType == kWeaponType.Melee);
        CheckFixedIds("weapon", blades, iDataCenter.FirstMeleeWeapon);
        var guns = Ids("gun", id => Data.GetWeaponInfo(id, 1) is { nType: not kWeaponType.Melee });
        CheckFixedIds("weapon", guns, iDataCenter.FirstRangedWeapon);
        var pickUps = Ids("pick-up", id => Data.GetItemInfo(id, 1)?.nType is kItemType.Consume or kItemType.Material);
        CheckFixedIds("item", pickUps, iGameSceneBase.CoinItem);
    }

    void CheckTable(string table, Action<CheckedRow> check)
    {
        var rows = Tables.Rows(table);
        CheckLevels(rows);
        foreach (var row in rows)
        {
            row.Needs("name", "desc");
            row.May("unlockstage", Known.Level);
            CheckFunctions(row);
            CheckMaterials(row);
            check(row);
        }
    }

    void CheckWeapon(CheckedRow row)
    {
        row.Must("type", WeaponTypes);
        row.Require(Role_Control.ShowsAs(row.Id, row.Int("type")), $"{nameof(Role_Control)} does not list it under its kind");
        row.Must("actiontype", ActionTypes);
        row.May("elementtype", Elements);
        row.May("elementupmonster", Known.Monster);
        row.May("elementdownmonster", Known.Monster);
        row.Must("damage", Positive);
        row.Must("shootspeed", Between(WeaponFormulas.ShortestInterval, 10));
        row.May("precise", Between(0, 1));
        row.Must("icon", Known.GearIcon);
        row.Must("shootaudio", Known.Sound);
        row.Must("model", Known.Resource);
        row.May("eff_fire", Known.Resource.OrNone);
        row.May("eff_hit", Known.Resource.OrNone);
        row.May("eff_bullet", Domains.TemplatesWith<iBulletTrack>("tracer").OrNone);
        CheckFireMode(row);
        if (row.Int("type") == kWeaponType.Melee)
            CheckBlade(row);
        else
            CheckGun(row);
    }

    void CheckFireMode(CheckedRow row)
    {
        Domain[]? values = row.Int("attackmode") switch
        {
            kWeaponMode.Melee => [Positive, Sector, Moment],
            kWeaponMode.Shoot => [Positive],
            kWeaponMode.Spawn => [Known.Projectile, Positive],
            kWeaponMode.SpawnWithHead => [Known.Projectile, Positive, Known.Resource],
            kWeaponMode.Holdy => [Positive, Sector, Positive],
            kWeaponMode.ShotGun => [Positive, Sector],
            _ => null,
        };
        if (row.Require(values != null, "attackmode is no fire mode"))
        {
            row.Require(CWeaponBase.Create(row.Int("attackmode")) != null, $"{nameof(CWeaponBase)} has no class for the attackmode");
            row.Lists("attackmodevalue", values!);
        }
        row.Require(row.Int("attackmode") != kWeaponMode.Holdy || row.Int("type") == kWeaponType.HoldGun, "only a hold gun can stream");
    }

    void CheckBlade(CheckedRow row)
    {
        row.Within("shootaudio", row.Text("shootaudio") + "_f", Known.Sound);
        row.Within("shootaudio", row.Text("shootaudio") + "_s", Known.Sound);
    }

    static void CheckGun(CheckedRow row)
    {
        row.Must("capacity", Positive);
        if (PrefabManager.Get(row.Int("model")) is { } model)
            row.Require(CCharPlayer.MuzzlePaths.Any(path => model.Find(path) != null), "the model has no muzzle");
    }

    void CheckHunter(CheckedRow row)
    {
        row.Must("model", Known.Resource);
        row.Must("icon", Known.Portrait);
        row.Must("life", Positive);
        row.Must("exp", Positive);
        row.Must("skillcd", Positive);
        row.Must("skill", Known.ActiveSkill);
        row.May("skillpassive", Known.PassiveSkill);
        row.May("characterpassiveskill", Known.PassiveSkill);
        row.May("unlocklevel", Known.Level);
        row.Require(!row.Has("unlocklevel") || row.Int("unlockprice") > 0, "a hunter who is locked needs an unlockprice");
        row.Must("avatarhead", WornOn(kAvatarPart.Head, "head part"));
        row.Must("avatarupper", WornOn(kAvatarPart.Upper, "upper part"));
        row.Must("avatarlower", WornOn(kAvatarPart.Lower, "lower part"));
    }

    Domain WornOn(int slot, string name) => Ids(name, id => Data.m_AvatarCenter.Get(id)?.m_nType == slot);

    void CheckAvatar(CheckedRow row)
    {
        row.Must("type", Slots);
        row.Must("icon", Known.GearIcon);
        row.May("model", Below("avatar model", iMacroDefine.path_model_root + "/"));
        row.May("effect", Below("halo", iMacroDefine.path_effect_root + "/"));
        if (Data.m_AvatarCenter.Get(row.Id) is not { m_sModel: not "" } part)
            return;
        foreach (int hunter in Data.m_CharacterCenter.GetData().Keys)
            row.Within("texture", Avatar.TexturePath(part, hunter), Below("texture", ""));
    }

    void CheckItem(CheckedRow row)
    {
        row.Must("type", ItemTypes);
        row.Must("model", Domains.TemplatesWith<iItem>("item model"));
        row.May("takenbuff", Known.Buff.OrNone);
        row.May("sellprice", NotNegative);
        if (row.Int("type") is not (kItemType.Material or kItemType.Task))
            return;
        row.Must("rare", Between(kItemRare.Rare1, kItemRare.Rare6));
        row.Must("icon", Below("icon", IconAtlas.Material));
    }
}
