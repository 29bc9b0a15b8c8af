/*
 * Draws one creature's slot, name, health bar and ailment, and turns a click into the use of an
 * item on it. Show has to run first, since it stores the card and the item id that OnClick reads.
 * Most items are requested from the server at once, while those that IsRecoverAssignSkillItem
 * picks out open the window's skill panel instead.
 */
namespace Fernreach.Client.Items.Backpack;

/// <summary>A creature with its health and ailment; a click uses the item on it.</summary>
public class JxBackCardUseItem : Component
{
    [Bound]
    public JxUICharacterBaseSlot m_cardSlot = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_hpLabel = null!;

    [Bound]
    public Label m_statusLabel = null!;

    [Bound]
    public Slider m_hpProgress = null!;

    [Bound]
    public Sprite m_statusSprite = null!;

    /// <summary>The name is drawn without an outline.</summary>
    public bool isBackPag;

    private Card m_cardInfo = new();
    private int m_itemId;

    /// <summary>
    /// Looked up through the parents at each use, so this component must sit below a
    /// JxUIBackUseItemWindow when the skill panel is needed.
    /// </summary>
    private JxUIBackUseItemWindow m_useItemWindow => GetInParents<JxUIBackUseItemWindow>()!;

    public void Show(Card card, int itemId)
    {
        (m_cardInfo, m_itemId) = (card, itemId);
        m_cardSlot.Create(card);
        m_cardSlot.HideNameLabel(true);
        JxCharacterDataMgr.SetNameByQuality(card, JxCharacterDataMgr.SpeciesOf(card), m_nameLabel);
        if (isBackPag)
            m_nameLabel.Effect = TextEffect.None;
        var full = JxCharacterDataMgr.GetCharacterAbility(card).m_hp;
        m_hpLabel.Text = $"{card.hp}/{full}";
        // The cast keeps the fraction, so 30 of 120 gives 0.25 and not 0. A full health of 0 is
        // raised to 1 to avoid a division by zero.
        JxCharacterDataMgr.SetSmallHpSlider(m_hpProgress, (float)card.hp / Math.Max(full, 1));
        SetStatus(card);
    }

    public void SetStatus(Card card)
    {
        var status = MajorStatuses.ShownFor(card);
        m_statusSprite.Object.SetActive(status != null);
        m_statusLabel.Text =
            status == null ? "" : Localization.Get(status == BuffType.Dead ? "PET_DIE" : $"BUFF_TYPE_{(int)status}");
        if (status != null)
            JxCharacterDataMgr.SetDebuffBgSpriteName(m_statusSprite, status.Value);
    }

    public void OnClick()
    {
        // The id is 0 until Show has set one, and a click then sends nothing.
        if (m_itemId == 0)
            return;
        if (!JxItemDataMgr.SharedInstance.IsRecoverAssignSkillItem(m_itemId))
        {
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_UPDATE_BACKPACK_7002,
                new OpenItemMsgCS { cardPId = m_cardInfo.id, itemId = m_itemId }
            );
            return;
        }

        m_useItemWindow.m_showPetSkillPanel.Object.SetActive(true);
        m_useItemWindow.m_showPetSkillPanel.Show(m_cardInfo, m_itemId);
        m_useItemWindow.m_RbListPanel.SetActive(false);
    }
}
