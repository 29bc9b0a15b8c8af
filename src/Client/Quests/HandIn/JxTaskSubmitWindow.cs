/*
 * Lists the free creatures of the wanted kind and lets the player choose up to the number needed.
 * Show makes a row for each creature; a click on a row calls Pick, which keeps the choice in
 * m_cardSerdIdList and answers whether the row is now chosen. ConfirmListen asks before the
 * creatures leave, and HandOver then passes their ids to the task controller. The window closes
 * when the server accepts, or when the player cancels.
 */
namespace Fernreach.Client.Quests.HandIn;

/// <summary>The choice of the creatures that a task of the story asks for.</summary>
public sealed class JxTaskSubmitWindow : Component
{
    /// <summary>The story task that first asks for creatures.</summary>
    public const int FirstSubmissionTask = 200100004;

    /// <summary>
    /// Holds no id twice and never more than m_needCount, because Pick is the only place that adds.
    /// </summary>
    private readonly List<long> m_cardSerdIdList = [];

    [Bound]
    private JxTaskSubmitCardItem m_cardItem = null!;

    [Bound]
    private Grid m_cardItemNode = null!;

    [Bound]
    private Label m_submitNumLabel = null!;

    [Bound]
    private SceneObject m_tipsEff = null!;

    private long m_taskId;
    private int m_needCount;

    public static void Create(int cardId, int count, long taskId) =>
        ResourceMgr.CreateUiPrefab<JxTaskSubmitWindow>("TaskSubmitWindow_UIRoot").Show(cardId, count, taskId);

    public void Show(int cardId, int count, long taskId)
    {
        (m_taskId, m_needCount) = (taskId, count);
        ShowMissing();
        foreach (var card in JxCharacterDataMgr.SharedInstance.GetPbCardList(cardId))
        {
            // A creature that is not free for handing in gets no row and so cannot be picked.
            if (!CreatureDuties.IsFree(card, CreatureUse.HandIn))
                continue;
            var row = m_cardItem.ShowCopy(m_cardItemNode.Object);
            row.Create(card);
        }
        m_cardItemNode.Arrange();
        m_tipsEff.SetActive(JxTaskController.GetInstance().GetCurrentMainTask()?.taskId == FirstSubmissionTask);
    }

    /// <summary>Chooses a creature, or takes the choice back.</summary>
    /// <returns>Whether it is chosen now.</returns>
    public bool Pick(long cardSerdId)
    {
        // Remove answers true if the creature was chosen, and that alone takes it back. With 2
        // needed and A and B chosen, picking C shows the message and returns false; picking A
        // frees a place, and then C is accepted.
        if (!m_cardSerdIdList.Remove(cardSerdId))
        {
            if (m_cardSerdIdList.Count < m_needCount)
                m_cardSerdIdList.Add(cardSerdId);
            else
                JxPopupWindow.ShowText("ENOUGH_SUBMIT");
        }
        ShowMissing();
        return m_cardSerdIdList.Contains(cardSerdId);
    }

    /// <summary>
    /// Counts what is still missing: 3 needed and 1 chosen gives 2.
    /// </summary>
    private void ShowMissing() =>
        m_submitNumLabel.Text = Localization.Format("SUBMIT_PET_NUM", m_needCount - m_cardSerdIdList.Count);

    protected override void OnCreate() => this.WhileAlive.AddReplies(NetworkProc);

    /// <summary>After a refusal the choice stays.</summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        // Closing waits for this reply, not for the confirmation, because the server may still
        // refuse.
        if (msg is { msgType: ProtocolId.E_COMPLETE_TASK_8002, Ok: true })
            Object.Destroy();
    }

    private void CancelListen() => Object.Destroy();

    private void ConfirmListen()
    {
        // Only an empty choice is stopped here; 1 of 3 goes on to the question.
        if (m_cardSerdIdList.Count == 0)
        {
            JxPopupWindow.ShowText("No_Choice_Pet");
            return;
        }
        // Ids whose card is no longer found drop out of the question. HandOver sends the ids
        // themselves, not this sequence.
        var leaving = m_cardSerdIdList.Select(JxCharacterDataMgr.SharedInstance.GetPbCard).OfType<Card>();
        Farewells.AskFirst("TASK_CATCH_BUTTON_TIPS02", leaving, HandOver);
    }

    private void HandOver()
    {
        var tasks = JxTaskController.GetInstance();
        // The task is looked up again because it may have gone while the question was open, and
        // then nothing is sent.
        if (tasks.GetTaskDataById(m_taskId) is { } task)
            tasks.CompleteTask(task, m_cardSerdIdList);
    }
}

/// <summary>A creature's row in the <see cref="JxTaskSubmitWindow"/>.</summary>
public sealed class JxTaskSubmitCardItem : Component
{
    [Bound]
    private Label m_nameLabel = null!;

    [Bound]
    private Slider m_progress = null!;

    [Bound]
    private Label m_progressLabel = null!;

    [Bound]
    private SceneObject m_characterSlot = null!;

    [Bound]
    private SceneObject m_checkSprite = null!;

    [Bound]
    private Sprite m_cardItemBg = null!;

    private long m_cardSerdId;

    /// <summary>
    /// Found through the parents, so the row must sit somewhere under the window when it is
    /// clicked.
    /// </summary>
    private JxTaskSubmitWindow m_submitWindow => Object.GetInParents<JxTaskSubmitWindow>()!;

    public void Create(Card card)
    {
        m_cardSerdId = card.id;
        var slot = JxUICharacterBaseSlot.Create(card, m_characterSlot);
        slot.HideNameLabel(true);
        // The slot's own hit box would otherwise catch clicks meant for the row.
        slot.Object.Require<HitBox>().Enabled = false;
        var fullHp = JxCharacterDataMgr.GetCharacterAbility(card).m_hp;
        m_nameLabel.Text = slot.GetLocalCharacter()?.m_name ?? "";
        // The cast keeps the fraction: 30 of 120 gives 0.25, where whole-number division would
        // give 0.
        m_progress.Value = (float)card.hp / fullHp;
        m_progressLabel.Text = $"{Localization.Get("HP_EX")} {card.hp}/{fullHp}";
    }

    public void OnClick()
    {
        // The window may refuse the pick, so the mark follows its answer and is not simply
        // toggled.
        var isChosen = m_submitWindow.Pick(m_cardSerdId);
        m_checkSprite.SetActive(isChosen);
        m_cardItemBg.SpriteName = isChosen ? "slice_bg_66" : "slice_bg_34";
    }
}
