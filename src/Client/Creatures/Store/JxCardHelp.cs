namespace Fernreach.Client.Creatures.Store;

/// <summary>The name under which a creature appears.</summary>
public static class JxCardHelp
{
    public static string F_GetName(Card card) =>
        string.IsNullOrEmpty(card.name)
            ? JxCharacterDataMgr.SpeciesOf(card)?.m_name ?? Localization.Get("Error本地宠物不存在")
            : card.name;

    /// <summary>The nickname, even an empty one, of the first owned creature of a species; without one the species' name.</summary>
    [Unused]
    public static string F_GetName(JxLocalCharacterInfo cardInfo) =>
        JxCharacterDataMgr.SharedInstance.GetPbCardByPetId(cardInfo.m_id)?.name ?? cardInfo.m_name;
}
