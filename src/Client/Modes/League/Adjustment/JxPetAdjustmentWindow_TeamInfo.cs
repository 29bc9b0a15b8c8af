namespace Fernreach.Client.Modes.League.Adjustment;

/// <summary>The row through which the adjustment window turns to another member.</summary>
public sealed class JxPetAdjustmentWindow_TeamInfo : LeagueTeamRow
{
    public void F_Init(int showIndex)
    {
        CreateSlots(onReleased: null);
        F_CreateTeamCardList(showIndex);
    }

    /// <summary>The answer also redraws the team on the league's screen, with the moves that have changed here.</summary>
    public void F_Close() =>
        JxFairBattleMgr.RequestChange(
            LeagueTeamChange.Order,
            m_AllTeamIcon.Select(slot => slot.F_CardInfo()).OfType<Card>()
        );
}
