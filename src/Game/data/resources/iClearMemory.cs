namespace Zelko;

/// <summary>Frees what the last scene left behind; slow, so only the loading screen asks for it.</summary>
public class iClearMemory : Component
{
    protected override void OnWake() => Node.KeepAcrossScenes();

    public void ClearImmidately()
    {
        Log.Info("Clear");
        Resources.Trim();
    }

    public void ClearMemory() => ClearImmidately();

    /// <summary>The same as a step sequence, which ends in the frame after the clearing.</summary>
    public IEnumerable<Wait> Clear()
    {
        ClearImmidately();
        yield return Wait.Frame;
    }
}
