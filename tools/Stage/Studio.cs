using Zelko.Content;

namespace Zelko.Tests;

/// <summary>Where sheets are made: it sets scenes up, steps them, takes labelled pictures and lays them out in rows.</summary>
sealed class Studio(Window window, string folder, string[] arguments)
{
    public const float FrameTime = 1f / 60;

    const int Gap = 2;
    const int UsualWidth = 1650;

    static readonly Vector4 Paper = Colors.Hex(0x141c22);

    readonly List<Texture> cells = [];

    /// <summary>The words after the sheet's name on the command line.</summary>
    public string[] Arguments => arguments;

    public Window Window => window;

    public Camera Camera => Camera.Main ?? throw new InvalidOperationException("The scene has no camera.");

    /// <summary>Begins afresh with an empty world and pictures of this size.</summary>
    public void Empty(int width, int height)
    {
        Loop.Reset();
        Log.Written += Log.ToConsole;
        Chance.Seed(1);
        Folders.Save = Path.Combine(folder, "save");
        Screen.SetWindowSize(width, height);
        Screen.TakeWindowSize();
    }

    /// <summary>Begins afresh with a lit floor and a camera.</summary>
    public void Begin(int width = 400, int height = 300)
    {
        Empty(width, height);
        StudioSet.Build();
    }

    /// <summary>Begins afresh with a scene that a function lays out.</summary>
    public void Show(int width, int height, Action layout)
    {
        Empty(width, height);
        Scenes.Add(nameof(Studio), layout);
        Scenes.LoadNow(nameof(Studio));
    }

    /// <summary>Puts a copy of a template on the floor, without the game's components.</summary>
    public SceneNode Put(string template, Vector3 position = default, float yaw = 0)
    {
        var model = Turntable.Exhibit(Resources.Template(template) ?? throw new ArgumentException($"No template {template}."), position);
        model.Turn(Vector3.UnitY, yaw);
        return model;
    }

    /// <summary>Fills the picture with a model. Yaw 0 looks at its front, 90 at its right side; pitch looks down.</summary>
    public void Frame(SceneNode model, float yaw = 35, float pitch = 12) => StudioSet.Aim(Camera, StudioSet.Measure(model), yaw, pitch);

    /// <summary>Places the camera by hand; a scene without one gets one.</summary>
    public void Look(Vector3 eye, Vector3 target, float fieldOfView = 58)
    {
        var camera = Camera.Main ?? new SceneNode("Camera").Add<Camera>();
        camera.FieldOfView = fieldOfView;
        camera.Node.Position = eye;
        camera.Node.LookAt(target);
    }

    /// <summary>Lets time pass: components, clips and particles.</summary>
    public void Step(float seconds = FrameTime)
    {
        for (int frame = 0; frame < MathF.Round(seconds / FrameTime); frame++)
            Loop.Step(FrameTime, Visuals.Advance);
    }

    /// <summary>Adds the scene as it stands to the sheet.</summary>
    public void Shoot(string label = "")
    {
        var caption = new SceneNode("Caption").Add(new Caption { Text = label });
        cells.Add(window.Photograph());
        caption.Node.DestroyNow();
    }

    /// <summary>Writes all that was shot since the last saving as one picture; without columns it is about 1600 pixels wide.</summary>
    public void Save(string name, int columns = 0)
    {
        if (cells.Count == 0)
            return;

        int width = cells.Max(cell => cell.PixelWidth) + Gap;
        int height = cells.Max(cell => cell.PixelHeight) + Gap;
        columns = Math.Clamp(columns > 0 ? columns : UsualWidth / width, 1, cells.Count);
        int rows = (cells.Count + columns - 1) / columns;
        var sheet = new Texture(columns * width - Gap, rows * height - Gap);
        Array.Fill(sheet.Pixels, Bytes4.FromUnit(Paper));
        foreach (var (index, cell) in cells.Index())
            Paste(cell, sheet, index % columns * width, (rows - 1 - index / columns) * height);

        string file = Path.GetFullPath(Path.Combine(folder, name + ".png"));
        File.WriteAllBytes(file, sheet.ToPng());
        Console.WriteLine(file);
        cells.Clear();
    }

    static void Paste(Texture cell, Texture sheet, int left, int bottom)
    {
        for (int y = 0; y < cell.PixelHeight; y++)
            Array.Copy(cell.Pixels, y * cell.PixelWidth, sheet.Pixels, (bottom + y) * sheet.PixelWidth + left, cell.PixelWidth);
    }

    /// <summary>Writes a picture's label along its upper edge.</summary>
    sealed class Caption : Component
    {
        const float Height = 18;

        public string Text = "";

        protected override void OnGui()
        {
            if (Text != "")
                Gui.Box(new(0, 0, Screen.Width, Screen.Width > 500 ? Height + 10 : Height), Text);
        }
    }
}
