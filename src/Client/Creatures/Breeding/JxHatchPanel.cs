/*
 * Runs breeding from the choice of two parents to the finished egg. Show empties both parent
 * items, and ActiveHatchItem then switches between the bare background and the preview, depending
 * on HasPair. While there is a pair, RevisePropertyItem writes what the held items fix into the
 * preview. The server's incubation reply starts the laying effect, and the finish panel opens when
 * its time is up.
 */
namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The breeding window: two parents, and what their egg will hold.</summary>
public sealed class JxHatchPanel : JxUIWindow
{
    private const float LayingSeconds = 6;
    /// <summary>
    /// Half a second more than LayingSeconds, so the lock is set to outlast the effect and the
    /// opening of the finish panel.
    /// </summary>
    private const float LockSeconds = 6.5f;

    [Bound]
    public JxHatchParentItem m_fatherItem = null!,
        m_momItem = null!;

    [Bound]
    public JxHatchAddEggPetPanel m_addEggPetPanel = null!;

    [Bound]
    private JxHatchItem m_hatchItem = null!;

    [Bound]
    private JxHatchFinishPanel m_finishPanel = null!;

    [Bound]
    private SceneObject m_hatchBg = null!,
        m_hatchBtn = null!,
        m_laying = null!,
        m_effectRoot = null!;

    /// <summary>
    /// One card is reused: GetMidHatchItemCardInfo rewrites its cardId and returns the same object,
    /// so a caller that keeps it will see later changes.
    /// </summary>
    private readonly Card m_midCardInfo = new();
    private SceneObject m_finishEffect = null!;

    public enum ParentType
    {
        E_FatherType = 1,
        E_MOM = 2,
    }

    /// <summary>
    /// The id is stored as text in the localization table and is parsed again at each read.
    /// </summary>
    public static int WildcardId => JxUtils.ParseInt(Localization.Get("PLASM_CARDID"));

    private bool HasPair => m_fatherItem.m_currAddCardInfo != null && m_momItem.m_currAddCardInfo != null;

    public static void Create() =>
        (JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_HATCH, "HatchPanel") as JxHatchPanel)?.Show();

    public void Show()
    {
        m_fatherItem.Show(ParentType.E_FatherType);
        m_momItem.Show(ParentType.E_MOM);
        // Has to follow both Show calls: they clear the parents, so HasPair is false here and the
        // background appears.
        ActiveHatchItem();
    }

    /// <summary>Shows the preview while there are two parents.</summary>
    public void ActiveHatchItem()
    {
        m_hatchBg.SetActive(!HasPair);
        m_hatchItem.SetActive(HasPair);
        RevisePropertyItem();
        if (HasPair)
            m_hatchItem.SetAvatar(GetMidHatchItemCardInfo());
    }

    /// <summary>The first form of the mother's line, or of the father's if she is the wildcard.</summary>
    public Card GetMidHatchItemCardInfo()
    {
        if (m_fatherItem.m_currAddCardInfo is { } his && m_momItem.m_currAddCardInfo is { } hers)
        {
            // With a wildcard mother and a father of card 25 the line is 25. If both are
            // wildcards, the wildcard's own id is used.
            int line = hers.cardId == WildcardId ? his.cardId : hers.cardId;
            // FirstOrDefault(line) falls back to the line's own id when the list of forms is
            // empty.
            m_midCardInfo.cardId = JxCharacterDataMgr.SharedInstance.F_GetAllPetModeNameList(line).FirstOrDefault(line);
        }
        return m_midCardInfo;
    }

    /// <summary>Of two equal ribbons the mother's counts.</summary>
    public void RevisePropertyItem()
    {
        // The list is built before SetHatchItemData is called, and building it already writes the
        // texts. The father comes first in the array, so for the same position the mother's text
        // is written last.
        if (HasPair)
            m_hatchItem.SetHatchItemData([
                .. from parent in new[] { m_fatherItem, m_momItem }
                from held in parent.m_currAddCardInfo!.equipments
                select ChangeEquipmentProperty(held.itemId, parent),
            ]);
    }

    public void ClearPanelData()
    {
        m_fatherItem.ChangeState(null);
        m_momItem.ChangeState(null);
        ActiveHatchItem();
    }

    protected override void OnCreate()
    {
        m_finishEffect = ResourceMgr.CreateEffectByAb(m_effectRoot, Vector3.Zero, "110007");
        m_finishEffect.SetActive(false);
        this.WhileAlive.AddReplies(NetWorkHandle);
    }

    private static void OpenRules() => ExplainSpeGuideWindow.Create((int)SpeGuideType.E_HATCH);

    /// <returns>The place of what the item fixes; -1 for an item that is no ribbon.</returns>
    private int ChangeEquipmentProperty(int itemId, JxHatchParentItem parent)
    {
        var card = parent.m_currAddCardInfo!;
        // The place in the list doubles as the talent's index: with "501,502,503", item 502 gives
        // 1 and so fixes TalentsOf(card)[1]. The entry at NatureLock fixes the nature instead. A
        // later entry writes no text, but its position is still returned.
        int position = TableText.Numbers(Localization.Get("HATCH_EQUIPMENT_ITEMID"), ',').IndexOf(itemId);
        if (position == JxHatchItem.NatureLock)
            m_hatchItem.SetNature(Localization.Format("HAVE_EQUIPMENT", TalentSheet.NatureOf(card)));
        else if (position is >= 0 and < JxHatchItem.NatureLock)
            m_hatchItem.SetRevisePropertyItem(
                position,
                Localization.Format("HAVE_EQUIPMENT", TalentSheet.TalentsOf(card)[position])
            );
        return position;
    }

    private void NetWorkHandle(RspMsgCntx msg)
    {
        // A refused reply, or one without an egg, leaves the window and both parents as they are.
        if (
            msg.msgType != ProtocolId.E_HATCH_INCUBATE_252091
            || !msg.Accept(out StartIncubateSC reply)
            || reply.egg is not { } egg
        )
            return;
        ShowLaying(true);
        JxLockScreenWindow.Create(LockSeconds);
        CallLater(() => DelayShowFinishPanel(egg), LayingSeconds);
        // Both parents must still be selected here, since their ids are read from the parent
        // items. The cards leave the store at once, while the items keep their references until
        // the next ChangeState.
        JxCharacterDataMgr.SharedInstance.RemovePbCard(m_fatherItem.m_currAddCardInfo!.id);
        JxCharacterDataMgr.SharedInstance.RemovePbCard(m_momItem.m_currAddCardInfo!.id);
    }

    private void DelayShowFinishPanel(Egg egg)
    {
        ShowLaying(false);
        m_finishPanel.Show(egg);
    }

    /// <summary>
    /// The button is hidden for as long as the effect runs, so a second laying cannot be started
    /// from it meanwhile.
    /// </summary>
    private void ShowLaying(bool isLaying) =>
        (m_finishEffect.IsActive, m_laying.IsActive, m_hatchBtn.IsActive) = (isLaying, isLaying, !isLaying);
}
