/*
 * Lets the player tick creatures for a catch task and sends them in. SetData stores the task and
 * its condition, filters the player's cards and shows either a grid of them or a text about the
 * nearest miss. Clicks on the cells change m_SelectList, which OnClickCommit passes to a
 * confirmation before HandOver sends the ids. NetworkProc closes the window once the server
 * accepts, or once a new task list no longer holds the task.
 */
namespace Fernreach.Client.Quests.Ledger;

public sealed class WP_CatchTaskData : WindowPopupModeBase
{
    public required TaskData m_Data;
    public override string v_PrefabPath => "Windows/JxUITaskSelectWindow";
}

/// <summary>The choice of the creatures to hand over for a catch task.</summary>
public sealed class JxUITaskSelectWindow : ListeningPopup
{
    private const int Columns = 5;
    private const int Rows = 2;
    private const int CellSize = 100;

    /// <summary>
    /// Holds cards rather than cells, so CreateCardItem can restore the tick when it makes a cell
    /// for a card that was ticked before.
    /// </summary>
    private readonly List<Card> m_SelectList = [];

    [Bound]
    private Label m_TaskDesc = null!;

    [Bound]
    private SceneObject m_Content = null!;

    [Bound]
    private Label m_NullState = null!;

    private TaskData m_TaskData = null!;
    private string _condition = "";
    private List<Card> m_CardList = [];

    /// <summary>
    /// The order matters: the filter and the build texts read _condition, and the grid reads the
    /// list that InitCardList leaves. Without a table row for the task it only logs and returns,
    /// before any text or cell is set.
    /// </summary>
    public override void SetData(WindowPopupModeBase data)
    {
        m_TaskData = ((WP_CatchTaskData)data).m_Data;
        if (JxTaskModel.Of(m_TaskData) is not { } model)
        {
            Log.Info($"There is no task {m_TaskData.taskId} to catch a creature for.");
            return;
        }
        m_TaskDesc.Text = TaskDisplay.Target(m_TaskData, model);
        _condition = model.conditionType;
        InitCardList(model);
        CreateCysleList();
    }

    /// <summary>
    /// Filters in two steps, so that creatures which are free but miss the required build remain at
    /// hand for the hint. If none qualifies, the hint names the one with the smallest distance to
    /// the bound: for a bound of 50 and weights of 42 and 55 that is 55, off by 5 rather than 8.
    /// With no free creature the label keeps the text it had.
    /// </summary>
    private void InitCardList(JxTaskModel model)
    {
        var free = JxCharacterDataMgr
            .SharedInstance.GetPbCardList(model.conditionArgs)
            .FindAll(card => CreatureDuties.IsFree(card, CreatureUse.HandIn));
        float bound = model.conditionArgs3;
        m_CardList = free.FindAll(card => TaskConditions.HasBuild(card, _condition, bound));
        if (m_CardList.Count == 0 && free.MinBy(card => Math.Abs(BuildOf(card) - bound)) is { } nearest)
            m_NullState.Text = Localization.Format("TASK_NEAREST_CREATURE", BuildText(nearest));
    }

    /// <summary>
    /// A condition that doesn't ask for weight is measured by height here, whereas BuildText
    /// returns an empty text when it asks for neither.
    /// </summary>
    private float BuildOf(Card card) => TaskConditions.AsksForWeight(_condition) ? card.weight : card.height;

    /// <summary>The weight or height that the request is about.</summary>
    private string BuildText(Card card) =>
        TaskConditions.AsksForWeight(_condition) ? Localization.Format("Pet_Weight_Unit", card.weight)
        : TaskConditions.AsksForHeight(_condition) ? Localization.Format("Pet_Height_Unit", card.height)
        : "";

    private void CreateCysleList()
    {
        m_NullState.SetActive(m_CardList.Count == 0);
        // Cells are made by index through CreateCardItem, so m_CardList must keep its order while
        // the grid is shown.
        if (m_CardList.Count > 0)
            new CellGrid(m_Content, Columns, Rows, CellSize, CellSize, CreateCardItem).Show(m_CardList.Count);
    }

    private SceneObject CreateCardItem(SceneObject row, int index)
    {
        var item = JxCharacterTaskChooseCardItem.Create(m_CardList[index], row, OnClickCardIconItem);
        item.ShowBuild(BuildText(item.GetCard()));
        item.ShowCheck(m_SelectList.Contains(item.GetCard()));
        return item.Object;
    }

    private void OnClickCardIconItem(JxCharacterTaskChooseCardItem item)
    {
        // Unticking is tried first so that it still works at the limit. The limit is what the task
        // still lacks: with a target of 5 and a progress of 3, two creatures can be ticked and a
        // third click only shows a tip.
        if (m_SelectList.Remove(item.GetCard()))
            item.ShowCheck(false);
        else if (m_SelectList.Count >= m_TaskData.target - m_TaskData.progress)
            JxPopupWindow.ShowText("TASK_CATCH_ENOUGH_TIPS");
        else
        {
            m_SelectList.Add(item.GetCard());
            item.ShowCheck(true);
        }
    }

    private void OnClickCommit()
    {
        if (m_SelectList.Count == 0)
        {
            JxPopupWindow.ShowText("PLEASE_CHOOSE_RB");
            return;
        }
        // HandOver is passed on as the callback of the question; nothing is sent from here
        // directly.
        Farewells.AskFirst("TASK_CATCH_BUTTON_TIPS02", m_SelectList, HandOver);
    }

    private void HandOver()
    {
        // The request's taskId carries the id of this task entry, the same one that Lists
        // compares, and not the taskId that the log message uses.
        var request = new CatchTaskSubmitCardCS { taskId = m_TaskData.id };
        request.cardIds.AddRange(m_SelectList.Select(card => card.id));
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TASK_COMMINT_PET_8012, request);
    }

    /// <summary>After a refusal the choice stays.</summary>
    protected override void NetworkProc(RspMsgCntx msg)
    {
        // Only successful replies count. The window stays open after a task list that still holds
        // the task.
        if (msg is { msgType: ProtocolId.E_TASK_COMMINT_PET_8012, Ok: true })
            F_Close();
        else if (msg is { msgType: ProtocolId.E_GET_TASKLIST_8001, Ok: true } && !Lists(msg.Read<GetTaskListSC>()))
        {
            F_Close();
            JxPopupWindow.ShowText("TASK_CATCH_REPLACED");
        }
    }

    /// <summary>A new day replaces the requests.</summary>
    private bool Lists(GetTaskListSC held) => held.taskList.Exists(task => task.id == m_TaskData.id);
}

/// <summary>A creature that can be ticked in the <see cref="JxUITaskSelectWindow"/>.</summary>
public sealed class JxCharacterTaskChooseCardItem : Component
{
    private const float ScaleWithBuild = 0.9f;

    [Bound]
    private SceneObject m_CheckSprite = null!;

    [Bound]
    private SceneObject _place = null!,
        _creature = null!,
        _buildTag = null!;

    [Bound]
    private Label _build = null!;

    private Card m_Card = null!;

    public static JxCharacterTaskChooseCardItem Create(
        Card card,
        SceneObject parent,
        Callback<JxCharacterTaskChooseCardItem> callback
    )
    {
        var item = ResourceMgr.CreateUiPrefab<JxCharacterTaskChooseCardItem>("JxCharacterTaskChooseCardItem", parent);
        // Set before the click handler is attached, because the callback reads the card through
        // GetCard.
        item.m_Card = card;
        var slot = JxUICharacterBaseSlot.Create(card, item._place);
        // The slot lies inside the item, and its own hit box would compete for the click that
        // should tick the item.
        slot.Object.Require<HitBox>().Enabled = false;
        slot.HideNameLabel(true);
        item.OnClick(() => callback(item));
        return item;
    }

    public Card GetCard() => m_Card;

    /// <summary>A weight or height stands on the lower edge of the creature, which makes room for it.</summary>
    public void ShowBuild(string build)
    {
        _build.Text = build;
        _buildTag.SetActive(build != "");
        // An empty build text restores full size; otherwise the creature shrinks to 0.9.
        _creature.LocalScale = new(build == "" ? 1 : ScaleWithBuild);
    }

    public void ShowCheck(bool isChecked) => m_CheckSprite.SetActive(isChecked);
}
