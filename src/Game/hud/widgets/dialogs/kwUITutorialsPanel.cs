namespace Zelko;

/// <summary>The pages that teach the controls before the first hunt; a click on its mask ends them.</summary>
public class kwUITutorialsPanel : Component
{
    public SceneNode mMask;
    public SceneNode[] arrTutorials = [];

    public void Show(bool show)
    {
        Node.SetActiveWithChildren(show);
        foreach (var page in arrTutorials)
            page.SetActiveWithChildren(show);
    }
}

/// <summary>Marks a page of the tutorial.</summary>
public class kwUITutorialsUnit : Component;
