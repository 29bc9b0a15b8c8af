/*
 * Draws one offered creature with its nature and up to two effects on its abilities, and opens a
 * window with its moves.
 */
namespace Fernreach.Client.Modes.Balance;

/// <summary>One of the three creatures on offer.</summary>
public sealed class JxJdlsPetShow : LentCreatureView
{
    private static readonly Color Raised = new(0.37f, 0.75f, 0),
        Lowered = new(1, 0, 0);

    [Bound]
    private Label m_Effect = null!,
        m_Effect0 = null!,
        m_Effect1 = null!;

    public void SetNewPet(Card card)
    {
        if (JxCharacterDataMgr.SpeciesOf(card) is { } species)
            UpdatePetModel(card, species);
        GetXgShow(card);
    }

    public void SetNewPet() => m_model.DestroyChildren();

    private static void SetLabel(Label label, JxCharacterItemData? effect)
    {
        // Cleared first, so a view that is used again does not keep the effect of the previous
        // offer.
        label.Text = "";
        if (effect == null)
            return;
        (char sign, label.Color) = effect.m_num > 1 ? ('+', Raised) : ('-', Lowered);
        // m_num is a factor around 1, and adding 0.5 before the cast rounds to the nearest
        // percent: 1.1 gives +10% and 0.9 gives -10%.
        label.Text = $"{effect.m_personAbility} {sign}{(int)(Math.Abs(effect.m_num - 1) * 100 + 0.5f)}%";
    }

    private void GetXgShow(Card card)
    {
        m_Effect.Text = $"{Localization.Get("XINGGE")} {NatureOf(card)}";
        var effects = Store.GetCharacterItemList(card);
        SetLabel(m_Effect0, effects.ElementAtOrDefault(0));
        SetLabel(m_Effect1, effects.ElementAtOrDefault(1));
    }

    private void OnClickSkill()
    {
        if (m_ShowCard == null)
            return;
        // Reaches CloseSkillUI in JxJdlsWindow, which hides the offers before the other window
        // opens.
        Messenger.Broadcast(JxMacro.CST_EGG_SHOWPET_BACK, false);
        WindowPopupBase.F_Create<JxUISkillStudyWindow>(
            new WP_StudySkillData
            {
                v_Card = m_ShowCard,
                v_isSkill = true,
                v_isSelfSkill = false,
            }
        );
    }
}
