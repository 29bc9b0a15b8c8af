/*
 * Shows a creature lot in the market. Init sets each part from the given lot, since the list puts
 * other lots into kept rows.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>A lot of the creature market, which also tells the creature's talents, trait and nature.</summary>
public class JxAuctionPetItem : LotRow
{
    [Bound]
    public JxUICharacterBaseSlot CharacterSlot = null!;

    [Bound]
    public Label AbilityLabel = null!;

    [Bound]
    public Label FeatureLabel = null!;

    [Bound]
    public SceneObject NoneNatureTIps = null!;

    [Bound]
    public List<JxNatureItem> NatureList = null!;

    public static JxAuctionPetItem Create(SceneObject parent, AuctionItem info) =>
        Create<JxAuctionPetItem>("AuctionPetItem", parent, info);

    public override void Init(AuctionItem info)
    {
        base.Init(info);
        ShowCreature(CharacterSlot);
        AbilityLabel.Text = $"{info.maxAttrNum}";
        FeatureLabel.Text = JxCharacteristicMgr.GetCharacteristicName(info.featureId);
        // The creature is a Card built from the lot, so it holds only what the lot tells. A result
        // of 0 turns on the note that there is no nature.
        NoneNatureTIps.SetActive(JxBidPetPanel.ShowCharacterPropery(info.Creature(), NatureList) == 0);
    }
}
