namespace Zelko;

/// <summary>One place in the room: a hunter who walks in, says their status, and walks out again, over a plate with their name.</summary>
public class PopupRoomPlayerInfo : Component
{
    const float Yaw = 150;
    const float FloorY = -94.76f;

    /// <summary>For each slot: where it is, and how far from there its hunter sets out and where they walk off to.</summary>
    static readonly (float Base, float Entry, float Exit)[] Walks = [(206.9f, -4, 8), (51.88f, -6, 6), (-102.8f, -8, 4)];

    /// <summary>From 1.</summary>
    public int slot;

    public VUILabel label_name;
    public VUILabel label_title;
    public VUILabel label_hunter_lv;
    public VUILabel label_rating;

    /// <summary>Tells at a free place for whom it is.</summary>
    public VUILabel label_admission;

    public Role_Control role_control;
    public PlayerEnterText go_text;

    /// <summary>The plate with the labels, and what stands in its stead while the place is free.</summary>
    public SceneNode go_taken, go_free;

    VUICoopPlayerInfo? player_info;

    /// <summary>The player has not yet walked in and had their say.</summary>
    public bool IsArriving { get; private set; }

    /// <summary>Direction 0 is the place itself, -1 where the way in begins and 1 where the way out ends.</summary>
    public static Vector3 GetPlayerRunPos(int slot, int direction)
    {
        var walk = Walks[slot - 1];
        return new(walk.Base + (direction < 0 ? walk.Entry : direction > 0 ? walk.Exit : 0), FloorY, 0);
    }

    protected override void OnFrame()
    {
        if (role_control.PosMoveStopEvent())
            Greet();
        if (role_control.PosMoveExitEvent() && player_info == null)
            go_text.Show(false);
    }

    public bool GetPlayerInfoExist() => player_info != null;

    public string GetPlayerID() => player_info?.id ?? "";

    public bool Event_TextShowOver()
    {
        bool isOver = go_text.Event_TextShowOver();
        IsArriving &= !isOver;
        return isOver;
    }

    public void SetInfo(VUICoopPlayerInfo player, OrderedDictionary<int, string> titles)
    {
        Log.Info($"PlayerEnter:{player.id}  Role:{player.role_info?.role_id}");
        Seat(player);
        label_name.Text = player.name;
        label_title.Text = titles.GetValueOrDefault(player.title_id, "");
        label_hunter_lv.Text = $"{player.hunter_level}";
        label_rating.Text = $"{player.role_info?.role_rating}";

        // A full room starts when the last has spoken, so one who cannot be shown must speak too.
        if (role_control.ShowHunter(player.role_info, Yaw))
            Walk(-1, 0, Role_Control.MoveType.Enter);
        else
            Greet();
    }

    public void SetPlayerNull()
    {
        Log.Info($"PlayerExit:{player_info?.id}  Role:{player_info?.role_info?.role_id}");
        Seat(null);
        role_control.SetRoleFixedRotation(0, Yaw, 0);
        Walk(0, 1, Role_Control.MoveType.Exit);
    }

    void Seat(VUICoopPlayerInfo? player)
    {
        (player_info, IsArriving) = (player, player != null);
        (go_taken.Active, go_free.Active) = (player != null, player == null);
    }

    void Walk(int from, int to, Role_Control.MoveType type)
    {
        var (start, end) = (GetPlayerRunPos(slot, from), GetPlayerRunPos(slot, to));
        role_control.SetBottomShow(true, layer: 0);
        role_control.SetPosMove(start.X, start.Y, start.Z, end.X, end.Y, end.Z, type);
    }

    void Greet()
    {
        go_text.SetInfo(player_info?.status is { Length: > 0 } status ? status : "...");
        go_text.Show(true);
    }
}
