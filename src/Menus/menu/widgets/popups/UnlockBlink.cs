namespace Zelko;

/// <summary>Announces something new or newly bought: its picture and a headline before a burst of light.</summary>
public class UnlockBlink : MenuPopup
{
    /// <summary>The plate's height for one headline.</summary>
    public const float PlateHeight = 31;

    const float BurstScale = 2;
    const float DegreesPerSecond = 60;
    const float HeadlinePitch = 14, PlateRim = 4;
    const float LoneScale = 1.6f;
    const int ThingsInRow = 4;

    static readonly Dictionary<UnlockType, string> s_dictHeadline = new()
    {
        [UnlockType.Weapon] = "New Equip Unlocked For Purchase!",
        [UnlockType.Skill] = "New Skill Unlocked For Purchase!",
        [UnlockType.Role] = "New Character Unlocked For Purchase!",
        [UnlockType.Title] = "New Title Unlocked!",
        [UnlockType.Avatar] = "New Avatar Unlocked For Purchase!",
    };

    public SceneNode go_blink;
    public VUIMeshSprite img_texture;
    public VUILabel label_text;
    public VUILabel label_content;
    public float fade_time = 0.5f;

    /// <summary>The plate of the headlines, which grows downward with their number; what holds both, and what stands below.</summary>
    public VUIMeshSpriteSliced img_plate;

    public SceneNode go_headline, go_prompt;

    /// <summary>The places for things that have been unlocked together.</summary>
    public UnlockedThing[] m_arrThing;

    public Vector2 thing_pitch;

    bool open_blink;
    float now_time;

    protected override void OnFrame()
    {
        if (!open_blink)
            return;

        now_time += Clock.Delta;
        Grow();
        go_blink.LocalEulerAngles -= Vector3.UnitZ * DegreesPerSecond * Clock.Delta;
    }

    void Grow()
    {
        float scale = BurstScale * MathF.Min(now_time / fade_time, 1);
        go_blink.LocalScale = new(scale, scale, 1);
    }

    /// <summary>Shows what has been unlocked, each thing with its name, under the headlines of their kinds.</summary>
    public void Announce(List<(VUIUnlockInfo Notice, string Name)> news)
    {
        img_texture.ClearPicture();
        Open(string.Join('\n', news.Select(thing => s_dictHeadline[thing.Notice.unlock_type]).Distinct()));
        foreach (var (thing, (notice, name)) in m_arrThing.Zip(news))
            thing.Show(notice, name);
        Arrange(news.Count);
    }

    /// <summary>Lays out so many things in as few rows as they need. One alone is larger.</summary>
    void Arrange(int count)
    {
        float scale = count == 1 ? LoneScale : 1;
        int rows = (count + ThingsInRow - 1) / ThingsInRow;
        for (int index = 0; index < count; index++)
        {
            var (row, column) = Math.DivRem(index, ThingsInRow);
            int inRow = Math.Min(ThingsInRow, count - row * ThingsInRow);
            var node = m_arrThing[index].Node;
            node.MoveTo((column - (inRow - 1) / 2f) * thing_pitch.X, ((rows - 1) / 2f - row) * thing_pitch.Y);
            node.LocalScale = new(scale, scale, 1);
        }
    }

    /// <summary>With <paramref name="custom"/> the weapon's own picture is shown, else the atlas frame of its name.</summary>
    public void OpenBlinkWeapon(int id, string text, bool custom) =>
        OpenWith(MenuPictures.Weapons, VUIMappingInfo.Instance().GetWeaponTexture(id), custom, text);

    public void OpenBlinkWeapon(string text, bool custom, string path) => OpenWith("", path, custom, text);

    public void OpenBlinkWeapon(VUIMeshSprite picture, string text)
    {
        img_texture.CopyPicture(picture);
        Open(text);
    }

    public void OpenBlinkSkill(int id, string text, bool custom) =>
        OpenBlinkSkill(VUIMappingInfo.Instance().GetSkillTexture(id), text, custom);

    public void OpenBlinkSkill(string texture, string text, bool custom) => OpenWith(MenuPictures.Skills, texture, custom, text);

    public void OpenBlinkRole(int id, string text) => OpenWith("", VUIMappingInfo.Instance().GetRoleTexture(id), custom: false, text);

    public void OpenBlinkTitle(string title, string text)
    {
        Open(text);
        label_content.Node.Active = true;
        label_content.Text = title;
    }

    public void CloseBlink()
    {
        open_blink = false;
        Hide();
        img_texture.ClearPicture();
    }

    void OpenWith(string folder, string name, bool custom, string text)
    {
        if (custom)
            img_texture.ShowPicture(folder + name);
        else
            img_texture.ShowFrame(name);
        Open(text);
    }

    void Open(string text)
    {
        open_blink = true;
        now_time = 0;
        Grow();
        Show();
        label_text.Text = text;
        StretchPlate(text.Count('\n') * HeadlinePitch);
        label_content.Node.Active = false;
        Array.ForEach(m_arrThing, thing => thing.Node.Active = false);
    }

    void StretchPlate(float growth)
    {
        img_plate.Size = img_plate.Size with { Y = (PlateHeight + growth) * AtlasFrame.PointsPerUnit };
        label_text.fit.Y = PlateHeight + growth - PlateRim;
        go_headline.MoveTo(0, -growth / 2);
        go_prompt.MoveTo(0, -growth);
    }
}
