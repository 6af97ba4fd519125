namespace Zelko;

/// <summary>Writes the hunter's life in figures into the label on its node.</summary>
public class HunterLifeCount : Component
{
    Label? label;

    protected override void OnWake() => label = Node.Get<Label>();

    protected override void OnLate()
    {
        if (iGameApp.GetInstance().m_GameScene?.GetUser() is { } user)
            label?.Write($"{(int)MathF.Ceiling(user.CurHP)}[A9BFC8]/{(int)MathF.Ceiling(user.MaxHP)}[-]");
    }
}
