namespace Fernreach.Client.App.Unlocks;

/// <summary>A mode or function that the player can be led to. Its level stands in the unlock row of its system.</summary>
/// <param name="Refusal">What the player is told until then; it takes the level. Null for what is never refused.</param>
/// <param name="Window">The window that opens.</param>
/// <param name="Opener">How it opens, where its id alone does not do.</param>
public sealed record Destination(GameSystem System, string? Refusal, JxWindowID Window, Action? Opener = null)
{
    /// <summary>What older code calls its tile on the mode hub.</summary>
    public enEnterWinStyle Tile { get; init; } = (enEnterWinStyle)System;

    /// <summary>The conditions of tasks that are done there.</summary>
    public HashSet<string> Tasks { get; init; } = [];

    public int Level => JxUIDataMgr.Instance.GetActivityOpenLvNum((int)System);

    public bool IsOpen => Refusal == null || JxUIDataMgr.Instance.GetActivityOpenLv((int)System);

    /// <summary>The name of its unlock row.</summary>
    public string Name =>
        JxPersonalityDataMgr
            .SharedInstance.Data.m_localSystemActiveInfoList.Find(row => row.m_systemId == (int)System)
            ?.m_systemName
        ?? "";

    /// <summary>Leads the player there, or says from which level it is open.</summary>
    public void Go()
    {
        if (Allows())
            Open();
    }

    /// <summary>Whether it is open; if not, the player is told when it will be.</summary>
    public bool Allows()
    {
        if (!IsOpen)
            JxPopupWindow.ShowText(Refusal!, Level);
        return IsOpen;
    }

    /// <summary>For those who have asked for the level themselves.</summary>
    public void Open()
    {
        if (Opener == null)
            JxUIWindowMgr.CreateWindow(Window);
        else
            Opener();
    }
}
