namespace Zelko;

/// <summary>Downloads and holds the operator's configuration, which answers with empty defaults until a document has been read.</summary>
public sealed partial class iServerVerify : Component, IDisposable
{
    enum kPingState { None, Delay, Pinging, Success, Fail }

    CServerConfigInfo m_ServerConfigInfo = new();
    Action? m_OnSuccess;
    Action? m_OnFailed;
    Action? m_OnNetError;
    kPingState m_PingState;
    float m_fTimeOut;

    /// <summary>The real time at which the delay or the wait for the reply ends.</summary>
    float m_fDeadline;

    WebRequest? m_www;

    /// <summary>The version that a document must have.</summary>
    public string Version { get; set; } = "1.0.1";

    /// <summary>The last document was whole, but meant for another version of the game.</summary>
    public bool IsOtherVersion { get; private set; }

    /// <summary>The last attempt has met a server without a certificate that this system trusts.</summary>
    public bool IsUntrusted { get; private set; }

    public static iServerVerify GetInstance() => Singles.OnNode<iServerVerify>("_ServerVerify");

    protected override void OnFrame()
    {
        switch (m_PingState)
        {
            case kPingState.Delay when Clock.Real >= m_fDeadline: Connect(); break;
            case kPingState.Pinging when m_www!.IsDone: ReadReply(m_www); break;
            case kPingState.Pinging when Clock.Real >= m_fDeadline: Fail("test ping time out ", m_OnNetError); break;
        }
    }

    public CServerConfigInfo GetServerConfigInfo() => m_ServerConfigInfo;

    public bool IsSuccess() => m_PingState == kPingState.Success;

    public bool IsFailed() => m_PingState == kPingState.Fail;

    /// <summary>Starts an attempt, in place of any earlier one. It ends in exactly one of the callbacks.</summary>
    public void ConnectServer(string sVersion, Action? onsuccess, Action? onfailed, Action? onneterror, float timeout, float delaytime = 0)
    {
        (Version, m_OnSuccess, m_OnFailed, m_OnNetError, m_fTimeOut) = (sVersion, onsuccess, onfailed, onneterror, timeout);
        IsOtherVersion = IsUntrusted = false;
        m_PingState = kPingState.Delay;
        m_fDeadline = Clock.Real + delaytime;
        if (delaytime <= 0)
            Connect();
    }

    /// <summary>Gives up a running attempt; no callback follows.</summary>
    public void Cancel() => End(kPingState.None);

    /// <summary>Gives up a running attempt and all that the server has said, as for a game without one.</summary>
    public void Forget()
    {
        Cancel();
        m_ServerConfigInfo = new();
    }

    /// <summary>Takes over a document in the stored form; false, and the record stays, unless it is whole and of our version.</summary>
    public bool LoadServerData(string input)
    {
        Log.Info($"LoadServerData {input.Length} characters");
        var trial = new CServerConfigInfo { IsTrial = true };
        if (ServerDocument.Read(input, trial.LoadData) is not { } document)
            return false;

        IsOtherVersion = trial.m_sVersion != Version;
        if (IsOtherVersion)
        {
            Log.Warning($"version error {trial.m_sVersion}");
            return false;
        }

        m_ServerConfigInfo.Clear();
        iMacroDefine.ForgetCoopFactors();
        m_ServerConfigInfo.LoadData(document);
        return true;
    }

    public static void TransformXML2TXT(string srcpath, string dstpath, string key) =>
        iGameCGAdvert.TransformXML2TXT(srcpath, dstpath, key);

    public void Dispose() => m_www?.Dispose();

    void Connect()
    {
        End(kPingState.Pinging);
        string url = iMacroDefine.CompanyAccountURL + ServerFiles.Configuration;
        Log.Info($"fetch the server's configuration {url}");
        m_www = WebRequest.GetFresh(url);
        m_fDeadline = Clock.Real + m_fTimeOut;
    }

    void ReadReply(WebRequest reply)
    {
        IsUntrusted = reply.IsUntrusted;
        if (reply.Error is { } error)
            Fail($"net error {error}", m_OnNetError);
        else if (reply.Bytes.Length == 0)
            Fail("text is not exist ", m_OnFailed);
        else if (!LoadServerData(reply.Text))
            Fail("the server's configuration is refused", m_OnFailed);
        else
            Succeed();
    }

    void Succeed()
    {
        Log.Info("serverconfig successed ");
        End(kPingState.Success);
        m_OnSuccess?.Invoke();
    }

    void Fail(string reason, Action? callback)
    {
        Log.Warning(reason);
        End(kPingState.Fail);
        callback?.Invoke();
    }

    void End(kPingState next)
    {
        m_www?.Dispose();
        m_www = null;
        m_PingState = next;
    }
}
