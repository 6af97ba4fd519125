using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>The view of a defence: the wave that is coming and the life of the fence.</summary>
public class iGameTaskUIDefence : iGameTaskUIBase
{
    const float PopTime = 0.5f;
    const float PopScale = 1.5f;

    public FilledSprite mSpritePrecents;
    public Label mLabelCurWave;
    public Label mLabelMaxWave;
    float m_fLabelCurWaveScale;
    CTaskDefence? m_TaskDefence;

    protected override void OnWake()
    {
        m_fHeight = RowHeight;
        m_fLabelCurWaveScale = mLabelCurWave.Node.LocalScale.X;
    }

    public override void InitTask(CTaskBase? task)
    {
        m_TaskDefence = task as CTaskDefence;
        if (m_TaskDefence == null)
            return;

        SetCurNum(m_TaskDefence.m_nCurWave);
        SetMaxNum(m_TaskDefence.m_nMaxWave);
        SetPrecents(m_TaskDefence.m_fCurLife / m_TaskDefence.m_fMaxLife);
        AddTimeLimitUI(m_TaskDefence.TaskTime);
    }

    public override void UpdateTask(float deltaTime)
    {
        if (m_TaskDefence == null)
            return;

        base.UpdateTask(deltaTime);
        if (m_TaskDefence.isUpdateData)
        {
            SetCurNum(m_TaskDefence.m_nCurWave);
            if (m_TaskDefence.m_nCurWave > 0)
                CUISound.GetInstance().Play("UI_Wave");
        }
        if (m_TaskDefence.isLifeChange)
            SetPrecents(m_TaskDefence.m_fCurLife / m_TaskDefence.m_fMaxLife);
        m_TaskDefence.isUpdateData = false;
        m_TaskDefence.isLifeChange = false;
    }

    public void SetCurNum(int wave)
    {
        var rest = new Vector3(m_fLabelCurWaveScale, m_fLabelCurWaveScale, 0);
        mLabelCurWave.Write($"{wave}");
        Tween.Scale(mLabelCurWave.Node, PopTime, to: rest, from: rest * PopScale);
    }

    public void SetMaxNum(int waves) => mLabelMaxWave.Write($"{waves}");

    public void SetPrecents(float fraction) => mSpritePrecents.Fill = fraction;
}
