/*
 * Pairs one request type with one answer type for the nickname screen; both carry a value of the
 * same enum, which tells the receiver which of the other fields matter.
 */
namespace Zelko;

// The requests and answers of the entry of a nickname.
public static partial class VUIEvent
{
    public enum SceneCoopInputNameEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_HelpClick = 2,
        VUIEvent_InputName = 3,
        VUIEvent_Continue = 4,  // str: the nickname
        VUIEvent_Back = 5,
    }

    public sealed record SendEvent_SceneCoopInputName(SceneCoopInputNameEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneCoopInputNameEventType>(name, wparam, lparam)
    {
        public readonly string str = "";

        /// <summary>
        /// The primary constructor runs first, so wparam and lparam stay 0 and only str is
        /// replaced.
        /// </summary>
        public SendEvent_SceneCoopInputName(SceneCoopInputNameEventType name, string text) : this(name) => str = text;

        public string GetStr() => str;
    }

    public sealed class BackEvent_SceneCoopInputName(SceneCoopInputNameEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneCoopInputNameEventType>(name, success, wparam, lparam)
    {
        /// <summary>
        /// An answer with a payload still counts as unsuccessful unless success is passed.
        /// </summary>
        public BackEvent_SceneCoopInputName(SceneCoopInputNameEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;
    }
}
