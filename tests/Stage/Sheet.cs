namespace Zelko.Tests;

/// <summary>A contact sheet. Each class that derives from it is found by its name, without the ending "Sheet".</summary>
abstract class Sheet
{
    /// <summary>Poses things and shoots them. What is shot and not saved is saved under the sheet's name.</summary>
    public abstract void Draw(Studio studio);
}
