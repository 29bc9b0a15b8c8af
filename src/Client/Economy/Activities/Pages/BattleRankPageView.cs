/*
 * Shows the player's own figure in a ranking and a row for each band of places. Enabling the page
 * subscribes to replies and requests the states; a state reply then goes through Route and
 * DrawFromStates to ViewMyRankUpdate.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class BattleRankPageViewUI(SceneObject page)
{
    public Label MyBattlePower { get; } = page.Child<Label>("lb_power");
    public SceneObject SeeBattleRank { get; } = page.Child("btn_seeRank");
    public Grid RankItemNode { get; } = page.Child<Grid>("rank_scroll/Grid");
}

/// <summary>The prizes of the ranking by team power.</summary>
public sealed class BattleRankPageView : ActivityPageView
{
    private BattleRankPageViewUI battleRankPageViewUI => field ??= new(Object);

    protected override void OnCreate() => battleRankPageViewUI.SeeBattleRank.OnClick(OnPvpRankBtnClick);

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(OnBattleRankPageResponse);
        OnReqBattleRanlStateSend();
    }

    private static void OnReqBattleRanlStateSend() => ActivityClaims.RequestStates();

    private static void OnPvpRankBtnClick() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_ARENACHART);

    /// <summary>
    /// No reward receiver is passed, so Route drops the replies to claims.
    /// </summary>
    private void OnBattleRankPageResponse(RspMsgCntx msg) => Route(msg, OnReqBattleRankStateReceive);

    private void OnReqBattleRankStateReceive(RspMsgCntx msg)
    {
        Log.Info("The page of the strength ranking has news.");
        DrawFromStates(msg, ViewMyRankUpdate);
    }

    private void ViewMyRankUpdate(ActivityStateClass battleRankState)
    {
        var measure = Localization.Get(
            Model.activitySpeArgs == ActivityKind.RankedBySpecies ? "ACTIVITY_TITLE_638" : "ACTIVITY_TITLE_634"
        );
        // The figure is the second part of other, split at underscores: "7_1200" shows 1200.
        // Without an underscore nothing follows the colon.
        battleRankPageViewUI.MyBattlePower.Text =
            $"{measure}: {battleRankState.other.Split('_').ElementAtOrDefault(1)}";
        // A band begins one place after the last non-zero requirement before it. With requirements
        // 1, 3 and 10, step 2 gives 3 + 1, so places 4 to 10, and step 0 begins at 1.
        ShowRows<BattleRankItemView>(
            battleRankPageViewUI.RankItemNode,
            Model.Steps.Select(step => new BattleRankItem(
                Model.rewardRequire[..step].LastOrDefault(place => place != 0) + 1,
                Model.rewardRequire[step],
                Model.rewardDrops[step]
            ))
        );
    }
}
