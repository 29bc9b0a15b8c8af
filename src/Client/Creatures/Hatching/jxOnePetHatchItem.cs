/*
 * Combines a creature slot and an item slot in one cell and shows the one that its kind calls for.
 * Create places the cell and calls SetData, which stores kind and mode, wires both slots and ends
 * in Refresh. Refresh alone is enough to change the content later, as it relies on the stored kind
 * and mode. Clicks on either slot lead to OnClickBack, with a question first for a listed creature
 * that is in a team.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>A creature or a pebble in the popup that fills a nest: a row of its list, or a place to put one.</summary>
public sealed class jxOnePetHatchItem : Component
{
    /// <summary>The id of an empty place.</summary>
    public const int Nothing = -2;

    public OnClickAdd? OnClickBack;

    [Bound]
    public JxUIItemBaseSlot m_ItemBaseSlot = null!;

    [Bound]
    private JxUICharacterBaseSlot m_BaseSlot = null!;

    [Bound]
    private SceneObject addTag = null!,
        select = null!;

    private ItemType m_Type;
    private ShowType m_ShowType;
    private long m_ItemId = Nothing;

    public delegate void OnClickAdd(ItemType kind, jxOnePetHatchItem item);

    public enum ItemType
    {
        pet,
        item,
    }

    public enum ShowType
    {
        Add,
        Show,
    }

    /// <summary>
    /// Looked up by Refresh for the pet kind only; null when no creature of the player has the id.
    /// </summary>
    public Card? m_pbCard { get; private set; }

    /// <summary>
    /// Limited to rows of the list: a creature already put in a place (Add) is neither veiled nor
    /// asked about.
    /// </summary>
    private bool IsListedTeamMember =>
        m_ShowType == ShowType.Show && m_pbCard != null && JxTeamsData.SharedInstance.TeamOf(m_ItemId) != null;

    public static jxOnePetHatchItem Create(
        SceneObject parent,
        Vector3 position,
        ItemType kind,
        ShowType showType,
        long itemId,
        OnClickAdd callback
    )
    {
        var cell = ResourceMgr.CreateUiPrefab<jxOnePetHatchItem>("PetHatch/jxOnePetHatchItem", parent);
        (cell.Object.LocalPosition, cell.OnClickBack) = (position, callback);
        cell.SetData(itemId, kind, showType);
        return cell;
    }

    public long GetId() => m_ItemId;

    /// <summary>
    /// Gives 0 for a place without a creature, since there is no species to read.
    /// </summary>
    public int GetQulity() => m_BaseSlot.GetLocalCharacter()?.m_rare ?? 0;

    public void SetSelect(bool isSelected) => select.SetActive(isSelected);

    public void SetData(long itemId, ItemType kind, ShowType showType)
    {
        (m_Type, m_ShowType) = (kind, showType);
        m_BaseSlot.SetActive(kind == ItemType.pet);
        m_BaseSlot.SetClickCallback(_ => OnClickCharacterBack());
        m_ItemBaseSlot.SetActive(kind == ItemType.item);
        m_ItemBaseSlot.m_OnClickCallBack = _ => OnClickItemBack();
        m_ItemBaseSlot.m_hideAmountLabel = showType == ShowType.Add;
        addTag.Child<Sprite>("Icon").SpriteName = kind == ItemType.pet ? "icon_paw" : "icon_gem";
        Refresh(itemId);
    }

    public void Refresh(long itemId)
    {
        // Stored before anything else, because IsListedTeamMember looks up the team by this id.
        m_ItemId = itemId;
        addTag.SetActive(itemId == Nothing);
        if (m_Type == ItemType.pet)
        {
            m_pbCard = JxCharacterDataMgr.SharedInstance.GetPbCharacterList().Find(card => card.id == itemId);
            m_BaseSlot.ShowBare(m_pbCard);
            // Has to follow ShowBare: GreyIconSet veils only a picture that already shows the
            // creature.
            if (IsListedTeamMember)
                m_BaseSlot.GreyIconSet(true);
            return;
        }
        m_ItemBaseSlot.Clear();
        m_ItemBaseSlot.HideBg(true);
        // An empty place stops at the cleared slot. Item ids are ints, unlike the long ids of
        // creatures, hence the cast.
        if (itemId != Nothing)
            m_ItemBaseSlot.Create((int)itemId);
    }

    private void OnClickCharacterBack()
    {
        // The team is looked up again at the click, so a change since the last Refresh counts.
        if (IsListedTeamMember)
            JxQueryWindow.Ask("MOVES_CHOOSE", Localization.Get("NG_Pet_Hatch_Format_Tip"), OnClickConfirmBack);
        else
            OnClickConfirmBack();
    }

    private void OnClickItemBack() => OnClickConfirmBack();

    private void OnClickConfirmBack() => OnClickBack?.Invoke(m_Type, this);
}
