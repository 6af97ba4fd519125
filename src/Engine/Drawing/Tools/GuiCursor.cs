namespace Zelko.Engine;

/// <summary>Hands out the places of <see cref="Gui"/> controls one after another: the lines of a column, or the cells of a row.</summary>
public sealed class GuiCursor
{
    public const float LineHeight = 26;
    const float Gap = 4;
    const float Margin = 6;

    readonly bool isRow;
    Rect rest;

    GuiCursor(Rect area, bool isRow) => (rest, this.isRow) = (area, isRow);

    /// <summary>Goes down an area, in lines of its whole width.</summary>
    public static GuiCursor Column(Rect area) => new(area, isRow: false);

    /// <summary>Goes from left to right through an area, in cells of its whole height.</summary>
    public static GuiCursor Row(Rect area) => new(area, isRow: true);

    /// <summary>Draws a plate with a title, and goes down what is left of it.</summary>
    public static GuiCursor Window(Rect area, string title)
    {
        Gui.Box(area, title);
        return Column(Rect.Between(area.Min + new Vector2(Margin, LineHeight), area.Max - new Vector2(Margin)));
    }

    /// <summary>The height that a window needs for so many lines below its title.</summary>
    public static float WindowHeight(int lines) => LineHeight + lines * (LineHeight + Gap) + Margin;

    /// <summary>The next place, so many pixels long. Unless told, a line has the usual height and a cell takes the rest.</summary>
    public Rect Next(float? length = null)
    {
        var place = isRow ? rest with { Width = length ?? rest.Width } : rest with { Height = length ?? LineHeight };
        var corner = isRow ? rest.Min with { X = place.Max.X + Gap } : rest.Min with { Y = place.Max.Y + Gap };
        rest = Rect.Between(corner, rest.Max);
        return place;
    }

    /// <summary>The next line of a column, to be shared by several controls.</summary>
    public GuiCursor NextRow() => Row(Next());
}
