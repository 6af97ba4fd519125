/*
 * Numbers the tutorial's steps in the order of play; Tutorial.HuntOf picks out the two that lead
 * to a hunt on the map.
 */
namespace Zelko;

/// <summary>The steps of the village tutorial, each named after the click that it waits for.</summary>
public enum NewHelpState
{
    /// <summary>
    /// Starting at -1 makes Help01 0, Help25 24 and Help_Over 25; a step inserted between them
    /// shifts all later numbers.
    /// </summary>
    None = -1,
    Help01_ClickEnterForge,
    Help02_ClickOpenWeaponMake,
    Help03_ClickWeaponMake,
    Help04_ClickJumpToCamp,
    Help05_ClickOpenWeaponEquip,
    Help06_ClickWeaponEquip,
    Help07_ClickBackToVillage,
    Help08_ClickMap,
    Help09_ClickLevel02,
    Help10_ClickPlayLevel02,
    Help11_ClickEnterSkills,
    Help12_ClickOpenSkillBuy,
    Help13_ClickSkillBuy,
    Help14_ClickJumpToCamp,
    Help15_ClickOpenSkillEquip,
    Help16_ClickSkillEquip,
    Help17_ClickBackToVillage,
    Help18_ClickMap,
    Help19_ClickLevel03,
    Help20_ClickPlayLevel03,
    Help21_ClickEnterForge,
    Help22_ClickOpenWeaponUpgrade,
    Help23_ClickGoodsSupplement,
    Help24_ClickWeaponUpgrade,
    Help25_ClickBackToVillage,
    Help_Over,
}
