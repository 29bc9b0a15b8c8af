/*
 * Turns the channel's configuration text into typed settings and answers questions about them. The
 * first use of SharedInstance creates the one shared object and loads the file, except on Android,
 * where the defaults of JxPlatformInfo stand until ParseConfig is given the platform's text.
 * ParseConfig writes into the same JxPlatformInfo that the getters read, so a value asked for
 * before parsing is a default. A few answers combine a setting with outside state, such as the
 * platform's channel id or the age of the account.
 */
using System.Text;

namespace Fernreach.Client.App.Platform;

/// <summary>Holds the channel's configuration, which is read once from lines of the form <c>key = value</c>.</summary>
public class JxPlatformDataMgr
{
    private const string LocalePreference = "LocaleFlag";

    private static JxPlatformDataMgr? m_self;

    /// <summary>
    /// Starts with the channel defaults and is never replaced; parsing only overwrites its fields.
    /// </summary>
    private readonly JxPlatformInfo m_platformInfo = new();

    public static JxPlatformDataMgr SharedInstance
    {
        get
        {
            if (m_self == null)
            {
                // The field is set before loading, so code that asks for SharedInstance during
                // LoadConfig gets this object instead of starting a second load.
                m_self = new JxPlatformDataMgr();
                m_self.LoadConfig();
            }
            return m_self;
        }
    }

    /// <summary>
    /// Asks the platform for its channel id and does not use the configured name, so the two can
    /// differ.
    /// </summary>
    public static string GetSubPlatform() => JxAndroidSdkMgr.SdkGetChannelId();

    public static string GetOsName() => "Android";

    public bool IsUse3rdUserSystem() => m_platformInfo.m_is3rdUserSystem;

    [Unused]
    public bool IsShowCustomServer() => m_platformInfo.m_isShowCustomServer;

    public bool IsSetAccessToken() => m_platformInfo.m_isSetAccessToken;

    public bool IsSubmitDataWhenLogout() => m_platformInfo.m_isSubmitDataWhenLogout;

    public bool IsSmallPackage() => m_platformInfo.m_isSmallPackage;

    public bool IsResSwitchBySDK() => m_platformInfo.m_isResSwitchBySDK;

    public bool IsShowBbsBtn() => m_platformInfo.m_isShowBbsBtn;

    public bool IsShowRechargeInReview() => m_platformInfo.m_isShowRechargeInReview;

    public bool IsCheckServerSwitchOnLaunch() => m_platformInfo.m_checkServerSwitchOnLaunch;

    public bool NeedHFP() => m_platformInfo.m_needHFPSwitch;

    public bool IsDoubleModels() => m_platformInfo.m_isDoubleModels;

    public bool ShowPrivacy() => m_platformInfo.m_showPrivacy;

    [Unused]
    public bool ShowUserCert() => m_platformInfo.m_showUserCert;

    public bool HideLifeCard() => m_platformInfo.m_hideLifeCard;

    public PlatformID GetID() => m_platformInfo.m_id;

    public string GetName() => m_platformInfo.m_name;

    public string GetGoodIdPlatform() => m_platformInfo.m_goodIdPlatform;

    public string GetLanguageLocale() => m_platformInfo.m_locale;

    public string GetAdPlatform() => m_platformInfo.m_adPlatform;

    public string GetAdSubPlatform() => m_platformInfo.m_adSubPlatform;

    public string GetAdVersion() => m_platformInfo.m_adVersion;

    public int GetReviewUiType() => m_platformInfo.m_reviewUiType;

    public int GetPrivacyType() => m_platformInfo.m_privacyType;

    /// <summary>
    /// The path brings its own slash, so the configured domain must end without one.
    /// </summary>
    public string GetLoginUrl() => m_platformInfo.m_domain + "/home/Code";

    /// <summary>
    /// Logout is offered unless the platform's channel id equals an entry of the configured list,
    /// compared exactly and with case.
    /// </summary>
    public bool IsExistLogout() => !m_platformInfo.m_notExistLogoutChannelList.Contains(GetSubPlatform());

    /// <summary>Whether this account sees the substitute models and names.</summary>
    public bool IsFakeModel() => IsDoubleModels() && !JxLoginWindow.m_staIsOldAccount;

    /// <summary>
    /// Changes the setting in memory and stores it as a preference, from which ReadLanguageLocale
    /// can bring it back in a later run.
    /// </summary>
    [Unused]
    public void SetLanguageLocale(string lang)
    {
        m_platformInfo.m_locale = lang;
        Preferences.SetString(LocalePreference, lang);
    }

    [Unused]
    public void ReadLanguageLocale() => m_platformInfo.m_locale = Preferences.GetString(LocalePreference);

    /// <summary>Reads the configuration file. On Android there is none: the platform hands the text over at start-up.</summary>
    public void LoadConfig()
    {
        if (Device.Platform == DevicePlatform.Android)
            return;
        // An iPhone keeps the file directly in the inner data folder, other devices in its
        // Packaged subfolder.
        var path =
            JxAppManager.GetInnerDataPath()
            + (Device.Platform == DevicePlatform.IPhone ? "/JxPlatform.xml" : "/Packaged/JxPlatform.xml");
        // Without a file the defaults stay in force and no error is raised.
        if (File.Exists(path))
            ParseConfig(File.ReadAllText(path));
    }

    public void ParseConfig(string? data)
    {
        // Returning here keeps the present settings; parsing an empty text would switch off the
        // flags at the end of this method.
        if (string.IsNullOrEmpty(data))
            return;
        // The parser is shared with the localization tables and takes bytes, hence the encoding.
        var values = Localization.Parse(Encoding.UTF8.GetBytes(data));
        var info = m_platformInfo;
        // These three helpers return the parsed value if the key exists and the given fallback if
        // not. Most calls pass the field's present value as the fallback, so a missing key leaves
        // that field as it was.
        string Text(string key, string absent) => values.GetValueOrDefault(key, absent);
        bool Flag(string key, bool absent = false) =>
            values.TryGetValue(key, out var text) ? JxUtils.ParseBool(text) : absent;
        int Number(string key, int absent = 0) =>
            values.TryGetValue(key, out var text) ? JxUtils.ParseInt(text) : absent;

        info.m_name = Text("name", info.m_name);
        // The cast accepts a number that has no name in PlatformID, so a new channel's id passes
        // through unchanged.
        info.m_id = (PlatformID)Number("id", (int)info.m_id);
        info.m_is3rdUserSystem = Flag("3rdUserSystem", info.m_is3rdUserSystem);
        info.m_isShowCustomServer = Flag("showCustomServer", info.m_isShowCustomServer);
        info.m_isSetAccessToken = Flag("setAccessToken", info.m_isSetAccessToken);
        info.m_isSubmitDataWhenLogout = Flag("submitDataWhenLogout", info.m_isSubmitDataWhenLogout);
        info.m_domain = Text("domain", info.m_domain);
        // Entries are added to those already listed. "a,,b" gives "a" and "b", but spaces are
        // kept, so "a, b" gives " b", which matches no channel id written without the space.
        info.m_notExistLogoutChannelList.AddRange(
            Text("notExistLogoutChannel", "").Split(',', StringSplitOptions.RemoveEmptyEntries)
        );
        info.m_goodIdPlatform = Text("goodIdPlatform", info.m_goodIdPlatform);
        info.m_isResSwitchBySDK = Flag("resSwitchBySDK", info.m_isResSwitchBySDK);
        info.m_isShowBbsBtn = Flag("showBBS", info.m_isShowBbsBtn);
        info.m_isShowRechargeInReview = Flag("showRechargeInReview", info.m_isShowRechargeInReview);
        info.m_checkServerSwitchOnLaunch = Flag("CheckServerSwitchOnLaunch", info.m_checkServerSwitchOnLaunch);
        info.m_adPlatform = Text("adPlatform", info.m_adPlatform);
        info.m_adSubPlatform = Text("adSubPlatform", info.m_adSubPlatform);
        info.m_adVersion = Text("adVersion", info.m_adVersion);
        info.m_needHFPSwitch = Flag("HPaySwitch", info.m_needHFPSwitch);
        info.m_reviewUiType = Number("ReviewUI", info.m_reviewUiType);
        info.m_isDoubleModels = Flag("isDoubleModels", info.m_isDoubleModels);

        // A channel has these only if it asks for them.
        info.m_isSmallPackage = Flag("smallPackage");
        // The field starts as true, but a configuration without this key sets it to false;
        // m_showUserCert below behaves the same way.
        info.m_showPrivacy = Flag("showPrivacy");
        info.m_privacyType = Number("privacyType");
        info.m_showUserCert = Flag("showUserCert");
        info.m_hideLifeCard = Flag("hideLifeCard");
        Log.Info($"This copy belongs to the channel {info.m_name}, which logs in at {info.m_domain}.");
    }
}
