namespace Zelko;

/// <summary>Tells which page a frame of the gallery shows, and brings its first page in.</summary>
public class GalleryFooter : VUIPageFooter
{
    public VUILabel label_page;

    protected override void OnStart() => frame?.Forward();

    public override void HandlePageFrameChange(VUIPageFrame changed) => label_page.Text = $"{changed.CurrentPage + 1} / {changed.Count}";
}
