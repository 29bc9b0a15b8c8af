namespace Fernreach.Client.Creatures.Effort;

/// <summary>A creature's six effort values, and the training that the player has to spend on them.</summary>
public class JxUIHardValuePanel : Component
{
    /// <summary>The stock is updated after the creature.</summary>
    private const float StockDelay = 0.02f;

    [Bound]
    public Label m_totalLabel = null!;

    /// <summary>In the order of the stats.</summary>
    [Bound]
    public List<JxAddHardValueItem> m_addItemList = [];

    [Bound]
    public List<JxHaveHardValueItem> m_haveItemList = [];
    public Card m_currCardInfo = null!;

    public void Show(Card card)
    {
        m_currCardInfo = card;
        UpdateTotalHardValueLabel();
        UpdateCurrHardValue(card);
        CallLater(UpdateHaveHardValue, StockDelay);
    }

    /// <summary>Shows a stat with the points that a hold has counted but not yet sent.</summary>
    public void UpdateLongPressHardValueItem(int type, int addValue) =>
        m_addItemList.ForEach(row => row.UpdateHardValue(type, addValue));

    public int TotalHardValue() => m_currCardInfo.hardAbility.Sum(ability => ability.value);

    /// <summary>Takes the price of one point off the stock that is shown; false when it does not suffice.</summary>
    public bool IsExpendHardValue(int type) =>
        m_haveItemList.Find(row => row.m_currType == type)?.UpdateLongPressNum() ?? false;

    private void UpdateTotalHardValueLabel() =>
        m_totalLabel.Text = Localization.Format("TOTAL_HARD_VALUE", TotalHardValue());

    private void UpdateCurrHardValue(Card card)
    {
        card.hardAbility.Sort((a, b) => a.type.CompareTo(b.type));
        foreach (var (row, ability) in m_addItemList.Zip(card.hardAbility))
            row.Show(ability);
    }

    private void UpdateHaveHardValue()
    {
        var itemIds = Localization.Get("HARD_VALUE_ITEMID").Split(',').Select(JxUtils.ParseInt);
        foreach (var (index, (row, itemId)) in m_haveItemList.Zip(itemIds).Index())
            row.Show(index + 1, JxItemDataMgr.SharedInstance.StackOrEmpty(itemId).itemCount);
    }

    private void ResetBtnListen()
    {
        if (TotalHardValue() == 0)
        {
            JxPopupWindow.ShowText("EFFORT_NONE");
            return;
        }
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("HARD_VALUE_RESET_TIPS"),
            Localization.Get("HARD_VALUE_RESET"),
            Localization.Get("EFFORT_RESET"),
            null,
            ResetListen,
            null,
            isOneBtn: false,
            isCost: true,
            JxEffortValueDataMgr.GetInstance().GetResetCondition().m_ResetItemCount,
            JxQueryWindow.CostType.E_GOLD,
            Localization.Get("RESET_TITLE")
        );
    }

    private void ResetListen() => JxEffortValueDataMgr.SendResetEffortValueMessage(m_currCardInfo.id);

    private static void GainBtnListen() => EffortSourcesQuery.Ask(GoGuide);

    private static void GoGuide() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_RBHANDBOOK);
}
