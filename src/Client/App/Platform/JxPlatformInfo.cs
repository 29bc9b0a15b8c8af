namespace Fernreach.Client.App.Platform;

/// <summary>What differs between the distribution channels of the game.</summary>
public class JxPlatformInfo
{
    public const string DefaultChannel = "fernreach";
    public const string DefaultDomain = "http://127.0.0.1:7420";

    public string m_name = DefaultChannel;
    public PlatformID m_id = PlatformID.E_FERNREACH;

    /// <summary>Accounts come from the platform's login instead of the game's own account panel.</summary>
    public bool m_is3rdUserSystem;
    public bool m_isShowCustomServer = true;
    public bool m_isSetAccessToken;
    public bool m_isSubmitDataWhenLogout;
    public string m_goodIdPlatform = "normal,null";

    /// <summary>The platform, not the login server, decides about store-review mode.</summary>
    public bool m_isResSwitchBySDK;

    /// <summary>The package leaves out resources that are downloaded inside the game.</summary>
    public bool m_isSmallPackage;
    public bool m_isShowRechargeInReview = true;
    public bool m_isShowBbsBtn;
    public string m_locale = "zh_CN";
    public bool m_checkServerSwitchOnLaunch;
    public string m_adPlatform = "";
    public string m_adSubPlatform = "";
    public string m_adVersion = "";

    /// <summary>Orders are paid on a web page.</summary>
    public bool m_needHFPSwitch = true;
    public int m_reviewUiType;
    public List<string> m_notExistLogoutChannelList = [];
    public int m_privacyType;
    public bool m_showUserCert = true;
    public bool m_hideLifeCard;

    /// <summary>The package carries a substitute set of models and names for new accounts.</summary>
    public bool m_isDoubleModels;
    public bool m_showPrivacy = true;

    /// <summary>The login server's base address.</summary>
    public string m_domain = DefaultDomain;
}
