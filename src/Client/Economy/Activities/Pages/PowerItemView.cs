/*
 * Fills the card of one meal from a PowerItem and sends the claim when its button is pressed.
 * SetViewData shows the time, picture and name, then picks one of three looks for the button:
 * claimed, out of hours or ready. ShowClaim takes presses in the ready look only.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class PowerItemUI(SceneObject card)
{
    public Label Name { get; } = card.Child<Label>("Name");
    public Label time { get; } = card.Child<Label>("Time");
    public Sprite powerSprite { get; } = card.Child<Sprite>("Bg3");
    public Button rewardGertButton { get; } = card.Child<Button>("btn_getReward");
}

/// <summary>One meal of the tabbed window.</summary>
public sealed class PowerItemView : ViewManager
{
    private int activiityId;

    private PowerItemUI powerUI => field ??= new(Object);

    public override void SetViewData(ViewBase data)
    {
        var item = (PowerItem)data;
        activiityId = item.activityId;
        (powerUI.time.Text, powerUI.powerSprite.SpriteName) = (item.time, $"active_power_{item.powerIndex - 1}");
        powerUI.Name.Text = Localization.Get($"ACTIVE_TILI_EAT{item.powerIndex - 1}");
        // As in the other windows, the server knows which meal is on.
        powerUI.rewardGertButton.OnClick(() => ActivityClaims.RequestAward(activiityId, 1));
        // The order matters: a meal already claimed reads as received even when its limit is 0,
        // and a limit of 0 means out of hours only for a meal not yet claimed.
        if (item.hasArewardTimes == 1)
            GetReward();
        else if (item.awardTimeLimit == 0)
            NotGetReward();
        else
            ShowClaim(powerUI.rewardGertButton, ClaimState.Ready, "RECEIVE_REWARD");
    }

    private void GetReward() => ShowClaim(powerUI.rewardGertButton, ClaimState.Claimed, "HAD_RECEIVED");

    private void NotGetReward() => ShowClaim(powerUI.rewardGertButton, ClaimState.Unmet, "ACTIVE_OUT_OF_HOURS");
}
