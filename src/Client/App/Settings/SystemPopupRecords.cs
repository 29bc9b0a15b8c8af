namespace Fernreach.Client.App.Settings;

/// <summary>Opens the system popup.</summary>
public sealed class WP_SystemData : WindowPopupModeBase
{
    public override string v_PrefabPath => "SystemSettingPopupWindow";
}

/// <summary>Opens the bug report.</summary>
public sealed class WP_SystemBugReportData : WindowPopupModeBase
{
    public override string v_PrefabPath => "ui_BugReportDig";
}

/// <summary>Opens the customer-service contact.</summary>
public sealed class WP_SystemLinkGMData : WindowPopupModeBase
{
    public override string v_PrefabPath => "ui_LinkGMDig";
}
