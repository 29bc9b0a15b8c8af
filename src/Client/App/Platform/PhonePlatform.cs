using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Client.App.Platform;

/// <summary>
/// Stands in for the phone and its distribution channel: an account tied to this installation, the channel's
/// configuration, packaged pictures, payments in which no money moves, and the question before leaving.
/// </summary>
public sealed class PhonePlatform(string serverUrl, string settings) : IPlatformActivity
{
    private const string DeviceIdPreference = "Platform.DeviceId";
    public const string PackagePreference = "Platform.Package";
    private const string AdultState = "1";
    private const string OrdinaryResources = "1";
    private const string AccountEntry = "Platform.Account";

    private readonly PlatformPayments _payments = new(serverUrl);
    private bool _isLoggedIn;

    private static string DeviceId
    {
        get
        {
            if (!Preferences.Has(DeviceIdPreference))
                Preferences.SetString(DeviceIdPreference, RandomNumberGenerator.GetHexString(32, lowercase: true));
            return Preferences.GetString(DeviceIdPreference);
        }
    }

    /// <summary>What the platform's account is made from. Whoever has it can log in, so it is kept with the credentials.</summary>
    private string AccountSecret => field ??= ReadAccountSecret();

    /// <summary>The setting "resVersionType = 0" makes this the build under a store's review.</summary>
    private string ResVersionType =>
        Localization.Parse(Encoding.UTF8.GetBytes(settings)).GetValueOrDefault("resVersionType", OrdinaryResources);

    public object? Call(string method, params object[] arguments) =>
        method switch
        {
            "GetPlatformData" =>
                $"name = {JxPlatformInfo.DefaultChannel}\nid = {(int)PlatformID.E_FERNREACH}\n3rdUserSystem = false\n"
                    + $"showCustomServer = true\nsetAccessToken = false\nsubmitDataWhenLogout = false\ndomain = {serverUrl}\n{settings}",
            "GetChannelId" or "GetSubPlatform" or "GetGameKey" or "GetPayInfo" => JxPlatformInfo.DefaultChannel,
            "GetImei" => Derived("imei", 15),
            "GetMacAddress" => Derived("mac", 12),
            "GetUid" or "GetSdkUid" or "GetThirdPartyUid" or "GetUserName" => Derived("user", 12, AccountSecret),
            "GetToken" => Derived("token", 32, AccountSecret),
            "GetInnerAssetFile" => ReadPicture((string)arguments[0]),
            "GetGetCoverFileName" => "login_bg",
            "GetLoadingFileName" => "loading_bg",
            "GetSplashType" => 0,
            "SdkIsLikeIphoneX" => false,

            // The channel has no prices of its own.
            "GetProductPrice" => "",
            "SdkGetChargingAuthParam" => _payments.LastReceipt?.ToAuthParam(),
            "GetRecordOrderInfo" => _payments.NextUnconfirmed(),
            _ => Run(method, arguments),
        };

    /// <summary>Calls the game back as a phone does: by name, and never inside the call that caused it.</summary>
    internal static void Notify(string callback, string argument) =>
        GameLoop.Post(() => Scene.Find(JxAndroidSdkMgr.ObjectName)?.Send(callback, argument));

    /// <summary>An id for one purpose from which the ids for the others cannot be worked out.</summary>
    private static string Derived(string purpose, int length, string? source = null) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(purpose + (source ?? DeviceId))))[..length];

    private static string ReadAccountSecret()
    {
        var secret = CredentialStore.Read(AccountEntry);
        if (secret == "")
            CredentialStore.Write(AccountEntry, secret = RandomNumberGenerator.GetHexString(64));
        return secret;
    }

    private static byte[]? ReadPicture(string name) =>
        SafePath.Inside(Installation.PackagedFolder + "/AssetBundles/Textures", name) is { } path
        && ShippedFile.Exists(path)
            ? ShippedFile.ReadAllBytes(path)
            : null;

    private object? Run(string method, object[] arguments)
    {
        switch (method)
        {
            case "Init":
                NoticeNewPackage();
                Notify(nameof(JxAndroidSdkMgr.ResVersionNotify), ResVersionType);
                Notify(nameof(JxAndroidSdkMgr.GetPushKeyNotify), Derived("push", 16));
                break;
            case "Login" or "QuickLogin" or "SwitchAccount" or "ChannelLogin":
                _isLoggedIn = true;
                Notify(nameof(JxAndroidSdkMgr.LoginNotify), $"{JxAndroidSdkMgr.Successful}|{AdultState}");
                break;
            case "Logout":
                Logout();
                break;
            case "AsyncRecharge":
                _payments.Begin((string)arguments[0]);
                break;
            case "deleteFromlocal":
                PlatformPayments.Forget((string)arguments[0]);
                break;
            case "OpenUrl":
                Engine.Devices.App.OpenUrl((string)arguments[0]);
                break;
            case "ExitSDK":
                GoBackOrAskToExit();
                break;

            // A channel would keep these. The stand-in has no use for them.
            case "AccessToken"
            or "setLoginInfo"
            or "SdkSubmitEvent"
            or "SendPlayerExtendData"
            or "OnPurchaseSucc":
            case "CreateRole" or "RoleLevelUp" or "EnterBBS" or "InitICG":
            case var _ when method.StartsWith("Statistics", StringComparison.Ordinal):
                break;
            default:
                throw new MissingMethodException(nameof(PhonePlatform), method);
        }
        return null;
    }

    /// <summary>A rebuilt package counts as a new installation, or the files unpacked from the old one would hide it.</summary>
    private static void NoticeNewPackage()
    {
        var stamp = $"{File.GetLastWriteTimeUtc(Installation.PackageFile).Ticks}";
        if (Preferences.GetString(PackagePreference, stamp) != stamp)
            Preferences.Delete(JxPerferKeys.UnzippedVersion);
        Preferences.SetString(PackagePreference, stamp);
    }

    private void Logout()
    {
        // The answer reloads the login scene, which would wipe the game's own account panel for nothing.
        if (_isLoggedIn || Scene.Name != JxAppManager.LoginSceneName)
            Notify(nameof(JxAndroidSdkMgr.LogoutNotify), JxAndroidSdkMgr.Successful);
        _isLoggedIn = false;
    }

    /// <summary>
    /// The game has taken the screen for itself and gives it back on its own, or at the click that it asks for. A window that nothing closes just
    /// now is about to show what has come of a press.
    /// </summary>
    private static bool IsScreenTaken =>
        (JxAppManager.m_staHadLogined && Attention.HasWindow)
        || JxLockScreenWindow.isLocked
        || JxWaitingWindow.m_self is { Object.IsActive: true }
        || !JxTutorialMgr.m_isTutorialIdle
        || !JxTopDialog.IsInIdle();

    private static void GoBackOrAskToExit()
    {
        if (!PlatformDialog.Dismiss() && !Shortcuts.Tap(Shortcut.Back) && !IsScreenTaken)
            PlatformDialog.Show(
                "PLATFORM_EXIT_TITLE",
                Localization.Get("PLATFORM_EXIT_QUESTION"),
                Localization.Get("PLATFORM_EXIT_NOTE"),
                "PLATFORM_EXIT",
                Engine.Devices.App.Quit
            );
    }
}
