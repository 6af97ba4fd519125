using Zelko.Content;

namespace Zelko.Bake;

/// <summary>All that a row can name: rows of other tables, and resources.</summary>
sealed class Domains(iGameData data)
{
    public readonly Domain Weapon = Domain.Rows("weapon", data.GetWeaponInfo);
    public readonly Domain Character = Domain.Rows("character", data.GetCharacterInfo);
    public readonly Domain Avatar = Domain.Rows("avatar part", data.m_AvatarCenter.Get);
    public readonly Domain Buff = Domain.Rows("buff", data.GetBuffInfo);
    public readonly Domain Combo = Domain.Rows("combo", data.GetSkillComboInfo);
    public readonly Domain Monster = Domain.Rows("monster", data.m_MobCenter.Get);
    public readonly Domain AI = Domain.Rows("AI", data.GetAIInfo);
    public readonly Domain Wave = Domain.Rows("wave", data.GetWaveInfo);
    public readonly Domain Level = Domain.Rows("level", data.GetGameLevelInfo);
    public readonly Domain Item = Domain.Rows("item", id => data.GetItemInfo(id, 1));

    public readonly Domain Material = Domain.Ids("material", id => data.GetItemInfo(id, 1)?.nType == kItemType.Material);
    public readonly Domain Egg = Domain.Ids("mission item", id => data.GetItemInfo(id, 1)?.nType == kItemType.Task);
    public readonly Domain ActiveSkill = Domain.Ids("active skill", id => data.GetSkillInfo(id, 1)?.nType == kSkillType.Active);
    public readonly Domain PassiveSkill = Domain.Ids("passive skill", id => data.GetSkillInfo(id, 1)?.nType == kSkillType.Passive);
    public readonly Domain MonsterLevel = Domain.Between(1, iMobCenter.MaxLevel);

    public readonly Domain Function = Domain.Of(typeof(kSkillFunc));
    public readonly Domain Attribute = Domain.Of(typeof(kProEnum));
    public readonly Domain Bone = Domain.Of(typeof(kBonePart));
    public readonly Domain Species = Domain.Of(typeof(kMobType));

    public readonly Domain Resource = Domain.Rows("id of a template in PrefabPath", PrefabManager.Get);
    public readonly Domain Projectile = TemplatesWith<iSpawnBullet>("projectile");
    public readonly Domain Sound = Domain.Below("sound event", VAudioController.EventFolder);
    public readonly Domain CutScene = Domain.Below("cut-scene", CCameraRoam.CutSceneFolder);
    public readonly Domain Cast = Domain.Below("cast of a cut-scene", CCameraRoam.ContentFolder);
    public readonly Domain GearIcon = Domain.Below("icon", IconAtlas.Weapon);
    public readonly Domain Portrait = new("portrait", frame => InterfaceArt.Portraits?.Find(frame) != null);
    public readonly Domain SkillIcon = new("skill icon", frame => InterfaceArt.Skills?.Find(frame) != null);

    /// <summary>The resource ids of the templates that carry this component on their root.</summary>
    public static Domain TemplatesWith<T>(string name) where T : Component =>
        Domain.Ids(name, id => PrefabManager.Get(id)?.Get<T>() != null);
}
