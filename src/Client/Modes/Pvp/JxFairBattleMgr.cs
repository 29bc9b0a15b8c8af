namespace Fernreach.Client.Modes.Pvp;

/// <summary>Battles with lent teams.</summary>
public partial class JxFairBattleMgr
{
    public static List<Card> GetTeamCardListFormCard() => Pending.Feature<List<Card>>([]);
}
