namespace Fernreach.Client.Quests.Ledger;

/// <summary>A part of the tabbed task screen, built over a subtree whose pieces it finds by path.</summary>
public abstract class LedgerControl(SceneObject root)
{
    protected static JxTaskController Tasks => JxTaskController.GetInstance();
    protected SceneObject m_SelfObj { get; } = root;

    protected SceneObject At(string path) =>
        m_SelfObj.Find(path) ?? throw new AssetException($"{m_SelfObj.Name} has no child \"{path}\".");

    protected T At<T>(string path)
        where T : Component => At(path).Require<T>();

    /// <summary>Shows the bare portrait of a species, making its slot on first use.</summary>
    protected static void ShowSpecies(ref JxUICharacterBaseSlot? slot, int cardId, SceneObject place)
    {
        var card = new Card { cardId = cardId };
        if (slot == null)
            slot = JxUICharacterBaseSlot.Create(card, place, isLock: true);
        else
            slot.Create(card);
        slot.Object.Get<HitBox>()?.Enabled = false;
        slot.HideLvLabel(true);
        slot.HideNameLabel(true);
        slot.HideStatusSprite();
        slot.ShowHpBar(false);
    }
}

/// <summary>A pooled row of the task list.</summary>
public abstract class LedgerRow(SceneObject root) : LedgerControl(root)
{
    private TaskData? m_Data;

    public bool F_IsNull => !m_SelfObj.IsActive;

    public TaskData? F_GetData() => m_Data;

    public void F_SetNull()
    {
        m_Data = null;
        m_SelfObj.SetActive(false);
    }

    public void F_SetSelect(bool selected) => At("Content/Select").SetActive(selected);

    public void F_Clear() => m_SelfObj.Destroy();

    /// <summary>Shows a task; without a table row the row stays hidden.</summary>
    public void F_SetModel(TaskData task)
    {
        if (JxTaskModel.Of(task) is not { } model)
        {
            Log.Error($"There is no task {task.taskId} for the ledger.");
            return;
        }
        m_Data = task;
        m_SelfObj.SetActive(true);
        At<Label>("Content/Name").Text = model.questName;
        SetState(task, model);
    }

    protected abstract void SetState(TaskData task, JxTaskModel model);

    protected void OnClick() => Messenger.Broadcast(JxMacro.E_ONCLICK_TASKLIST_ITEM, m_Data!);
}
