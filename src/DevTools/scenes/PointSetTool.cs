/*
 * Draws a developer window that loads, edits and saves a set of points, and builds the scenery of
 * the place the set belongs to. LayOut creates the nodes and gives the window its Editor and
 * Handles; OnStart then copies the editor's id into the text field and shows the place. In each
 * pass OnGui draws its rows from the top down, and a row applies its input at once to the editor
 * or the chosen point's node. The wanted kind and id stay apart from the editor's own until Load
 * or Save is pressed.
 */
namespace Zelko;

/// <summary>The window of the point-set editor, with the place that the set belongs to behind it.</summary>
public sealed class PointSetTool : Component
{
    /// <summary>The sets of the first place are numbered from 100, those of the second from 200.</summary>
    const int IdsPerPlace = 100;

    const float Nudge = 0.5f;
    const float ButtonWidth = 76;

    /// <summary>
    /// An entry is both the button's caption and the value given to Editor.m_sFileName, so renaming
    /// one changes which set is loaded or saved.
    /// </summary>
    static readonly string[] Kinds = ["StartPoint", "HoverPoint", "TriggerPoint"];
    static readonly Vector3 NewPointSize = new(2, 0, 2);

    public iStartPointEditor Editor = null!;
    public PointHandles Handles = null!;

    string wantedId = "";
    int wantedKind;
    Place? place;
    SceneNode? scenery;

    /// <summary>
    /// Nine lines are the four rows of controls, then the chosen point's label, its altitude and
    /// its three sizes.
    /// </summary>
    public static Rect Area { get; } = new(16, 16, 330, GuiCursor.WindowHeight(9));

    [Scene("PointEditor")]
    static void LayOut()
    {
        var editor = new SceneNode("Editor").Add(new iStartPointEditor { ID = 111, m_sTablesFolder = Folders.Above("src/Content/Tables") });
        var camera = new SceneNode("Camera").Add(new Camera { FieldOfView = 70, Layers = ~Physics.Mask(Widget.HudLayer, Overlay.Layer) });
        var handles = camera.Node.Add(new PointHandles { Editor = editor, Camera = camera });
        camera.Node.Add(new PointSetTool { Editor = editor, Handles = handles });
        ToolScenes.Legend("Point-set editor", "Drag a point to move it", "W A S D   move the view;  wheel   zoom");
    }

    protected override void OnStart()
    {
        wantedId = $"{Editor.ID}";
        ShowPlace();
    }

    protected override void OnGui()
    {
        if (!Developer.Mode)
            return;

        var lines = GuiCursor.Window(Area, $"{Editor.m_sFileName}_{Editor.ID}, {place?.Name}");
        ChooseSet(lines.NextRow());
        LoadOrSave(lines.NextRow());
        if (Asks(lines.NextRow(), "Add", ref Editor.m_sInsertIndex) is { } added)
            Add(added);
        if (Asks(lines.NextRow(), "Delete", ref Editor.m_sDelIndex) is { } deleted)
            Editor.DelPointAgent(deleted);
        // Tested after the Delete row has acted, so a point that is no longer alive is not shaped.
        if (Handles.Chosen is { Alive: true } chosen)
            Shape(lines, chosen);
    }

    void ChooseSet(GuiCursor row)
    {
        if (Gui.Button(row.Next(ButtonWidth * 2), Kinds[wantedKind]))
            wantedKind = (wantedKind + 1) % Kinds.Length;
        wantedId = Gui.TextField(row.Next(), wantedId);
    }

    /// <summary>Saving under another kind or id begins a new set.</summary>
    void LoadOrSave(GuiCursor row)
    {
        bool loads = Gui.Button(row.Next(ButtonWidth), "Load");
        bool saves = Gui.Button(row.Next(ButtonWidth), "Save");
        if (!(loads || saves) || !int.TryParse(wantedId, out int id))
            return;

        // Load takes its kind and id from the editor, so both are set first and put back if it
        // fails.
        var before = (Editor.m_sFileName, Editor.ID);
        (Editor.m_sFileName, Editor.ID) = (Kinds[wantedKind], id);
        if (saves)
            Editor.Save();
        else if (!Editor.Load())
            (Editor.m_sFileName, Editor.ID) = before;
        ShowPlace();
    }

    /// <summary>A button beside a field; gives the field's number when it is pressed.</summary>
    static int? Asks(GuiCursor row, string caption, ref string field)
    {
        bool isPressed = Gui.Button(row.Next(ButtonWidth), caption);
        // The field is read before the parse below, so a press uses the text as it stands in this
        // pass.
        field = Gui.TextField(row.Next(ButtonWidth), field);
        return isPressed && int.TryParse(field, out int id) ? id : null;
    }

    /// <summary>Under the first free id from the one asked for, so that no point is replaced.</summary>
    void Add(int id)
    {
        // Asking for 0 when 1 and 2 are taken gives 3.
        id = Math.Max(id, 1);
        while (Editor.GetPoint(id) != null)
            id++;
        Handles.Choose(Editor.AddPointAgent(id, new CStartPoint { v3Pos = Handles.Focus, v3Size = NewPointSize }));
    }

    static void Shape(GuiCursor lines, iStartPointAgent chosen)
    {
        var (spot, size) = (chosen.Node.Position, chosen.Node.LocalScale);
        Gui.Label(lines.Next(), $"Point {chosen.nID} at {spot.X:F2}, {spot.Z:F2}");
        chosen.Node.Position = spot with { Y = Stepped(lines.NextRow(), "altitude", spot.Y) };
        // A size of 0.25 less a Nudge of 0.5 stops at 0 instead of turning negative.
        foreach (var (axis, letter) in "xyz".Index())
            size[axis] = Math.Max(Stepped(lines.NextRow(), $"size {letter}", size[axis]), 0);
        chosen.Node.LocalScale = size;
    }

    static float Stepped(GuiCursor row, string name, float value)
    {
        Gui.Label(row.Next(ButtonWidth * 2), $"{name} {value:F2}");
        bool less = Gui.Button(row.Next(ButtonWidth), "-");
        bool more = Gui.Button(row.Next(), "+");
        return value + (more ? Nudge : 0) - (less ? Nudge : 0);
    }

    void ShowPlace()
    {
        // Id 111 gives index 0 and 250 gives 1; 99 gives -1, which finds no place and leaves the
        // old scenery standing.
        if (Place.All.ElementAtOrDefault(Editor.ID / IdsPerPlace - 1) is not { } owner || owner == place)
            return;

        scenery?.Destroy();
        place = owner;
        scenery = PlaceScenery.Build(owner);
    }
}
