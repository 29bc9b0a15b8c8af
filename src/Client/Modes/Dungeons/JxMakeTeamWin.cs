/*
 * Lists the parties that wait for a member and opens the party window once an application has gone
 * through. Opening asks the server through the dungeon item; the reply fills the stored list, and
 * the difficulty chips decide which part of it becomes rows. A successful join leads on to
 * JxTeamInfoPanel after a short delay.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The parties that wait for a second member.</summary>
public sealed class JxMakeTeamWin : JxUIWindow
{
    private const float PartyWindowDelay = 0.2f;

    [Bound]
    private DifficultyChips _difficulties = null!;

    [Bound]
    private JxMapItem _dungeon = null!;

    [Bound]
    private Grid _rows = null!;

    [Bound]
    private SceneObject _row = null!,
        _emptyTip = null!;

    private List<TeamWaitingInfo>? _parties;
    private bool _isOpening;

    protected override void OnCreate()
    {
        _dungeon.Init(DungeonViews.Area);
        _difficulties.Picked = ShowParties;
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        // Set before the request, so that the first reply after opening stays silent and only
        // later ones announce a renewed list.
        _isOpening = true;
        Renew();
    }

    private void Renew() => _dungeon.AskForParties();

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_TEAM_APPLY_LIST_251014 when msg.Accept(out TeamWaitingListSC list):
                // The first list brings its own difficulty; later ones keep the player's pick.
                // With 3 picked, a renewal that carries 2 still shows 3.
                int selected = _parties == null ? list.diff : _difficulties.Selected;
                _parties = list.infos;
                _difficulties.Show(selected, list.diff);
                // Often nothing has changed.
                if (!_isOpening)
                    JxPopupWindow.ShowText("LIST_RENEWED");
                _isOpening = false;
                break;
            case ProtocolId.E_TEAM_APPLY_JOIN_251024 when msg.Accept():
                CallLater(AwaitAnswer, PartyWindowDelay);
                break;
        }
    }

    private void ShowParties()
    {
        // Before the first reply the list is null and counts as empty. A party without info
        // matches no difficulty and is left out.
        var shown = _parties?.FindAll(party => party.info?.diff == _difficulties.Selected) ?? [];
        _rows.Object.DestroyChildren();
        foreach (var (index, party) in shown.Index())
            _rows.AddRow(_row, $"party{index}").Require<JxApplyItem>().Init(party);
        _emptyTip.SetActive(shown.Count == 0);
    }

    private void AwaitAnswer()
    {
        CloseThisWindow();
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_CREATE_TEAM_PANEL);
        JxTeamInfoPanel.CreateWin();
    }
}
