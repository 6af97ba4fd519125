namespace Zelko;

/// <summary>A message of the server with two answers; each message is a copy of its own.</summary>
public class PopupServer : Component
{
    public SceneNode go_popup;
    public VUILabel label_text;
    public VUIButtonClick btn_cancle;
    public VUIButtonClick btn_ok;

    public void DoCreate(string text, SceneNode invokeObject, string componentName, string okFunction, string cancelFunction)
    {
        go_popup.Replay();
        if (text != "")
            label_text.Text = text;
        foreach (var (button, function) in new[] { (btn_cancle, cancelFunction), (btn_ok, okFunction) })
        {
            button.Bind(invokeObject, componentName, function);
            button.Reset();
        }
    }

    public void DoDestroy() => Node.Destroy();
}
