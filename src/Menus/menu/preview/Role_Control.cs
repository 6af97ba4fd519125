namespace Zelko;

/// <summary>The live hunter of the menus: he wears and holds what is chosen, fires it now and then, and can be turned.</summary>
public sealed partial class Role_Control : Component
{
    public enum WeaponType { None, CloseWeapons, Crossbow, LiquidFireGun, MachineGun, RPG, ViolenceGun }

    public const int RoleCount = 7;

    /// <summary>The weapons of one kind, and the clips that a hunter handles them with.</summary>
    /// <param name="Type">The <see cref="kWeaponType"/> that the table gives them.</param>
    /// <param name="FireSize">How much its muzzle effect is shrunk, which is made to be seen across a battlefield.</param>
    sealed record Kind(int Type, string Word, int[] Weapons, string Attack = "attack01", float ShootRate = 1, float FireSize = 0.8f)
    {
        public string Idle => $"{Word}_ground_idle";
        public string Shot => $"{Word}_ground_{Attack}";
        public string Walk => $"{Word}_ground_move_forward";
    }

    static readonly Dictionary<WeaponType, Kind> Kinds = new()
    {
        [WeaponType.CloseWeapons] = new(kWeaponType.Melee, "melee", [2, 6, 7, 8, 24, 26], Attack: "attack02"),
        [WeaponType.Crossbow] = new(kWeaponType.Crossbow, "crossbow", [1, 9, 10, 21, 31, 32]),
        [WeaponType.LiquidFireGun] = new(kWeaponType.HoldGun, "holdgun", [14, 23, 25], FireSize: 0.35f),
        [WeaponType.MachineGun] = new(kWeaponType.AutoRifle, "autorifle", [4, 15, 16, 18, 27, 28], ShootRate: 0.5f),
        [WeaponType.RPG] = new(kWeaponType.Rocket, "rocket", [5, 13, 19, 29, 30], FireSize: 0.5f),
        [WeaponType.ViolenceGun] = new(kWeaponType.ShotGun, "shootgun", [3, 11, 12, 17, 33, 34]),
    };

    static readonly Quaternion InHand = Maths.Euler(90, 0, 0);

    /// <summary>The templates of the hunters' models and of the weapons, by their ids.</summary>
    public SceneNode?[] template_role = [], template_weapon = [];

    /// <summary>The floor under the hunter.</summary>
    public SceneNode plane_bottom;

    /// <summary>The hunter who is shown; a scene may lay one out.</summary>
    public SceneNode? role_now;

    /// <summary>The models made so far, by their ids.</summary>
    readonly Dictionary<int, SceneNode> roles = [], weapons = [];

    SceneNode? weapon_now;
    SceneNode? go_role_hand;
    WeaponType weapon_type;
    int weapon_id;
    bool m_bActive = true;

    SceneNode? Role => role_now is { Alive: true } ? role_now : null;
    public static IEnumerable<int> WeaponIDs => Kinds.Values.SelectMany(kind => kind.Weapons);

    Kind? WeaponKind => Kinds.GetValueOrDefault(weapon_type);

    protected override void OnWake()
    {
        if (Role == null)
            return;

        go_role_hand = Role.Get<Role_BeControl>()?.GetHand();
        ChangeWeapon(1);
    }

    protected override void OnFrame()
    {
        if (!m_bActive)
            return;

        if (open_move == MoveType.None && Role != null)
            StepPoses(Clock.Delta);
        StepWalk(Clock.Delta);
    }

    public void ChangeRole(int id)
    {
        Role?.SetActiveWithChildren(false);
        role_now = ModelOf(id, roles, template_role);
        go_role_hand = role_now?.Get<Role_BeControl>()?.GetHand();
        if (id is < 1 or > RoleCount)
            Log.Error($"role id error! id={id}");
        if (role_now == null)
            return;

        role_now.SetActiveWithChildren(true);
        PlayIdle();
        TakeWeaponInHand();
    }

    /// <summary>Whether a weapon is held and fired here as one of that <see cref="kWeaponType"/>.</summary>
    public static bool ShowsAs(int id, int type) => Kinds.Values.Any(kind => kind.Type == type && kind.Weapons.Contains(id));

    /// <summary>An id that has no model changes nothing.</summary>
    public void ChangeWeapon(int id)
    {
        var type = Kinds.FirstOrDefault(kind => kind.Value.Weapons.Contains(id)).Key;
        if (type == WeaponType.None || ModelOf(id, weapons, template_weapon) is not { } weapon)
            return;

        if (weapon_now is { Alive: true })
        {
            weapon_now.SetParent(Node);
            weapon_now.Active = false;
        }

        (weapon_now, weapon_id, weapon_type) = (weapon, id, type);
        TakeWeaponInHand();
        PlayIdle();
    }

    public void ChangeAvatar(int slot, SceneNode? model, Texture? texture) =>
        Role?.GetBelow<Avatar>(true)?.ReplaceAvatar(slot, model, texture);

    /// <summary>Without an effect the slot is emptied.</summary>
    public void ChangeAvatarEffect(int slot, SceneNode? effect) => Role?.GetBelow<Avatar>(true)?.ReplaceAvatarEffect(slot, effect);

    public void ChangeRoleNull() => Role?.Destroy();

    public bool GetRoleNull() => Role == null;

    public bool IsEmptyWeapon() => weapon_now is not { Alive: true };

    public void Show(bool show)
    {
        if (Role == null)
            return;

        Role.SetActiveWithChildren(m_bActive = show);
        if (show)
            PlayIdle();
    }

    /// <summary>Turns the hunter with a drag of so many units to the right.</summary>
    public void SetRotation(float wparam, float lparam) => Role?.Turn(Role.Up, -wparam);

    public void SetRoleFixedRotation(float x, float y, float z) => Role?.LocalEulerAngles = new(x, y, z);

    public void SetBottomShow(bool show, int layer)
    {
        plane_bottom.Active = show;
        plane_bottom.SetLayerWithChildren(layer);
    }

    SceneNode? ModelOf(int id, Dictionary<int, SceneNode> made, SceneNode?[] templates)
    {
        if (made.TryGetValue(id, out var model) && model.Alive)
            return model;

        return Attachments.HangCopy(templates.ElementAtOrDefault(id), Node) is { } copy ? made[id] = copy : null;
    }

    // Without a hunter the weapon waits unseen for the next one.
    void TakeWeaponInHand()
    {
        if (weapon_now is not { Alive: true })
            return;

        if (go_role_hand is { Alive: true })
            Attachments.Hang(weapon_now, go_role_hand, InHand);
        weapon_now.SetActiveWithChildren(go_role_hand is { Alive: true });
    }
}
