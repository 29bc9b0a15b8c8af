/*
 * Fills a prefab with one creature: its slot, name, rarity picture and needed equipment. Create
 * instantiates the prefab under a parent and calls Show, which can be called again to display
 * another card. The slot is filled first, because the species and the item data used for the rest
 * are read back from it.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>A summoned creature with the equipment that it needs.</summary>
public class JxUICharacterSummonedItem : Component, IClickHandler
{
    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Sprite m_rareSprite = null!;

    [Bound]
    public JxUICharacterCollectedSlot m_slotCS = null!;

    [Bound]
    public List<JxCharacterSmallEquipmentItem> m_equipmentItemList = [];

    public static JxUICharacterSummonedItem Create(Card cardInfo, SceneObject parent, string goName)
    {
        var item = ResourceMgr.CreateUiPrefab<JxUICharacterSummonedItem>("SummonedCharacterItem", parent);
        item.Object.Name = goName;
        item.Show(cardInfo);
        return item;
    }

    /// <returns>The class of the creature's species.</returns>
    public int Show(Card cardInfo)
    {
        m_slotCS.Create(cardInfo);
        m_slotCS.HideNameLabel(true);
        // Without a species the method stops at -1, and the name, rarity and equipment keep what
        // they showed before.
        if (m_slotCS.GetLocalCharacter() is not { } species)
            return -1;
        (m_nameLabel.Text, m_rareSprite.SpriteName) = (
            JxCharacterDataMgr.GetNameByQuality(species),
            $"rare_{species.m_rare}"
        );
        var needed = JxCharacterDataMgr.SharedInstance.GetLocalCharacterEquipList(species.m_upgradeCond);
        // Every place is refreshed, even past the end of the list: with two needed items and six
        // places, the last four receive the default value. Places are numbered from 1.
        foreach (var (index, place) in m_equipmentItemList.Index())
            place.Show(needed?.ElementAtOrDefault(index), m_slotCS.m_itemData, index + 1);
        return species.m_cid;
    }

    [Unused]
    public int GetQuality() => m_slotCS.GetQuality();

    [Unused]
    public int GetLv() => m_slotCS.GetLv();

    [Unused]
    public int GetStar() => m_slotCS.GetStarLv();

    [Unused]
    public int GetRare() => m_slotCS.m_itemData?.GetRare() ?? 0;

    public void OnClick() => JxCharacterWindow.Create();
}
