using static Zelko.PrefabPath;

namespace Zelko;

/// <summary>Where each resource id lies: in its family's folder under its own name, unless it is listed with a path of its own.</summary>
public static class PrefabPathTable
{
    static readonly (int First, int Last, string Folder)[] Families =
    [
        (charactor_model1, weapon_001 - 1, "Artist/Model/Character/"),
        (model_ankylosaur1, int.MaxValue, "Artist/Model/Character/"),
        (weapon_001, rocket_sharp_model - 1, "Artist/Model/Weapon/"),
        (spawn_rock_large, spawn_rock_normal, "Artist/Model/Spawn/"),
        (item_chest, item_eggnest_snow, "Artist/Model/Items/"),
        (fire_fire, weapon_010_effect, "Artist/Effect/Weapon/"),
        (buff_hp_add, buff_speed_hold, "Artist/Effect/Skill/"),
        (player_levelup, monster_roar, "Artist/Effect/Character/"),
        (throw_rock, player_stun, "Artist/Effect/Skill/"),
        (anger_eye, anger_body_tyrannosaurus, "Artist/Effect/Character/"),
        (rock_hit, black_hit, "Artist/Effect/Custom/"),
        (GameTeamMateProtrait, txtExp, "Artist/GameUI/"),
    ];

    static readonly Dictionary<int, string> OwnPaths = new()
    {
        [rocket_sharp_model] = "Artist/Model/Bullet/bullet_003",
        [rocket_ball_model] = "Artist/Model/Bullet/bullet_005",
        [rocket_bird_model] = "Artist/Model/Bullet/bullet_004",
        [rocket_sharp2_model] = "Artist/Model/Bullet/bullet_006",
        [bullet_007_model] = "Artist/Model/Bullet/bullet_007",
        [spawn_rocket_sharp_model] = "Artist/Model/Spawn/spawn_bullet_003",
        [spawn_rocket_ball_model] = "Artist/Model/Spawn/spawn_bullet_005",
        [spawn_rocket_bird_model] = "Artist/Model/Spawn/spawn_bullet_004",
        [spawn_rocket_sharp2_model] = "Artist/Model/Spawn/spawn_bullet_006",
        [spawn_bullet_007_model] = "Artist/Model/Spawn/spawn_bullet_007",
        [spawn_wind_normal] = "Artist/Model/Spawn/spawn_wind_large",
        [item_egg] = "Artist/Model/Items/Egg",
        [item_gold] = "Artist/Model/Items/Gold",
        [item_material] = "Artist/Model/Items/Material",
        [item_crystal] = "Artist/Model/Items/Crystal",
        [item_eggnest_foresst] = "Artist/Model/Items/item_eggnest_forest",
        [back_jetpack] = "Artist/Model/BackPack/BackPackFly",
        [back_package] = "Artist/Model/BackPack/BackBag",
        [gold_emitter] = "Artist/Model/Items/GoldEmitter",
        [fire_fire] = "Artist/Effect/Weapon/weapon_fire_01/weapon_fire_pfb",
        [bullet_fire] = "Artist/Effect/Weapon/ammo_fire/ammo_fire_pfb02",
        [bullet_fire_crossbow] = "Artist/EffectCustom/ammo_fire",
        [hit_blood] = "Artist/Effect/Weapon/hit_01/hit_01_02_pfb",
        [hit_blood_big] = "Artist/Effect/Weapon/hit_01/hit_01_pfb",
        [buff_def_hold] = "Artist/EffectCustom/defence_keep",
        [player_eatitem] = "Artist/Effect/Item/item/item_04_pfb",
        [monster_roar] = "Artist/Effect/Character/roar/roar_pfb",
        [velociraptor_blink_disappear] = "Artist/Effect/Custom/velociraptor_blink_disappear",
        [attention] = "Artist/EffectCustom/Attention",
        [GameTaskUITimeLimit] = "Artist/GameUI/Task/TolvTaskTimeLimit",
        [GameTaskUIHunter] = "Artist/GameUI/Task/TolvTaskHunter",
        [GameTaskUIHunterList] = "Artist/GameUI/Task/TolvTaskHunterList",
        [GameTaskUICollect] = "Artist/GameUI/Task/TolvTaskCollect",
        [GameTaskUICollectList] = "Artist/GameUI/Task/TolvTaskCollectList",
        [GameTaskUISurvival] = "Artist/GameUI/Task/TolvTaskSurvival",
        [GameTaskUIDefence] = "Artist/GameUI/Task/TolvTaskDefence",
        [GameTaskUIButcher] = "Artist/GameUI/Task/TolvTaskButcher",
        [GameTaskUIInfinite] = "Artist/GameUI/Task/TolvTaskInfinite",
        [txtWaveTip] = "Artist/GameUI/dlgWaveStart",
        [UIMissionCompeleted] = "Artist/GameUI/txtMissionCompleted",
        [UIMissionFailed] = "Artist/GameUI/txtMissionFailed",
        [configAI] = "_Config/ai",
        [configMob] = "_Config/mob",
        [configSkillPlayer] = "_Config/skillplayer",
        [configSkillMonster] = "_Config/skillmonster",
        [configWeapon] = "_Config/weapon",
        [configBuff] = "_Config/buff",
        [configWave] = "_Config/gamewave",
        [configGameLevel] = "_Config/gamelevel",
        [configTask] = "_Config/task",
        [configItem] = "_Config/item",
        [configRecipe] = "_Config/recipe",
        [configCharacter] = "_Config/character",
        [configBattleGroup] = "_Config/battlegroup",
        [configDropGroup] = "_Config/dropgroup",
        [PathWalker] = "Artist/Custom/RoadSignPath",
    };

    static readonly int[] WithoutPath = [None, fire_staff_001, buff_stealth_hold, PlayerHUD];

    /// <summary>The path of every id that has one.</summary>
    public static IReadOnlyDictionary<int, string> All { get; } = typeof(PrefabPath).GetFields()
        .Select(constant => (Id: (int)constant.GetRawConstantValue()!, constant.Name))
        .Where(resource => !WithoutPath.Contains(resource.Id))
        .ToDictionary(resource => resource.Id, resource => PathOf(resource.Id, resource.Name));

    static string PathOf(int id, string name) =>
        OwnPaths.GetValueOrDefault(id) ?? Families.Single(family => family.First <= id && id <= family.Last).Folder + name;
}
