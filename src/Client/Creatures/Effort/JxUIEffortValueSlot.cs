/*
 * Counts a stack down as its items are taken. Show copies the stack's amount into sumCount, and
 * ClickHandler takes one item from it, redraws the amount and reports to the callback. Hold
 * repeats ClickHandler while the slot is pressed, until a release or a drag stops it.
 */
namespace Fernreach.Client.Creatures.Effort;

/// <summary>A stack of training items that are taken one by one, by clicking or holding.</summary>
public class JxUIEffortValueSlot : JxUIItemBaseSlot
{
    private const float HoldDelay = 0.3f,
        HoldInterval = 0.1f;

    private int sumCount;
    private Callback<JxUIItemBaseItem>? m_ClickCallBack;

    [Unused]
    public static JxUIEffortValueSlot CreateByInfo(
        ItemMsg itemInfo,
        int index,
        SceneObject parent,
        Callback<JxUIItemBaseItem>? callback
    )
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUIEffortValueSlot>("UIEffortValueSlot", parent);
        slot.Create(itemInfo);
        slot.m_slotIndex = index;
        // Show reads the amount, so the item has to be handed over by Create first.
        slot.Show(callback);
        return slot;
    }

    public void Show(Callback<JxUIItemBaseItem>? callback) => (m_ClickCallBack, sumCount) = (callback, GetItemAmount());

    protected override bool TellsWhenHeld => false;

    protected override void Init()
    {
        base.Init();
        m_eSlotType = SlotType.E_TYPE_EFFORT_VALUE;
        this.OnDragStart(_ => OnDragProc());
    }

    // Holding takes items, so it shows no tip.
    protected override void LongPressed(JxUIItemBaseSlot slot, bool isHilited) { }

    protected override void OnPressDown()
    {
        // Stopping an earlier hold first keeps two routines from taking items at the same time.
        StopRoutine(Hold);
        StartRoutine(Hold);
    }

    protected override void OnPressUp() => StopRoutine(Hold);

    protected override void ClickHandler()
    {
        if (m_itemData == null || sumCount <= 0)
            return;
        // The count drops before the callback runs. The last item goes from 1 to 0, is still
        // reported, and only then is the slot destroyed.
        UpdateSlotItemAmount(--sumCount);
        m_ClickCallBack?.Invoke(m_itemData);
        if (sumCount > 0)
            return;
        Object.Parent?.Get<Grid>()?.ArrangeLater();
        Object.Destroy();
    }

    private void OnDragProc() => StopRoutine(Hold);

    private IEnumerator Hold()
    {
        yield return Wait.Seconds(HoldDelay);
        SetDragPanelEnable(false);
        // The loop has no exit of its own; it relies on StopRoutine or the end of the slot.
        while (true)
        {
            ClickHandler();
            yield return Wait.Seconds(HoldInterval);
        }
    }
}
