namespace Fernreach.Client.Economy.Auction;

/// <summary>A price that is typed or stepped by the auction's rate, with its floor and its mark-up.</summary>
public class PriceField : Component
{
    [Bound]
    public TextInput m_input = null!;

    [Bound]
    public Label LimitLabel = null!;

    [Bound]
    public Label AddLabel = null!;

    /// <summary>Takes the floor.</summary>
    public string m_limitText = "";

    /// <summary>A step is cut to a whole number; otherwise the price after it is rounded up.</summary>
    public bool m_cutsSteps;

    private int _markUpBase;

    public int Floor { get; private set; }

    public int Ceiling { get; set; } = AuctionTerms.HighestPrice;

    public Action? Changed { get; set; }
    public Action? Submitted { get; set; }

    /// <summary>0 while the text is no number.</summary>
    public int Price => JxUtils.ParseInt(m_input.Text);

    private static float mAddRate => AuctionViews.Terms.RaisePercent / 100f;

    /// <summary>Also raises the price to the floor. One that stands at the floor goes down with it, as nobody has chosen it.</summary>
    public void SetFloor(long floor, int markUpOver)
    {
        bool isChosen = Price > Floor;
        (Floor, _markUpBase) = ((int)Math.Min(floor, Ceiling), markUpOver);
        LimitLabel.Text = string.Format(m_limitText, Amounts.Grouped(Floor));
        Set(isChosen ? Price : Floor);
    }

    public void TellFloor() => JxPopupWindow.ShowText("AUCTION_TIPS_7", Amounts.Grouped(Floor));

    private void Set(int price)
    {
        m_input.Text = $"{Math.Clamp(price, Floor, Ceiling)}";
        OnTyped();
    }

    private static string GetPriceMarkup(int price) => Localization.Format("AUCTION_TIPS_6", price);

    private int Stepped(bool isUp)
    {
        return m_cutsSteps
            ? Price + (isUp ? 1 : -1) * (int)(mAddRate * Price)
            : JxUtils.GetMarkUpPrice(Price, mAddRate, isUp);
    }

    private void OnTyped()
    {
        AddLabel.Text = GetPriceMarkup(JxUtils.GetMarkUpRate(Math.Max(Price, Floor), _markUpBase));
        Changed?.Invoke();
    }

    private void OnSubmitted() => Submitted?.Invoke();

    private void OnClickMin() => Set(Floor);

    private void OnClickMax() => Set(Ceiling);

    private void OnClickSub()
    {
        if (Price > Floor)
            Set(Stepped(isUp: false));
        else
            TellFloor();
    }

    private void OnClickAdd()
    {
        if (Price < Ceiling)
            Set(Stepped(isUp: true));
        else
            JxPopupWindow.ShowText("AUCTION_TIPS_8");
    }
}
