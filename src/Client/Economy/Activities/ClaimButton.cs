namespace Fernreach.Client.Economy.Activities;

/// <summary>The button of one tier. It answers a press in every state, if only to say why there is nothing to claim.</summary>
public sealed class ClaimButton : Component
{
    public ActivityIngXml_1 Activity { get; private set; } = null!;

    /// <summary>From 0.</summary>
    public int Tier { get; private set; }
    public ClaimState State { get; private set; }

    /// <summary>Gives a kit button with a child "RedPoint" the look of a state.</summary>
    public static void Dress(Button button, ClaimState state, string textKey)
    {
        button.Text = Localization.Get(textKey);
        button.Require<Sprite>().Grey = state is not (ClaimState.Ready or ClaimState.NeedsPass or ClaimState.InLounge);
        button.Object.Child("RedPoint").SetActive(state == ClaimState.Ready);
    }

    /// <summary>What can be paid for has a smaller dot than a gift that waits.</summary>
    public static Vector3 DotScale(ActivityIngXml_1? activity) => new(activity is { IsExchange: true } ? 0.6f : 1);

    public void Show(ActivityIngXml_1 activity, ActivityIngXml_3 state, int tier)
    {
        (Activity, Tier, State) = (activity, tier, state.StateOf(activity, tier));
        string textKey = State switch
        {
            ClaimState.Claimed or ClaimState.UsedUp => activity.IsExchange
                ? "ACTIVE_TITLE_READY_DUIHUAN"
                : "HAD_RECEIVED",
            ClaimState.NeedsPass or ClaimState.InLounge => "BUY",
            ClaimState.Unbought => "ACTIVITY_UNBOUGHT",
            ClaimState.OutOfHours => "ACTIVE_OUT_OF_HOURS",
            _ when activity.IsExchange => "ACTIVITY_TITLE_218",
            ClaimState.Ready => "MAILBOX_TITLE_5",
            _ => "NO_REACH",
        };
        Dress(Require<Button>(), State, textKey);
        Object.Child("RedPoint").LocalScale = DotScale(activity);
        if (State == ClaimState.NeedsVip)
            Require<Button>().Text = Localization.Format("VIP_Activity_4", activity.UnlockVipLevel);
    }
}
