namespace Fernreach.Client.App.Platform;

/// <summary>The platform's account, payment and device services as features see them.</summary>
public static partial class JxSdkMgr
{
    public const string CST_EVENT_NAME_BROWSE_MALL = "EventBrowseMall";
    public const string CST_EVENT_NAME_GET_ACHIVEMENT = "EventGetAchivement";
    public const string CST_EVENT_NAME_PASS_LEVEL = "EventPassLevel";

    /// <summary>The age-verification state that the platform reported last.</summary>
    public static string m_staAdultState = "-1";

    private const float SecondsToPay = 60;
    private static float _orderedAt = float.NegativeInfinity;

    public static void Init() => JxAndroidSdkMgr.SdkInit();

    public static void Login() => JxAndroidSdkMgr.SdkLogin();

    public static void Logout() => JxAndroidSdkMgr.SdkLogout();

    [Unused]
    public static string GetUserId() => JxAndroidSdkMgr.SdkGetSdkUid();

    public static string GetToken() => JxAndroidSdkMgr.SdkGetToken();

    /// <summary>The player is in the middle of a purchase; a payment that settles later than that finds them elsewhere.</summary>
    public static bool IsBuying => Clock.RealTime - _orderedAt < SecondsToPay;

    public static string GetSubChannelId() => JxAndroidSdkMgr.SdkGetChannelId();

    /// <summary>Starts a purchase for real money; the goods arrive later as a push of the game server.</summary>
    public static void GetOrderId(int goodId, int price, string goodName, bool isFirstPay) =>
        GetOrderIdNow(goodId, price, goodName, isFirstPay, false);

    public static void GetOrderIdNow(int goodId, int price, string goodName, bool isFirstPay, bool is3rdPay)
    {
        _orderedAt = Clock.RealTime;
        JxAndroidSdkMgr.GetOrderId(goodId, price, goodName, isFirstPay);
    }

    public static void SubmitEvent(string eventName, string eventParam = "") =>
        JxAndroidSdkMgr.SubmitEvent(eventName, eventParam);

    public static void OnPurchaseSuccSubmit(int recvCrystal) => JxAndroidSdkMgr.SdkOnPurchaseSucc(recvCrystal);

    public static int GetSplashType() => JxAndroidSdkMgr.SdkGetSplashType();

    public static string GetCoverFileName() => JxAndroidSdkMgr.SdkGetCoverFileName();

    public static string GetLoadingFileName() => JxAndroidSdkMgr.SdkGetLoadingFileName();

    public static string GetPlatformData() => JxAndroidSdkMgr.SdkGetPlatformData();

    public static string GetImei() => JxAndroidSdkMgr.SdkGetImei();

    /// <summary>The advertising id, which on this platform is the device id.</summary>
    public static string GetIdfa() => GetImei();

    public static string GetProductPrice(int productId, string oldPrice) =>
        JxAndroidSdkMgr.SdkGetProductPrice(productId, oldPrice);
}
