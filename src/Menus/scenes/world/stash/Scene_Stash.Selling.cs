using Event = Zelko.VUIEvent.SceneStashEventType;

namespace Zelko;

// The sale, and the two keys that count on while they are held.
public partial class Scene_Stash
{
    /// <summary>A click of the mouse is over well before the first repeat, and so counts once.</summary>
    const float FirstRepeat = 0.35f, Repeat = 0.1f;

    const string CountingSound = "UI_Count";

    /// <summary>1 while plus is held, -1 while minus is, else 0.</summary>
    int m_nHeldStep;

    float m_click_time_gap;
    bool m_have_play_count;

    Sell_Stash Sale => popup_stash.go_sell;

    protected override void OnFrame()
    {
        base.OnFrame();
        UpdateSellButton();
    }

    void UpdateSellButton()
    {
        if (m_nHeldStep == 0 || (m_click_time_gap -= Clock.Delta) > 0)
            return;

        m_click_time_gap = Repeat;
        if (!Sale.Count(m_nHeldStep))
        {
            StopCounting();
        }
        else if (!m_have_play_count)
        {
            m_have_play_count = true;
            PlaySound(CountingSound);
        }
    }

    void StopCounting()
    {
        if (m_have_play_count)
            CUISound.GetInstance().Stop(CountingSound);
        (m_nHeldStep, m_have_play_count) = (0, false);
    }

    public void VUIEvent_SellPlus(VUIControl? control, int eventType) => OnCountKey(eventType, 1);

    public void VUIEvent_SellSubstract(VUIControl? control, int eventType) => OnCountKey(eventType, -1);

    void OnCountKey(int eventType, int step)
    {
        StopCounting();
        if (!Pressed(eventType, "UI_Click"))
            return;

        Sale.Count(step);
        (m_nHeldStep, m_click_time_gap) = (step, FirstRepeat);
    }

    public void VUIEvent_SellAll(VUIControl? control, int eventType) => OnClick(eventType, () => Sale.Count(int.MaxValue), "UI_Click");

    public void VUIEvent_OpenSell(VUIControl? control, int eventType)
    {
        if (Clicked(eventType) && popup_stash.ShowSell())
            PushClose(VUIEvent_CloseSell);
    }

    public void VUIEvent_Sell(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType) || popup_stash.ChosenGoods is not { } goods)
            return;

        Publish(new SendEvent_SceneStash(Event.VUIEvent_SellGoods, goods.id, (int)goods.quality, Sale.GetCountNow()));
        HideSell();
    }

    public void VUIEvent_CloseSell(VUIControl? control, int eventType) => OnClick(eventType, HideSell, CancelSound);

    void HideSell()
    {
        StopCounting();
        Close(Sale, VUIEvent_CloseSell);
    }
}
