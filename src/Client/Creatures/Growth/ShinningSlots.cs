namespace Fernreach.Client.Creatures.Growth;

/// <summary>An empty place of the shining exchange, which asks for a material.</summary>
public class JxUICharacterShinningExcSlot : JxUICharacterBaseSlot
{
    public static JxUICharacterShinningExcSlot CreateSlot(SceneObject parent, Vector3 pos)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUICharacterShinningExcSlot>("UICharacterShinningExcSlot", parent);
        (slot.Object.LocalPosition, slot.m_isEmptyCanClick) = (pos, true);
        slot.ShowEmpty();
        return slot;
    }

    protected override void ClickHandler() => Messenger.Broadcast(JxMacro.OPEN_SHINNING_MAT_SELECT_PANEL, m_slotIndex);
}

/// <summary>A creature that is offered as material for the shining exchange.</summary>
public class JxUICharacterShinningMatSlot : JxUICharacterBaseSlot
{
    public static JxUICharacterShinningMatSlot CreateSlot(SceneObject parent, Card cardInfo)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUICharacterShinningMatSlot>("UICharacterShinningMatSlot", parent);
        slot.Create(cardInfo);
        slot.SetLongPressable(false);
        return slot;
    }

    protected override void ClickHandler() => Messenger.Broadcast(JxMacro.DO_SHINNING_MAT_SELECTING, GetCardInfo()!);
}
