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

    public override void InitTask(CTaskBase? task)
    {
        base.InitTask(task);
        if (m_GameScene?.m_MGManager.CountMobs() is not { } coming)
        {
            m_Progress.Destroy();
            return;
        }

        m_nComing = coming;
        m_ProgressCaption.Text = m_Caption.Text;
        m_Caption.Node.Destroy();
    }

    public override void UpdateTask(float deltaTime)
    {
        base.UpdateTask(deltaTime);
        if (!m_Progress.Alive || m_GameScene is not { } scene)
            return;

        // Where the ground was too full for a whole pack, the last one may still bring a few more.
        m_MaxNum.Write($"{Math.Max(m_nComing, scene.WaveMobCome)}");
        m_CurNum.Write($"{scene.WaveMobGone}");
    }
}
