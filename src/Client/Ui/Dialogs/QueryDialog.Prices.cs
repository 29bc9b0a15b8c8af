namespace Fernreach.Client.Ui.Dialogs;

// Questions that name a price, which is the one that is paid.
public abstract partial class QueryDialog<TSelf>
{
    /// <summary>Whoever confirms sooner after a rise has answered the question with the old price.</summary>
    private const float SecondsToRead = 1;

    private Func<int?>? _price;
    private Func<int, string>? _question;
    private int _shownPrice;
    private float _roseAt;
    private int _seen;

    /// <summary>
    /// Asks whether to pay for something. While the question is open its price stays true, also when it follows from the clock
    /// or the day's offers.
    /// </summary>
    /// <param name="price">What the very thing that the player chose costs now; null once it cannot be had any more.</param>
    /// <param name="question">The question with a price.</param>
    /// <param name="pay">Is given the price that the player has agreed to.</param>
    /// <inheritdoc cref="Ask"/>
    public static void AskToPay(string deedKey, Func<int?> price, Func<int, string> question, Callback<int> pay)
    {
        if (price() is not { } now)
        {
            JxPopupWindow.ShowText("OFFER_IS_GONE");
            return;
        }
        // A battle's question may be the current one by the time that this is answered.
        TSelf? dialog = null;
        Ask(deedKey, question(now), () => pay(dialog!._shownPrice));
        dialog = m_self;
        KeepPriceTrue(price, question);
    }

    /// <summary>Does for the question on screen what <see cref="AskToPay"/> does for its own.</summary>
    /// <param name="question">Without one, the price stands below the text.</param>
    public static void KeepPriceTrue(Func<int?> price, Func<int, string>? question = null)
    {
        var dialog = m_self!;
        (dialog._price, dialog._question, dialog._shownPrice) = (price, question, price() ?? 0);
        (dialog._roseAt, dialog._seen) = (float.MinValue, StoreChanges.Count);
    }

    protected override void OnUpdate() => FollowPrice();

    private void FollowPrice()
    {
        if (_price == null || (_price() is var now && now == _shownPrice && _seen == StoreChanges.Count))
            return;
        if (now is not { } price)
        {
            _HideWindowProc();
            JxPopupWindow.ShowText("OFFER_IS_GONE");
            return;
        }
        if (price > _shownPrice)
            _roseAt = Clock.RealTime;
        (_shownPrice, _seen) = (price, StoreChanges.Count);
        if (_question == null)
            m_costNumLabel.Text = $"{price}";
        else
            m_content.Text = _question(price);
        FitSheet();
    }

    private bool IsPriceRead()
    {
        FollowPrice();
        if (!IsActiveAndEnabled)
            return false;
        if (_price == null || Clock.RealTime - _roseAt >= SecondsToRead)
            return true;
        JxPopupWindow.ShowText("PRICE_HAS_RISEN", Amounts.Grouped(_shownPrice));
        return false;
    }
}
