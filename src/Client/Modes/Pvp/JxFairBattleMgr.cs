/*
 * Keeps a static flag for the adjust panel, which any code may set or read.
 */
namespace Fernreach.Client.Modes.Pvp;

/// <summary>Battles with lent teams.</summary>
public partial class JxFairBattleMgr : Singleton<JxFairBattleMgr>
{
    public static bool IsAdjustPanelOpen { get; set; }

    public static List<Card> GetTeamCardListFormCard() => Pending.Feature<List<Card>>([]);
}
