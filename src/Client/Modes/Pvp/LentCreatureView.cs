/*
 * Draws a lent creature and remembers its card, so that the click handlers can open charts about
 * it later. A derived class calls UpdatePetModel first, and the handlers then work from
 * m_ShowCard.
 */
namespace Fernreach.Client.Modes.Pvp;

/// <summary>A lent creature's name, elements and turnable model, and the charts that explain it.</summary>
public abstract class LentCreatureView : Component
{
    private const int CreatureChart = 1;

    [Bound]
    protected SceneObject m_model = null!;
    /// <summary>
    /// Null until UpdatePetModel has run for the first time.
    /// </summary>
    protected Card? m_ShowCard;

    [Bound]
    private Label m_name = null!;

    [Bound]
    private List<JxCharacterPropertyItem> m_ElementItem = [];

    protected static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>
    /// The id completes the text key: 3 reads "ELFPETINDEX_TYPE_3".
    /// </summary>
    protected static string NatureOf(Card card) => Localization.Get($"ELFPETINDEX_TYPE_{card.personalityId}");

    protected void UpdatePetModel(Card card, JxLocalCharacterInfo species)
    {
        (m_ShowCard, m_name.Text) = (card, species.m_name);
        GrowthViews.ShowElements(m_ElementItem, species);
        GrowthViews.ShowModel(m_model, species.m_id, enScaleUI.scaleGashaponShop);
    }

    /// <summary>
    /// Turns the holder's last child, so anything added after the model would be turned in its
    /// place.
    /// </summary>
    protected void DragPetModel(Vector2 drag) => m_model.Children.LastOrDefault().TurnBy(drag);

    protected void OnClickElement() => JxPropetyShowWindow.Create(CreatureChart, m_ShowCard);

    protected void OnClickCharacter() => JxCharacterSetShowWindow.Create(CreatureChart, m_ShowCard, false);

    protected void OnClickRace()
    {
        // A click before any card is shown opens nothing.
        if (m_ShowCard != null)
            WindowPopupBase.F_Create<JxCharacterShowAbilityWindow>(new WP_AbilityData { v_Card = m_ShowCard });
    }
}
