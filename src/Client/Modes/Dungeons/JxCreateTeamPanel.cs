/*
 * Lets the player choose a difficulty and then find a party, create one, or go in alone; in change
 * mode it edits the terms of an existing party. OnEnable requests the progress, NetworkProc passes
 * the reply to ShowProgress, and the chips it updates call ShowDifficulty to redraw the level and
 * the foes. The fields _progress and _isChange are shared with the sweeping half of the class.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The way into the dungeon: a difficulty, and then a party or a run alone. A captain also changes the party's terms here.</summary>
public sealed partial class JxCreateTeamPanel : JxUIWindow
{
    private const float PartyWindowDelay = 0.2f;

    [Bound]
    private Label _name = null!,
        _description = null!,
        _level = null!,
        _runs = null!;

    [Bound]
    private DifficultyChips _difficulties = null!;

    [Bound]
    private DungeonFoes _foes = null!;

    [Bound]
    private SceneObject _waysIn = null!,
        _changeButton = null!;

    private bool _isChange;

    /// <summary>
    /// Null as long as no reply has listed this area.
    /// </summary>
    private DoubleZoneInfo? Dungeon => _progress.infos.Find(info => info.id == DungeonRules.AreaId);

    /// <summary>A player who has a party gets its window instead.</summary>
    public static JxCreateTeamPanel? CreateWin()
    {
        if (JxTeamDataMgr.Instance.Party == null)
            return Open();
        JxTeamInfoPanel.CreateWin();
        // Null tells the caller that this panel was not opened.
        return null;
    }

    /// <summary>
    /// Goes straight to Open, because CreateWin would send a captain, who has a party, to the
    /// party's window.
    /// </summary>
    public static void CreateForChange() => Open()?.SetMode(isChange: true);

    public void SetFindTeamBtn() => SetMode(isChange: false);

    protected override void OnCreate()
    {
        (_name.Text, _description.Text) = (DungeonViews.Area.m_areaName, DungeonViews.Area.m_areaDescription);
        // Has to be set before the first Show, which ends by invoking it; the level and the foes
        // are first drawn that way.
        _difficulties.Picked = ShowDifficulty;
        Closed = EndChange;
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_CREATE_DIFF_INFO_251057, new DoubleZoneInfoCS());
    }

    private static JxCreateTeamPanel? Open() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_CREATE_TEAM_PANEL)?.Get<JxCreateTeamPanel>();

    /// <summary>
    /// Also shows the tip when the level is too low, so callers only need to stop on false. A level
    /// equal to the opening level is enough.
    /// </summary>
    private static bool HasLevel()
    {
        bool hasLevel = JxPlayer.sharedInstance.GetLv() >= DungeonViews.OpeningLevel;
        if (!hasLevel)
            JxPopupWindow.ShowText("SINGLE_DUP_ENTER_LV_TIP", DungeonViews.OpeningLevel);
        return hasLevel;
    }

    /// <summary>
    /// Shows either the ways in or the change button, never both.
    /// </summary>
    private void SetMode(bool isChange)
    {
        _isChange = isChange;
        _waysIn.SetActive(!isChange);
        _changeButton.SetActive(isChange);
    }

    /// <summary>Later news, after a sweep or at midnight, leaves the selection as it is.</summary>
    private void ShowProgress(DoubleZoneInfoSC progress)
    {
        // Read before _progress is replaced, because Dungeon searches that field and would already
        // find the new entry.
        bool isFirst = Dungeon == null;
        _progress = progress;
        if (Dungeon is not { } dungeon)
            return;
        // The entry's diff is both the default choice and the highest open difficulty. If it is 3
        // and the party plays at 1, change mode marks 1 and otherwise 3 is marked, with all three
        // open in both cases.
        int offered = _isChange ? JxTeamDataMgr.Instance.Party?.diff ?? dungeon.diff : dungeon.diff;
        // Later replies keep the selection but still pass the new limit, so a lock can open while
        // the player's choice of 2 stays marked.
        _difficulties.Show(isFirst ? offered : _difficulties.Selected, dungeon.diff);
        this.DrawFromStores(ShowRuns);
    }

    private void ShowDifficulty()
    {
        _level.Text = Localization.Format("DUP_FOE_LEVEL", DungeonViews.LevelAt(_difficulties.Selected));
        _foes.Show(_difficulties.Selected);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_TEAM_CREATE_DIFF_INFO_251057 when msg.Accept(out DoubleZoneInfoSC list):
                ShowProgress(list);
                break;
            case ProtocolId.E_CREATE_TEAM_251123 when msg.Accept(out DoubleZoneSweepSC sweep):
                OnSwept(sweep);
                break;
            // JxCreateTeam hears the same reply and closes itself, while this panel follows after
            // the delay and gives way to the party's window.
            case ProtocolId.E_TEAM_CREATE_251013 when msg.Ok:
                CallLater(OpenParty, PartyWindowDelay);
                break;
            case ProtocolId.E_TEAM_DUP_CHANGE_COMFIRM_251060 when msg.Ok:
                CloseThisWindow();
                break;
        }
    }

    private void OpenParty()
    {
        CloseThisWindow();
        JxTeamInfoPanel.CreateWin();
    }

    private void EndChange()
    {
        // Sent only by a captain in change mode; closing the panel after an ordinary visit sends
        // nothing.
        if (_isChange && JxTeamDataMgr.Instance.IsCaptain)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEMA_DUP_CHANGE_251059, new TeamMasterChangeStatusCS());
    }

    private void FindBtnClick()
    {
        if (HasLevel())
            JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_APPLY_TEAM_PANEL);
    }

    private void CreateBtnClick()
    {
        // One dialog serves both buttons, and the flag decides whether it creates a party or
        // changes one.
        if (HasLevel())
            JxCreateTeam.Create(_difficulties.Selected, _isChange);
    }

    private void SingleBtnclick()
    {
        // A run alone is sent with the same terms as a party, marked secret and with the opening
        // level as its limit.
        if (HasLevel())
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_DUP_SINGLE_ENTER_251122,
                new EnterSingleZoneCS
                {
                    cs = new()
                    {
                        checkPointId = DungeonRules.AreaId,
                        levelLimit = DungeonViews.OpeningLevel,
                        diff = _difficulties.Selected,
                        secret = true,
                    },
                }
            );
    }
}
