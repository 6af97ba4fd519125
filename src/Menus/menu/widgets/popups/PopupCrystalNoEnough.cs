namespace Zelko;

/// <summary>Tells how many crystals are missing.</summary>
public class PopupCrystalNoEnough : PopupShortfall
{
    int crystal_no_enough_count;

    public void SetInfo(string title, string introduce, int crystal, string button)
    {
        crystal_no_enough_count = crystal;
        SetTitle(title);
        SetIntroduce(introduce);
        SetBtn(button);
    }

    public void SetBtn(string text) => Face?.SetInfo(text);

    public int GetCrystalNoEnoughCount() => crystal_no_enough_count;
}
