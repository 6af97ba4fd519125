namespace Zelko;

// Numbers that float over the world.
public partial class iGameSceneBase
{
    static readonly Vector4 CriticalColor = new(1, 0.92156863f, 0.015686275f, 1);

    /// <summary>Gives a point in pixels from the screen's centre, with its depth; a point behind the camera is not refused.</summary>
    public bool WorldToScreenPointHUD(Vector3 v3World, out Vector3 v3Screen)
    {
        bool hasCamera = m_MainCamera is { Alive: true };
        v3Screen = hasCamera ? m_MainCamera.ToScreen(v3World) - m_GameState.GetScreenCenterV3() : v3World;
        return hasCamera;
    }

    /// <summary>Gives a point in pixels from the screen's lower left; false when it lies behind the camera.</summary>
    public bool WorldToScreenPoint(Vector3 v3World, out Vector3 v3Screen)
    {
        v3Screen = m_MainCamera.ToScreen(v3World);
        return v3Screen.Z >= 0;
    }

    /// <summary>A battle has no menu camera to project with.</summary>
    public bool WorldToScreenPointVUI(Vector3 v3World, out Vector3 v3Screen)
    {
        v3Screen = default;
        return false;
    }

    Vector3 ToHud(Vector3 world)
    {
        WorldToScreenPointHUD(world, out var point);
        return point;
    }

    Vector2 ToHud2D(Vector3 world) => ToHud(world).AsVector2();

    public void AddDamageText(float fDamage, Vector3 v3Pos, bool bCritical) =>
        AddDamageText(fDamage, v3Pos, bCritical ? CriticalColor : Colors.White, bCritical);

    public void AddDamageText(float fDamage, Vector3 v3Pos, Vector4 color, bool bCritical)
    {
        // From behind the camera, as after a charge, the number would appear mirrored in the sky.
        if (WorldToScreenPointHUD(v3Pos, out var point) && point.Z < 0)
            return;

        m_GameUI?.AddDmgUI(fDamage, point.AsVector2(), color, bCritical ? kwUILabelDmg.kMode.Mode1 : kwUILabelDmg.kMode.Mode2);
    }

    /// <summary>A heal looks the same whether it is critical or not.</summary>
    public void AddHealText(float fAmount, Vector3 v3Pos, bool bCritical = false) => AddDamageText(fAmount, v3Pos, Colors.Green, false);

    public void AddBulletText(int nCount, Vector3 v3Pos) => AddDamageText(nCount, v3Pos, Colors.Blue, false);

    public void AddExpText(int nExp, Vector3 v3Pos) => m_GameUI?.AddExpText(ToHud2D(v3Pos), nExp);

    public void AddGoldText(float fValue, Vector3 v3Pos) => m_GameUI?.AddGoldUI(fValue, ToHud(v3Pos));

    public void AddCrystalText(float fValue, Vector3 v3Pos) => m_GameUI?.AddCrystalUI(fValue, ToHud(v3Pos));

    public void AddMaterial(Vector3 v3Pos, string sIcon, int nCount) => m_GameUI?.AddMaterialUI(ToHud(v3Pos), sIcon, nCount);
}
