namespace Zelko.Tests;

/// <summary>The templates named on the command line, each from four sides.</summary>
sealed class TemplateSheet : Sheet
{
    public override void Draw(Studio studio)
    {
        foreach (string path in studio.Arguments)
        {
            studio.Begin();
            var model = studio.Put(path);
            studio.Step();
            foreach (float yaw in (float[])[0, 40, 90, 160])
            {
                studio.Frame(model, yaw);
                studio.Shoot(Path.GetFileName(path));
            }
        }
    }
}
