/*
 * Answers each query of a polled game-centre interface with a constant and keeps no state.
 * Starting a login or a submission returns false, and the matching status stays idle however often
 * it is polled. Friends differ: their load reports success at once, but with no usable count.
 */
namespace Zelko;

/// <summary>The polled bridge to a native game centre. A desktop has none, so it answers as if nobody were signed in.</summary>
public static class GameCenterPlugin
{
    public enum LOGIN_STATUS { LOGIN_STATUS_IDLE, LOGIN_STATUS_WAIT, LOGIN_STATUS_SUCCESS, LOGIN_STATUS_ERROR }

    public enum SUBMIT_STATUS { SUBMIT_STATUS_IDLE, SUBMIT_STATUS_WAIT, SUBMIT_STATUS_SUCCESS, SUBMIT_STATUS_ERROR }

    public enum FRIEND_STATUS { FRIEND_LOAD, FRIEND_LOADDATA, FRIEND_ERROR, FRIEND_SUCCESS }

    public static void Initialize() { }
    public static void Uninitialize() { }
    /// <summary>
    /// True although IsLogin is false, so support alone does not tell a caller that an account is
    /// there.
    /// </summary>
    public static bool IsSupported() => true;

    public static bool IsLogin() => false;
    public static bool Login() => false;
    /// <summary>
    /// Never leaves idle, so a loop that waits for success or error would not end; the false from
    /// Login is the answer to act on.
    /// </summary>
    public static LOGIN_STATUS LoginStatus() => LOGIN_STATUS.LOGIN_STATUS_IDLE;
    public static string GetAccount() => "";
    public static string GetName() => "";

    public static bool SubmitScore(string category, int score) => false;
    public static bool SubmitAchievement(string category, int percent) => false;
    public static SUBMIT_STATUS SubmitScoreStatus(string category, int score) => SUBMIT_STATUS.SUBMIT_STATUS_IDLE;
    public static SUBMIT_STATUS SubmitAchievementStatus(string category, int percent) => SUBMIT_STATUS.SUBMIT_STATUS_IDLE;
    public static bool OpenLeaderboard(string? category = null) => false;
    public static bool OpenAchievement() => false;

    public static void LoadFriends() { }
    public static FRIEND_STATUS GetLoadFriendStatus() => FRIEND_STATUS.FRIEND_SUCCESS;
    /// <summary>
    /// With the status at success, a loop from 0 while index &lt; -1 runs no pass, but the value
    /// must not be used as an array size.
    /// </summary>
    public static int GetFriendCount() => -1;
    public static string GetFriendAccount(int index) => "";

    public static void LoadPhoto(string account) { }
    public static void ReleasePhoto(string account) { }
    public static int GetPhotoState(string account) => -1;
    public static int GetPhotoSize(string account) => 0;

    /// <summary>
    /// The false result comes with null bytes, so check it before reading them.
    /// </summary>
    public static bool GetPhoto(string account, out byte[]? bytes)
    {
        bytes = null;
        return false;
    }
}
