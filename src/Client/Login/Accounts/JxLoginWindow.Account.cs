namespace Fernreach.Client.Login.Accounts;

// Logging an account in at the login server, and registering one.
public sealed partial class JxLoginWindow
{
    private const int MaxUserNameLength = 18;
    private const int MaxPasswordLength = 16;

    [Bound]
    private SceneObject m_loginPanel = null!;

    [Bound]
    private SceneObject m_loginConfirmBtn = null!;

    [Bound]
    private SceneObject m_loginRegBtn = null!;

    [Bound]
    private TextInput m_loginUserNameInput = null!;

    [Bound]
    private TextInput m_loginPasswordInput = null!;

    [Bound]
    private SceneObject m_registerPanel = null!;

    [Bound]
    private SceneObject m_registerConfirmBtn = null!;

    [Bound]
    private SceneObject m_registerBackBtn = null!;

    [Bound]
    private TextInput m_registerUserNameInput = null!;

    [Bound]
    private TextInput m_registerPasswordInput = null!;

    [Bound]
    private TextInput m_registerConfirmPwInput = null!;

    // Where the credentials of the login in flight came from.
    private bool isRegister;
    private bool isQuickPlay;

    private static bool NeedsSdkLogin => Config.IsUse3rdUserSystem() && !JxAndroidSdkMgr.IsLogined();

    public void LoginAccountProc()
    {
        m_staIsFirstLogin = false;
        if (!Config.IsUse3rdUserSystem())
            m_loginPanel.SetActive(true);
        else if (Device.Platform == DevicePlatform.Android)
            (JxAndroidSdkMgr.IsLogined() ? LoginLoginServerReq : (Action)OpenLoginPanel)();
        else if (Device.Platform == DevicePlatform.IPhone)
            (JxIosSdkMgr.IsLogined() ? LoginLoginServerReq : (Action)JxIosSdkMgr.SdkLogin)();
    }

    public void OpenLoginPanel()
    {
        if (JxAndroidSdkMgr.IsLogined())
        {
            if (Config.GetID() is not (PlatformID.E_YING_YONG_BAO or PlatformID.E_SOU_GOU))
                return;
            m_buttonPanel.SetActive(true);
            LoginLoginServerReq();
        }
        else if (!Config.IsUse3rdUserSystem())
            m_loginPanel.SetActive(true);
        else if (Config.GetID() != PlatformID.E_YING_YONG_BAO)
            JxAndroidSdkMgr.SdkLogin();
    }

    private static void AskLoginServer(ProtocolId id, object request, bool waits = true) =>
        HttpMgr.HttpCmdRequest(Config.GetLoginUrl(), id, request, waits);

    private static void DoQuickReg() =>
        AskLoginServer(
            ProtocolId.E_QUICK_REGISTER_10010,
            FromThisDevice(new AutoRegisterWCS { platform = Config.GetName() })
        );

    private void Login3rdPartySucc()
    {
        m_serverSelectPanel.HidePanel();
        m_buttonPanel.SetActive(true);
        LoginLoginServerReq();
    }

    private void LoginLoginServerReq()
    {
        var request = FromThisDevice(new LoginWCS { systemInfo = JxSystemInfo.GetInfo() });
        ChannelCredentials.Fill(request, Config.GetName(), m_loginUserNameInput.Text, m_loginPasswordInput.Text);
        if (Config.IsUse3rdUserSystem() && !request.ext.Contains("&subPt"))
            request.ext += "&subPt=" + request.subPlatform;
        request.ext += "&adult=" + JxSdkMgr.m_staAdultState;
        Log.Info(
            $"Logging in at {Config.GetLoginUrl()}, version {request.version}, "
                + $"platform {request.platform}, channel {request.subPlatform}."
        );
        AskLoginServer(ProtocolId.E_LOGIN_LOGIN_SERVER_10002, request);
    }

    private void LoginPanelConfirm()
    {
        (isRegister, isQuickPlay) = (false, false);
        if (m_loginUserNameInput.Text.Length == 0)
            JxPopupWindow.ShowText("REGISTER_ERROR_1");
        else
            ReplaceAccount(m_loginUserNameInput.Text, LoginLoginServerReq);
    }

    private void OnQuickRegisterEvent() => ReplaceAccount(null, DoQuickReg);

    /// <summary>Asks first if the player might lose the remembered account when another is stored in its place.</summary>
    /// <param name="name">The account that the player has typed; null for a new quick account.</param>
    private void ReplaceAccount(string? name, Callback replace)
    {
        var stored = JxUserAccount.SharedInstance.GetAccountId();
        // "Continue" would read as going on with that very account.
        var deed = Localization.Get(name is null ? "LOGIN_NEW_ACCOUNT" : "LOGIN_REPLACE");
        if (WarningBeforeReplacing(stored, name) is { } key)
            JxQueryWindow.ShowQueryWindow(deed, Localization.Format(key, stored), deed, "", replace, KeepStoredAccount);
        else
            replace();
    }

    private static string? WarningBeforeReplacing(string stored, string? name)
    {
        if (stored.Length == 0 || stored.Equals(name, StringComparison.OrdinalIgnoreCase))
            return null;
        if (JxUserAccount.SharedInstance.IsFromElsewhere)
            return name is null ? "QUICK_REG_ELSEWHERE" : null;
        // Nobody knows the password of a quick account, and that of another may be forgotten.
        return JxUserAccount.SharedInstance.IsQuickRegistered(stored) ? "QUICK_REG_TIP_03"
            : name is null ? "QUICK_REG_REMEMBERED"
            : null;
    }

    private void KeepStoredAccount()
    {
        FillInStoredAccount();
        RegisterBackBtnEvent();
    }

    private void FillInStoredAccount()
    {
        m_loginUserNameInput.Text = JxUserAccount.SharedInstance.GetAccountId();
        m_loginPasswordInput.Text = JxUserAccount.SharedInstance.GetPassword();
    }

    private void EnterRegisterPanel()
    {
        m_loginPanel.SetActive(false);
        m_registerPanel.SetActive(true);
    }

    private void RegisterBackBtnEvent()
    {
        m_registerUserNameInput.Text = m_registerPasswordInput.Text = m_registerConfirmPwInput.Text = "";
        m_loginPanel.SetActive(true);
        m_registerPanel.SetActive(false);
    }

    private void RegisterConfirmBtnEvent()
    {
        var (name, password, confirmation) = (
            m_registerUserNameInput.Text,
            m_registerPasswordInput.Text,
            m_registerConfirmPwInput.Text
        );
        if (name.Length > MaxUserNameLength)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_99", MaxUserNameLength);
        else if (Math.Max(m_registerPasswordInput.Length, m_registerConfirmPwInput.Length) > MaxPasswordLength)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_100", MaxPasswordLength);
        else if (password != confirmation)
            JxPopupWindow.ShowText("REGISTER_PASSWORDS_DIFFER");
        else
            ReplaceAccount(name, () => Register(name, confirmation));
    }

    private void Register(string name, string password)
    {
        AskLoginServer(
            ProtocolId.E_REGISTER_ACCOUNT_10007,
            FromThisDevice(
                new RegisterCS
                {
                    account = name,
                    password = password,
                    platform = Config.GetName(),
                }
            )
        );
        isRegister = true;
    }

    private void StoreCredentials()
    {
        if (isQuickPlay && !isRegister)
            return;
        var (name, password) = isRegister
            ? (m_registerUserNameInput, m_registerConfirmPwInput)
            : (m_loginUserNameInput, m_loginPasswordInput);
        JxUserAccount.SharedInstance.SetAccountId(name.Text);
        JxUserAccount.SharedInstance.SetPassword(password.Text);
    }

    private static T FromThisDevice<T>(T request)
        where T : IDeviceReport
    {
        request.version = JxAppManager.CST_GAME_VERSION;
        request.subPlatform = JxPlatformDataMgr.GetSubPlatform();
        request.games = JxPlatformDataMgr.GetOsName();
        request.adPlatform = Config.GetAdPlatform();
        request.adSubPlatform = Config.GetAdSubPlatform();
        request.adVersion = Config.GetAdVersion();
        request.idfa = JxSdkMgr.GetIdfa();
        request.imei = JxSdkMgr.GetImei();
        return request;
    }
}
