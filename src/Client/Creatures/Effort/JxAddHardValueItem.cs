/*
 * Shows one stat's effort and turns presses on its button into requests for more. A short click
 * sends one point. A hold counts points locally, previews them through the owning panel, and sends
 * the sum once on release. Both ways check the limit for one stat and the limit for the total, the
 * latter through the panel found among the parents.
 */
using static Fernreach.Tables.Growth.JxEffortValue;

namespace Fernreach.Client.Creatures.Effort;

/// <summary>One stat's effort. A click adds a point; holding counts points and sends them on release.</summary>
public class JxAddHardValueItem : Component
{
    /// <summary>
    /// The count begins after half a second and then rises 20 times a second, so holding for one
    /// second gives about 11 points.
    /// </summary>
    private const float HoldDelay = 0.5f,
        HoldInterval = 0.05f;

    [Bound]
    public Label m_nameLabel = null!,
        m_currValueLabel = null!;

    [Bound]
    public Slider m_slider = null!;

    [Bound]
    public SceneObject m_addBtn = null!;
    private Ability m_currAbility = new();
    private int m_longPressCount;

    /// <summary>The click that ends a hold adds nothing more.</summary>
    private bool _wasHeld;

    private JxUIHardValuePanel Owner => Object.GetInParents<JxUIHardValuePanel>()!;

    public void Show(Ability abilityInfo)
    {
        m_currAbility = abilityInfo;
        m_nameLabel.Text = JxEffortValueDataMgr.GetEffortValueTypeString(abilityInfo.type);
        UpdateHardValue(abilityInfo.type, 0);
    }

    public void UpdateHardValue(int type, int addValue)
    {
        // Updates for other stats are ignored.
        if (type != m_currAbility.type)
            return;
        // The added points are only a preview: with 100 stored and 5 counted it shows 105, while
        // m_currAbility keeps 100 until Show brings a new value.
        var value = m_currAbility.value + addValue;
        m_currValueLabel.Text = Localization.Format("CURR_HARD_VALUE", value);
        m_slider.Value = (float)value / CST_SINGLE_MAX_VALUE;
    }

    protected override void OnCreate()
    {
        m_addBtn.OnClick(AddBtnListen);
        m_addBtn.OnPress(LongPressListen);
    }

    /// <summary>
    /// Stops a running count, which would otherwise go on after the item is hidden.
    /// </summary>
    protected override void OnDisable() => CancelCall(LongPressAddHardValue);

    private void AddBtnListen()
    {
        if (!_wasHeld)
            SendAddHandle(1);
    }

    private void LongPressListen(SceneObject button, bool press)
    {
        // Ends the previous count on press and release alike, so two can never run at once.
        CancelCall(LongPressAddHardValue);
        if (press)
        {
            (_wasHeld, m_longPressCount) = (false, 0);
            CallRepeating(LongPressAddHardValue, HoldDelay, HoldInterval);
        }
        else if (m_longPressCount > 0)
            SendAddHandle(m_longPressCount);
    }

    private void LongPressAddHardValue()
    {
        _wasHeld = true;
        // Passes the points counted so far, because they are not yet part of the stored value.
        if (!HasRoomAfter(m_longPressCount))
            return;
        // Counts up only if the panel agrees that another point can be paid for; the panel
        // receives the new sum, not a step of 1.
        if (Owner.IsExpendHardValue(m_currAbility.type))
            Owner.UpdateLongPressHardValueItem(m_currAbility.type, ++m_longPressCount);
        else
            JxPopupWindow.ShowText("NO_EXPEND_HARD_VALUE");
    }

    private void SendAddHandle(int value)
    {
        if (HasRoomAfter(0))
            JxEffortValueDataMgr.SendAddEffortValueMessage(
                Owner.m_currCardInfo.id,
                [new() { abilityType = m_currAbility.type, value = value }]
            );
    }

    /// <summary>Tells the player which limit has been reached, if any.</summary>
    private bool HasRoomAfter(int counted)
    {
        // The limit for one stat is tested first, so its message is the one shown when both are
        // reached.
        var limit =
            m_currAbility.value + counted >= CST_SINGLE_MAX_VALUE ? "HARD_VALUE_SINGLE_MAX"
            : Owner.TotalHardValue() + counted >= CST_TOTAL_MAX_VALUE ? "HARD_VALUE_MAX"
            : null;
        if (limit != null)
            JxPopupWindow.ShowText(limit);
        return limit == null;
    }
}
