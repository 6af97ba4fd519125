/*
 * Polls the keyboard each frame in developer mode and runs an online test for the key pressed.
 * Account keys go through LogInAs, whose outcome comes back to OnLoginSuccess or OnLoginFailed. T
 * and K send a request through Enter, and K goes on from each reply to the next fake player. M and
 * N change the saved experience and, like K, publish the result through Upload, with a card that
 * OwnCard has filled.
 */
namespace Zelko;

/// <summary>Hot keys for trying the online services: test accounts, a full ranking, more or less experience.</summary>
public sealed class iWindowAccount : Component
{
    const int FakePlayers = 200;
    const int FakePower = 1000;
    const int FakeBalance = 100;
    /// <summary>
    /// Player number n gets this plus n, so number 1 has 1001 and number 200 has 1200, and no two
    /// fake players tie on experience.
    /// </summary>
    const int FakeLeastExp = 1000;
    const int ExpStep = 100;

    /// <summary>Each key logs in with the account of the same index.</summary>
    public Key[] m_arrKeyCode = [];

    /// <summary>
    /// An account past the end of m_arrKeyCode has no key, yet is still added as a friend after a
    /// login.
    /// </summary>
    public string[] m_arrAccount = [];

    static iGameData m_GameData => iGameApp.GetInstance().m_GameData;
    static iDataCenter m_DataCenter => m_GameData.m_DataCenter;
    static CGameNetManager Net => CGameNetManager.GetInstance();
    static VUIDataServer Title => VUIDataServer.Instance();

    protected override void OnFrame()
    {
        if (!Developer.Mode)
            return;

        foreach (var (key, account) in m_arrKeyCode.Zip(m_arrAccount))
            if (Input.Down(key))
                LogInAs(account);
        // Does nothing until an account server is chosen; the reply is only logged.
        if (Input.Down(Key.T) && AccountServer.IsChosen)
            Enter(iMacroDefine.CompanyAccountURL + ServerFiles.GameApi, BuildSettings.RequestKey, MyUtils.GetUUID(), OnSuccess);
        if (Input.Down(Key.K))
            AddFakePlayer(1);
        if (Input.Down(Key.M))
            ChangeExp(ExpStep);
        if (Input.Down(Key.N))
            ChangeExp(-ExpStep);
        if (Input.Down(Key.C))
            CheckConfig();
    }

    /// <summary>Names each monster of a wave that the monsters' table lacks.</summary>
    public void CheckConfig()
    {
        Log.Info("CheckConfig");
        foreach (var wave in m_GameData.m_MGCenter.GetData().Values)
            foreach (var monster in wave.m_ltWaveMobInfo.Where(monster => m_GameData.m_MobCenter.Get(monster.nID) == null))
                Log.Warning($"{wave.nID}'s mob {monster.nID} is not exist");
    }

    public void OnSuccess(string response)
    {
        Log.Info("OnSuccess ");
        Log.Info($"answer: {response}");
    }

    /// <summary>
    /// A failed request also ends the chain of fake players, since the next one is asked for only
    /// in the reply handler.
    /// </summary>
    public void OnFailed(int result) => Log.Info($"OnFailed {result}");

    /// <summary>Makes the test accounts friends of each other. The login itself has shown the notice and reported itself.</summary>
    public void OnLoginSuccess()
    {
        iGameApp.GetInstance().m_GameState.m_bNeedAutoSaleUI = true;
        foreach (string account in m_arrAccount.Where(account => account != MyUtils.g_sWindowsAccount))
            m_DataCenter.AddFriend(account);
        Log.Info($"{iLoginManager.GetInstance().StatusText}: {iServerSaveData.GetInstance().GetDeviceInfoDesc()}");
        Title.OnLoginSuccess();
    }

    public void OnLoginFailed(iLoginManager.kFailedType type) => Title.OnLoginFailed(type);

    public void OnLoginNetError() => Title.OnLoginNetError();

    public void OnLoginFailedOnOK() => Title.OnLoginFailedOnOK();

    void LogInAs(string account)
    {
        // Set before the login starts, because OnLoginSuccess leaves this account out when it adds
        // the others as friends.
        MyUtils.g_sWindowsAccount = account;
        iLoginManager.GetInstance().StartApp(OnLoginSuccess, OnLoginFailed);
    }

    void Enter(string url, string? key, string deviceId, Action<string> onReply)
    {
        string body = iServerLogin.EnterBody(iLoginManager.GameName, iMacroDefine.sGameVersion, deviceId, facebookId: "", gamecenterId: "");
        iServerHttp.SendRequest(url, HttpClient.UsualTimeOut, key, iServerLogin.EnterAction, body, onReply, OnFailed);
    }

    /// <summary>The server takes a score only from the owner of its id, so each fake player enters first, and the next after it.</summary>
    void AddFakePlayer(int number) => Enter(iMacroDefine.ServerUrl_CoopData, key: null, $"TA_WIN_{number}", reply =>
    {
        // The card needs the id that the server gave back, not the name that was sent; a reply
        // without one ends the chain here.
        if (JsonReply.Parse(reply)["user"]["deviceId"].Text is not { } id)
            return;

        // Starting from the player's own card fills what is not overwritten below, such as the
        // title and m_NCPack.
        var card = OwnCard();
        (card.m_sID, card.m_sNickName) = (id, $"TA_WIN_{number}");
        (card.m_nCombatPower, card.m_nHunterLvl, card.m_nGold, card.m_nCrystal) = (FakePower, number, FakeBalance, FakeBalance);
        // Number 3, for example, gets 1003 experience and 4 applause, and number 1 gets no
        // applause.
        Upload(card, FakePower, FakeLeastExp + number, applause: 2 * (number - 1));
        if (number < FakePlayers)
            AddFakePlayer(number + 1);
    });

    static void ChangeExp(int change)
    {
        Log.Info($"experience of {iServerSaveData.GetInstance().CurDeviceId} {(change > 0 ? '+' : '-')} {Math.Abs(change)}");
        // The total changes before the card is made, so that card and ranking are both built from
        // the new state.
        m_DataCenter.HunterExpTotal += change;
        Upload(OwnCard(), m_DataCenter.CombatPower, m_DataCenter.HunterExpTotal, m_DataCenter.BeAdmire);
    }

    static CNameCardInfo OwnCard()
    {
        var card = new CNameCardInfo();
        m_DataCenter.GenerateNameCard(card);
        return card;
    }

    /// <summary>
    /// Sends the ranking entry and the name card under the same id. Experience and applause come
    /// beside the card, so that a fake player can have invented ones.
    /// </summary>
    static void Upload(CNameCardInfo card, int power, int exp, int applause)
    {
        Net.UploadRankData(card.m_sID, card.m_sNickName, power, exp, card.m_nHunterLvl, card.m_nGold, card.m_nCrystal, applause);
        Net.UploadNameCard(card.m_sID, card.m_sNickName, card.m_nTitle, card.m_NCPack);
    }
}
