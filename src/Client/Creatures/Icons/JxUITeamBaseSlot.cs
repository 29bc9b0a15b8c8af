namespace Fernreach.Client.Creatures.Icons;

/// <summary>The base of the places of a team, onto which creature icons can be dropped.</summary>
public abstract partial class JxUITeamBaseSlot : JxUIBaseSlot
{
    public enum SlotType
    {
        E_TYPE_NONE = 0,
        E_TYPE_STORAGE = 1,
        E_TYPE_TEAM = 2,
        E_TYPE_EATING = 3,
        E_TYPE_ENEMY = 4,
        E_T_TYPE_MAX = 5,
    }

    public SlotType m_eSlotType;

    public JxUICharacterBaseItem? m_itemData;

    public long GetItemSerId() => m_itemData?.GetSerId() ?? -1;
}
