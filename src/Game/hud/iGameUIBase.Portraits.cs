namespace Zelko;

// The hunter's own portrait and those of the team mates, all reached by the actor's unique id.
public partial class iGameUIBase
{
    public kwUIPortrait? GetProtrait(int uid) => User?.UID == uid ? m_UIManager?.mHeadPortrait : m_dictTeamMate.GetValueOrDefault(uid);

    public void SetProtraitName(string name, int uid) => GetProtrait(uid)?.SetName(name);

    public void SetProtraitLevel(string level, int uid) => GetProtrait(uid)?.SetLevel(level);

    public void SetProtraitExp(int levelUps, float fraction, int uid) => GetProtrait(uid)?.SetExp(fraction);

    public void SetProtraitLife(float fraction, int uid) => GetProtrait(uid)?.SetLife(fraction);

    /// <summary>Shows a hunter's face, or the helmet that hides it.</summary>
    public void SetProtraitIcon(string frame, int uid)
    {
        GetProtrait(uid)?.SetIcon(frame);
        if (m_GameScene?.GetPlayer(uid) is { } hunter && m_GameData.m_AvatarCenter.Get(hunter.AvatarHead) is { } headwear)
            GetProtrait(uid)?.CoverFace(headwear.m_sIcon);
    }

    public void SetProtraitDeathFlag(bool show, int uid) => GetProtrait(uid)?.ShowDeathFlag(show);

    public void PlayProtraitLevelAnim(int uid) => GetProtrait(uid)?.ShowLevelAnim();

    /// <summary>Gives a team mate a portrait in the first free slot.</summary>
    public void AddTeamMateProtrait(int uid)
    {
        Log.Info("add protrait " + uid);
        if (m_dictTeamMate.ContainsKey(uid))
            return;
        if (m_UIManager?.mTeamMatePortraitNode.FirstOrDefault(slot => slot.Children.Length == 0) is not { } freeSlot)
            return;
        if (AddControl(PrefabPath.GameTeamMateProtrait, freeSlot)?.Get<kwUIPortrait>() is not { } portrait)
            return;

        m_dictTeamMate[uid] = portrait;
        Log.Info("add protrait ok " + uid);
    }

    public void DelTeamMateProtrait(int uid)
    {
        if (m_dictTeamMate.Remove(uid, out var portrait))
            portrait.Node.Destroy();
    }

    public void ClearTeamMateProtrait()
    {
        foreach (var portrait in m_dictTeamMate.Values)
            portrait.Node.Destroy();
        m_dictTeamMate.Clear();
    }

    /// <summary>Portraits keep their slots when a team mate leaves, so there is nothing to sort.</summary>
    public void ResortTeamMateProtrait()
    {
    }
}
