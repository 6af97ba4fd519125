using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>The view of a mission to clear the ground. If it is known how many beasts will come, it counts those that are gone.</summary>
public sealed class ClearingOrder : MissionOrder
{
    /// <summary>Takes the place of the plain caption.</summary>
    public SceneNode Progress;

    public Label ProgressCaption;
    public Label Count;
    public Label Goal;

    int coming;
    int gone;

    public override void InitTask(CTaskBase? task)
    {
        base.InitTask(task);
        if (m_GameScene?.m_MGManager.CountMobs() is not { } foretold)
        {
            Progress.Destroy();
            return;
        }

        (coming, gone) = (foretold, 0);
        Goal.Write($"{coming}");
        ProgressCaption.Text = Caption.Text;
        Caption.Node.Destroy();
    }

    public override void UpdateTask(float deltaTime)
    {
        base.UpdateTask(deltaTime);
        if (!Progress.Alive || m_GameScene is not { } scene)
            return;

        // Another try begins at none.
        gone = scene.WaveMobGone == 0 ? 0 : Math.Max(gone, coming * scene.WaveMobGone / CountAll(scene));
        Count.Write($"{gone}");
    }

    // Where the ground is too full for whole packs, a few more come than were foretold, or a few less. The goal stays all the same, and
    // each beast counts for a little less, or more.
    int CountAll(iGameSceneBase scene)
    {
        bool haveAllCome = scene.WaveMobCome > 0 && scene.m_MGManager.IsWaveCompleted();
        return haveAllCome ? scene.WaveMobCome : Math.Max(Math.Max(coming, scene.WaveMobCome), 1);
    }
}
