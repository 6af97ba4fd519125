using System.Text.Json;

namespace Zelko;

// Keeping the server's copy up to date. One upload is in flight at a time, so that an older one cannot overtake.
public sealed partial class iServerSaveData
{
    public enum kStateUpload { None, Upload, Success, Failed }

    /// <summary>The server's code for an account that its operator is working on.</summary>
    public const string UnderMaintenance = "gmOperating";

    const string LoggedInElsewhere = "invalidRand";
    const string OutageText = "Connection error. Please re-login.";
    const float m_fCheckUploadTime = 60;
    const int m_nUploadFailedMax = 3;

    /// <summary>Between the tries, so that a server which is only restarted is back for the last one.</summary>
    const float RetryPause = 3;

    /// <summary>How long the game may stand still for the server, which answers sooner if it is there at all.</summary>
    static readonly TimeSpan LastMoment = TimeSpan.FromSeconds(1);

    public kStateUpload m_StateUpload;

    /// <summary>The save has changed since it was last uploaded.</summary>
    public bool m_bNeedNextUpload;

    /// <summary>Null while nothing may be uploaded.</summary>
    Func<string>? m_OnPackData;

    /// <summary>The pack that the server is known to hold.</summary>
    string m_sConfirmedData = "";

    bool m_bNeedUpload;
    float m_fCheckUploadTimeCount;

    /// <summary>The real time at which an upload that has failed is tried again.</summary>
    float m_fRetryTime = float.PositiveInfinity;
    int m_nUploadFailedCur;

    /// <summary>The player knows that the server cannot be reached, and hears no more of it until it has been back.</summary>
    bool m_bOutageKnown;

    static iServerDataManager Profiles => iServerDataManager.GetInstance();

    public bool IsUploadSuccess() => m_StateUpload == kStateUpload.Success;

    public bool IsUploadFailed() => m_StateUpload == kStateUpload.Failed;

    /// <summary>Switches the upload every minute on or off.</summary>
    public void SetActive(bool bActive) => m_bNeedUpload = bActive;

    /// <summary>Asks for an upload in the next frame, or after the one in flight. "Immidately" is "immediately".</summary>
    public void UploadImmidately() => m_bNeedNextUpload = true;

    /// <summary>Sends one pack, if the operation gives one.</summary>
    public void Upload(Action? onSuccess, Action<string>? onFailed, Func<string>? pack)
    {
        m_fCheckUploadTimeCount = 0;
        if (pack?.Invoke() is not { Length: > 0 } data)
            return;
        if (data.Length > ServerFiles.LargestSave)
        {
            // No new login would change that, so the player is not sent to one.
            Log.Warning("the save is too large for the server, which keeps the last smaller one");
            return;
        }

        // First, because after a crash the server must not hold what the file here knows nothing of.
        if (Save.IsStepUnsaved)
            Save.Save();
        m_StateUpload = kStateUpload.Upload;
        Profiles.SendUploadSaveData(CurDeviceId, JsonSerializer.Serialize(new { data }), Succeed, Fail);

        void Succeed()
        {
            Log.Info("upload success");
            (m_StateUpload, m_sConfirmedData) = (kStateUpload.Success, data);
            onSuccess?.Invoke();
        }

        void Fail(string code)
        {
            Log.Warning($"upload failed: {code}");
            m_StateUpload = kStateUpload.Failed;
            onFailed?.Invoke(code);
        }
    }

    /// <summary>Gives up what is in flight and forgets the login.</summary>
    public void Stop()
    {
        iServerLogin.GetInstance().Cancel();
        Profiles.Cancel();
        (m_State, m_StateUpload, m_OnPackData) = (kState.None, kStateUpload.None, null);
        (m_bNeedUpload, m_bOutageKnown, m_nUploadFailedCur, m_fRetryTime) = (false, false, 0, float.PositiveInfinity);
        CurDeviceId = CurGameCenterId = iMacroDefine.ServerUrl_CoopData = "";
        m_sWaitingError = null;
    }

    /// <summary>The player has been told of the server's loss by other means, and needs no second message.</summary>
    public void OnOutageTold()
    {
        m_bOutageKnown = true;
        WithdrawOutageText();
    }

    void WithdrawOutageText()
    {
        if (m_sWaitingError == OutageText)
            m_sWaitingError = null;
    }

    void StepUploads(float deltaTime)
    {
        if (m_bNeedUpload)
            m_fCheckUploadTimeCount += deltaTime;
        bool isDue = m_bNeedNextUpload || Clock.Real >= m_fRetryTime
            || (IsBackgroundUpload && m_fCheckUploadTimeCount >= m_fCheckUploadTime);
        if (!isDue || m_OnPackData == null || m_StateUpload == kStateUpload.Upload)
            return;

        (m_bNeedNextUpload, m_fRetryTime) = (false, float.PositiveInfinity);
        Upload(OnUploadSuccess, OnUploadFailed, m_OnPackData);
    }

    void OnUploadSuccess()
    {
        (m_nUploadFailedCur, m_bOutageKnown) = (0, false);
        WithdrawOutageText();
    }

    void OnUploadFailed(string code)
    {
        switch (code)
        {
            case UnderMaintenance: EndUploads("Your account is under maintenance. Please try again later."); break;
            case LoggedInElsewhere: EndUploads("This account was logged in elsewhere. Please re-login."); break;
            default: CountFailure(); break;
        }
    }

    void EndUploads(string reason) => (m_OnPackData, m_sWaitingError) = (null, reason);

    // A login outlasts a restart of the server, so in an outage each change and each minute still gets one try.
    void CountFailure()
    {
        if (m_bOutageKnown)
            return;

        if (++m_nUploadFailedCur < m_nUploadFailedMax)
            m_fRetryTime = Clock.Real + RetryPause;
        else
            (m_bOutageKnown, m_sWaitingError) = (true, OutageText);
    }

    /// <summary>The game stands still until the answer, so that the player does nothing meanwhile that would cross it.</summary>
    void AskOnceMore()
    {
        UploadImmidately();
        StepUploads(0);
        HttpClient.Instance.Drain(LastMoment);
    }

    /// <summary>No frame follows, so what was won in the last minute gets a moment to reach the server.</summary>
    void UploadBeforeQuitting()
    {
        if (m_OnPackData == null)
            return;

        if (m_StateUpload == kStateUpload.Upload)
            HttpClient.Instance.Drain(LastMoment);
        if (m_StateUpload != kStateUpload.Upload)
        {
            if (m_OnPackData?.Invoke() != m_sConfirmedData)
                Upload(null, null, m_OnPackData);
            HttpClient.Instance.Drain(LastMoment);
        }
    }
}
