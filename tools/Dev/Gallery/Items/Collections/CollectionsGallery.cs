/*
 * Opens the collection windows, most of them as one panel that is told by DrillPlayType what to
 * show. Mounts and Badges serve both as pictures and as the first step of others, which run them
 * and click on, so a change to either shows in several pictures.
 */
namespace Fernreach.Dev.Gallery.Items.Collections;

/// <summary>Mounts, outfits, badges and titles.</summary>
public static class CollectionsGallery
{
    [Shown]
    public static void Mounts() => JxDrillPlayPanel.CreateWindow(DrillPlayType.MountType);

    /// <summary>
    /// Opens the same window as Mounts; only the prepared save differs.
    /// </summary>
    [Shown(Save = PreparedSave.FirstRoute)]
    public static void NoMount() => Mounts();

    [Shown]
    public static void MountOrders(Game game) => game.Run(Mounts).Click("head/SortBtn");

    [Shown]
    public static void MountBonuses(Game game) => game.Run(Mounts).Click("AttributeBtn");

    [Shown]
    public static void MountTraining(Game game) => game.Run(Mounts).Click("Train");

    /// <summary>
    /// The second between the clicks lets the first turn finish before the next begins.
    /// </summary>
    [Shown]
    public static void Outfits(Game game) =>
        game.Run(() => JxDrillPlayPanel.CreateWindow(DrillPlayType.PlayType))
            .Click("RightArrow")
            .Pass(1)
            .Click("RightArrow");

    [Shown]
    public static void Badges() => JxDrillPlayPanel.CreateWindow(DrillPlayType.BadgeType);

    [Shown]
    public static void BadgeBonuses(Game game) => game.Run(Badges).Click("Badge bonuses");

    [Shown]
    public static void HeadTitles(Game game) => game.Run(Badges).Click("Wear a badge");

    [Shown]
    public static void OutfitRow() => JxFunCollectWin.CreateWinByCharacter();

    [Shown]
    public static void BadgePages() => JxFunCollectWin.CreateWinFirstBadge();

    [Shown]
    public static void NewBadge()
    {
        var row = JxPersonalityDataMgr.SharedInstance.Data.m_badgeInfoList[0];
        // The badge is added to the client's own list before the window opens, so it counts as
        // owned there; the window is told only its id.
        JxBadgeDataMgr.GetInstance().m_localBadgeDataList.Add(row);
        JxGetBadgeWindow.Create(new() { badgeId = row.m_badgeId });
    }

    [Shown]
    public static void Titles() => TitlePanel.Create();
}
