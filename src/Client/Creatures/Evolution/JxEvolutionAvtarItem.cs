/*
 * Draws one form of a line in two steps. Create sets the name, the model and a grey arrow, and
 * SetArrow then lights the creature's own form. SetArrow compares against the id that Create
 * stored, so Create has to run first.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>A small model of one form of a line, with an arrow to the next. The creature's own form is lit.</summary>
public class JxEvolutionAvtarItem : Component
{
    private static readonly Vector3 GlowPlace = new(6, 0, 0);

    [Bound]
    public SceneObject m_avtarNode = null!;

    [Bound]
    public SceneObject m_effNode = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Sprite m_arrow = null!;

    private int m_cardId;

    public void Create(int cardId)
    {
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(cardId) is not { } species)
            return;
        m_cardId = cardId;
        JxCharacterDataMgr.SetNameByQuality(species.m_name, 1, m_nameLabel);
        // The clamp keeps the model from vanishing: a scale of 0 in the data counts as 0.01.
        GrowthViews
            .ShowModel(m_avtarNode, cardId, enScaleUI.scalePetEvolution)
            ?.LocalScale = new(GrowthViews.ModelScale * Math.Clamp(species.m_uiModelScale3, 0.01f, 1000));
        m_arrow.SetGray();
    }

    public void SetArrow(int cardId, int index, List<int> line)
    {
        if (cardId == m_cardId)
        {
            m_arrow.ResetOriginAtlas();
            JxEffectProperty.CreateUiEffect(m_effNode, "Effects/UI/RB_Eff_CommonEff_Statue").LocalPosition = GlowPlace;
        }
        // In a line of three, indexes 0 and 1 keep their arrows and index 2 loses its own.
        m_arrow.SetActive(index + 1 < line.Count);
    }
}
