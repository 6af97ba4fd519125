using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>The view of a mission to clear the ground. If it is known how many beasts will come, it counts those that are gone.</summary>
public sealed class ClearingOrder : MissionOrder
{
    /// <summary>Takes the place of the plain caption.</summary>
    public SceneNode m_Progress;

    public Label m_ProgressCaption;
    public Label m_CurNum;
    public Label m_MaxNum;

    int m_nComing;
    int m_nGone;

    public override void InitTask(CTaskBase? task)
    {
        base.InitTask(task);
        if (m_GameScene?.m_MGManager.CountMobs() is not { } coming)
        {
            m_Progress.Destroy();
            return;
        }

        (m_nComing, m_nGone) = (coming, 0);
        m_MaxNum.Write($"{coming}");
        m_ProgressCaption.Text = m_Caption.Text;
        m_Caption.Node.Destroy();
    }

    public override void UpdateTask(float deltaTime)
    {
        base.UpdateTask(deltaTime);
        if (!m_Progress.Alive || m_GameScene is not { } scene)
            return;

        m_nGone = Math.Max(m_nGone, m_nComing * scene.WaveMobGone / CountAll(scene));
        m_CurNum.Write($"{m_nGone}");
    }

    // Where the ground is too full for whole packs, a few more come than were foretold, or a few less. The goal stays all the same, and
    // each beast counts for a little less, or more.
    int CountAll(iGameSceneBase scene)
    {
        bool haveAllCome = scene.WaveMobCome > 0 && scene.m_MGManager.IsWaveCompleted();
        return haveAllCome ? scene.WaveMobCome : Math.Max(Math.Max(m_nComing, scene.WaveMobCome), 1);
    }
}
