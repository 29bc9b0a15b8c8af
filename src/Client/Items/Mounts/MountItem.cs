/*
 * Draws one mount of the list and passes taps on it to a callback. F_Create makes the item and
 * F_SetMode fills it; the list later calls F_SetMode again to reuse the item for another mount.
 * The selection mark is set apart from this, by comparing F_GetMode with the chosen mount.
 */
namespace Fernreach.Client.Items.Mounts;

/// <summary>An entry of the mount list.</summary>
public class MountItem : Component
{
    [Bound]
    public SceneObject m_rideIcon = null!;
    private MountMode? m_mode;

    public static MountItem F_Create(SceneObject parent, MountMode mode, Callback<MountMode> onClick)
    {
        var item = ResourceMgr.CreateUiPrefab<MountItem>("UIMountItem", parent);
        item.F_SetMode(mode, onClick);
        return item;
    }

    /// <summary>Whether the player seems to meet a mount's condition. The server decides.</summary>
    [Unused]
    public static bool F_IsUnLock(MountMode mode)
    {
        // Its meaning depends on the unlock kind: a task, a checkpoint or a count to reach. The
        // Items kind uses Costs instead.
        int asked = mode.v_ConditionInfo.m_specialCost;
        // A cost with id 0 is an empty place and passes. Kinds without a case here, such as
        // Purchase, give true.
        return mode.Unlock switch
        {
            UnlockKind.Items => mode.Costs.All(cost =>
                cost.Id == 0 || JxUIDataMgr.Instance.GetPbItemNum(cost.Id) >= cost.Need
            ),
            UnlockKind.Task => JxTaskController.GetInstance().isCompleted(asked),
            UnlockKind.Area => JxSceneDataMgr.ContentConditionForCheckPointId(asked),
            UnlockKind.Handbook => mode.v_handBookCount >= asked,
            UnlockKind.PvpWins => mode.v_pvpWinCount >= asked,
            _ => true,
        };
    }

    public void F_SetMode(MountMode mode, Callback<MountMode> onClick)
    {
        m_mode = mode;
        var holder = Object.Child("HeadIcon");
        // An item that is filled again still holds the last mount's portrait, which would
        // otherwise stay beside the new one.
        holder.DestroyChildren();
        var slot = JxUICharacterBaseSlot.Create(JxPersonalityDataMgr.getCard(mode.v_MountInfo.m_petId), holder);
        slot.HideNameLabel(true);
        slot.HideLvLabel(true);
        Object.Child<Label>("Label").Text = mode.v_MountInfo.m_mountName;
        Object.Child("Lock").SetActive(mode.v_ServerMount == null);
        m_rideIcon.SetActive(mode.IsRidden);
        SetRedPoint(JxPersonalityDataMgr.SharedInstance.MountRedContainId(mode.Id));
        Object.Child("Click").OnClick(() => onClick(mode));
    }

    public void SetRedPoint(bool isShown) => Object.Child("Red").SetActive(isShown);

    public void F_SetSelectState(bool isSelected) => Object.Child("Select").SetActive(isSelected);

    public MountMode? F_GetMode() => m_mode;
}
