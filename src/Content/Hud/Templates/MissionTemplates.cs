namespace Zelko.Content;

/// <summary>The views of the mission panel. Each hangs down from its node: a chip with a picture, a caption and a count.</summary>
static class MissionTemplates
{
    const string Prefix = "Artist/GameUI/Task/TolvTask";
    const float RowHeight = 25;
    const float Middle = -RowHeight / 2;
    const float PictureX = -46;
    const float CaptionX = -31;

    /// <summary>What a count of two digits leaves to the name before it.</summary>
    const float CaptionWidth = 49;

    const float SlashX = 37;

    [Template(Prefix + "HunterList")]
    static SceneNode HunterList() => Pieces.Root("HunterList").Add<iGameTaskUIHunterList>().Node;

    [Template(Prefix + "CollectList")]
    static SceneNode CollectList() => Pieces.Root("CollectList").Add<iGameTaskUICollectList>().Node;

    [Template(Prefix + "Survival")]
    static SceneNode Survival() => Order<MissionOrder>(Emblems.Heart, "STAY ALIVE").Node;

    [Template(Prefix + "Butcher")]
    static SceneNode Butcher()
    {
        var order = Order<ClearingOrder>(Emblems.Slash, "HUNT THEM ALL");
        order.Progress = order.Node.Group("progress");
        order.ProgressCaption = order.Progress.Text("", CaptionX, Middle, 7.6f, pivot: Pivot.Left).Wrapped(CaptionWidth);
        (order.Count, _, order.Goal) = Count(order.Progress);
        return order.Node;
    }

    [Template(Prefix + "Infinite")]
    static SceneNode Infinite() => Order<MissionOrder>(Emblems.Skull, "ENDLESS HUNT").Node;

    [Template(Prefix + "TimeLimit")]
    static SceneNode TimeLimit()
    {
        var row = Pieces.Root("TimeLimit");
        row.Slab("chip", 4, -7, 62, 14);
        row.Icon("sign.clock", -19, -7, 10);
        row.Text("", 9, -7, 10.5f, Tones.Gold).Named("txtTime");
        return row.Add<iGameTaskUITimeLimit>().Node;
    }

    [Template(Prefix + "Hunter")]
    static SceneNode Hunter()
    {
        var row = Row("Hunter");
        row.Slot(PictureX, Middle, 21.5f, 21.5f);
        row.Text("HUNT", CaptionX, Middle + 4.5f, 6.6f, Tones.Mute, Pivot.Left);
        row.Text("", CaptionX + 18, Middle + 4.5f, 6.6f, Tones.Gold, Pivot.Left).Named("txtLV");
        row.Text("", CaptionX, Middle - 4, 7.6f, pivot: Pivot.Left).Fitted(CaptionWidth).Named("txtName");
        var (current, _, goal) = Count(row);
        current.Named("txtCur");
        goal.Named("txtMax");
        return row.Add<iGameTaskUIHunter>().Node;
    }

    [Template(Prefix + "Collect")]
    static SceneNode Collect()
    {
        var row = Row("Collect");
        var (current, slash, goal) = Count(row);
        row.Text("BRING EGGS", CaptionX, Middle + 4.5f, 6.6f, Tones.Mute, Pivot.Left);
        return row.Add(new iGameTaskUICollect
        {
            m_TargetIcon = row.Icon(Emblems.Egg, PictureX, Middle, 18),
            m_CurNum = current,
            m_Slash = slash,
            m_MaxNum = goal,
            m_Errand = row.Text("TO THE CHEST", CaptionX, Middle - 4, 7.6f, pivot: Pivot.Left),
            m_LifeCaption = row.Text("EGG", CaptionX, Middle - 4, 7.6f, pivot: Pivot.Left),
            mBackground = row.Track(CaptionX + 33, Middle - 4, 36, 6),
            mSpritePrecents = row.Fill(Filling.Tinted, CaptionX + 33, Middle - 4, 36, 6),
        }).Node;
    }

    [Template(Prefix + "Defence")]
    static SceneNode Defence()
    {
        var row = Row("Defence");
        var (wave, _, waves) = Count(row, Middle - 3);
        row.Icon(Emblems.Shield, PictureX, Middle, 18);
        row.Text("GUARD THE FENCE", CaptionX, Middle + 5, 6.6f, Tones.Mute, Pivot.Left);
        row.Text("WAVE", SlashX + 1, Middle + 6, 6, Tones.Mute);
        row.Track(CaptionX + 25, Middle - 4, 50, 6);
        return row.Add(new iGameTaskUIDefence
        {
            mSpritePrecents = row.Fill(Filling.Sky, CaptionX + 25, Middle - 4, 50, 6),
            mLabelCurWave = wave,
            mLabelMaxWave = waves,
        }).Node;
    }

    /// <summary>A mission told by its name; the caption stands for one without.</summary>
    static T Order<T>(string icon, string caption) where T : MissionOrder, new()
    {
        var row = Row(caption);
        row.Icon(icon, PictureX, Middle, 18);
        return row.Add(new T { Caption = row.Text(caption, 11, Middle, 11).Fitted(76) });
    }

    static SceneNode Row(string name)
    {
        var row = Pieces.Root(name);
        row.Slab("chip", 5, Middle, 102, 22);
        row.Icon("frame8", PictureX, Middle, 24);
        return row;
    }

    static (Label Current, Label Slash, Label Goal) Count(SceneNode row, float y = Middle) => (
        row.Text("", SlashX - 2.2f, y, 13, pivot: Pivot.Right),
        row.Text("/", SlashX, y - 0.5f, 11, Tones.Mute),
        row.Text("", SlashX + 2.4f, y - 0.7f, 11, Tones.Mute, Pivot.Left));
}
