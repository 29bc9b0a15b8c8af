/*
 * Shows one rival and decides what a press on the challenge button leads to. The press is checked
 * against the standing held by the open arena window: tries first, then the rest, and only then
 * the player's own team. If the team must still rest, the player is offered a paid end to it, and
 * the window handles the reply to that request.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>A rival in the arena, with the button that starts the battle against their team.</summary>
public sealed class RivalItemView : Component
{
    private RivalItemUI Widgets => field ??= Object.Require<RivalItemUI>();

    /// <summary>
    /// Set by SetUIData, which must run before a click, since both the battle and the player's
    /// details read it.
    /// </summary>
    private RivalItemData mRivalData = null!;

    /// <summary>
    /// Null when there is no arena window or its standing has not arrived; a challenge press then
    /// does nothing.
    /// </summary>
    private static MyPvpData? Standing => VirtualPvpView.GetSingleton()?.myPvpData;

    /// <summary>
    /// VirtualPvpView hears the reply and sets the rest to zero.
    /// </summary>
    public static void ResartTiem() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_ARENAS_MSG_1611);

    public void SetUIData(RivalItemData data)
    {
        mRivalData = data;
        Widgets.m_headSprite.ShowPortrait(data.MPlayerHeadUrl);
        Widgets.m_vipLabel.ShowVip(data.MVipLevel);
        Widgets.m_nameLabel.Text = data.MName;
        Widgets.m_levelLabel.Text = $"Lv.{data.Mlevel}";
        Widgets.m_powerLabel.Text = Amounts.Grouped(data.MbattalePower);
        Widgets.m_scoreLabel.Text = $"+{data.MScore}";
    }

    public void OnChallengeBtnClick()
    {
        if (Standing is not { } standing)
            return;
        // Tries are checked before the rest, so that a player with none left is not asked to pay
        // for ending it.
        if (standing.MRemainChallengeCount < 1)
            JxPopupWindow.ShowText("ARENA_TITLE_35");
        else if (standing.MRemainChallengeTime < 1)
            EnterBattleScene();
        else
            TipWindow();
    }

    /// <summary>Whom one would challenge, with the team on guard.</summary>
    private void OnClickFace() => PlayerInfoPanel.CreatePlayerInfoWin(mRivalData.Target);

    /// <summary>Offers to end the rest for crystals, or the shop to a player who may not do so again today.</summary>
    private static void TipWindow()
    {
        var vip = JxVipLocalDataMgr.GetInstance();
        // The price is a callback that checks again, giving null once no reset is left or the rest
        // has run out by itself.
        if (Left() > 0)
            JxQueryWindow.AskToPay(
                "DO_END_REST",
                () => Left() > 0 && Standing is { MRemainChallengeTime: > 0 } ? Price() : null,
                price => Question(Localization.Format("ACTIVITY_TITLE_159", price, Left())),
                _ => ResartTiem()
            );
        else if (vip.IsHighest(JxPlayer.sharedInstance.GetVipLv()))
            JxPopupWindow.ShowText("ARENA_TITLE_36");
        else
            JxQueryWindow.Ask(
                "DO_VISIT_SHOP",
                Question(Localization.Get("ACTIVITY_TITLE_158")),
                JxUISystem.Instance.GoToShopDiamond
            );

        // These local functions read the standing on each call, so the numbers follow the window's
        // current data.
        int Used() => Standing?.MRestartTime ?? 0;
        // The allowance of the player's VIP level less what is used: 3 allowed and 1 used leave 2.
        int Left() => vip.GetRbResetTimes(JxPlayer.sharedInstance.GetVipLv()) - Used();
        // Prices are listed by the number of the reset, so after 1 reset the row for the 2nd
        // applies.
        int Price() => vip.m_vipTimeToPriceList.Find(row => row.m_actionTimes == Used() + 1)?.m_arenaResetPrice ?? 0;
        string Question(string offer) => $"{Localization.Get("ARENA_TITLE_36")}\n\n{offer}";
    }

    private void EnterBattleScene()
    {
        var team = JxTeamsData.SharedInstance.GetPVPTeamCaraList();
        if (team.Count == 0)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_153");
        else
            JxBattleManager.OnNormalPvpBattle(
                team,
                mRivalData.MCard,
                mRivalData.MChallengeId,
                mRivalData.MName,
                mRivalData.MModeName,
                mRivalData.Mlevel
            );
    }
}
