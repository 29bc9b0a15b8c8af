namespace Fernreach.Server.Economy.Shops;

public sealed class PurseState() : SavedState("purse")
{
    public int Money { get; set; }

    /// <summary>The last week whose allowance has been paid; 0 before the first.</summary>
    public int Week { get; set; }
}

/// <summary>
/// The pretend money for purchases. Everybody gets a little each week and can save up, so that what it buys keeps a
/// worth. <see cref="ServerOptions.WeeklyAllowance"/> sets how much, or that nobody counts.
/// </summary>
public sealed class Purse : Feature<PurseState>
{
    /// <summary>What is left; null if nobody counts.</summary>
    public int? Money
    {
        get
        {
            if (Call.Options.WeeklyAllowance is not { } allowance)
                return null;
            int week = Get<EventCalendar>().Round.Number,
                due = State.Week == 0 ? 1 : Math.Max(0, week - State.Week);
            if (due > 0)
                State.Money = (int)
                    Math.Max(State.Money, Math.Min(PretendMoney.MostSaved, State.Money + (long)due * allowance));
            // Weeks that were paid while the clock was ahead are not paid again, but only as many as can have been.
            State.Week = Math.Clamp(State.Week, week, week + PretendMoney.MostSaved / Math.Max(1, allowance));
            return State.Money;
        }
    }

    /// <summary>The weeks are counted from the first login, not from the first purchase.</summary>
    [AtLogin(LoginPhase.Progress)]
    private void Open() => _ = Money;

    public void RequireFor(int price) =>
        Require(
            !(Money < price),
            $"That costs ${price}, and you have ${Money} of pretend money. You get ${Call.Options.WeeklyAllowance} more every Monday, up to ${PretendMoney.MostSaved}."
        );

    public void Pay(int price)
    {
        RequireFor(price);
        if (Money is { } money)
            State.Money = money - price;
    }
}
