/*
 * Adds sweeping to the panel, using the progress that ShowProgress stores and the player's VIP
 * privileges. SweepBtnClick checks the conditions and asks for confirmation, GoRaid sends the
 * request, and OnSwept shows the reward and asks for fresh progress.
 */
namespace Fernreach.Client.Modes.Dungeons;

// Sweeping a difficulty that is cleared.
public sealed partial class JxCreateTeamPanel
{
    [Bound]
    private SceneObject _sweepButton = null!;

    /// <summary>
    /// Starts without the server's data, so Dungeon is null until a reply lists this area;
    /// ShowProgress recognises the first news by that.
    /// </summary>
    private DoubleZoneInfoSC _progress = new();

    /// <summary>
    /// A VIP level without a privilege entry gets a default object, so the sums below need no null
    /// check.
    /// </summary>
    private static JxLocalVipPrivilegeData Vip =>
        JxVipLocalDataMgr.GetInstance().GetVipPrivilegeInfo(JxPlayer.sharedInstance.GetVipLv()) ?? new();

    /// <summary>
    /// With 3 free sweeps granted and 1 used, 2 are left.
    /// </summary>
    private int FreeSweepsLeft => Vip.m_doubleCopySweepFreeTime - _progress.sweepNum;
    private int PaidSweepsLeft => Vip.m_doubleCopySweepPayTimes - _progress.canBuySweepNum;
    private int? SweepPrice => Vip.DungeonSweepPrice(_progress.sweepNum, _progress.canBuySweepNum);

    private void ShowRuns()
    {
        _runs.Text = Localization.Format(
            Dungeon?.isThrough == 1 ? "DUP_RUNS_SPENT" : "DUP_RUNS",
            DungeonRules.RunsPerDay,
            DungeonRules.RunsPerDay - Dungeon?.runsToday
        );
        // The button is hidden from a captain who is changing terms, and when there is no price to
        // sweep at.
        _sweepButton.SetActive(!_isChange && SweepPrice != null);
    }

    private void SweepBtnClick()
    {
        // Taken once here, so the difficulty confirmed is the one selected at the press.
        int difficulty = _difficulties.Selected;
        // The checks run from no price, through missing progress and spent runs, to a difficulty
        // not yet cleared: with alreadyThrough at 1, difficulty 2 is refused.
        if (SweepPrice is not { } price)
            JxPopupWindow.ShowText("NO_SWEEP_TIME");
        else if (Dungeon is not { } dungeon)
            return;
        else if (dungeon.isThrough == 1)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_883");
        else if (dungeon.alreadyThrough < difficulty)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_884");
        else if (FreeSweepsLeft > 0 || price > 0)
            JxQueryWindow.AskToPay(
                "SWEEP",
                () => SweepPrice,
                crystals =>
                    FreeSweepsLeft > 0
                        ? Localization.Format("ACTIVITY_TITLE_879", FreeSweepsLeft)
                        : Localization.Format("ACTIVITY_TITLE_878", crystals, PaidSweepsLeft),
                crystals => GoRaid(crystals, difficulty)
            );
    }

    private static void GoRaid(int price, int difficulty)
    {
        // The request goes out only if this call returns true for the price.
        if (JxUISystem.Instance.OpenRechargeDiamond(price))
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_CREATE_TEAM_251123,
                new DoubleZoneSweepCS { checkPointId = DungeonRules.AreaId, diff = difficulty }
            );
    }

    private void OnSwept(DoubleZoneSweepSC sweep)
    {
        JxShowBoxReward.CreatWindow(sweep.reward);
        // The counters are not adjusted locally; the reply to this request brings new ones through
        // ShowProgress, which redraws the runs.
        HttpMgr.HttpCmdRequest(ProtocolId.E_TEAM_CREATE_DIFF_INFO_251057, new DoubleZoneInfoCS());
    }
}
