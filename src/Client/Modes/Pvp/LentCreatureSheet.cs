/*
 * Fills a sheet for one lent creature: the base class draws name, elements and model, then this
 * class adds power, facts and stats. F_SetModel does it all in one pass and can be called again
 * with another card.
 */
namespace Fernreach.Client.Modes.Pvp;

/// <summary>A lent creature with its facts and stats, as the kit's "LentFacts" and "LentStats" lay them out.</summary>
public abstract class LentCreatureSheet : LentCreatureView
{
    [Bound]
    private Label m_FightNum = null!,
        m_Race = null!,
        m_Identity = null!,
        m_Character = null!,
        m_PetBook = null!;

    [Bound]
    private List<JxCharacterPropertyItem> m_matchupTags = [];

    [Bound]
    private List<JxUICharacterAbilityItem> m_abilityItemList = [];

    public void F_SetModel(Card card)
    {
        // A card without a known species changes nothing, so the sheet keeps showing the creature
        // before it.
        if (JxCharacterDataMgr.SpeciesOf(card) is not { } species)
            return;
        UpdatePetModel(card, species);
        GrowthViews.ShowElements(m_matchupTags, species);
        m_FightNum.Text = Amounts.Grouped(Store.GetPetPowerNum(card));
        (m_Race.Text, m_PetBook.Text) = (
            $"{Store.GetLocalAbilityTotal(card)}",
            Localization.Format("TUJIAN_NO_1", species.m_petIndexId)
        );
        (m_Identity.Text, m_Character.Text) = (
            JxCharacteristicMgr.GetCharacteristicName(card.characteristicId),
            NatureOf(card)
        );
        var stats = JxCharacterDataMgr.GetCharacterAbility(card, species);
        foreach (var (index, line) in StatLine.All.Index())
        {
            // Rows are matched by position, so the bound list needs at least as many items as
            // StatLine.All.
            var row = m_abilityItemList[index];
            row.m_attrIcon.SpriteName = line.Icon;
            // Marks the row whose kind is the species' main attribute.
            row.Show(Localization.Get(line.Key), $"{line.Of(stats)}", isMainAttr: line.Kind == species.m_mainAttrType);
        }
    }
}
