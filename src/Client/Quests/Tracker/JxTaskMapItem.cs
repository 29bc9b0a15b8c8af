/*
 * Marks a task at an NPC's place on a map, with an icon for the kind of interaction and the task's
 * name. Create and UpdateShow place the marker and call Init, which sets the NPC; that must happen
 * before GetNpcId or UpdataTaskData, as both use it. A click walks to the task through
 * TaskActions.
 */
namespace Fernreach.Client.Quests.Tracker;

/// <summary>The marker of a task on a map.</summary>
public sealed class JxTaskMapItem : Component
{
    private const float Scale = 0.7f;

    [Bound]
    private Sprite m_icon = null!;

    [Bound]
    private Label m_taskName = null!;

    [Bound]
    private HitBox m_clickCollider = null!;

    private JxSceneNpcInfo m_sceneNpc = null!;
    /// <summary>
    /// What a click acts on; null makes the click do nothing.
    /// </summary>
    private TaskData? m_taskData;

    public static JxTaskMapItem Create(SceneObject parent, Vector3 position, JxSceneNpcInfo npc, TaskData task)
    {
        var marker = ResourceMgr.CreateUiPrefab<JxTaskMapItem>("TaskMapItem", parent);
        marker.UpdateShow(parent, position, npc, task);
        return marker;
    }

    public void UpdateShow(SceneObject parent, Vector3 position, JxSceneNpcInfo npc, TaskData task)
    {
        Object.AttachTo(parent).SetActive(true);
        (Object.LocalScale, Object.LocalPosition) = (new Vector3(Scale), position);
        Init(npc, task);
    }

    public void Init(JxSceneNpcInfo npc, TaskData task)
    {
        m_sceneNpc = npc;
        UpdateInfo(task);
    }

    public void ChangeItem(bool openClick, float scale)
    {
        Object.LocalScale = new Vector3(scale);
        m_clickCollider.Enabled = openClick;
    }

    public int GetNpcId() => m_sceneNpc.GetNpcId();

    /// <summary>Asks the NPC anew what to show; null when there is nothing left.</summary>
    public TaskData? UpdataTaskData()
    {
        // Stored even when null, so a marker with nothing left stops reacting to clicks, though
        // its icon and name stay for the caller to remove.
        m_taskData = m_sceneNpc.GetTaskMapShow();
        if (m_taskData != null)
            UpdateInfo(m_taskData);
        return m_taskData;
    }

    private void UpdateInfo(TaskData task)
    {
        // The icon follows the task in every case, while the task and name change only if the
        // table has a model for it.
        UpdateIcon(JxShowNameController.GetInteractionType(task));
        if (JxTaskModel.Of(task) is { } model)
            (m_taskData, m_taskName.Text) = (task, model.questName);
    }

    private void UpdateIcon(JxShowNameController.InteractionType type) =>
        m_icon.SpriteName = JxShowNameController.GetInteractionSpriteName(type);

    private void OnClickItem()
    {
        if (m_taskData != null)
            TaskActions.GoTo(m_taskData);
    }
}
