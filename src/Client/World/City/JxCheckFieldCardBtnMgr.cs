/*
 * Remembers the creature last given to UpdateRedPoint, and redraws its dot when a message names
 * the same creature or when the general message asks for a new check.
 */
namespace Fernreach.Client.World.City;

/// <summary>The dot of one creature's button: the creature can evolve.</summary>
public sealed class JxCheckFieldCardBtnMgr : Component
{
    [Bound]
    public SceneObject m_redPoint = null!;

    private Card? m_cardInfo;

    public void UpdateRedPoint(Card? card)
    {
        // Null puts the dot out but keeps the remembered creature, so later messages about it
        // still count.
        m_cardInfo = card ?? m_cardInfo;
        m_redPoint.IsActive =
            card != null && JxCharacterRedPointDataMgr.GetInstance().CheckChooseCardItemRedPoint(card);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<Card>(JxMacro.CST_UPDATE_FIELD_CARD_RED, OnCreatureChanged);
        this.WhileEnabled.Add(JxMacro.CST_CHARACTER_UPDATE_RED_POINT, () => OnCreatureChanged(m_cardInfo));
    }

    private void OnCreatureChanged(Card? card)
    {
        if (m_cardInfo is { id: > 0 } && card?.id == m_cardInfo.id)
            UpdateRedPoint(card);
    }
}
