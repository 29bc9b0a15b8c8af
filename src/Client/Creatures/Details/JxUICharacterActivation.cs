namespace Fernreach.Client.Creatures.Details;

/// <summary>The traits that a creature's species can have, with its own first.</summary>
public class JxUICharacterActivation : WindowPopupBase
{
    /// <summary>The upper grid holds this many. Each says whether the creature has it; the rest share one heading.</summary>
    private const int MarkedRows = 2;

    [Bound]
    public SceneObject m_CharacterObj = null!;

    [Bound]
    public Grid m_Grid = null!;

    [Bound]
    public Grid m_Grid1 = null!;

    /// <summary>Heads the lower grid.</summary>
    [Bound]
    private Label m_others = null!;

    [Bound]
    private SceneObject m_stones = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        var card = ((WP_CharacteristicData)data).v_Card;
        // Whoever is still choosing a first creature has no stones.
        m_stones.IsActive = JxCharacterDataMgr.SharedInstance.GetPbCharacterList().Count > 0;
        if (JxCharacterDataMgr.SpeciesOf(card) is not { } species)
            return;
        var traits = JxCharacterDataMgr
            .SharedInstance.GetLocalAdditionalweightlist(species.m_characteristic)
            .Select(row =>
                JxUIDataMgr.Instance.m_JxPropertyInfo.m_RbAbilityList.Find(trait =>
                    trait.m_rbAbilityId == row.m_characteristicId
                )
            )
            .OfType<JxRbAbilityData>()
            .OrderBy(trait => trait.m_rbAbilityId != card.characteristicId);
        foreach (var (index, trait) in traits.Index())
        {
            var grid = index < MarkedRows ? m_Grid : m_Grid1;
            var row = m_CharacterObj.Instantiate(grid.Object);
            new CharacterItem(row, card.characteristicId, isMarked: index < MarkedRows).SetItemMode(trait);
            row.SetActive(true);
            m_others.SetActive(index >= MarkedRows);
            grid.Arrange();
        }
    }

    private void OnClickHeBtn() => F_Create<StoneSynthesisPopup>(new WP_StoneSynthesisPanel());

    private void OnClickFenBtn() => F_Create<StoneBackpackPopup>(new WP_StoneDecomposition());

    /// <summary>One trait. A marked row says whether it is the creature's own.</summary>
    private sealed class CharacterItem(SceneObject row, int m_ItemId, bool isMarked)
    {
        private readonly Label m_ItemNum = row.Child<Label>("Label");
        private readonly Label m_Describe = row.Child<Label>("Label_Describe");
        private readonly Label m_Name = row.Child<Label>("Label_Name");

        public void SetItemMode(JxRbAbilityData ability)
        {
            (m_ItemNum.Text, m_Describe.Text) = (ability.m_rbAbilityName, ability.m_rbAbilityDescribe);
            m_Name.Key = ability.m_rbAbilityId == m_ItemId ? "BRIGHT_TIPS_6" : "BRIGHT_TIPS_7";
            m_Name.SetActive(isMarked);
        }
    }

    /// <summary>Explains a creature's characteristic, if it has one.</summary>
    public static void OpenFor(Card card)
    {
        JxUIDataMgr.Instance.m_TeXingCard = card;
        if (card.characteristicId != 0)
            F_Create<JxUICharacterActivation>(new WP_CharacteristicData { v_Card = card });
    }
}
