namespace Fernreach.Client.Ui.Tabs;

/// <summary>One key of a sort control.</summary>
public sealed class SortInfo
{
    /// <summary>The ascending sort id; the descending one follows it.</summary>
    public int Id;
    public string SortName = "";
    public bool IsUp = true;
}
