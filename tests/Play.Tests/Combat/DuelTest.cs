namespace Zelko.Tests.Combat;

/// <summary>A real level whose waves are called off, so that a test sets up what the hunter meets.</summary>
public abstract class DuelTest : PlayTest
{
    protected const int Raptor = 1, GoldenRunner = 4, Spitter = 11, Threehorn = 21, Bombworm = 51, BombGrub = 53;
    protected const int VenomQueen = 102, Tyrant = 105;
    protected const int Crossbow = 1, Machete = 2, Shotgun = 3, Rifle = 4, Launcher = 5, Flamer = 14, IceRifle = 16;

    /// <summary>Levels in the forest and in the caldera that no kill decides.</summary>
    protected const int Forest = 1002, Caldera = DirectHunt.EndlessHunt;

    const float Plenty = 1e6f;

    protected static List<CCharMob> Living => [.. Battle.GetMobEnumerator().Where(mob => !mob.isDead)];

    /// <summary>Enters the level and stands the hunter in its open middle.</summary>
    protected static void Begin(int level = Forest, Action? equip = null)
    {
        Enter(level, equip);
        Battle.m_MGManager.Clear();
        Battle.ClearNPC();
        User.Pos = Navigation.Nearest(Vector3.Zero)!.Value;
        Toughen(User);
        StepSeconds(1);
    }

    protected static void Wield(int weapon)
    {
        Save.SetWeaponLevel(weapon, 1);
        App.CarryWeapon(0, weapon);
        User.SwitchWeapon(0);
    }

    protected static CCharMob Spawn(int id, float ahead) =>
        Battle.AddMob(id, 1, MyUtils.GetUID(), User.Pos + User.Dir2D * ahead, -User.Dir2D)!;

    /// <summary>A monster that does nothing and never falls, with its body under the crosshair.</summary>
    protected static CCharMob Target(float ahead)
    {
        var mob = Spawn(Threehorn, ahead);
        Toughen(mob);
        mob.SetActive(false);
        PutUnderCrosshair(mob, ahead);
        Step();
        return mob;
    }

    protected static void PutUnderCrosshair(CCharMob mob, float ahead)
    {
        var view = Camera.Main!.Node;
        var spot = view.Position + view.Forward * (Vector3.Dot(User.Pos - view.Position, view.Forward) + ahead);
        mob.Pos += spot - mob.GetBone(kBonePart.Body).Position;
    }

    protected static void Toughen(CCharBase actor) => actor.m_fHP = actor.m_fHPMax = Plenty;

    protected static bool IsHurt(CCharBase actor) => actor.CurHP < actor.MaxHP;

    protected static void Trigger(bool pulled)
    {
        Input.Feed.Set(Key.MouseRight, true);
        Input.Feed.PointAt(Screen.Size / 2);
        Input.Feed.Set(Key.MouseLeft, pulled);
    }

    /// <summary>Whether a copy of a template is to be seen.</summary>
    protected static bool Shows(int template) => Scenes.Find(PrefabManager.Get(template)!.Name + "(Copy)") != null;
}
