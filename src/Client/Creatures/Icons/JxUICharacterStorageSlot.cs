namespace Fernreach.Client.Creatures.Icons;

/// <summary>A creature in a storage list. Dropping a team member on it announces that the member leaves the team.</summary>
public class JxUICharacterStorageSlot : JxUICharacterBaseSlot
{
    public override bool Replace(JxUITeamBaseSlot slot)
    {
        if (slot.m_eSlotType != JxUITeamBaseSlot.SlotType.E_TYPE_TEAM || !JxTeamsData.CheckIfCanModifyPvpFormation())
            return false;
        Messenger.Broadcast(JxMacro.CST_CHARACTER_OFF_TEAM, slot.GetItemSerId());
        return true;
    }

    protected override void Init()
    {
        this.WhileAlive.Add<long, bool>(JxMacro.CST_GREY_CHARACTER_ICON_SET, GreyIconSet);
        Messenger.MarkAsPermanent(JxMacro.CST_GREY_CHARACTER_ICON_SET);
    }
}
