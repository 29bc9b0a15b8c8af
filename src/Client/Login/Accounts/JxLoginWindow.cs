namespace Fernreach.Client.Login.Accounts;

/// <summary>The window of the login scene. Its static members hold the login state of the whole run.</summary>
public partial class JxLoginWindow : Component
{
    public static long accountId;
    public static string? accountName;
    public static ServerItem? m_currSelectedServerInfo;
    public static bool m_staIsInCreatePlayerPanel;
    public static bool m_staIsOldAccount = true;
}
