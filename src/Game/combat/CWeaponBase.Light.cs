namespace Zelko;

// The flash that lights the hunter's surroundings with every shot.
public partial class CWeaponBase
{
    const float LightRange = 5;
    const float ShortestFlash = 0.5f;
    const float FlashPerShotInterval = 1.6666667f;

    protected PointLight? m_FireLight;
    protected Vector4 m_FireLightColor;
    protected float m_fFireLightTime;
    protected float m_fFireLightTimeCount;

    protected virtual void InitLight()
    {
        if (m_FireLight is not { Alive: true } light)
            return;

        light.Node.LocalPosition = new Vector3(0.5f, 0, 0.5f);
        light.Range = LightRange;
        m_fFireLightTime = (Row.fShootSpeed - WeaponFormulas.ShortestInterval) * FlashPerShotInterval + ShortestFlash;
        m_FireLightColor = Row.nElementType switch
        {
            kWeaponElementType.Fire => new Vector4(1, 0.22f, 0, 1),
            kWeaponElementType.Thunder => new Vector4(0.33f, 1, 1, 1),
            kWeaponElementType.Ice => new Vector4(0.9f, 0.9f, 0.9f, 1),
            _ => new Vector4(1, 0.945f, 0, 1),
        };
    }

    protected virtual void UpdateLight(float deltaTime)
    {
        if (m_FireLight is not { Alive: true, Enabled: true } light || m_fFireLightTime <= 0)
            return;

        // Each frame dims the colour that is already dimmed, so the flash is over long before its time is.
        m_fFireLightTimeCount += deltaTime;
        light.Color *= 1 - m_fFireLightTimeCount / m_fFireLightTime;
        light.Enabled = m_fFireLightTimeCount < m_fFireLightTime;
    }

    protected virtual void ShowFireLight(bool show)
    {
        if (m_FireLight is not { Alive: true } light)
            return;

        light.Enabled = show;
        light.Color = m_FireLightColor;
        m_fFireLightTimeCount = 0;
    }

    void CreateLight(CCharPlayer hunter)
    {
        if (m_FireLight is { Alive: true })
            return;

        m_FireLight = new SceneNode("ShootLight", hunter.GetShootMouseTf()).Add<PointLight>();
        m_FireLight.Enabled = false;
        InitLight();
    }

    void DestroyLight()
    {
        if (m_FireLight is { Alive: true })
            m_FireLight.Node.Destroy();
        m_FireLight = null;
    }
}
