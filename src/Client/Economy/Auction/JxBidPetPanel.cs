/*
 * Shows a creature's model, name, level, sex, trait, nature and talents, either for a lot or for a
 * card of the player. The lot version stores its id and callback, then hands a card built from the
 * lot to the card version, which does the drawing. A click on the panel reports through whichever
 * callbacks are set. The talent values are read once in a fixed order that the labels and the
 * drawn shape share.
 */
using static Fernreach.Tables.Creatures.PBCardAblityType;

namespace Fernreach.Client.Economy.Auction;

/// <summary>Describes the creature of a lot: model, trait, nature and talents.</summary>
public class JxBidPetPanel : Component
{
    /// <summary>
    /// The position here picks both the label and its text key: E_HP goes to the first label with
    /// AUCTION_PERSON_1, E_PHYDMG to the sixth with AUCTION_PERSON_6. A new order needs the texts
    /// changed to match.
    /// </summary>
    private static readonly PBCardAblityType[] RadarOrder =
    [
        E_HP,
        E_SPEED,
        E_PHYDEF,
        E_SPECIAL_DEF,
        E_SPECIAL_DMG,
        E_PHYDMG,
    ];

    [Bound]
    public SceneObject m_avatarNode = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_lvLabel = null!;

    [Bound]
    public Label m_characterLabel = null!;

    [Bound]
    public Label m_personalityLabel = null!;

    [Bound]
    public Sprite m_sexSprite = null!;

    [Bound]
    public List<JxNatureItem> m_propertyNameLabelList = null!;

    [Bound]
    public List<Label> m_abilityLabelList = null!;

    [Bound]
    public JxUICharacterDrawAblityLine m_drawAbility = null!;

    [Bound]
    public SceneObject ClickGo = null!;

    private List<int> m_abilityValueList = [];
    /// <summary>
    /// Gets the lot's id, while mCardCallback gets the card itself.
    /// </summary>
    private Callback<long>? mCallback;
    private long mAuctionId;
    private Callback<Card>? mCardCallback;
    private Card mCardInfo = new();

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>Shows the stats that a creature's nature raises and lowers, and returns how many they are.</summary>
    public static int ShowCharacterPropery(Card card, List<JxNatureItem> rows)
    {
        var changes = Store.GetCharacterItemList(card);
        // Rows beyond the changes are hidden, so a panel that is used again keeps none from the
        // last creature. With 2 changes and 3 rows, the third is switched off. Changes beyond the
        // rows are not drawn but still count in the result.
        foreach (var (index, row) in rows.Index())
        {
            row.SetActive(index < changes.Count);
            if (index < changes.Count)
                row.Init(changes[index]);
        }
        return changes.Count;
    }

    public void Show(AuctionItem itemInfo, Callback<long> callback)
    {
        (mCallback, mAuctionId) = (callback, itemInfo.id);
        // Passing null clears the card callback, so a click on a lot reports its id alone.
        Show(itemInfo.Creature(), null);
    }

    public void Show(Card cardInfo, Callback<Card>? callback)
    {
        Object.SetActive(true);
        (mCardCallback, mCardInfo) = (callback, cardInfo);
        ClickGo.OnClick(Report);
        GrowthViews.ShowModel(m_avatarNode, cardInfo.cardId, enScaleUI.scalePetAttribute);
        m_nameLabel.Text = JxCharacterDataMgr.GetNameByCard(JxCharacterDataMgr.SpeciesOf(cardInfo), cardInfo);
        // 0 has its own case because each other value that is not male is shown as female.
        m_sexSprite.SpriteName = cardInfo.gender switch
        {
            0 => "",
            (int)SexType.E_MALE => "male",
            _ => "female",
        };
        m_lvLabel.Text = Localization.Format("AUCTION_LEVEL", cardInfo.level);
        m_characterLabel.Text = JxCharacteristicMgr.GetCharacteristicName(cardInfo.characteristicId);
        m_personalityLabel.Text = Localization.Get($"ELFPETINDEX_TYPE_{cardInfo.personalityId}");
        ShowCharacterPropery(cardInfo, m_propertyNameLabelList);
        DrawAbility(cardInfo);
    }

    /// <summary>
    /// Reads the fields at the time of the click, so it reports the creature shown last.
    /// </summary>
    private void Report()
    {
        mCallback?.Invoke(mAuctionId);
        mCardCallback?.Invoke(mCardInfo);
    }

    private void DrawAbility(Card card)
    {
        m_abilityValueList = [.. RadarOrder.Select(stat => Store.GetPbCardAblity(card, stat))];
        // Each label takes the value at its own index, so there may be at most as many labels as
        // RadarOrder has stats; one more would be out of range.
        foreach (var (index, label) in m_abilityLabelList.Index())
            label.Text = $"{Localization.Get($"AUCTION_PERSON_{index + 1}")} {m_abilityValueList[index]}";
        m_drawAbility.SetAbilityPoint(m_abilityValueList);
    }
}
