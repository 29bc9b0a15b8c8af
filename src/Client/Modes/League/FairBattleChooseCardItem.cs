/*
 * Shows one card of the pool with a tick, which a tap flips and then broadcasts together with the
 * item. The tick is also written to the CardItemInfo that filled the item, and the league's
 * manager hears the broadcast and keeps the list of ticked items.
 */
namespace Fernreach.Client.Modes.League;

/// <summary>A creature of the league's pool, which a tap ticks.</summary>
public sealed class FairBattleChooseCardItem : Component, IClickHandler
{
    [Bound]
    public SceneObject m_freeIcon = null!;
    public Card m_characterBaseItem = null!;
    public int m_cardId;

    [Bound]
    private JxUICharacterBaseSlot m_characterSlot = null!;

    [Bound]
    private SceneObject m_checkSprite = null!;

    /// <summary>
    /// Null for an item that has been filled from a card alone; its tick is then held only by the
    /// sprite.
    /// </summary>
    private CardItemInfo? m_cardItemInfo;

    public static SceneObject CreateEmptyGo(SceneObject parent) =>
        ResourceMgr.CreateUiPrefab("AthleticsLeague/ChooseCardItem")!.AttachTo(parent);

    public static SceneObject CreateGo(CardItemInfo info, SceneObject parent)
    {
        var item = ResourceMgr.CreateUiPrefab<FairBattleChooseCardItem>("ChooseCardItem", parent);
        item.Create(info);
        return item.Object;
    }

    public void Create(CardItemInfo info)
    {
        // Must be set before the other overload runs, because that one writes the tick back
        // through this field and would otherwise change the record of the previous card.
        m_cardItemInfo = info;
        Create(info.m_cardInfo, info.isCheck);
    }

    public void Create(Card card, bool isCheck)
    {
        (m_characterBaseItem, m_cardId) = (card, card.cardId);
        m_characterSlot.Create(card);
        m_characterSlot.HideStatusSprite();
        SetCheckActive(isCheck);
    }

    public void OnClick()
    {
        // The sprite is switched first, so the broadcast carries the new state: a tap on an
        // unticked card sends true.
        SetCheckActive(!m_checkSprite.IsActive);
        Messenger.Broadcast(JxMacro.FairBattle_ClickCardItem, m_checkSprite.IsActive, this);
    }

    /// <summary>The guest's tag takes the place of the rarity's mark.</summary>
    public void MarkAsGuest(bool isGuest)
    {
        m_freeIcon.SetActive(isGuest);
        m_characterSlot.HideRankIcon(isGuest);
    }

    /// <summary>
    /// Sends no broadcast, so the manager's list of ticked items stays as it is.
    /// </summary>
    public void UnChooseState() => SetCheckActive(false);

    public void SetCheckActive(bool isActive)
    {
        m_checkSprite.OrNull()?.SetActive(isActive);
        m_cardItemInfo?.isCheck = isActive;
    }

    /// <summary>What the pool keeps of a creature while it is out of view.</summary>
    public sealed class CardItemInfo
    {
        public Card m_cardInfo = null!;
        public bool isCheck;
    }
}
