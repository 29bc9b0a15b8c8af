/*
 * Shows the details of one team creature and switches between that sheet and the move editor.
 * OnClickSkill hides the sheet and hands m_ShowCard to the editor, whose closing broadcast brings
 * the sheet back. When the moves are saved, the reply's card replaces m_ShowCard, so the editor
 * opens with the saved moves next time.
 */
namespace Fernreach.Client.Modes.Balance;

/// <summary>A creature of the run, and the way to its moves.</summary>
public sealed class JxJdlsPetLook : LentCreatureSheet
{
    [Bound]
    private Label m_lv = null!,
        m_nuLi = null!;

    [Bound]
    private Grid m_start = null!;

    [Bound]
    private Sprite m_sexIcon = null!;

    [Bound]
    private SceneObject m_sheet = null!;

    [Bound]
    private JxJdlsChangeSkill m_petSkillChangeWidow = null!;

    private int m_numChangePet;

    /// <param name="num">Its place among the picks.</param>
    public void SetNewPet(Card card, int num)
    {
        m_numChangePet = num;
        // Returns to the sheet even if the editor was left open for another creature.
        m_petSkillChangeWidow.SetActive(false);
        m_sheet.SetActive(true);
        F_SetModel(card);
        (m_lv.Text, m_nuLi.Text) = ($"{card.level}", $"{card.hardAbility.Sum(effort => effort.value)}");
        GrowthViews.SetStarNum(card.star, m_start);
        JxCharacterDataMgr.SetSexSprite(
            m_sexIcon,
            card.gender,
            JxCharacterDataMgr.SpeciesOf(card)?.m_isNullSex == true
        );
    }

    protected override void OnEnable() =>
        this.WhileEnabled.AddReplies(OnNETWORKResp).Add<bool>(JxMacro.CST_JDLS_SKILLCLOSE_BACK, ClosePetSkill);

    private void OnNETWORKResp(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_JDLS_PVP_251129 || !msg.Ok)
            return;
        // Matches by card id and keeps the present card when the reply does not contain it.
        m_ShowCard = msg.Read<SelectCardSkillSC>().card.Find(card => card.id == m_ShowCard?.id) ?? m_ShowCard;
        JxPopupWindow.ShowText("ACTIVITY_TITLE_900");
    }

    private void OnClickSkill()
    {
        if (m_ShowCard == null)
            return;
        m_sheet.SetActive(false);
        m_petSkillChangeWidow.SetActive(true);
        m_petSkillChangeWidow.SetNewPet(m_ShowCard, m_numChangePet);
    }

    private void ClosePetSkill(bool _) => m_sheet.SetActive(true);
}
