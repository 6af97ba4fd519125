namespace Zelko;

/// <summary>Announces something new or newly bought: its picture and a headline before a burst of light.</summary>
public class UnlockBlink : MenuPopup
{
    const float BurstScale = 2;
    const float DegreesPerSecond = 60;

    public SceneNode go_blink;
    public VUIMeshSprite img_texture;
    public VUILabel label_text;
    public VUILabel label_content;
    public float fade_time = 0.5f;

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

    /// <summary>Shows the notice of something that has been unlocked; nothing for a kind that has none.</summary>
    public void Announce(VUIUnlockInfo notice, OrderedDictionary<int, string> titles)
    {
        var (type, id, path) = notice;
        switch (type)
        {
            case UnlockType.Weapon: OpenBlinkWeapon(id, "New Equip Unlocked For Purchase!", true); break;
            case UnlockType.Skill: OpenBlinkSkill(id, "New Skill Unlocked For Purchase!", true); break;
            case UnlockType.Role: OpenBlinkRole(id, "New Character Unlocked For Purchase!"); break;
            case UnlockType.Title: OpenBlinkTitle(titles.GetValueOrDefault(id, ""), "New Title Unlocked!"); break;
            case UnlockType.Avatar: OpenBlinkWeapon("New Avatar Unlocked For Purchase!", true, path); break;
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
        label_content.Node.Active = false;
    }
}
