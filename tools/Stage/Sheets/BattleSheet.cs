namespace Zelko.Tests;

/// <summary>
/// Strips of a real battle as the player sees it, without its waves. "level=", "hunter=", "armour=", "weapon=", "monster=",
/// "pack=" (how many), "combo=" (their first attack), "gap=" (metres), "every=" (seconds) and "width=" (pixels) hold for what follows;
/// any other word is a strip in which these keys are held: "S+D", "MouseLeft", "Space", "-".
/// </summary>
sealed class BattleSheet : Sheet
{
    const int Frames = 4;
    const int WidestSheet = 2000;
    const float PackSpacing = 1.5f;
    const float Plenty = 1e5f;

    readonly Dictionary<string, float> wishes =
        new() { ["level"] = 1003, ["hunter"] = 1, ["pack"] = 1, ["gap"] = 8, ["every"] = 0.2f, ["width"] = 480 };

    static iGameApp App => iGameApp.GetInstance();

    static iGameSceneBase Battle => App.m_GameScene!;

    public override void Draw(Studio studio)
    {
        bool isSetUp = false;
        foreach (string word in studio.Arguments)
        {
            if (word.Split('=') is [var name, var value])
            {
                (wishes[name], isSetUp) = (float.Parse(value), false);
                continue;
            }

            if (!isSetUp)
                SetUp(studio);
            isSetUp = true;
            ShootStrip(studio, word);
        }

        studio.Save("battle", Math.Min(Frames, WidestSheet / Wish("width")));
    }

    int Wish(string name) => (int)wishes.GetValueOrDefault(name);

    void SetUp(Studio studio)
    {
        studio.Empty(Wish("width"), Wish("width") * 9 / 16);
        if (Directory.Exists(Folders.Save))
            Directory.Delete(Folders.Save, recursive: true);
        var save = App.m_GameData.m_DataCenter;
        Dress(save);
        DirectHunt.Start(Wish("level"));
        while (App.m_GameScene?.GameStatus != kGameStatus.Gameing)
        {
            Input.Feed.Tap(CControlWindows.GoOnKey);
            studio.Step(0.2f);
        }

        Battle.m_MGManager.Clear();
        Battle.ClearNPC();
        var user = Battle.GetUser()!;
        user.m_fHP = user.m_fHPMax = Plenty;
        if (Wish("weapon") is > 0 and var weapon)
        {
            save.SetWeaponLevel(weapon, 1);
            App.CarryWeapon(0, weapon);
            user.SwitchWeapon(0);
        }

        Input.Feed.Set(Key.MouseRight, true);
        Input.Feed.PointAt(Screen.Size / 2);
        studio.Step(2.5f);
        for (int index = 0; index < Wish("pack") && Wish("monster") > 0; index++)
        {
            var spot = user.Pos + user.Dir2D * (wishes["gap"] + index * PackSpacing) + user.Node.Right * iCameraTrail.Shoulder.X;
            if (Battle.AddMob(Wish("monster"), 1, MyUtils.GetUID(), spot, -user.Dir2D) is not { } monster)
                continue;

            monster.m_fHP = monster.m_fHPMax = Plenty;
            if (App.m_GameData.GetSkillComboInfo(Wish("combo")) is { } combo)
                (monster.m_bShowTime, monster.m_Target, monster.m_pSkillComboInfo) = (true, user, combo);
        }
        studio.Step(Wish("combo") > 0 ? 0 : 0.4f);
    }

    void Dress(iDataCenter save)
    {
        save.SetCharacter(Wish("hunter"), 1, 0);
        save.CurCharID = Wish("hunter");
        int set = Wish("armour") > 0 ? Wish("armour") : 100 + Wish("hunter");
        (save.AvatarHead, save.AvatarUpper, save.AvatarLower) = (20000 + set, 30000 + set, 40000 + set);
        if (Wish("armour") is > 0 and <= 5)
            (save.AvatarHeadup, save.AvatarWrist, save.AvatarNeck) = (50000 + set, 60000 + set, 70000 + set);
    }

    void ShootStrip(Studio studio, string word)
    {
        var keys = word.Split('+').Where(name => name != "-").Select(Enum.Parse<Key>).ToList();
        keys.ForEach(key => Input.Feed.Set(key, true));
        for (int frame = 0; frame < Frames; frame++)
        {
            studio.Step(wishes["every"]);
            studio.Shoot();
        }

        keys.ForEach(key => Input.Feed.Set(key, false));
    }
}
