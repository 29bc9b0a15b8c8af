/*
 * Create builds the window, and ShowRewardItem makes a hidden row for each stack, which Reveal
 * then uncovers in order. Meanwhile NetworkProc listens for the reply that brings a new creature
 * and keeps its card. When the rows are done, Reveal presents that card, provided it has arrived
 * and its species is known. Closing runs the caller's callback and destroys the window.
 */
namespace Fernreach.Client.Quests.HandIn;

/// <summary>Reveals what a task has paid, one thing after another, and then presents a creature among it.</summary>
public sealed class JxTaskRewardWindow : Component
{
    private const float RevealSeconds = 0.2f;
    private const float CreatureDelay = 0.1f;

    /// <summary>The rows that are still hidden.</summary>
    private readonly Queue<SceneObject> m_rewardItemList = [];

    [Bound]
    private Grid m_itemNode = null!;

    private Callback? FinishedCallBack;

    /// <summary>The species of the creature among the rewards, or 0.</summary>
    private int m_dropPetId;
    /// <summary>
    /// Comes from a server reply, independently of the rows, and is null when there is nothing to
    /// present.
    /// </summary>
    private Card? m_updateCard;

    public static void Create(List<JxLocalItemDrop.DropInfo> rewards, Callback? finished)
    {
        var window = ResourceMgr.CreateUiPrefab<JxTaskRewardWindow>("TaskRewardWindow_UIRoot");
        window.ShowRewardItem(rewards);
        window.FinishedCallBack = finished;
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_BATTLE_ITEM_REWARD);
    }

    public void ShowRewardItem(List<JxLocalItemDrop.DropInfo> dropInfoList)
    {
        var items = JxItemDataMgr.SharedInstance;
        foreach (var stack in TaskDisplay.Stacks(dropInfoList))
        {
            if (items.IsCard(stack.itemId))
            {
                m_dropPetId = items.GetCharacterPetId(stack.itemId);
                InstantiatePetCard(m_itemNode.Object, stack.itemId);
            }
            else
                AddHiddenRow(m_itemNode.Object, stack).m_itemIconSetCS?.m_amountLabel?.Enabled = true;
        }
        // The rows are still inactive, so the grid must count them before it arranges; otherwise
        // they would get no places.
        m_itemNode.SkipInactive = false;
        m_itemNode.Arrange();
        m_itemNode.Require<RewardShelf>().Fit(m_itemNode.Object.ChildCount);
        DelayShowItem();
    }

    /// <summary>A creature's row shows no amount.</summary>
    public void InstantiatePetCard(SceneObject itemNode, int cardId) =>
        AddHiddenRow(itemNode, new() { itemId = cardId });

    public void DelayShowItem()
    {
        // Two routines at once would empty the same queue and uncover rows at double speed.
        StopRoutine(Reveal);
        StartRoutine(Reveal);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    private JxUIItemReviewSlot AddHiddenRow(SceneObject itemNode, ItemMsg stack)
    {
        var slot = JxUIItemReviewSlot.Create(itemNode, Vector3.Zero, false, stack);
        slot.m_nameLabel.Enabled = true;
        // The order of the queue is the order of the reveal, so rows must be added as they should
        // appear.
        slot.SetActive(false);
        m_rewardItemList.Enqueue(slot.Object);
        return slot;
    }

    private IEnumerator Reveal()
    {
        // Three rows appear after 0.2, 0.4 and 0.6 seconds. The wait after the last row and the
        // extra delay bring the creature at 0.9.
        yield return Wait.Seconds(RevealSeconds);
        while (m_rewardItemList.TryDequeue(out var row))
        {
            row.SetActive(true);
            yield return Wait.Seconds(RevealSeconds);
        }
        yield return Wait.Seconds(CreatureDelay);
        if (m_updateCard is { } card && JxCharacterDataMgr.SharedInstance.GetLocalCharacter(m_dropPetId) is { } species)
            JxGetCharacterWindow.Create(card, species.m_name, ClearCardInfo, ClearCardInfo);
    }

    /// <summary>
    /// Once presented, the card is dropped, so that running the reveal again does not present it
    /// twice.
    /// </summary>
    private void ClearCardInfo() => m_updateCard = null;

    private void NetworkProc(RspMsgCntx msg)
    {
        // Only a reply that adds creatures and holds at least one counts, and its first card is
        // taken. Other lists leave m_updateCard as it was.
        if (
            msg.msgType == ProtocolId.E_GET_CHARACTER_LIST_1401
            && msg.Accept(out GetCardsSC list)
            && list is { isAdd: true, cards: [var card, ..] }
        )
            m_updateCard = card;
    }

    private void ClosePanelListen()
    {
        // The callback runs first, while the window still exists and the task panel is still
        // marked as active.
        FinishedCallBack?.Invoke();
        JxTaskController.GetInstance().IsActiveTaskPanel = false;
        Object.Destroy();
    }
}
