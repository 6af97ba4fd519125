namespace Zelko;

/// <summary>One pack of the gold shop; its buy button is its child.</summary>
public class GoldItem : Component
{
    public int id;

    public int GetID() => id;
}
