/*
 * Feeds potions from one stack by tap or by holding. Both ways go through ClickHandler, which asks
 * m_eatingCallBack whether the potion was taken and then counts it in m_eatingCount. A press
 * starts KeepFeeding; release, a drag or a refusal stops it.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>A stack of potions: a tap feeds one, holding feeds one after another.</summary>
public class JxUIExpPotionSlot : JxUIItemBaseSlot
{
    private const float RepeatDelay = 0.3f;
    private const float RepeatInterval = 0.03f;

    /// <summary>
    /// Potions fed but still included in the stack's amount: with 10 in the stack and 3 fed, the
    /// label shows 7.
    /// </summary>
    public int m_eatingCount;

    /// <summary>Answers whether the creature took a potion.</summary>
    public Func<JxUIExpPotionSlot, bool>? m_eatingCallBack;

    public static JxUIExpPotionSlot CreateByInfo(ItemMsg itemInfo)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUIExpPotionSlot>("UIExpPotionSlot");
        slot.Create(itemInfo);

        return slot;
    }

    protected override void ClickHandler()
    {
        if (IsEmpty() || m_eatingCount >= GetItemAmount())
            return;
        // A refusal or a missing callback counts nothing and ends the holding.
        if (m_eatingCallBack?.Invoke(this) == true)
            ShowFed(m_eatingCount + 1);
        else
            StopRoutine(KeepFeeding);
    }

    public void ShowFed(int count)
    {
        m_eatingCount = count;
        SetAmountLabelText(GetItemAmount() - count);
    }

    protected override bool TellsWhenHeld => false;

    protected override void Init()
    {
        base.Init();
        Object.OnDrag(OnDragProc);
    }

    protected override void OnPressDown() => OnPressProc(true);

    protected override void OnPressUp() => OnPressProc(false);

    /// <summary>Holding feeds, so it shows no tip.</summary>
    protected override void LongPressed(JxUIItemBaseSlot slot, bool isHilited) { }

    private void OnPressProc(bool isPress)
    {
        // Stopped before starting, so that two presses cannot leave two loops feeding at once.
        StopRoutine(KeepFeeding);
        if (isPress)
            StartRoutine(KeepFeeding);
        else
            SetDragPanelEnable(true);
    }

    private void OnDragProc(SceneObject go, Vector2 delta) => StopRoutine(KeepFeeding);

    private IEnumerator KeepFeeding()
    {
        // A release within 0.3 seconds ends the routine before it feeds, so a short tap is not
        // counted here as well.
        yield return Wait.Seconds(RepeatDelay);
        // Keeps the list from scrolling under the finger while feeding; the release turns dragging
        // on again.
        SetDragPanelEnable(false);
        while (true)
        {
            // Feeds at 0.3 seconds and then every 0.03, so holding for one second gives at most
            // about 24 potions.
            ClickHandler();
            yield return Wait.Seconds(RepeatInterval);
        }
    }
}
