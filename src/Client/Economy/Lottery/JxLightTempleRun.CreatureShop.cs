/*
 * Lists the creatures on sale by generation and shows the chosen one with its price. The server's
 * reply reaches ShowCreatures, which filters and sorts the offers and rebuilds the list. Building
 * the entry of the chosen order also clicks it, and that click sets the card and the price that
 * the skill, race and buy buttons work from. m_orederNum carries the choice across rebuilds.
 */
namespace Fernreach.Client.Economy.Lottery;

// The creatures that are sold for points.
public partial class JxLightTempleRun
{
    private const int LastGeneration = 10;
    private const int CreaturesPerLine = 7;
    private const int CreatureLineHeight = 104;
    private const int CaptionHeight = 44;

    /// <summary>The top left corner of the list.</summary>
    [Bound]
    public SceneObject m_petBlocks = null!;

    [Bound]
    public SpeciesShowcase m_showcase = null!;

    [Bound]
    public Label m_petPrice = null!;

    [Bound]
    public SceneObject m_SkillBtn = null!;

    [Bound]
    public SceneObject m_RaceBtn = null!;

    private List<GashaponScorePetShopItem> m_petList = [];
    private Card m_petShowCard = new();
    /// <summary>
    /// The order of the chosen offer, or 0 while nothing is on sale.
    /// </summary>
    private int m_orederNum;
    private SceneObject? _chosenFrame;

    private static Card GetLocalCard(int petId) => SpeciesShowcase.Newborn(petId);

    /// <summary>The chosen creature stays so while it is on sale.</summary>
    private void ShowCreatures(List<GashaponScorePetShopItem> offers)
    {
        // Drops offers outside generations 1 to 10. The sort is stable, so the server's order
        // holds within a generation, and ListCreatures gets its groups in ascending order.
        m_petList =
        [
            .. offers.Where(offer => offer.generation is >= 1 and <= LastGeneration).OrderBy(offer => offer.generation),
        ];
        // Must come before the list is built, because AddCreature selects the entry whose order
        // matches. A choice that has gone gives way to the first offer.
        if (OfferOf(m_orederNum) == null)
            m_orederNum = m_petList.FirstOrDefault()?.order ?? 0;
        this.KeepPlaces(ListCreatures);
    }

    private GashaponScorePetShopItem? OfferOf(int order) => m_petList.Find(offer => offer.order == order);

    private void ListCreatures()
    {
        m_petBlocks.DestroyChildren();
        int top = 0;
        foreach (var generation in m_petList.GroupBy(offer => offer.generation))
        {
            var block = JxUISystem.Instance.GetResourcesObj("JxLightTemplePetIcon", m_petBlocks)!;
            block.LocalPosition = new(0, -top, 0);
            block.Child<Label>("Tip").Text = Localization.Format("ACTIVITY_TITLE_655", generation.Key);
            var grid = block.Child<Grid>("PetPos");
            (grid.PerLine, grid.CellHeight) = (CreaturesPerLine, CreatureLineHeight);
            foreach (var offer in generation)
                AddCreature(offer, grid.Object);
            grid.Arrange();
            // Chunk counts started lines: 8 creatures take 2 lines, so the next block begins 44 +
            // 2 * 104 = 252 lower.
            top += CaptionHeight + CreatureLineHeight * generation.Chunk(CreaturesPerLine).Count();
        }
    }

    private void AddCreature(GashaponScorePetShopItem offer, SceneObject grid)
    {
        var entry = JxUISystem.Instance.GetResourcesObj("TempleCreatureEntry", grid)!;
        entry.Name = $"{offer.petId}";
        PrizeIcons.Creature(offer.petId, entry.Child("Pos")).Require<HitBox>().Enabled = false;
        entry.OnClick(() => OnClickPetShow(entry, offer));
        // Marks the choice again on the new entry, since the old one went with the old list.
        if (offer.order == m_orederNum)
            OnClickPetShow(entry, offer);
    }

    private void OnClickPetShow(SceneObject entry, GashaponScorePetShopItem offer)
    {
        // The frame may have been destroyed by a rebuild, hence OrNull.
        _chosenFrame.OrNull()?.SetActive(false);
        (_chosenFrame = entry.Child("Selected")).SetActive(true);
        (m_petShowCard, m_orederNum) = (GetLocalCard(offer.petId), offer.order);
        m_petPrice.Text = Amounts.Grouped(offer.scoreCost);
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(offer.petId) is { } species)
            SetPetData(m_petShowCard, species);
    }

    private void SetPetData(Card card, JxLocalCharacterInfo info) => m_showcase.Show(card, info);

    private void OnClickDrag(Vector2 delta) => m_showcase.Turn(delta);

    private void OnSkillBtn()
    {
        // Stays hidden until ShowEggShopPet gets true from CST_EGG_SHOWPET_BACK.
        m_showcase.m_characterNode.SetActive(false);
        SpeciesShowcase.OpenMoves(m_petShowCard);
    }

    private void ShowEggShopPet(bool isClose)
    {
        if (isClose)
            m_showcase.m_characterNode.SetActive(true);
    }

    private void OnRaceBtn() => SpeciesShowcase.OpenStats(m_petShowCard);

    private void OnClickGetBtn()
    {
        // Copied, so that a later click cannot change what is being paid for. The price is looked
        // up by this order and is null once the offer has gone.
        int order = m_orederNum;
        AskToPay(
            () => OfferOf(order)?.scoreCost,
            JxCharacterDataMgr.SpeciesOf(m_petShowCard)?.m_name ?? "",
            () => GoToBuyPet(order)
        );
    }

    private static void GoToBuyPet(int order) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EGGSHOP_MATCH_251006,
            new BuyGashaponScorePetShopItemCS { order = order, num = 1 }
        );
}
