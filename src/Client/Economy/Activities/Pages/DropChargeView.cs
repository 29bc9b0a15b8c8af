/*
 * Lists the item exchanges of an activity, with the exchanges left for each. State lists and claim
 * replies both lead to ViewUpdatrDrop.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class DropChargeViewUI(SceneObject page)
{
    public Grid ScrollviewTransfrom { get; } = page.Child<Grid>("drop_scorll/Grid");
}

/// <summary>Items for other items.</summary>
public sealed class DropChargeView : ActivityPageView
{
    private DropChargeViewUI dropCharge => field ??= new(Object);
    /// <summary>
    /// The cast holds because ActivityView makes this page only for a ModelDropCharge.
    /// </summary>
    private ModelDropCharge modelDrop => (ModelDropCharge)Model;

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(OnDropPageResponse);
        OnReqDropStateSend();
    }

    private static void OnReqDropStateSend() => ActivityClaims.RequestStates();

    private void OnDropPageResponse(RspMsgCntx msg) => Route(msg, OnReqDropStateReceive, OnReqDropRewardReceive);

    private void OnReqDropStateReceive(RspMsgCntx msg) => DrawFromStates(msg, ViewUpdatrDrop);

    private void OnReqDropRewardReceive(RspMsgCntx msg) => DrawAfterClaim(msg, ViewUpdatrDrop);

    /// <summary>
    /// The price is text here, so the rows follow requireStr and not Steps. Blank slots are skipped
    /// but keep their number: with slots 0 and 2 filled, the indexes sent are 1 and 3. A limit of 5
    /// with 2 made leaves 3.
    /// </summary>
    private void ViewUpdatrDrop(ActivityStateClass activityCalss) =>
        ShowRows<DropItemView>(
            dropCharge.ScrollviewTransfrom,
            from step in modelDrop.requireStr.Index()
            where !string.IsNullOrEmpty(step.Item)
            let claims = activityCalss.ClaimsOf(step.Index)
            select new DropItem(
                step.Item!,
                modelDrop.rewardDrops[step.Index],
                claims.Limit - claims.Made,
                claims.Limit,
                activityId,
                step.Index + 1
            )
        );
}
