/*
 * Passes the game's social calls to a replaceable platform object. CGameCenter looks up
 * SocialPlatform.Current on each call, so a subclass set there takes over from the next call on.
 * Signing in and loading friends go straight to that object, while reports and screens first pass
 * through SignedIn.
 */
namespace Zelko;

/// <summary>The platform's social service. A desktop has none, so here nobody is ever signed in.</summary>
public class SocialPlatform
{
    /// <summary>The player at this machine.</summary>
    public sealed record LocalUser(bool authenticated, Texture? image = null);

    public static SocialPlatform Current
    {
        get => Single<SocialPlatform>.Instance;
        set => Single<SocialPlatform>.Current = value;
    }

    public virtual LocalUser User => new(authenticated: false);

    /// <summary>
    /// The base class answers with false before this call returns, so a caller must be ready for
    /// its callback at once.
    /// </summary>
    public virtual void Authenticate(Action<bool, string>? onDone) => onDone?.Invoke(false, "there is no game centre");

    public virtual void LoadFriends(Action<bool>? onDone) => onDone?.Invoke(false);

    public virtual void ReportProgress(string key, double progress, Action<bool>? onDone) => onDone?.Invoke(false);

    public virtual void ReportScore(string key, long score, Action<bool>? onDone) => onDone?.Invoke(false);

    public virtual void ShowAchievements() { }

    public virtual void ShowLeaderboard() { }
}

/// <summary>The game centre. While nobody is signed in, nothing is reported or shown, and nothing calls back.</summary>
public static class CGameCenter
{
    public static SocialPlatform.LocalUser localUser => SocialPlatform.Current.User;
    public static bool authenticated => localUser.authenticated;

    /// <summary>
    /// Null while signed out, which turns the reports and screens below into no-ops through their
    /// ?. calls.
    /// </summary>
    static SocialPlatform? SignedIn => authenticated ? SocialPlatform.Current : null;

    /// <summary>
    /// Not gated by SignedIn, since a sign-in has to get through while nobody is authenticated yet.
    /// </summary>
    public static void Authenticate(Action<bool, string>? onDone) => SocialPlatform.Current.Authenticate(onDone);

    public static void LoadFriends(Action<bool>? onDone) => SocialPlatform.Current.LoadFriends(onDone);

    /// <summary>
    /// Signed out, onDone is dropped and not called with false, so no caller may wait for it.
    /// </summary>
    public static void ReportAchievement(string key, double progress, Action<bool>? onDone) =>
        SignedIn?.ReportProgress(key, progress, onDone);

    public static void ReportScore(string key, long score, Action<bool>? onDone) => SignedIn?.ReportScore(key, score, onDone);

    public static void ShowAchievement() => SignedIn?.ShowAchievements();

    public static void ShowScore() => SignedIn?.ShowLeaderboard();
}
