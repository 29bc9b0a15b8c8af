/*
 * Mirrors the party from JxTeamDataMgr on the main screen and redraws whenever the store raises
 * Changed. Its buttons only send requests or open windows; the sole state kept here is whether the
 * party was last seen under way.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The team tab of the main screen: it shows the party, leaves it, or sets out again.</summary>
public sealed class JxTeamMgr : Component
{
    [Bound]
    private Toggle _tab = null!;

    [Bound]
    private List<PartyMemberView> _members = [];

    [Bound]
    private Label _target = null!;

    [Bound]
    private SceneObject _party = null!,
        _noParty = null!,
        _following = null!,
        _setOutButton = null!;

    /// <summary>
    /// The last seen start state, so that the tab is switched only when it changes: on when the
    /// party sets out, off when that ends, even if the party is gone. In between, the player's own
    /// choice of tab stands.
    /// </summary>
    private bool _hasSetOut;

    private static JxTeamDataMgr Store => JxTeamDataMgr.Instance;

    protected override void OnEnable()
    {
        Store.Changed += Show;
        Show();
        var dungeon = Destinations.Of(GameSystem.DuoDungeon);
        this.Follow(() => Store.Party != null || dungeon.IsOpen, _tab.Object.SetActive);
    }

    protected override void OnDisable() => Store.Changed -= Show;

    private void Show()
    {
        var party = Store.Party;
        _party.SetActive(party != null);
        _noParty.SetActive(party == null);
        _setOutButton.SetActive(Store.IsCaptain);
        _following.SetActive(party is { start: true } && !Store.IsCaptain);
        // A mate cannot steer, and must see at once why, and how to part.
        if (_hasSetOut != party is { start: true })
            (_tab.Enabled, _tab.Value) = (true, _hasSetOut = !_hasSetOut);
        if (party == null)
        {
            // There is nothing left to leave.
            JxQueryWindow.Withdraw(Store.Leave);
            return;
        }
        _target.Text = DungeonViews.TargetOf(party);
        // Places beyond the party are hidden: with one player, place 0 is drawn and place 1 is
        // not.
        foreach (var (place, view) in _members.Index())
        {
            view.SetActive(place < party.players.Count);
            if (place < party.players.Count)
                view.Show(party.players[place]);
        }
    }

    private void OpenBtnClick() => JxCreateTeamPanel.CreateWin();

    private void SetOutBtnClick() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_OPEN_ADVEN_251029);

    /// <summary>
    /// Must pass the same delegate that Show withdraws, or the question would outlast the party.
    /// </summary>
    private void LeaveBtnClick() => Store.AskToLeave(Store.Leave);
}
