/*
 * Builds the detail view of one creature. Show activates the panel, rebuilds the move entries from
 * a template and calls SetCardInfo, which refills icon, HP, elements, sex and status badges. Both
 * clear their earlier children first, so one panel can be shown again for another creature. Item
 * and opponent are only handed on to the move entries, which act on clicks themselves.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>One creature's details and moves, inside the switch window and the item window.</summary>
public class JxUICharacterUseItemSkillPanel : Component
{
    [Bound]
    public SceneObject m_debuffSetPrefab = null!;

    [Bound]
    public SceneObject m_SlotTrans = null!;

    [Bound]
    public SceneObject m_skillItemGo = null!;

    [Bound]
    public Grid m_BuffGrid = null!;

    [Bound]
    public Grid m_gridCS = null!;

    [Bound]
    public Sprite m_elementType1Sprite = null!;

    [Bound]
    public Sprite m_elementType2Sprite = null!;

    [Bound]
    public Sprite m_Gender = null!;

    [Bound]
    public Slider m_HpSlider = null!;

    [Bound]
    public Label m_HpLabel = null!;

    [Bound]
    public Label m_NameLabel = null!;

    [Bound]
    public Label m_LevelLabel = null!;
    public JxCharacterEntity? m_currEntity;

    public void Show(
        JxCharacterEntity entity,
        JxUIItemBaseItem? itemInfo,
        bool hideCollider,
        JxCharacterEntity? opponentEntity
    )
    {
        Object.SetActive(true);
        m_currEntity = entity;
        m_gridCS.Object.DestroyChildren();
        foreach (
            var (index, move) in entity.m_activeSkillInfoList.Take(JxSkillDataMgr.CST_MAX_USABLE_SKILL_AMOUNT).Index()
        )
        {
            // The two-digit index gives skillItem00, skillItem01 and so on, in the order of the
            // creature's active moves.
            var item = m_skillItemGo.CopyUnder(m_gridCS.Object, $"skillItem{index:D2}");
            item.Require<JxUICharacterUseItemSkillItem>().Show(entity, move, itemInfo, opponentEntity);
            // With hideCollider set, the entries are for viewing only, because their hit boxes
            // take no clicks.
            item.Require<HitBox>().Enabled = !hideCollider;
        }
        m_gridCS.Arrange();
        SetCardInfo(entity);
    }

    public void SetCardInfo(JxCharacterEntity entity)
    {
        m_BuffGrid.Object.DestroyChildren();
        m_SlotTrans.DestroyChildren();
        // HP is read once here and not followed as in the list rows, so a later change shows only
        // after another call.
        JxCharacterDataMgr.SetHpSlider(m_HpSlider, entity.GetHpLeftPercent());
        (m_NameLabel.Text, m_LevelLabel.Text, m_HpLabel.Text) = (
            entity.m_characterName,
            HudParts.LevelText(entity.GetLv()),
            HudParts.HpText(entity)
        );
        HudParts.ShowSex(m_Gender, entity);
        ShowElement(m_elementType1Sprite, entity.GetElement1());
        ShowElement(m_elementType2Sprite, entity.GetElement2());
        var card = entity.m_cardInfo;
        if (entity.IsMega())
        {
            // The card id is replaced next, so this works on a clone; writing to entity.m_cardInfo
            // would change the creature's own card.
            card = JxCharacterDataMgr.CloneCardInfo(card, true);
            card.cardId = entity.m_cardInfo.megaCardId;
        }
        var icon = JxUICharacterBaseSlot.Create(card, m_SlotTrans);
        icon.HideLvLabel(true);
        icon.HideNameLabel(true);
        icon.GetIconSetCS()?.HideSex(true);
        foreach (var status in HudParts.BadgedStatuses(entity))
            HudParts.AddStatusBadge(m_debuffSetPrefab, m_BuffGrid, status, $"buffItem_{status}");
    }

    private static void ShowElement(Sprite plate, JxRBElementType element)
    {
        var badge = plate.Object.Parent!;
        // A negative element means there is none. Hiding the parent removes the plate along with
        // its icon and label, and the early return avoids asking for a sprite such as
        // element_type_-1.
        badge.SetActive(element >= 0);
        if (element < 0)
            return;
        // No background is passed, since the plate gets its own sprite below: element 3 gives
        // element_type_3.
        JxCharacterDataMgr.SetElementSet(
            null,
            badge.Find<Sprite>("smalltypespt"),
            badge.Find<Label>("EleTypeLabel"),
            (int)element
        );
        plate.SpriteName = $"element_type_{(int)element}";
    }
}
