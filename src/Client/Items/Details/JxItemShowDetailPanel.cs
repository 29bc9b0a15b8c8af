/*
 * Fills up to three sections for the item in a slot: the creatures that can hold it on top, its
 * products below them and its sources last. Create makes the panel under a parent and calls Show,
 * which works out the offsets from which lists are empty and then fills the grids. ShowSection
 * hides a section whose list is empty.
 */
namespace Fernreach.Client.Items.Details;

/// <summary>Lists what an item is made into, where it is got and which creatures can hold it.</summary>
public class JxItemShowDetailPanel : Component
{
    private const float SectionHeight = 113;
    private const float CaptionRoom = 34;

    /// <summary>The height of the sheet, and the least that the list of sources has of it.</summary>
    private const float SheetHeight = 430,
        SourcesHeight = 220;

    [Bound]
    private Label m_title = null!;

    [Bound]
    public SceneObject m_canSynthesisPanel = null!;

    [Bound]
    public SceneObject m_canEquipPanel = null!;

    [Bound]
    public SceneObject m_gotWayPanel = null!;

    [Bound]
    public Grid m_synthesisGrid = null!;

    [Bound]
    public Grid m_equipGrid = null!;

    [Bound]
    public Grid m_gotWayGrid = null!;

    public static void Create(SceneObject parent, JxUIItemBaseSlot slot, Vector3 localPosition)
    {
        var panel = ResourceMgr.CreateUiPrefab<JxItemShowDetailPanel>("ShowDetailPanel", parent);
        panel.Object.LocalPosition = localPosition;
        panel.Show(slot);
    }

    public void Show(JxUIItemBaseSlot slot)
    {
        // A slot without an item is treated like one with a blank item.
        var item = slot.m_itemData?.m_localItem ?? new();
        m_title.Text = item.m_name;
        // The sections follow one another, so that an absent one leaves no hole.
        float productsY = item.m_equipableCharacterList.Count > 0 ? -SectionHeight : 0;
        // With both creatures and products, the products are at -113 and the sources at -113 -
        // (113 + 34) = -260. With creatures alone the sources are at -113, and with neither at 0.
        float sourcesY = productsY - (item.m_compoundItemList.Count > 0 ? SectionHeight + CaptionRoom : 0);
        ShowSection(m_canSynthesisPanel, item.m_compoundItemList, productsY);
        foreach (var (index, itemId) in item.m_compoundItemList.Index())
        {
            var product = ResourceMgr.CreateUiPrefab<JxUIItemReviewSlot>(
                JxUIItemReviewSlot.Template,
                m_synthesisGrid.Object
            );
            product.Object.Name = JxUIItemBaseSlot.SlotName(index);
            product.Create(itemId);
        }
        m_synthesisGrid.Arrange();

        ShowSection(m_gotWayPanel, item.m_droppingAreaList, sourcesY);
        // The height left over beyond the least for the sources: 430 - 113 - 220 = 97 with
        // creatures alone, and 210 with neither section above. With both it would be -50, so it
        // becomes 0.
        float spare = Math.Max(0, SheetHeight + sourcesY - SourcesHeight);
        // The height grows by the spare amount and the centre moves down by half of it, so the top
        // edge stays where it was. The change is added to the present region, so a second Show on
        // the same panel would add it again.
        m_gotWayGrid.GetInParents<Panel>()!.ClipRegion += new Vector4(0, -spare / 2, 0, spare);
        JxShowInfoItem.Fill(
            m_gotWayGrid,
            grid => ResourceMgr.CreateUiPrefab<JxShowInfoItem>("LevelItem", grid),
            item.m_droppingAreaList,
            item
        );

        ShowSection(m_canEquipPanel, item.m_equipableCharacterList, 0);
        foreach (var (index, speciesId) in item.m_equipableCharacterList.Index())
        {
            var holder = ResourceMgr.CreateUiPrefab<JxUICharacterBaseSlot>("UICharacterReviewSlot", m_equipGrid.Object);
            (holder.Object.Name, holder.m_slotIndex) = ($"slot{index:D2}", index);
            holder.Create(speciesId, 0);
            holder.HideLvLabel(true);
        }
        m_equipGrid.Arrange();
    }

    public void Close() => Object.Destroy();

    private static void ShowSection(SceneObject section, List<int> entries, float y)
    {
        section.SetActive(entries.Count > 0);
        section.LocalPosition = new(0, y, 0);
    }
}
