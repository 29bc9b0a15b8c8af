/*
 * Lets the player choose how much food to give a mega form and previews the level it would reach.
 * EnterAddExpPanel opens the choice through ShowFood, and each change of amount then passes
 * through OnMaxLeastBtnToRefresh, which clamps it, and UpdateAddingPanelLvExp, which works out and
 * draws the preview. DoAddExpEvent only sends the request; NetworkProc closes the choice once the
 * reply is accepted.
 */
namespace Fernreach.Client.Creatures.Evolution;

public partial class JxUIMegaEvoPanel
{
    private const int MORE_COUNT = 100;
    private const float HoldDelay = 0.2f;
    private const int FirstRepeatMillis = 100;
    /// <summary>
    /// Serves both as the cut in the wait and as the shortest wait.
    /// </summary>
    private const int QuickeningMillis = 10;
    private const int StepsPerQuickening = 10;

    [Bound]
    public SceneObject m_addExpPanel = null!,
        m_addItemBtn = null!,
        m_subItemBtn = null!,
        m_addMoreBtn = null!,
        m_subMoreBtn = null!;

    [Bound]
    public Slider m_expAddSlider = null!;

    [Bound]
    public Label m_lvAddLb = null!;

    [Bound]
    public Label m_expAddLb = null!;

    [Bound]
    public Label m_consumeItemAmountLb = null!;

    [Bound]
    public Label m_consumeItemNameLb = null!;

    [Bound]
    public Label m_consumeItemLeftLb = null!;

    [Bound]
    public JxUIItemBaseSlot m_consumeItemSlot = null!;

    private int m_itemExpPerOne;
    /// <summary>
    /// Counts feedings, not items: 17 items at 5 a feeding give 3. The chosen amount uses the same
    /// unit.
    /// </summary>
    private int m_consumeItemLeft;
    private int m_consumeItemAmount;
    /// <summary>
    /// The previewed level and experience, kept apart from the form's real ones so that choosing an
    /// amount changes nothing else.
    /// </summary>
    private int m_tempMegaImprLv;
    private int m_tempMegaImprExp;
    private Routine? _repeat;

    private void EnterAddExpPanel()
    {
        // Must come before ShowFood, which keeps the chosen amount so that Refresh can redraw an
        // open choice.
        m_consumeItemAmount = 0;
        m_addExpPanel.SetActive(ShowFood());
        if (!m_addExpPanel.IsActive)
            JxPopupWindow.ShowText("LEVEL_TOP");
    }

    /// <returns>Whether the form can be fed any further.</returns>
    private bool ShowFood()
    {
        // Feeding ends at the top level, and is also refused when the form has no cost record or
        // the record lists no item. Only the first item listed is used as food.
        if (
            m_currMegaImprLv >= m_maxMegaImprLv
            || Store.GetMegaEvoCostInfo(m_currMegaCharInfo.m_megaCostId)
                is not { m_growCostItemList: [var food, ..] } cost
        )
            return false;
        // The divisor is at least 1, so a cost of zero items cannot cause a division by zero.
        var stack = JxItemDataMgr.SharedInstance.StackOrEmpty(food.m_itemId);
        (m_itemExpPerOne, m_consumeItemLeft) = (cost.m_growItemExp, stack.itemCount / Math.Max(food.m_amount, 1));
        m_consumeItemSlot.Create(stack);
        m_consumeItemNameLb.Text = JxItemDataMgr.SharedInstance.GetLocalItemInfo(food.m_itemId)?.m_name ?? "";
        m_consumeItemLeftLb.Text = Localization.Format("MEGA_FOOD_LEFT", m_itemExpPerOne, m_consumeItemLeft);
        // Clamps the earlier choice again, since the stack may have shrunk since it was made.
        OnMaxLeastBtnToRefresh(m_consumeItemAmount);
        return true;
    }

    private void UpdateAddingPanelLvExp()
    {
        JxGameUtils.CalcLvUp(
            m_imprLvExpList,
            m_currMegaImprLv,
            m_currMegaImprExp,
            m_consumeItemAmount,
            m_itemExpPerOne,
            out m_tempMegaImprLv,
            out m_tempMegaImprExp,
            out var needed
        );
        // A positive result replaces the chosen amount, so the label and the later request both
        // carry it: a choice of 50 with 12 needed becomes 12.
        if (needed > 0)
            m_consumeItemAmount = needed;
        m_consumeItemAmountLb.Text = $"{m_consumeItemAmount}";
        ShowLevel(m_tempMegaImprLv, m_tempMegaImprExp, m_lvAddLb, m_expAddLb, m_expAddSlider);
    }

    private void OnMaxLeastBtnToRefresh(int amount)
    {
        // With 7 feedings left, 3 + 100 becomes 7 and 3 - 100 becomes 0, so the large steps need
        // no checks of their own.
        m_consumeItemAmount = Math.Clamp(amount, 0, m_consumeItemLeft);
        UpdateAddingPanelLvExp();
    }

    private void ChooseAll() => OnMaxLeastBtnToRefresh(m_consumeItemLeft);

    private void AddBtnToRefresh(int step)
    {
        if (m_consumeItemAmount >= m_consumeItemLeft)
            return;
        // Tests the previewed level, not the real one, so adding stops as soon as the choice would
        // reach the top.
        if (m_tempMegaImprLv >= m_maxMegaImprLv)
            JxPopupWindow.ShowText("LEVEL_TOP");
        else
            OnMaxLeastBtnToRefresh(m_consumeItemAmount + step);
    }

    private void SubBtnToRefresh(int step) => OnMaxLeastBtnToRefresh(m_consumeItemAmount - step);

    private void OnLongPressToRefresh(bool isPressed, Action step)
    {
        // Stops the earlier repeat on press and release alike, so that two never run at once.
        StopRoutine(_repeat);
        _repeat = isPressed ? StartRoutine(Repeat(step)) : null;
    }

    private IEnumerator Repeat(Action step)
    {
        yield return Wait.Seconds(HoldDelay);
        for (var steps = 0; ; steps++)
        {
            // Integer division lowers the wait in stages: 100 ms for steps 0 to 9, 90 ms for 10 to
            // 19, and 10 ms from step 90 on. The first repeat comes 0.3 s after the press, as the
            // hold delay is added to it.
            var millis = Math.Max(FirstRepeatMillis - steps / StepsPerQuickening * QuickeningMillis, QuickeningMillis);
            yield return Wait.Seconds(millis / 1000f);
            step();
        }
    }

    private void DoAddExpEvent()
    {
        if (m_consumeItemAmount < 1)
            JxPopupWindow.ShowText("MEGA_EVO_TIP_03");
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_MEGA_EVO_3002,
                new UseItemAddMegaExpCS
                {
                    cardId = m_currCard.id,
                    megaCardId = m_currMegaCharInfo.m_id,
                    num = m_consumeItemAmount,
                }
            );
    }

    private void CloseExpPanel()
    {
        // A button still held would otherwise go on changing the amount after the panel is hidden.
        StopRoutine(_repeat);
        m_addExpPanel.SetActive(false);
    }

    protected override void OnStart()
    {
        BindStep(m_addItemBtn, () => AddBtnToRefresh(1));
        BindStep(m_subItemBtn, () => SubBtnToRefresh(1));
        BindStep(m_addMoreBtn, () => AddBtnToRefresh(MORE_COUNT));
        BindStep(m_subMoreBtn, () => SubBtnToRefresh(MORE_COUNT));
    }

    /// <summary>
    /// Click and hold share one step, so a short press changes the amount once and a long one
    /// repeats the same change.
    /// </summary>
    private void BindStep(SceneObject button, Action step)
    {
        button.OnClick(step);
        button.OnPress((_, isPressed) => OnLongPressToRefresh(isPressed, step));
    }
}
