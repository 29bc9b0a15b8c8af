/*
 * Runs a carousel of skins in which the enlarged cell is the current one and the buttons below act
 * on it. The constructor wires the buttons, listens for replies and requests the owned skins; the
 * first list builds the cells. Replies update the shared SkinInfo, and both they and the arrows
 * end in HandleCurModel, which redraws from that store and m_curIndex. The owner must call F_Clear
 * when done, or the panel goes on hearing replies.
 */
namespace Fernreach.Client.Items.Skins;

/// <summary>The outfit tab of the appearance window: a carousel of every skin, to unlock, buy or wear.</summary>
public class RulePanel
{
    private const float SlideSeconds = 0.5f;
    private const float ShownScale = 1.5f;

    private readonly SceneObject m_Self;
    private readonly Grid m_Grid;
    private readonly List<RuleItem> m_allItem = [];
    private readonly BusListeners _listeners = new();
    /// <summary>
    /// Index into m_allItem of the enlarged cell. Slide is what moves it, and keeps it within the
    /// list.
    /// </summary>
    private int m_curIndex;
    /// <summary>
    /// The real time until which the arrows ignore taps, so that one slide ends before the next
    /// begins.
    /// </summary>
    private float m_arrowsFreeAt;

    public RulePanel(SceneObject root)
    {
        (m_Self, m_Grid) = (root, root.Child<Grid>("ScrollView/Grid"));
        Part("LeftArrow").OnClick(OnClickLeftBtn);
        Part("RightArrow").OnClick(OnClickRightBtn);
        Part("BtnSelect").OnClick(OnClickSelect);
        Part("BtnUnLock").OnClick(OnClickDeblockSkin);
        Part("BtnCustom").OnClick(OnClickCustomBtn);
        Part("BtnBuy").OnClick(OnClickBuy);
        Part("BtnShop").OnClick(JxFunCollectWin.CreateWinByCharacter);
        // Listening starts before the request goes out, so the reply finds its handler.
        _listeners.AddReplies(OnPlayerSelectResp);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PLAYERSELECT_2300, new GetPetIllustrationsCS());
    }

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    /// <summary>
    /// Needs at least one cell, so it must not be read before the first list has built them.
    /// </summary>
    private CharacterSkinXml m_curMode => m_allItem[m_curIndex].GetMode();

    /// <summary>
    /// Matches the skin's unlock code to a condition row on each read; null if no row has that
    /// code.
    /// </summary>
    private SkinConditionXml? m_curSkinXml =>
        Hub.m_SkinConditionXml.Values.FirstOrDefault(row => row.m_UnlockId == m_curMode.m_SkinUnlockCodition);

    /// <summary>Takes the worn skin from a reply and adds the owned ones.</summary>
    public static void Store(SkinInfoSyncS reply, bool isWholeList)
    {
        var owned = Hub.m_SkinInfo.skinIds;
        if (isWholeList)
            owned.Clear();
        // Adds only ids not yet owned: [1, 2] with a reply of [2, 3] becomes [1, 2, 3]. The new
        // ids are collected into a list first, because Except reads the owned list lazily and
        // adding to it meanwhile would throw.
        owned.AddRange([.. (reply.skinInfo?.skinIds ?? []).Except(owned)]);
        // A reply without skin info leaves no skin worn.
        Hub.m_SkinInfo.titleId = reply.skinInfo?.titleId ?? 0;
    }

    public void F_Clear() => _listeners.Clear();

    [Unused]
    public void SetRuleOnOff(bool isVisible) => m_Self.SetActive(isVisible);

    /// <summary>
    /// Gives the sentence that tells how to earn a skin. It is null for a task or area that can't
    /// be found and for kinds without a sentence, such as Items and Purchase, which show costs or a
    /// price instead; null hides the line.
    /// </summary>
    private static string? Describe(SkinConditionXml condition) =>
        (UnlockKind)condition.m_conditionType switch
        {
            UnlockKind.Task when JxTaskDataMgr.SharedInstance.GetTaskInfo(condition.m_specialCost) is { } task =>
                Localization.Format("Figure_1", task.questName),
            UnlockKind.Area when JxSceneDataMgr.SharedInstance.GetAreaInfo(condition.m_specialCost) is { } area =>
                Localization.Format("Figure_2", area.m_areaName),
            UnlockKind.Handbook => Localization.Format("Mount_9", condition.m_specialCost),
            UnlockKind.PvpWins => Localization.Format("MOUNT_10", condition.m_specialCost),
            _ => null,
        };

    private static void OnClickCustomBtn() => JxPopupWindow.ShowText("FUNCOLLECT_MOUNT_STATE_UNOPEN_EXPECT");

    private static bool HasNews(RuleItem item) =>
        JxPersonalityDataMgr.SharedInstance.RuleSkinRedContainId(item.GetMode().m_SkinId);

    private SceneObject Part(string path) => m_Self.Child("Panel/" + path);

    private void OnClickLeftBtn() => Slide(-1);

    private void OnClickRightBtn() => Slide(1);

    private void OnClickSelect() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_PLAYERSELECT_2301,
            new ChangeSkinIdCS { skinId = m_curMode.m_SkinId }
        );

    private void OnClickDeblockSkin()
    {
        // Kept in a local, so the request names the skin that was asked about even if the carousel
        // has moved on before the answer.
        int skinId = m_curMode.m_SkinId;
        // A missing condition row makes the cast null, which is not Items, so the question then
        // lists no costs.
        CollectionParts.AskToUnlock(
            (UnlockKind?)m_curSkinXml?.m_conditionType == UnlockKind.Items ? CostsOf(m_curSkinXml) : [],
            () => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PLAYERSELECT_2302, new UnLockSkinCS { skinId = skinId })
        );
    }

    /// <summary>
    /// For a skin that is sold, m_specialCost is what the mall is asked to purchase; the same
    /// number gives the price on the button.
    /// </summary>
    private void OnClickBuy() => JxCrystalMallDataMgr.SharedInstance.Purchase(m_curSkinXml?.m_specialCost ?? 0);

    private void OnPlayerSelectResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PLAYERSELECT_2300 when msg.Accept(out SkinInfoSyncS skins):
                Store(skins, isWholeList: true);
                // The cells are built once. Later lists, which the other outfit tab may also
                // request, only refresh the store and the buttons.
                if (m_allItem.Count == 0)
                    SetRuleMode();
                break;
            case ProtocolId.E_PLAYERSELECT_2301
                when msg.Accept(out SkinInfoSyncS change) && change.playerId == JxPlayer.sharedInstance.GetId():
                Store(change, isWholeList: false);
                break;
            case ProtocolId.E_PLAYERSELECT_2302 when msg.Accept(out UnLockSkinSC unlocked):
                // The reply names just the new skin, so it is added to the list and its red dot
                // removed before the redraw below.
                Hub.m_SkinInfo.skinIds.Add(unlocked.skinId);
                JxPersonalityDataMgr.SharedInstance.DeleteRuleSkinRedPoint(unlocked.skinId);
                JxPopupWindow.ShowText("DeblockingSuccess");
                break;
            default:
                // Other messages, refused replies and other players' changes all end here, without
                // a redraw.
                return;
        }
        Messenger.Broadcast(JxMacro.E_Update_Drill_RuleSkinRedPoint);
        HandleCurModel();
    }

    private void SetRuleMode()
    {
        foreach (var skin in Hub.m_CharacterSkinXml.Values)
        {
            RuleItem item = new(m_Grid.AddRow(m_Self.Child("ShowItem"), $"{skin.m_SkinId}"));
            item.SetMode(skin);
            m_allItem.Add(item);
        }
        // Matches the starting index of 0, as Slide enlarges only the cells it moves to.
        m_allItem.FirstOrDefault()?.GetSelf().LocalScale = new(ShownScale);
        // A grid switches itself off, and would be taken for hidden.
        Part("PlayerName").Require<Label>().DrawFromStores(HandleCurModel);
    }

    private void Slide(int by)
    {
        // At either end the neighbour is null: index 0 with -1 looks up -1, for which
        // ElementAtOrDefault gives null, and the tap does nothing.
        if (Clock.RealTime < m_arrowsFreeAt || m_allItem.ElementAtOrDefault(m_curIndex + by) is not { } next)
            return;
        m_arrowsFreeAt = Clock.RealTime + SlideSeconds;
        m_allItem[m_curIndex].GetSelf().TweenScale(Vector3.One, SlideSeconds);
        next.GetSelf().TweenScale(new(ShownScale), SlideSeconds);
        m_curIndex += by;
        // The grid moves against the index to bring the cell to the middle: at index 2 with cells
        // 200 wide, x goes to -400.
        m_Grid.Object.TweenPosition(m_Grid.Object.LocalPosition.WithX(-m_curIndex * m_Grid.CellWidth), SlideSeconds);
        HandleCurModel();
    }

    private void HandleCurModel()
    {
        // Replies and redraws can come while there are no cells, when reading the current skin
        // would throw.
        if (m_allItem.Count == 0)
            return;
        Part("LeftArrow").SetActive(m_curIndex > 0);
        Part("RightArrow").SetActive(m_curIndex + 1 < m_allItem.Count);
        // Each arrow's dot tells of news among all the cells on its side, leaving out the current
        // one, whose dot is on the unlock button.
        Part("LeftArrow/Red").SetActive(m_allItem.Take(m_curIndex).Any(HasNews));
        Part("RightArrow/Red").SetActive(m_allItem.Skip(m_curIndex + 1).Any(HasNews));
        m_allItem.ForEach(item => item.SetSelect(item.GetMode() == m_curMode));
        Part("PlayerName").Require<Label>().Text = m_curMode.m_SkinName;
        if (m_curSkinXml is not { } condition)
            return;

        bool isOwned = Hub.m_SkinInfo.skinIds.Contains(m_curMode.m_SkinId),
            isWorn = Hub.m_SkinInfo.titleId == m_curMode.m_SkinId;
        // Null stands for owned from here on, so each test against a kind below is also false for
        // an owned skin.
        UnlockKind? lockKind = isOwned ? null : (UnlockKind)condition.m_conditionType;
        string? description = isOwned ? null : Describe(condition);
        Part("BtnCustom").SetActive(isOwned);
        Part("BtnSelect").SetActive(isOwned && !isWorn);
        Part("BtnHasSelect").SetActive(isOwned && isWorn);
        HandleLockBtn(lockKind, condition);
        Part("unLockCondition").SetActive(description != null);
        Part("unLockCondition/Desc").Require<Label>().Text = description;
        Part("unLockItem").SetActive(lockKind == UnlockKind.Items);
        if (lockKind == UnlockKind.Items)
            ShowUnLockCostItem(condition);
    }

    /// <param name="lockKind">Null for a skin that is owned.</param>
    private void HandleLockBtn(UnlockKind? lockKind, SkinConditionXml condition)
    {
        // Hidden for an owned skin, and for one that is sold, where the buy button takes its
        // place; shown for every other kind.
        Part("BtnUnLock").SetActive(lockKind is not (null or UnlockKind.Purchase));
        Part("BtnUnLock/Red").SetActive(HasNews(m_allItem[m_curIndex]));
        Part("BtnBuy").SetActive(lockKind == UnlockKind.Purchase);
        // PriceText can give null, and then the button reads as a plain unlock.
        Part("BtnBuy/Label").Require<Label>().Text = CollectionParts.PriceText(condition.m_specialCost)
            ?? Localization.Get("UNLOCK");
    }

    private void ShowUnLockCostItem(SkinConditionXml condition) =>
        Part("unLockItem/Grid").Require<Grid>().ShowCosts(CostsOf(condition));

    /// <summary>
    /// Serves both the costs on the panel and those in the unlock question, so the two agree.
    /// </summary>
    private static (int Id, int Need)[] CostsOf(SkinConditionXml condition) =>
        [(condition.m_item1Cost, condition.m_item1Number), (condition.m_item2Cost, condition.m_item2Number)];
}
