/*
 * Keeps a grid of creature slots in the chosen order and in step with creatures being eaten. The
 * slots come from outside through m_characterSlotList, and the sort methods reorder that list and
 * the grid together. OnCreate builds the fold-out sort buttons and subscribes RemoveSlot to the
 * eating message.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>A list of creatures, filled by its screen, that sorts itself and drops those that are eaten.</summary>
public class JxUICharacterCollectedPanel : Component
{
    [Bound]
    public Grid m_gridScript = null!;

    [Bound]
    public SceneObject m_sortMethodBtn = null!;

    [Bound]
    public SceneObject m_sortBtnListParent = null!;

    public readonly List<JxUICharacterBaseSlot> m_characterSlotList = [];

    private static readonly Vector3 SortListPlace = new(8, -12, 0);

    private JxUICharacterSortBtnList m_sorBtnListCS = null!;

    public void RemoveSlot(long serId)
    {
        // An id that is not listed changes nothing but the arrangement. A slot that is found
        // leaves the list as well as the grid, since a later sort would otherwise rename a
        // destroyed object.
        if (m_characterSlotList.Find(slot => slot.GetItemSerId() == serId) is { } eaten)
        {
            m_characterSlotList.Remove(eaten);
            eaten.Object.Destroy();
        }
        m_gridScript.Arrange();
    }

    public void SortByQuality() =>
        JxUICharacterSortBtnList.Sort(m_characterSlotList, m_gridScript, JxCharacterDataMgr.SortSlotByQuality);

    public void SortByStar() =>
        JxUICharacterSortBtnList.Sort(m_characterSlotList, m_gridScript, JxCharacterDataMgr.SortSlotByStarLv);

    public void SortByLv() =>
        JxUICharacterSortBtnList.Sort(m_characterSlotList, m_gridScript, JxCharacterDataMgr.SortSlotByLv);

    public void SortBtnsOnFold() => m_sorBtnListCS.OnFoldEvent();

    protected override void OnCreate()
    {
        // JxUICharacterImprovePanel broadcasts this with the id of every creature it uses up.
        this.WhileAlive.Add<long>(JxMacro.CST_EATING_CHARACTER, RemoveSlot);
        m_sorBtnListCS = JxUICharacterSortBtnList.Create(
            m_sortBtnListParent,
            SortListPlace,
            SortByQuality,
            SortByLv,
            SortByStar
        );
        m_sorBtnListCS.NameOn(m_sortMethodBtn);
    }
}
