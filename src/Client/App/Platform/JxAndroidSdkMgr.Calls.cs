/*
 * Passes the game's requests to the attached platform by method name. Everything goes through
 * Call, which yields null when no platform is attached; Ask adds the fallback for texts, and the
 * other getters test the type of the result themselves. The quoted names must match the platform's
 * methods exactly, because an unknown one raises MissingMethodException and nothing here catches
 * it.
 */
namespace Fernreach.Client.App.Platform;

public partial class JxAndroidSdkMgr
{
    /// <summary>Stands for every id and token while no platform is attached.</summary>
    private const string Placeholder = "100001";

    /// <summary>The platform's side. Without one, calls do nothing and getters answer with placeholders.</summary>
    public static IPlatformActivity? currentActivity { get; set; }

    public static void SdkInit() => Call("Init", JxAppManager.CST_GAME_VERSION);

    public static void SdkLogin(string userName = "", string password = "") => Call("Login", userName, password);

    public static void SdkLogout()
    {
        m_haveLogined = false;
        // The platform is tested here, although Call does so too, because the submission reads and
        // logs the player before it gets to Call. It has to come before Logout, so that the data
        // goes out ahead of the sign-off.
        if (currentActivity != null && Config.IsSubmitDataWhenLogout())
            SdkSubmitExtendDataWhenLogout();
        Call("Logout");
    }

    public static void SdkSetAccessToken(string accessToken)
    {
        // The token is kept in any case; the configuration decides only whether the platform hears
        // of it.
        m_staAccessToken = accessToken;
        if (Config.IsSetAccessToken())
            Call("AccessToken", accessToken);
    }

    public static void SdkLoginInfo(string account, string ext)
    {
        if (Device.Platform == DevicePlatform.Android)
            Call("setLoginInfo", account, ext);
    }

    public static void SubmitEvent(string eventName, string eventParam) =>
        Call("SdkSubmitEvent", SdkFuncSubmitEvent.Create(eventName, eventParam));

    public static void SdkSubmitExtendData()
    {
        var player = JxPlayer.sharedInstance;
        // No server may be selected yet, in which case the log line has blanks for its name and
        // zone.
        var server = JxLoginWindow.m_currSelectedServerInfo;
        Log.Info(
            $"The platform hears of {player.GetName()}, player {player.GetId()}, level {player.GetLv()}, "
                + $"on {server?.srvName} in zone {server?.section}."
        );
        Call("SendPlayerExtendData", SdkFuncSubmitDataInfo.Create());
    }

    public static void SdkSubmitExtendDataWhenLogout() => SdkSubmitExtendData();

    /// <summary>
    /// Uses the same kind of record as SdkSubmitExtendData, with the crystals received added.
    /// </summary>
    public static void SdkOnPurchaseSucc(int recvCrystal) =>
        Call("OnPurchaseSucc", SdkFuncSubmitDataInfo.Create(recvCrystal));

    public static void SdkCreateRole() => Call("CreateRole", SdkFuncCreateRoleInfo.Create());

    public static void SdkRoleLevelUp() => Call("RoleLevelUp", SdkFuncRoleLvUpInfo.Create());

    public static void SdkEnterBBS() => Call("EnterBBS");

    public static void OpenUrl(string url) => Call("OpenUrl", url);

    public static string SdkGetUid() => Ask("GetUid");

    public static string SdkGetUserName() => Ask("GetUserName");

    public static string SdkGetGameKey() => Ask("GetGameKey");

    public static string SdkGetChannelId() => Ask("GetChannelId", JxPlatformInfo.DefaultChannel);

    public static string SdkGetSdkUid() => Ask("GetSdkUid");

    public static string SdkGetThirdPartyUid() => Ask("GetThirdPartyUid");

    public static string SdkGetToken() => Ask("GetToken");

    public static string SdkGetChargingAuthParam() => Ask("SdkGetChargingAuthParam");

    public static string SdkGetPayInfo() => Ask("GetPayInfo");

    public static string SdkGetImei() => Ask("GetImei");

    public static string SdkGetMacAddress() => Ask("GetMacAddress", "abc...");

    /// <summary>
    /// Unattached, this answers with the empty text, as the usual placeholder would pass for real
    /// data.
    /// </summary>
    public static string SdkGetPlatformData() => Ask("GetPlatformData", "");

    /// <summary>
    /// Only a boxed int counts; null or a result of another type, even a long, gives 0.
    /// </summary>
    public static int SdkGetSplashType() => Call("GetSplashType") as int? ?? 0;

    /// <summary>The bytes of a picture that the platform packages, by its name without extension.</summary>
    public static byte[]? SdkGetInnerAssetFile(string fileName) => Call("GetInnerAssetFile", fileName) as byte[];

    /// <summary>
    /// A null, empty or non-text answer leaves the caller's price standing, so with oldPrice "6.00"
    /// and an answer of "" the result is "6.00".
    /// </summary>
    public static string SdkGetProductPrice(int productId, string oldPrice) =>
        Call("GetProductPrice", productId) is string { Length: > 0 } price ? price : oldPrice;

    // The platform's method really has "Get" twice.
    public static string SdkGetCoverFileName() => AskPictureName("GetGetCoverFileName", "login");

    public static string SdkGetLoadingFileName() => AskPictureName("GetLoadingFileName", "loading");

    /// <summary>
    /// The name must contain the kind, case included. For "login", "login_summer" is taken, while
    /// "Login", "cover" or null give "login_bg".
    /// </summary>
    private static string AskPictureName(string method, string kind) =>
        Call(method) is string name && name.Contains(kind) ? name : kind + "_bg";

    /// <summary>
    /// The fallback is for a missing platform only. An attached one that answers null or something
    /// other than text gives the empty text, so callers can tell the two apart.
    /// </summary>
    private static string Ask(string method, string unattached = Placeholder) =>
        currentActivity == null ? unattached : Call(method) as string ?? "";

    /// <summary>
    /// Null can mean that no platform is attached or that the method returned nothing.
    /// </summary>
    private static object? Call(string method, params object[] arguments) => currentActivity?.Call(method, arguments);
}
