namespace Fernreach.Server.Economy.Gifts;

public sealed class DailySignInState() : SavedState("sign-in")
{
    /// <summary>How many days have been claimed in all.</summary>
    public int Days { get; set; }
    public DateOnly LastDay { get; set; }
}

/// <summary>A gift for each day on which the player comes. A missed day loses nothing, and the calendar starts over at its end.</summary>
public sealed class DailySignIn : Feature<DailySignInState>
{
    private const int Claimed = 1;

    private EventCalendar Calendar => Get<EventCalendar>();

    private List<JxSignInData> Gifts => Tables.Activity.m_signInDataList;

    private bool IsDue => Calendar.Admits(Audience.Settled) && State.LastDay < Calendar.Today;

    [Handles(ProtocolId.E_RECHARGE_REGN_MSG_6301)]
    [Renewed]
    private GetLoginCountSC Describe() =>
        new() { loginCount = (IsDue ? State.Days : State.Days - 1) % Gifts.Count + 1, getState = IsDue ? 0 : Claimed };

    [Handles(ProtocolId.E_RECHARGE_REGN_MSG_6302)]
    private GetLoginAwardSC Claim()
    {
        Calendar.RequireAdmitted(Audience.Settled);
        Require(IsDue, "You have already had today's gift.");
        var gift = Take(Calendar.Today);
        Get<Inventory>().Grant([gift]);
        return new() { getState = Claimed, itemList = { gift } };
    }

    /// <summary>The calendar waits for a quiet moment to open, and some days have none.</summary>
    [Listens]
    private void SendUnclaimed(NewDay turn)
    {
        if (Calendar.Admits(Audience.Settled) && State.LastDay < turn.LastSeen)
            Get<Mailbox>()
                .Send("Unclaimed daily gift", "This was yours for a day that you played.", [Take(turn.LastSeen)]);
    }

    private ItemMsg Take(DateOnly day)
    {
        var gift = Gifts[State.Days++ % Gifts.Count];
        State.LastDay = day;
        return Inventory.Stack(gift.m_signInItems, gift.m_signInItemCount);
    }

    /// <summary>The window would otherwise open over whatever is being tried out, on every new day.</summary>
    [Prepares(PreparedSave.FirstRoute)]
    private void SignInForGood() => State.LastDay = DateOnly.MaxValue;
}
