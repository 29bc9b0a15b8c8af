/*
 * Adds an opponent's side to a ladder's lobby: it is empty at the start, filled when the match
 * flow reports a battle, and emptied again when the flow ends. Subclasses supply the ranking to
 * open and the team editor, whose mode and return event belong together, because the edited team
 * comes back as text through that event.
 */
namespace Fernreach.Client.Modes.Ladders;

/// <summary>A ladder's lobby that shows the opponent across from the player.</summary>
public abstract class VersusLobby(LadderMatch matchType, PvpRewardType ladder, ProtocolId standingId)
    : LadderLobby(matchType, ladder, standingId)
{
    [Bound]
    private LobbySide m_opponentSide = null!;

    protected abstract RankingPanelEnum Ranking { get; }

    /// <summary>The mode of the team editor, and the event by which it hands the team back.</summary>
    protected abstract (Formationtype Type, JxMacro Returns) Editor { get; }

    public void OnClickRankPanel() => JxRankingPanel.Open(Ranking);

    public void OpenChangeFormationWindow() =>
        JxUIDataMgr.Instance.OpenGoGameUI(GoGameStyle.GOGAME_DEFEND, GoGameOpenStyle.GOGAMEOPEN_YES, Editor.Type);

    protected override void OnCreate()
    {
        base.OnCreate();
        this.WhileAlive.Add<string>(Editor.Returns, UpdateSelfFormation);
        m_flow.Matched += ShowOpponent;
        m_flow.Ended += m_opponentSide.ShowNobodyRanked;
    }

    protected override void OnStart() => m_opponentSide.ShowNobodyRanked();

    private void ShowOpponent(PVPGetBattleSC battle)
    {
        // A battle in which no opponent is found leaves the side as it was.
        if (MatchFlow.OpponentIn(battle) is { } opponent)
            m_opponentSide.ShowPlayer(opponent, NameOf(opponent.pvpLevel));
    }

    private void UpdateSelfFormation(string text)
    {
        // The team is rearranged first, since the slots are redrawn from its own card list.
        Teams.Rearrange(Team, FormationText.Members(text));
        UpdateSlotsList(Team.GetCardList());
    }
}
