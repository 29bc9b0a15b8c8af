/*
 * Brings the game from the creation of this object to the login scene. OnCreate publishes the
 * instance, hooks up the global message handler and reads the settings before it starts the
 * StartUp routine. That routine has three ways on: Android parses the platform's data and loads
 * the login scene itself, a configuration that asks for a check raises the cover and queries the
 * login server, and otherwise EnterLoginScene runs at once. After a query the routine is over, so
 * the cover stays until EnterLoginScene is called.
 */
namespace Fernreach.Client.App;

public partial class JxAppManager
{
    private const string RetryButtonPath = "Camera/RetryButton";
    private const float RetryButtonDelay = 5f;
    private const float StartUpPause = 0.1f;

    /// <summary>Covers the screen while the login server is asked which functions are switched off.</summary>
    public SceneObject? m_coverUIRoot;

    /// <summary>Ends the start-up where the platform hands nothing over, or the function switches have arrived.</summary>
    public void EnterLoginScene()
    {
        CallLater(SendDeviceActiveMsg, StartUpPause);
        // An answer within the five seconds of RetryButtonDelay would otherwise leave the retry
        // button still due to appear.
        CancelCall(ActiveRetryCheckingFuncSwitchBtn);
        Scene.Load(LoginSceneName);
    }

    protected override void OnCreate()
    {
        v_Instance = this;
        PlayerLoginTime = Clock.RealTime;
        this.WhileAlive.Add<RspMsgCntx>(JxMacro.CST_NETWORK_CMD_GLOBAL, GlobalNetworkProc);
        Object.KeepAcrossScenes();
        JxSystemInfo.GetInfo();
        SetUpScreen();
        ReadStoredSettings();
        StartRoutine(StartUp);
        TimerMgr.Init();
        Sprite.Created = SpriteVariants.Apply;

        // These two listen for their server messages from the start.
        JxHatchRedPointMgr.GetInstance();
        JxPetPotencyPropertyMgr.GetInstance();
    }

    private IEnumerator StartUp()
    {
        var config = JxPlatformDataMgr.SharedInstance;
        if (Device.Platform == DevicePlatform.Android)
        {
            yield return Wait.Seconds(StartUpPause);
            // Must come before the device message, which takes the login address, platform name
            // and advertising fields from this same configuration.
            config.ParseConfig(JxSdkMgr.GetPlatformData());
            SendDeviceActiveMsg();
            Scene.Load(LoginSceneName);
        }
        else if (config.IsCheckServerSwitchOnLaunch())
        {
            m_coverUIRoot?.SetActive(true);
            m_coverUIRoot?.Child(RetryButtonPath).OnClick(DoCheckingFuncSwitchReq);
            CallLater(ActiveRetryCheckingFuncSwitchBtn, RetryButtonDelay);
            yield return null;
            // Set before the request goes out, so that it already holds when the answer comes.
            m_isCheckingFunctionSwitch = true;
            DoCheckingFuncSwitchReq();
        }
        else
            EnterLoginScene();
    }

    private static void DoCheckingFuncSwitchReq() =>
        HttpMgr.HttpCmdRequest(
            JxPlatformDataMgr.SharedInstance.GetLoginUrl(),
            ProtocolId.E_GET_SERVER_FUNC_SWITCH_10009,
            new CheckShieldSysWCS { version = CST_GAME_VERSION, subPlatform = JxSdkMgr.GetSubChannelId() },
            true
        );

    /// <summary>
    /// Runs seconds after it was scheduled, when the cover may be gone; OrNull then turns the call
    /// into nothing.
    /// </summary>
    private void ActiveRetryCheckingFuncSwitchBtn() => m_coverUIRoot.OrNull()?.Child(RetryButtonPath).SetActive(true);

    /// <summary>Registers the device with the login server, at every start until that has been accepted once.</summary>
    private void SendDeviceActiveMsg()
    {
        if (Preferences.GetInt(JxPerferKeys.DeviceActive) != 0)
            return;
        var config = JxPlatformDataMgr.SharedInstance;
        // The clock is read once because the same ticks go into both regTime and the hash; a
        // second reading would make the two disagree.
        var (sys, regTime) = (JxSystemInfo.GetInfo(), Clock.Now.Ticks);
        var request = new RegisterDeviceWCS
        {
            platform = config.GetName(),
            regTime = regTime,
            sys = sys,
            md5 = JxUtils.GetMD5(sys + regTime + SharedSettings.RegistrationSalt),
            subPlatform = JxSdkMgr.GetSubChannelId(),
            games = JxPlatformDataMgr.GetOsName(),
            adPlatform = config.GetAdPlatform(),
            adSubPlatform = config.GetAdSubPlatform(),
            adVersion = config.GetAdVersion(),
            idfa = JxSdkMgr.GetIdfa(),
            imei = JxSdkMgr.GetImei(),
        };
        HttpMgr.HttpCmdRequest(config.GetLoginUrl(), ProtocolId.E_DEVICE_ACTIVE_21000, request, false);
    }
}
