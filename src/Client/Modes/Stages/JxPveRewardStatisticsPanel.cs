/*
 * Sums up a sweep: totals of gold and experience, the experience bar, a material being collected,
 * and the other items dealt out one by one. SetAward fills the labels, queues the items in
 * _unshown and starts CreateItem, which takes one from the queue every 0.2 seconds. The confirm
 * and again buttons look at the same queue: while it holds items, a press only shows the rest at
 * once.
 */
namespace Fernreach.Client.Modes.Stages;

public sealed class WP_InstanceSweepWindowData : WindowPopupModeBase
{
    public override string v_PrefabPath => "RewardStatisticsPanel";
}

/// <summary>Shows what a sweep brought, one item after the other.</summary>
public sealed class JxPveRewardStatisticsPanel : WindowPopupBase
{
    private const float RevealSeconds = 0.2f;

    [Bound]
    private Label m_LabelNum = null!,
        m_GoldLabel = null!,
        m_ExpLabel = null!,
        m_TargetItemNum = null!,
        m_addExpLabel = null!,
        m_currentExp = null!;

    [Bound]
    private SceneObject m_CloneItem = null!,
        m_TargetPanel = null!,
        m_TargetItem = null!,
        m_Tips = null!;

    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private Slider m_expSlider = null!;

    [Bound]
    private Button _again = null!;

    /// <summary>
    /// Taken from by both the routine and SetNoAnimAward. Since an item leaves the queue as it is
    /// shown, neither can show it twice, and the routine ends once the other has emptied it.
    /// </summary>
    private readonly Queue<ItemMsg> _unshown = [];

    private List<WipeResult> _runs = [];

    private bool ItemOver => _unshown.Count == 0;

    public override void SetData(WindowPopupModeBase data)
    {
        v_Data = data;
        // Without an open prepare window there is nothing to sweep again, so NO_SWEEP_TIME then
        // serves as the reason that blocks the button.
        this.Follow(() => JxInstancePrepareWindow.GetInstance()?.WhyNotAgain ?? "NO_SWEEP_TIME", _again.AllowUnless);
    }

    public void SetAward(StartWipeSC reply)
    {
        _runs = reply.wipeResults;
        var itemMsgList = reply.wipeResults.SelectMany(run => run.reward).ToList();
        // Adds up over all runs: three runs with 100 gold each give 300. An id that did not drop
        // gives 0.
        int Sum(ItemId id) => itemMsgList.Where(item => item.itemId == (int)id).Sum(item => item.itemCount);
        m_LabelNum.Text = $"x{reply.wipeResults.Count}";
        m_GoldLabel.Text = Localization.Format("SWEEPTIPS2", Sum(ItemId.E_GOLD));
        m_ExpLabel.Text = $"{Sum(ItemId.E_PLAYER_EXP)}";

        var exp = reply.passLevelSc ?? new();
        // The cast keeps the fraction, so 30 of 120 gives 0.25. Math.Max avoids dividing by zero
        // when the limit is 0, as it is when the reply brings no level data.
        m_expSlider.Value = (float)exp.gainExpCount / Math.Max(1, exp.gainExpLimit);
        m_addExpLabel.Text = $"+{exp.gainExp + exp.monthCardAddExp:N0}";
        m_currentExp.Text = $"{exp.gainExpCount:N0}/{exp.gainExpLimit:N0}";

        foreach (
            var item in itemMsgList.Where(item => (ItemId)item.itemId is not (ItemId.E_GOLD or ItemId.E_PLAYER_EXP))
        )
            _unshown.Enqueue(item);
        // Read after the queue is filled and before the routine starts to empty it, so the tip
        // shows only if the sweep brought nothing besides gold and experience.
        m_Tips.IsActive = ItemOver;
        StartRoutine(CreateItem);
        ShowTarget(JxUIDataMgr.Instance.m_Target);
    }

    /// <summary>Shows how far the player has come with the material they are collecting.</summary>
    private void ShowTarget(ItemMsg target)
    {
        var items = JxItemDataMgr.SharedInstance;
        // An id or a count of 0 stands for no target, and the panel is then hidden.
        var row = target is { itemId: not 0, itemCount: not 0 } ? items.GetLocalItemInfo(target.itemId) : null;
        m_TargetPanel.IsActive = row != null;
        if (row == null)
            return;
        var (id, needed) = (target.itemId, target.itemCount);
        // Such an item is counted by the first material of its recipe: a target of 2 with 15 of
        // the material each gives 30 needed. The label still carries the name of the target
        // itself.
        if (
            row.Kind == ItemType.E_DEVELOP_EXPEND
            && items.GetEquipmentForgingInfo(id)?.m_matItemList is [var material, ..]
        )
            (id, needed) = (material.m_id, material.m_amount * needed);
        JxRegnRun.Create(m_TargetItem, new() { itemId = id }).HideAmountLabel(true);
        m_TargetItemNum.Text = $"{row.m_name}\n{JxUIDataMgr.Instance.GetPbItemNum(id)}/{needed}";
    }

    private IEnumerator CreateItem()
    {
        while (!ItemOver)
        {
            ShowNextItem();
            yield return Wait.Seconds(RevealSeconds);
        }
    }

    private void ShowNextItem()
    {
        var item = _unshown.Dequeue();
        JxRegnRun.Create(m_Grid.AddRow(m_CloneItem, $"{item.itemId}"), item);
    }

    private void SetNoAnimAward()
    {
        while (!ItemOver)
            ShowNextItem();
    }

    private void OnClickConfirm()
    {
        // With items left, the first press deals them out and a second one closes. After closing,
        // the call below finds an empty queue and does nothing.
        if (ItemOver)
            F_Close();
        SetNoAnimAward();
    }

    private void OnClickAgainBtn()
    {
        // With items still queued no new sweep is started; the press then acts like confirm.
        if (ItemOver)
            JxInstancePrepareWindow.GetInstance()?.SweepAgain();
        OnClickConfirm();
    }

    private void OnClickRuns() => F_Create<JxSweep>(new WP_SweepData { v_Runs = _runs });

    private void OnClickRuleBtn() =>
        JxQuestTipsWindow.ShowQuestTipsWindow(
            Localization.Get("BATTLE_RESULT_TIPS12"),
            Localization.Get("SWREEP_RULE")
        );
}
