/*
 * Fills its labels, stars, element icons and model from a card and the local data of its species.
 * Level and stars come from the card; name, elements and model come from the species, so the
 * caller must pass a matching pair. Show keeps the model that Turn later rotates.
 */
namespace Fernreach.Client.Economy;

/// <summary>Presents a species that is on offer, as it would arrive: its model, name, level, stars and elements.</summary>
public class SpeciesShowcase : Component
{
    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_lvLabel = null!;

    [Bound]
    public Grid m_starNode = null!;

    [Bound]
    public SceneObject m_characterNode = null!;

    [Bound]
    public List<JxCharacterPropertyItem> m_elements = [];

    private SceneObject? _model;

    /// <summary>
    /// Built on the client with only these four values set, for a species that the player need not
    /// own.
    /// </summary>
    public static Card Newborn(int speciesId) =>
        new()
        {
            cardId = speciesId,
            level = 1,
            star = 1,
            quality = 1,
        };

    public static void OpenMoves(Card card) =>
        WindowPopupBase.F_Create<JxUISkillStudyWindow>(new WP_StudySkillData { v_Card = card, v_isSkill = true });

    public static void OpenStats(Card card) =>
        WindowPopupBase.F_Create<JxCharacterShowAbilityWindow>(new WP_AbilityData { v_Card = card });

    public void Show(Card card, JxLocalCharacterInfo species)
    {
        m_nameLabel.Text = species.m_name;
        m_lvLabel.Text = Localization.Format("SHOWCASE_LEVEL", card.level);
        GrowthViews.SetStarNum(card.star, m_starNode);
        GrowthViews.ShowElements(m_elements, species);
        // Kept for Turn, which has no model to work on before the first Show.
        _model = GrowthViews.ShowModel(m_characterNode, species.m_id, enScaleUI.scaleGashaponShop);
    }

    public void Turn(Vector2 drag) => _model.TurnBy(drag);
}
