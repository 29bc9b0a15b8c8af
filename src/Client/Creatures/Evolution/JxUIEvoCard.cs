/*
 * Presents one species as a choice at a fork and carries out that choice. F_ShowCard fills the
 * card and stores the species in m_CardId, which the handlers for moves, stats and selection read,
 * so it has to come first. Select finds the creature through the open JxUIEvoSelection, records
 * the branch and tells JxUIEvolution by broadcast.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>One branch that a creature could take.</summary>
public class JxUIEvoCard : Component
{
    [Bound]
    public SceneObject m_characterNode = null!;

    [Bound]
    public SceneObject m_selectBtn = null!;

    [Bound]
    public SceneObject m_hasSelectBtn = null!;

    [Bound]
    public Label m_CardName = null!;

    [Bound]
    public List<JxCharacterPropertyItem> m_PropertyItemList = [];

    private int m_CardId;
    private CEvoPetAttri? m_PetAttri;

    [Unused]
    public int F_GetShowCardId() => m_CardId;

    public void F_ShowCard(int cardId, bool isSelect)
    {
        // An unknown species leaves the card, including m_CardId, as it was.
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(cardId) is not { } species)
            return;
        (m_CardId, m_CardName.Text) = (cardId, species.m_name);
        GrowthViews.ShowModel(m_characterNode, cardId, enScaleUI.scalePetEvolution);
        GrowthViews.ShowElements(m_PropertyItemList, species);
        (m_PetAttri ??= new(Object.Child("Info/Attribute"))).F_SetAttriType(species.m_typeClassification);
        m_selectBtn.SetActive(!isSelect);
        m_hasSelectBtn.SetActive(isSelect);
    }

    /// <summary>
    /// The window gets a new card that carries only the species, not the player's own creature.
    /// </summary>
    private void ShowMoves() =>
        WindowPopupBase.F_Create<JxUISkillStudyWindow>(
            new WP_StudySkillData
            {
                v_Card = new() { cardId = m_CardId },
                v_isSkill = true,
            }
        );

    private void ShowStats() =>
        WindowPopupBase.F_Create<JxCharacterShowAbilityWindow>(
            new WP_AbilityData { v_Card = new() { cardId = m_CardId } }
        );

    private void TurnModel(Vector2 delta) => m_characterNode.Children.FirstOrDefault().TurnBy(delta);

    private void Select()
    {
        // The popup supplies the creature's own id, while m_CardId is the species to evolve into.
        // If the popup or the creature is gone, nothing is sent.
        if (
            JxUIEvoSelection.Instance is not { } popup
            || JxCharacterDataMgr.SharedInstance.GetPbCard(popup.F_GetEvoId()) is not { } card
        )
            return;
        JxUIEvoSelection.ChooseBranch(card, m_CardId);
        // JxUIEvolution.SelectionPet takes these as species, branch and needMove; it rebuilds the
        // line through the chosen branch and redraws the price.
        Messenger.Broadcast(JxMacro.E_SELECT_EVOLUTIOM_RB, card.cardId, m_CardId, false);
        popup.Close();
    }

    /// <summary>The tag that says what a form is best at.</summary>
    public sealed class CEvoPetAttri(SceneObject root)
    {
        /// <summary>
        /// A row's place is its type minus 1. The numbers in the text keys follow another order, so
        /// moving a row changes which tag a type gets.
        /// </summary>
        private static readonly (string Sprite, string Key, Color Outline)[] Kinds =
        [
            ("Attack", "EVO_Attri_Type_1", Color.FromBytes(2, 58, 90)),
            ("Defense", "EVO_Attri_Type_0", Color.FromBytes(100, 66, 7)),
            ("SAttack", "EVO_Attri_Type_3", Color.FromBytes(135, 12, 102)),
            ("Speed", "EVO_Attri_Type_2", Color.FromBytes(135, 48, 8)),
        ];

        private readonly Sprite m_Icon = root.Child<Sprite>("Sprite");
        private readonly Label m_AttriType = root.Child<Label>("Label");

        public void F_SetAttriType(int type)
        {
            // Types 1 to 4 are valid, and 1 picks the row "Attack". For 0 or 5 an error is logged
            // and the tag keeps its previous look.
            if (type < 1 || type > Kinds.Length)
            {
                Log.Error($"There is no kind of evolution {type}.");
                return;
            }
            var (sprite, key, outline) = Kinds[type - 1];
            (m_Icon.SpriteName, m_AttriType.Text, m_AttriType.EffectColor) = (sprite, Localization.Get(key), outline);
        }
    }
}
