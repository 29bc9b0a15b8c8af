/*
 * Opens a panel with one slot for each banned species and destroys it on closing, so each opening
 * builds the slots anew.
 */
namespace Fernreach.Client.Modes.Ladders;

/// <summary>The species that may not fight in standard duels.</summary>
public sealed class JxBanListWindow : Component
{
    [Bound]
    private Grid m_grid = null!;

    private static List<Card> m_banListCard => JxPersonalityDataMgr.SharedInstance.GetStandardPvpBanList();

    public static void Creat() => ResourceMgr.CreateUiPrefab<JxBanListWindow>("JxBanListWindow").SetPanelShow();

    public void SetPanelShow()
    {
        // The property asks the data manager at each read, so one local list supplies both the
        // cards and their count.
        var banned = m_banListCard;
        foreach (var slot in m_grid.ShowCreatures(banned, banned.Count))
            slot.HideLvLabel(true);
    }

    public void CloseWindow() => Object.Destroy();
}
