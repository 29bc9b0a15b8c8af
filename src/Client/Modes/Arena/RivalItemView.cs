namespace Fernreach.Client.Modes.Arena;

/// <summary>A rival in the arena, with the button that starts the battle against their team.</summary>
public sealed class RivalItemView : Component
{
    private RivalItemUI Widgets => field ??= Object.Require<RivalItemUI>();

    private RivalItemData mRivalData = null!;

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
        if (VirtualPvpView.GetSingleton()?.myPvpData is not { } standing)
            return;
        if (standing.MRemainChallengeCount < 1)
            JxPopupWindow.ShowText("ARENA_TITLE_35");
        else if (standing.MRemainChallengeTime < 1)
            EnterBattleScene();
        else
            TipWindow(standing.MRestartTime);
    }

    /// <summary>Offers to end the rest for crystals, or the shop to a player who may not do so again today.</summary>
    private static void TipWindow(int used)
    {
        var vip = JxVipLocalDataMgr.GetInstance();
        int left = vip.GetRbResetTimes(JxPlayer.sharedInstance.GetVipLv()) - used;
        int price = vip.m_vipTimeToPriceList.Find(row => row.m_actionTimes == used + 1)?.m_arenaResetPrice ?? 0;
        string offer =
            left > 0 ? Localization.Format("ACTIVITY_TITLE_159", price, left) : Localization.Get("ACTIVITY_TITLE_158");
        JxQueryWindow.AskUnder(
            "JxDRAGONCORRIDOR_TITLE_6",
            $"{Localization.Get("ARENA_TITLE_36")}\n\n{offer}",
            left > 0 ? ResartTiem : JxUISystem.Instance.GoToShopDiamond
        );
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
