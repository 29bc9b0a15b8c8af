namespace Fernreach.Client.Economy.Auction;

/// <summary>What the windows of the auction house have in common.</summary>
public static class AuctionViews
{
    public static AuctionTerms Terms { get; } =
        new(type => JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(type));

    public static bool IsItem(this AuctionItem lot) => lot.type == (int)AuctionType.Item;

    public static ItemMsg Stack(this AuctionItem lot) => new() { itemId = lot.itemId, itemCount = lot.num };

    /// <summary>As much of a listed creature as its lot tells.</summary>
    public static Card Creature(this AuctionItem lot)
    {
        Card card = new()
        {
            cardId = lot.cardId,
            level = lot.lv,
            gender = lot.gender,
            characteristicId = lot.featureId,
            personalityId = lot.personalityId,
        };
        card.individualAbility.AddRange(
            lot.attr.Select(value => new Ability { type = value.type, value = value.value })
        );
        return card;
    }

    /// <summary>The room shows the creature when the server has described it.</summary>
    public static void Inspect(long lotId) =>
        HttpMgr.HttpCmdRequestAuction(ProtocolId.E_AUCTION_CHECK_PET_INFO_5000015, new AuctionPetInfoCS { id = lotId });

    /// <summary>A lot does not say whose it is, so the showcase must not name the trainer that it showed last.</summary>
    public static void Showcase(Card card)
    {
        JxUIDataMgr.Instance.m_ShowName = "";
        JxPetShow.Create(card, PetPanelType.PetShowPanel, false, false);
    }

    public static void ShowRules(string key) =>
        JxQuestTipsWindow.ShowQuestTipsWindow(Localization.Get("ARENA_TITLE_6"), Localization.Get(key));

    public static List<PageTabInfo> Tabs<TTab>(string keyPrefix)
        where TTab : struct, Enum => Tabs(Enum.GetValues<TTab>().Cast<int>(), keyPrefix);

    public static List<PageTabInfo> Tabs(IEnumerable<int> ids, string keyPrefix) =>
        [.. ids.Select(id => new PageTabInfo { Id = id, TabName = Localization.Get(keyPrefix + id) })];
}
