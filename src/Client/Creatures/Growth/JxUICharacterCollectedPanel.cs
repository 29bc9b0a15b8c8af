namespace Fernreach.Client.Creatures.Growth;

/// <summary>A list of creatures, filled by its screen, that sorts itself and drops those that are eaten.</summary>
public class JxUICharacterCollectedPanel : Component
{
    [Bound]
    public Grid m_gridScript = null!;

    [Bound]
    public DropDown m_order = null!;

    public readonly List<JxUICharacterBaseSlot> m_characterSlotList = [];

    public void RemoveSlot(long serId)
    {
        if (m_characterSlotList.Find(slot => slot.GetItemSerId() == serId) is { } eaten)
        {
            m_characterSlotList.Remove(eaten);
            eaten.Object.Destroy();
        }
        m_gridScript.Arrange();
    }

    public void SortByQuality() =>
        SlotOrder.Sort(m_characterSlotList, m_gridScript, JxCharacterDataMgr.SortSlotByQuality);

    public void SortByStar() => SlotOrder.Sort(m_characterSlotList, m_gridScript, JxCharacterDataMgr.SortSlotByStarLv);

    public void SortByLv() => SlotOrder.Sort(m_characterSlotList, m_gridScript, JxCharacterDataMgr.SortSlotByLv);

    protected override void OnCreate()
    {
        this.WhileAlive.Add<long>(JxMacro.CST_EATING_CHARACTER, RemoveSlot);
        SlotOrder.Offer(m_order, SortByQuality, SortByLv, SortByStar);
    }
}
