/*
 * Shows one of a creature's moves and asks the server to refill its uses when clicked. Create must
 * come first: it keeps the skill, the item and the creature's id, from which OnClick later decides
 * between a hint and a request.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>A move with the uses it has left; a click refills it with an item.</summary>
public class JxUICharacterReplaceSkillItem : Component
{
    [Bound]
    public Label m_skillNameLabel = null!;

    [Bound]
    public Label m_ppValLabel = null!;

    [Bound]
    public Label m_elementLabel = null!;

    [Bound]
    public Sprite m_elementSpriteBg = null!;

    [Bound]
    public Sprite m_elementSpriteFlower = null!;

    private JxLocalActiveSkillInfo? m_LocalSkillInfo;
    private int m_ItemId;
    private long m_cardSerdId;
    private Skill m_skillItemId = null!;

    public void Create(Skill skill, int itemId, long cardId)
    {
        (m_skillItemId, m_ItemId, m_cardSerdId) = (skill, itemId, cardId);
        m_LocalSkillInfo = JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skill.skillId);
        // For an unknown move id the labels stay as they are and no long press is set; a click
        // then shows CHOOSE_RECOVER_SKILL.
        if (m_LocalSkillInfo is not { } move)
            return;
        (m_skillNameLabel.Text, m_ppValLabel.Text) = (move.m_name, $"{skill.pp}/{move.m_ppVal}");
        SetElementData(move);
        this.OnLongPress(_ => JxSkillInfoShortcutShowWindow.Create(move, null));
    }

    public void SetElementData(JxLocalActiveSkillInfo skillInfo) =>
        JxCharacterDataMgr.SetElementSet(
            m_elementSpriteBg,
            m_elementSpriteFlower,
            m_elementLabel,
            skillInfo.m_elementType
        );

    /// <summary>
    /// Only a move below its maximum is sent: 10 of 10 brings up a hint, 9 of 10 sends the request.
    /// The label is not changed here.
    /// </summary>
    public void OnClick()
    {
        if (m_LocalSkillInfo == null)
            JxPopupWindow.ShowText("CHOOSE_RECOVER_SKILL");
        else if (m_skillItemId.pp >= m_LocalSkillInfo.m_ppVal)
            JxPopupWindow.ShowText("BATTLE_TIP_020");
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_UPDATE_BACKPACK_7002,
                new OpenItemMsgCS
                {
                    cardPId = m_cardSerdId,
                    itemId = m_ItemId,
                    skillId = m_skillItemId.skillId,
                }
            );
    }
}
