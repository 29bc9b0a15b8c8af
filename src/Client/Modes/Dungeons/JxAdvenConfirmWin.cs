/*
 * Runs a countdown on the question of another run, with different text and buttons for captain and
 * mate. CreateWin sets the time already missed, CountdownPopup counts the rest, and OnTimeUp
 * answers no when it is over.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The captain proposes another run, and both wait for the mate's word.</summary>
public sealed class JxAdvenConfirmWin : CountdownPopup
{
    [Bound]
    private Label _question = null!,
        _target = null!;

    [Bound]
    private SceneObject _matesButtons = null!,
        _captainsButton = null!;

    protected override string SecondsKey => "TEAM_ADVEN_TIME_OVER_NUM";

    /// <param name="askedAt">The real time at which the leader began to wait, if that was earlier.</param>
    public static void CreateWin(float? askedAt = null)
    {
        // Sent before the new window exists: each open one destroys itself on this message, and a
        // later broadcast would take the new one too.
        Messenger.Broadcast(JxMacro.E_TEAM_CLOSE_ADVENWIN);
        if (JxTeamDataMgr.Instance.Party != null)
            ResourceMgr.CreateUiPrefab<JxAdvenConfirmWin>("AdvenConfirmWin").SecondsMissed =
                Clock.RealTime - (askedAt ?? Clock.RealTime);
    }

    protected override void OnCreate()
    {
        var store = JxTeamDataMgr.Instance;
        _target.Text = DungeonViews.TargetOf(store.Party!);
        _question.Text = Localization.Format(
            store.IsCaptain ? "TEAM_ADVEN_WAIT" : "TEAM_ADVEN_ASK",
            store.Partner?.name ?? ""
        );
        (_captainsButton.IsActive, _matesButtons.IsActive) = (store.IsCaptain, !store.IsCaptain);
        this.WhileAlive.Add(JxMacro.E_TEAM_CLOSE_ADVENWIN, () => Object.Destroy());
    }

    protected override void OnTimeUp()
    {
        // Only a captain who still has a mate is told who did not answer, but the refusal below is
        // sent from either side.
        if (JxTeamDataMgr.Instance is { IsCaptain: true, Partner: { } mate })
            JxPopupWindow.ShowText("TEAM_ADVEN_UNANSWERED", mate.name);
        Answer(false);
    }

    private void Answer(bool agrees) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_ADVEN_OPERATE_251030, new TeamConfirmCS { confirm = agrees });
}
