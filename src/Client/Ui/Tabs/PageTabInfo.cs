namespace Fernreach.Client.Ui.Tabs;

/// <summary>What one tab of a tab bar shows.</summary>
public sealed class PageTabInfo
{
    public int Id;

    /// <summary>A sprite name.</summary>
    public string IconName = "";
    public string TabName = "";
}
