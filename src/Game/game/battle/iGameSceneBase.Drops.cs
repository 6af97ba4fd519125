namespace Zelko;

// What lies in the level for the user to gather.
public partial class iGameSceneBase
{
    /// <summary>The item row behind gold and crystals; its effect is replaced by the coin's worth.</summary>
    public const int CoinItem = 50001;

    readonly List<SceneNode> m_ltItem = [];

    /// <summary>The pick-ups and mission markers; some may have been destroyed since.</summary>
    public List<SceneNode> GetSceneItemList() => m_ltItem;

    /// <summary>Places a marker, such as a nest or a chest.</summary>
    public void AddObject(int nPrefab, Vector3 v3Pos, Vector3 v3Dir) => PlaceItem(nPrefab, v3Pos, v3Dir);

    /// <summary>Whether anything lies about, or is still thrown out, that the user could take home.</summary>
    bool IsLootLeft =>
        m_ltItem.Exists(static node => node.Alive && node.Get<iItem>() is { IsLoot: true })
        || Scenes.All<iGoldEmitter>().Exists(static emitter => emitter.IsThrowing);

    /// <summary>Whether the loot takes a material, whose kind may find all places taken. The hunt's own rewards keep theirs.</summary>
    public bool HasRoomFor(int nMaterialID)
    {
        var rewards = m_curGameLevelInfo?.ltRewardMaterial.Select(static reward => reward.nID) ?? [];
        var kinds = m_GameState.LootKinds.Union(rewards).ToList();
        return kinds.Contains(nMaterialID) || kinds.Count < iMacroDefine.GainMaterialFromGameMax;
    }

    /// <summary>Drops an item, pushed along its direction; it vanishes after its time when that is above 0.</summary>
    public void AddItem(int nItemID, Vector3 v3Pos, Vector3 v3Dir, float fDisappearTime, int nItemUID)
    {
        if (m_GameData.GetItemInfo(nItemID, 1) is not { } row || PlaceItem(row.nModel, v3Pos, v3Dir) is not { } node)
            return;

        Launch(node, nItemID, nItemUID, v3Dir, IsTooLateToGather);
        if (fDisappearTime > 0)
            node.Destroy(fDisappearTime);
    }

    /// <summary>The mission is won, and nothing that falls now can be fetched: only a hunt leaves time for it, to whoever lives.</summary>
    bool IsTooLateToGather => m_TaskManager.IsWon && (CurTaskType != kTaskType.Hunter || m_User is { isDead: true });

    /// <summary>Drops a coin; where the user cannot go and fetch it, as at the fence and in the sky, it flies to them.</summary>
    public void AddGold(int nGold, Vector3 v3Pos, Vector3 v3Dir, float fScaleRate)
    {
        bool fliesToUser = CurTaskType == kTaskType.Defence || m_bIsSkyScene || IsTooLateToGather;
        DropCoin(PrefabPath.item_gold, v3Pos, v3Dir, fScaleRate, fliesToUser)?.UpdateFunc(0, kSkillFunc.AddGold, nGold, 0);
    }

    public void AddCrystal(int nCrystal, Vector3 v3Pos, Vector3 v3Dir, float fScaleRate) =>
        DropCoin(PrefabPath.item_crystal, v3Pos, v3Dir, fScaleRate, IsTooLateToGather)?.UpdateFunc(0, kSkillFunc.AddCrystal, nCrystal, 0);

    iItem? DropCoin(int template, Vector3 position, Vector3 push, float size, bool fliesToUser)
    {
        if (PlaceItem(template, position, push) is not { } node)
            return null;

        node.LocalScale *= size;
        return Launch(node, CoinItem, -1, push, fliesToUser);
    }

    /// <summary>Hands the user at once what is on its way to them, or still to be thrown, so that the result can tell of it.</summary>
    void BringLoot(CCharUser user)
    {
        Scenes.All<iGoldEmitter>().ForEach(static emitter => emitter.Empty());
        foreach (var node in m_ltItem)
            if (node.Alive && node.Get<iItemDynamic>() is { } item && item.IsComingTo(user))
                item.Collect(user);
    }

    SceneNode? PlaceItem(int template, Vector3 position, Vector3 facing)
    {
        var node = Place(template, position, facing);
        if (node != null)
            Keep(m_ltItem, node);

        return node;
    }

    iItem? Launch(SceneNode node, int itemID, int uid, Vector3 push, bool fliesToUser)
    {
        if (node.Get<iItem>() is not { } item)
            return null;

        item.Initialize(itemID, fliesToUser);
        item.UID = uid;
        item.AddForce(push);
        item.m_ScreenTip = item.isHasScreenTip ? m_GameUI?.CreateScreenTip(m_User?.Node, node) : null;
        item.m_ScreenTip?.SetIcon("dan");
        return item;
    }

    public void ShowItemScreenTip(bool bShow)
    {
        foreach (var node in m_ltItem)
            if (node.Get<iItem>()?.m_ScreenTip is { Alive: true } tip)
                tip.isActive = bShow;
    }

    /// <summary>Refills all carried weapons, and shows what the one in hand has gained.</summary>
    public void FullWeaponBullet()
    {
        if (m_User == null)
            return;

        foreach (var weapon in m_GameState.m_arrWeapon)
        {
            if (weapon == null || weapon.BulletNum >= weapon.BulletNumMax)
                continue;

            int missing = weapon.BulletNumMax - weapon.BulletNum;
            weapon.FullBullet();
            if (weapon != m_GameState.GetCurrWeapon())
                continue;

            weapon.RefreshBulletUI(m_User, true);
            AddBulletText(missing, m_User.GetBone(kBonePart.HeadUp).Position);
        }
    }
}
