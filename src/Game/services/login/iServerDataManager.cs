using System.Text.Json;

namespace Zelko;

/// <summary>Loads and stores the player's profile. Each load brings a new "rand", without which the server stores nothing.</summary>
public sealed class iServerDataManager : ServerService
{
    const string NeverLoaded = "000";

    readonly Dictionary<string, string> m_dictRandom = [];
    string m_sFetchedUser = "";
    Action<string>? m_OnSuccessFetch;
    Action? m_OnSuccessUpload;
    Action<string>? m_OnFailed;

    public static iServerDataManager GetInstance() => Singles.OnNode<iServerDataManager>("_ServerDataManager");

    public void SetUserRandom(string userId, string rand) => m_dictRandom[userId] = rand;

    public string GetUserRandom(string userId) => m_dictRandom.GetValueOrDefault(userId, NeverLoaded);

    /// <summary>The success callback gets the profile's data, empty when there is none; the failure callback gets a code.</summary>
    public void SendFetchSaveData(string userId, Action<string>? onSuccess, Action<string>? onFailed)
    {
        (m_sFetchedUser, m_OnSuccessFetch, m_OnFailed) = (userId, onSuccess, onFailed);
        Send(WithQuery("userHandler.loadProfile", new { userId }), "nodata", nameof(OnFetchSaveDataResult));
    }

    public void SendUploadSaveData(string userId, string body, Action? onSuccess, Action<string>? onFailed)
    {
        (m_OnSuccessUpload, m_OnFailed) = (onSuccess, onFailed);
        Send(WithQuery("userHandler.saveProfile", new { userId, rand = GetUserRandom(userId) }), body, nameof(OnUploadSaveDataResult));
    }

    public void OnFetchSaveDataResult(int taskId, int result, string server, string action, string response, string? param)
    {
        Log.Info($"OnFetchSaveDataResult {result} {response.Length} characters");
        var reply = JsonReply.Parse(response);
        if (reply.Code != JsonReply.Success || !reply["profile"].Exists
            || (reply["userId"].Text, reply["rand"].Text) is not ({ } id, { } rand) || id != m_sFetchedUser)
        {
            Fail(result, reply);
            return;
        }

        SetUserRandom(id, rand);
        m_OnSuccessFetch?.Invoke(reply["profile"]["data"].Text ?? "");
    }

    public void OnUploadSaveDataResult(int taskId, int result, string server, string action, string response, string? param)
    {
        var reply = JsonReply.Parse(response);
        Log.Info($"OnUploadSaveDataResult {result} {reply.Code}");
        if (reply.Code == JsonReply.Success)
            m_OnSuccessUpload?.Invoke();
        else
            Fail(result, reply);
    }

    static string WithQuery(string route, object query) => $"{route}&json={Uri.EscapeDataString(JsonSerializer.Serialize(query))}";

    void Fail(int result, JsonReply reply) => m_OnFailed?.Invoke(result == kHttpResult.Received ? reply.Code : TransportFailure);
}
