namespace Zelko;

/// <summary>A shine that runs down over the offers, again and again, once it is switched on.</summary>
public class Popup_Sale_Blink : Component
{
    const float move_speed = 600, max_y = 600, min_y = -800;

    bool open_blink;

    protected override void OnFrame() => UpdateBlink(Clock.Delta);

    public void OpenBlink(bool open)
    {
        Node.Active = open_blink = open;
        Node.MoveTo(Node.LocalPosition.X, max_y);
    }

    public void UpdateBlink(float deltaTime)
    {
        if (!open_blink)
            return;

        float y = Node.LocalPosition.Y - move_speed * deltaTime;
        Node.MoveTo(Node.LocalPosition.X, y <= min_y ? max_y : y);
    }
}
