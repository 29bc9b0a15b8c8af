namespace Fernreach.Client.Creatures.Storage;

/// <summary>A creature that can be released, with what it would leave.</summary>
public sealed record DecompoundPetInfo(
    Card m_PbCharacter,
    int m_rare,
    List<JxLocalDisintegrateInfo.MaterialItem> materialItem
)
{
    public long id => m_PbCharacter.id;

    /// <summary>Nothing for a species that cannot be released.</summary>
    public static DecompoundPetInfo? Of(Card card) =>
        JxItemDataMgr.SharedInstance.GetOneDisintegraInfoById(card.cardId) is { } row
            ? new(
                card,
                JxCharacterDataMgr.SpeciesOf(card)?.m_rare ?? 0,
                row.m_materials.FindAll(material => material.m_materialId > 0)
            )
            : null;

    public static void Release(List<Card> cards)
    {
        var request = new CardDecomposeCS();
        request.usingCardIds.AddRange(cards.Select(card => card.id));
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_1406, request);
    }
}
