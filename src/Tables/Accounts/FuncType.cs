namespace Fernreach.Tables.Accounts;

/// <summary>The features that the login server can switch off by listing them.</summary>
public enum FuncType
{
    E_EXCHANGE_CODE = 1,
    E_OFFICE_WEBSITE = 2,
    E_SERVICE_CENTER = 3,
    E_RANK = 4,
    E_MONTH_CARD = 5,
    E_NOT_APPLE_REVIEW = 6,
    E_FACEBOOK_SHARED = 7,
    E_ABP = 8,
    E_BG_DOWNLOAD = 9,
    E_IP = 10,
    E_FORCE_RENAME_CHARACTER = 16,
    E_CLOSE_FOLLOWER = 17,
    E_SHOW_FAKE_CHARACTER = 18,
    E_MAX = 19,
}
