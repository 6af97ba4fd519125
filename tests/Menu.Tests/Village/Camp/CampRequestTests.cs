using static Zelko.VUIEvent;
using static Zelko.VUIEvent.SceneEquipEventType;

namespace Zelko.Tests;

public class CampRequestTests : DataServerTest
{
    const int Stranger = 2;

    static int[] Carried(iDataCenter save) => [.. Enumerable.Range(0, 3).Select(save.GetSelectWeapon)];

    VUIEquipInfo Loadout(SceneEquipEventType list) => Ask(list).Single().info!.equip_info!;

    [Theory]
    [InlineData(kAvatarPart.Head, PopupType.Armor_Head, 0)]
    [InlineData(kAvatarPart.Upper, PopupType.Armor_Body, 1)]
    [InlineData(kAvatarPart.Wrist, PopupType.Armor_Bracelet, 2)]
    [InlineData(kAvatarPart.Lower, PopupType.Armor_Leg, 3)]
    [InlineData(kAvatarPart.Headup, PopupType.Accessory_Halo, 4)]
    [InlineData(kAvatarPart.Neck, PopupType.Accessory_Necklace, 5)]
    [InlineData(kAvatarPart.Badge, PopupType.Accessory_Badge, 6)]
    [InlineData(kAvatarPart.Stone, PopupType.Accessory_Stoneskin, 7)]
    public void ThePartThatTheForgeOffersForASlotIsWornThere(int type, PopupType slot, int place)
    {
        Ask(VUIEvent_EnterGoBuyWeapon, (int)slot);
        int id = State.m_nLinkWeapon;
        Assert.Equal(type, Data.m_AvatarCenter.Get(id)!.m_nType);
        Assert.Empty(Ask(VUIEvent_WeaponEquip, 0, id, slot));

        Save.SetAvatar(id, 1);
        Assert.Equal([VUIEvent_WeaponEquip, VUIEvent_SetBattlePower], Ask(VUIEvent_WeaponEquip, 0, id, slot).Select(answer => answer.name));

        var loadout = Loadout(VUIEvent_WeaponSign);
        Assert.Same(loadout.ListOf(slot)!.Single(), loadout.arrArmor.Concat(loadout.arrAccessory).ElementAt(place));
        var disk = SaveOnDisk();
        int[] worn =
            [disk.AvatarHead, disk.AvatarUpper, disk.AvatarWrist, disk.AvatarLower, disk.AvatarHeadup, disk.AvatarNeck, disk.AvatarBadge,
                disk.AvatarStone];
        Assert.Equal(place, Array.IndexOf(worn, id));

        Ask(VUIEvent_WeaponUnEquip, 0, id, slot);
        var bare = Loadout(VUIEvent_WeaponSign);
        Assert.All(bare.arrArmor.Concat(bare.arrAccessory), Assert.Null);
    }

    [Fact]
    public void WeaponsAreCarriedAndSwappedButNeverLost()
    {
        var (blade, bow, gun) = (Save.GetSelectWeapon(0), Save.GetSelectWeapon(1), Data.m_ShopDisplayCenter.m_ltWeapon_Shotgun[0]);
        int power = Ask(VUIEvent_TopBar)[1].wparam;
        Save.UnlockWeapon(gun);
        Assert.Empty(Ask(VUIEvent_WeaponEquip, 2, gun, PopupType.Weapons02));

        Save.SetWeaponLevel(gun, 1);
        Assert.True(Ask(VUIEvent_WeaponEquip, 2, gun, PopupType.Weapons02)[1].wparam > power);
        Ask(VUIEvent_WeaponExchange, 1, 2, PopupType.Weapons02);
        Ask(VUIEvent_WeaponExchange, 1, 3, PopupType.Weapons02);
        Assert.Empty(Ask(VUIEvent_WeaponUnEquip, 0, blade, PopupType.Weapons01));

        Assert.Equal([blade, gun, bow], Carried(SaveOnDisk()));
        Assert.Equal([blade, gun, bow], Loadout(VUIEvent_WeaponSign).arrWeapon.Select(entry => entry!.texture_id));
    }

    [Fact]
    public void OnlyABoughtSkillIsCarried()
    {
        int skill = Data.GetCharacterInfo(Save.CurCharID)!.ltCharacterPassiveSkill[0];
        Save.SetPassiveSkill(skill, iDataCenter.NotBought);
        Assert.Empty(Ask(VUIEvent_SkillEquip, 0, skill));
        Assert.Empty(Loadout(VUIEvent_SkillSign).skill_list!);

        Save.SetPassiveSkill(skill, 1);
        Ask(VUIEvent_SkillEquip, 0, skill);
        Ask(VUIEvent_SkillExchange, 0, 2);

        Assert.Equal([null, null, skill], Loadout(VUIEvent_SkillSign).arrSkill.Select(entry => entry?.texture_id));
        Assert.Equal(skill, SaveOnDisk().GetSelectPassiveSkill(Save.CurCharID, 2));
    }

    [Fact]
    public void OnlyABoughtHunterIsChosenAndIsNewUntilLookedAt()
    {
        Save.UnlockCharacter(Stranger);
        Assert.Empty(Ask(VUIEvent_RoleEquip, Stranger));
        Assert.Single(Loadout(VUIEvent_RoleSign).roles_list!);

        Save.SetCharacter(Stranger, 1, 0);
        Save.SetCharacterSign(Stranger, kSignState.NeverLookWhenPurchase);
        var answers = Ask(VUIEvent_RoleEquip, Stranger);

        Assert.Equal([VUIEvent_RoleEquip, VUIEvent_SkillSign, VUIEvent_TopBar, VUIEvent_SetBattlePower],
            answers.Select(answer => answer.name));
        Assert.Equal(Stranger, SaveOnDisk().CurCharID);
        var hunter = Loadout(VUIEvent_RoleSign).role!;
        Assert.Equal((NewMarkType.New, Data.GetCharacterInfo(Stranger, 1)!.nAvatarHead),
            (hunter.m_MarkType, hunter.m_CharacterAttribute!.m_nAvatarHead));
        Ask(VUIEvent_RolesChoose, Stranger);
        Assert.Equal(NewMarkType.None, Loadout(VUIEvent_RoleSign).role!.m_MarkType);
    }

    [Fact]
    public void TheWayBackAndTheSlotToOpenServeOnce()
    {
        Ask(SceneMapEventType.VUIEvent_EnterEquip);
        Ask(SceneForgeEventType.VUIEvent_EnterGoEquip, (int)PopupType.Armor_Leg);
        Ask(VUIEvent_TopBar);

        Assert.Equal(PopupType.Armor_Leg, Loadout(VUIEvent_WeaponSign).m_GotoEquip_PopupType);
        Assert.True(Loadout(VUIEvent_WeaponSign).m_GotoEquip_PopupType <= PopupType.None);
        var byKey = AnswersTo<BackEvent_SceneEquip>(AndroidReturnPlugin.instance.ClickAndroidReturn).Single();
        Assert.Equal((VUIEvent_Back, (int)VUISceneType.Scene_Map), (byKey.name, byKey.wparam));
        Assert.Equal(0, Ask(VUIEvent_Back).Single().wparam);
    }
}
