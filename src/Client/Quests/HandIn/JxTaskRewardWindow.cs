namespace Fernreach.Client.Quests.HandIn;

/// <summary>Reveals what a task has paid, one thing after another, and then presents a creature among it.</summary>
public sealed class JxTaskRewardWindow : Component
{
    private const float RevealSeconds = 0.2f;
    private const float CreatureDelay = 0.1f;

    private readonly BusListeners _listeners = new();

    [Bound]
    private Grid m_itemNode = null!;

    private Callback? FinishedCallBack;
    private bool _hasCreature;
    private Card? m_updateCard;

    public static void Create(List<JxLocalItemDrop.DropInfo> rewards, Callback? finished)
    {
        var window = ResourceMgr.CreateUiPrefab<JxTaskRewardWindow>("TaskRewardWindow_UIRoot");
        window.ShowRewardItem(rewards);
        window.FinishedCallBack = finished;
    }

    public void ShowRewardItem(List<JxLocalItemDrop.DropInfo> dropInfoList)
    {
        _hasCreature = dropInfoList.Exists(entry =>
            JxItemDataMgr.SharedInstance.GetLocalItemInfo(entry.m_itemId)?.Kind == ItemType.E_CARD
        );
        JxCommon.CreateRewardItem(TaskDisplay.Stacks(dropInfoList), m_itemNode, nameVisible: true, isVisible: false);
        m_itemNode.SkipInactive = false;
        StopRoutine(DelayShowItem);
        StartRoutine(DelayShowItem);
    }

    protected override void OnEnable() => _listeners.AddReplies(NetworkProc);

    protected override void OnDisable() => _listeners.Clear();

    private IEnumerator DelayShowItem()
    {
        yield return Wait.Seconds(RevealSeconds);
        foreach (var row in m_itemNode.Object.Children.ToList())
        {
            row.SetActive(true);
            yield return Wait.Seconds(RevealSeconds);
        }
        yield return Wait.Seconds(CreatureDelay);
        if (_hasCreature && m_updateCard is { } card)
            JxGetCharacterWindow.Create(card, card.name ?? "", ClearCardInfo, ClearCardInfo);
    }

    private void ClearCardInfo() => m_updateCard = null;

    private void NetworkProc(RspMsgCntx msg)
    {
        if (
            msg.msgType == ProtocolId.E_GET_CHARACTER_LIST_1401
            && msg.Accept(out GetCardsSC list)
            && list is { isAdd: true, cards: [var card, ..] }
        )
            m_updateCard = card;
    }

    private void ClosePanelListen()
    {
        FinishedCallBack?.Invoke();
        JxTaskController.GetInstance().IsActiveTaskPanel = false;
        Object.Destroy();
    }
}
