namespace Fernreach.Client.Modes.Ladders;

/// <summary>The species that may not fight in standard duels.</summary>
public sealed class JxBanListWindow : Component
{
    [Bound]
    private Grid m_grid = null!;

    public static void Creat() => ResourceMgr.CreateUiPrefab<JxBanListWindow>("JxBanListWindow").SetPanelShow();

    public void SetPanelShow()
    {
        var banned = JxPersonalityDataMgr.SharedInstance.GetStandardPvpBanList();
        foreach (var slot in m_grid.ShowCreatures(banned, banned.Count))
            slot.HideLvLabel(true);
    }

    public void CloseWindow() => Object.Destroy();
}
