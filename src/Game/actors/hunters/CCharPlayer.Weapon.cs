namespace Zelko;

// The weapon in hand, and what the hunter's attributes make of its numbers.
public partial class CCharPlayer
{
    const string WeaponRearPath = "Dummy01/texiao03";
    const float StrokeFade = 0.15f;

    public static readonly string[] MuzzlePaths = ["Dummy01/texiao", "Dummy01/texiao01", "Dummy01/danyao"];

    /// <summary>The weapon object; it stays when the weapon is put away.</summary>
    public CWeaponBase? m_curWeapon;

    public int m_nCurWeaponID = -1;
    public int m_nCurWeaponLevel;
    public CWeaponInfoLevel? m_curWeaponLvlInfo;

    /// <summary>The weapon's model, its muzzle and its rear end.</summary>
    public SceneNode? m_Weapon;

    public SceneNode? m_ShootMouse;
    public SceneNode? m_WeaponBack;
    public Vector3 m_v3ShootDir;

    /// <summary>
    /// When the trigger was last answered, on the real clock: by a shot, a stroke, the click of an empty weapon, or a change to another.
    /// </summary>
    public float m_fTriggerTime = float.MinValue;

    public int CurWeaponID => m_nCurWeaponID;
    public int CurWeaponLevel => m_nCurWeaponLevel;
    public virtual Vector3 ShootDir { get => m_v3ShootDir; set => m_v3ShootDir = Maths.Normal(value); }

    public CWeaponBase? GetWeapon() => m_curWeapon;
    public CWeaponInfoLevel? GetCurWeaponLvlInfo() => m_curWeaponLvlInfo;
    public Vector3 GetShootMouse() => GetShootMouseTf().Position;
    public SceneNode GetShootMouseTf() => m_ShootMouse is { Alive: true } ? m_ShootMouse : Node;
    public SceneNode GetWeaponBackTf() => m_WeaponBack is { Alive: true } ? m_WeaponBack : Node;

    /// <summary>Takes a weapon in hand. The local hunter is lent its weapon objects; a replica, given none, makes its own.</summary>
    public void EquipWeapon(int nWeaponID, int nWeaponLevel, CWeaponBase? weapon = null)
    {
        if (m_GameData.GetWeaponInfo(nWeaponID, nWeaponLevel) is not { } row)
            return;

        var oldClip = ForWeapon(m_curAnim);
        m_nCurWeaponID = nWeaponID;
        m_nCurWeaponLevel = nWeaponLevel;
        m_curWeaponLvlInfo = row;
        if (!HoldWeaponModel(row.nModel))
            return;

        m_curWeapon = weapon ?? ReplicaWeapon(row);
        m_curWeapon?.Equip(this);
        CollectRenderers();
        // The first weapon has no stance to fade from, and the battle may open paused.
        if (!m_AnimManager.Continue(oldClip, ForWeapon(m_curAnim), CAnimPlay.UsualFade))
            PlayAnim(m_curAnim, WrapMode.Loop, 1, 0);

        // Or a rifle would end the stroke of the blade before it.
        m_AnimManager.FadeOutAnim(m_curAnimMix, StrokeFade);
        m_Property.SetValueBase(kProEnum.Damage, row.fDamage);
        m_bUpdateProBuff = true;
        m_bUpdateProSkill = true;
    }

    bool HoldWeaponModel(int nModel)
    {
        if (Attachments.HangCopy(PrefabManager.Get(nModel), m_HandBone ?? Node, GearRotation) is not { } model)
            return false;

        m_Weapon?.Destroy();
        m_Weapon = model;
        m_ShootMouse = MuzzlePaths.Select(path => model.Find(path)).FirstOrDefault(node => node != null);
        m_WeaponBack = model.Find(WeaponRearPath);
        return true;
    }

    CWeaponBase? ReplicaWeapon(CWeaponInfoLevel row)
    {
        var weapon = CWeaponBase.Create(row.nAttackMode) ?? m_curWeapon;
        weapon?.Initialize(m_nCurWeaponID, m_nCurWeaponLevel);
        weapon?.isNetPlayerShoot = true;
        return weapon;
    }

    public void UnEquipWeapon()
    {
        m_curWeapon?.UnEquip(this);
        if (m_Weapon != null)
        {
            m_nCurWeaponID = -1;
            m_Weapon.Destroy();
            m_Weapon = null;
        }

        CollectRenderers();
    }

    /// <summary>Lets weapon and jetpack share the hunter's colour and stealth, and give way to the lens as the body does.</summary>
    void CollectRenderers()
    {
        m_ModelRenderer = Node.GetAllBelow<Renderer>();
        if (m_fStealthAlphaCur < 1)
            SetAlpha(m_fStealthAlphaCur);

        var chest = m_Avatar?.m_AvatarPart.ElementAtOrDefault(Avatar.UpperSlot)?.Get<SkinnedRenderer>();
        foreach (var renderer in m_ModelRenderer)
            (renderer as MeshRenderer)?.Bearer = chest;
    }

    public void PauseFire(bool bPause) => m_curWeapon?.PauseFire(bPause);

    public override float CalcWeaponDamage(CWeaponInfoLevel? weaponinfolevel = null) => Formulas(weaponinfolevel)?.Damage ?? 0;

    public override float CalcWeaponShootSpeed(CWeaponInfoLevel? weaponinfolevel = null) => Formulas(weaponinfolevel)?.ShotInterval ?? 0;

    public override float CalcWeaponBeatBack(CWeaponInfoLevel? weaponinfolevel = null) => Formulas(weaponinfolevel)?.BeatBack ?? 0;

    public override float CalcCritical(CWeaponInfoLevel? weaponinfolevel = null) => Formulas(weaponinfolevel)?.Critical ?? 0;

    public override float CalcCriticalDmg(CWeaponInfoLevel? weaponinfolevel = null) => Formulas(weaponinfolevel)?.CriticalDamage ?? 0;

    public override float CalcProtect(CWeaponInfoLevel? weaponinfolevel = null)
    {
        float protection = Formulas(weaponinfolevel)?.Protection ?? 0;
        if (Developer.Mode)
            Log.Info($"{m_nUID} protect = {protection}");
        return protection;
    }

    WeaponFormulas? Formulas(CWeaponInfoLevel? row) => (row ?? m_curWeaponLvlInfo) is { } weapon ? new(m_Property, weapon) : null;
}
