namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    /// <summary>Puts the earlier forms of a species at the front of a list; mega forms only with <paramref name="isInclude"/>.</summary>
    public void FindForwardEvolutionPet(int cardId, List<int> cardList, bool isInclude)
    {
        if (ChainLink(cardId) is not { } species)
            return;
        foreach (
            var form in m_localCharacterList.Where(row => row.m_superiorId == cardId || row.m_id == species.m_prePetId)
        )
        {
            if (cardList.Contains(form.m_id) || (form.IsMega && !isInclude))
                continue;
            cardList.Insert(0, form.m_id);
            FindForwardEvolutionPet(form.m_id, cardList, isInclude);
        }
    }

    /// <summary>Appends the later forms of a species to a list; mega forms only with <paramref name="isInclude"/>.</summary>
    public void FindBackwardEvolutionPet(int cardId, List<int> cardList, bool isInclude)
    {
        if (ChainLink(cardId) is not { } species)
            return;
        if (species.m_superiorId == 0 && !cardList.Contains(cardId))
            cardList.Add(cardId);
        else if (
            GetLocalCharacter(species.m_superiorId) is { } next
            && !cardList.Contains(next.m_id)
            && (!next.IsMega || isInclude)
        )
        {
            cardList.Add(next.m_id);
            FindBackwardEvolutionPet(next.m_id, cardList, isInclude);
        }
    }

    /// <summary>The evolution chain of a species, without mega forms.</summary>
    public List<int> F_GetAllPetModeNameList(int cardId) => Chain(cardId, withMega: false);

    public bool F_IsHaveMega(int cardId) =>
        IsExistMega(cardId) || Chain(cardId, withMega: true).Exists(id => GetLocalCharacter(id)?.IsMega == true);

    /// <summary>The chain that leads through a branch species, and a placeholder for each form still unknown.</summary>
    [Unused]
    public List<int> F_GetAllPetModeNameListByBranchId(int cardId)
    {
        List<int> chain = [];
        var origin = OriginOf(cardId);
        FindForwardEvolutionPet(origin != 0 ? origin : cardId, chain, false);
        if (origin != 0)
            chain.Add(origin);
        chain.Add(cardId);
        FindBackwardEvolutionPet(cardId, chain, false);
        return [.. chain, .. FindShadowPet(chain[^1])];
    }

    [Unused]
    public List<int> FindShadowPet(int cardId) =>
        GetLocalCharacter(cardId) is { m_superiorId: 0, m_nextPetShow: > 0 and var count }
            ? [.. Enumerable.Repeat(JxLocalCharacterInfo.PlaceholderId, count)]
            : [];

    /// <summary>The mega forms at the end of a species' chain.</summary>
    public List<int> GetMegaIdList(int cardId)
    {
        List<int> megaIds = [];
        FindMegaIdList(LastFormOf(cardId), megaIds);
        return megaIds;
    }

    public void FindMegaIdList(int cardId, List<int> idList)
    {
        if (GetLocalCharacter(cardId) is not { } species)
            return;
        foreach (
            var form in m_localCharacterList.Where(row => row.m_prePetId == cardId || row.m_id == species.m_superiorId)
        )
        {
            if (!form.IsMega || idList.Contains(form.m_id))
                continue;
            idList.Add(form.m_id);
            FindMegaIdList(form.m_id, idList);
        }
    }

    public bool IsNormalEvoTop(int cardId) => LastFormOf(cardId) == cardId;

    public bool IsExistMega(int cardId) => GetMegaIdList(cardId).Count > 0;

    public JxLocalCharacterInfo? GetNormalEvoTopCharInfo(int cardId) => GetLocalCharacter(LastFormOf(cardId));

    /// <summary>The last branch species of a chain and the species that it comes from; (0, 0) without one.</summary>
    [Unused]
    public KeyValuePair<int, int> IsHaveBranchId(List<int> cards) =>
        BranchPosition(cards) is >= 0 and var at ? new(cards[at], OriginOf(cards[at])) : default;

    /// <summary>The species at which a chain forks, and the branches still open to <paramref name="currentPetId"/>.</summary>
    public KeyValuePair<int, List<int>> F_GetBranchList(int currentPetId, List<int> allCard)
    {
        var at = BranchPosition(allCard);
        if (at < 0)
            return new(0, []);
        var origin = OriginOf(allCard[at]);
        var isOpen = Math.Max(allCard.LastIndexOf(currentPetId), 0) < at;
        return new(
            allCard[Math.Max(at - 1, 0)],
            [.. m_localCharacterList.Where(row => isOpen && row.m_prePetId == origin).Select(row => row.m_id)]
        );
    }

    /// <summary>Whether the chain forks right after this species.</summary>
    public bool F_IsBranchCard(int cardId, List<int> allCard) =>
        cardId == allCard.ElementAtOrDefault(BranchPosition(allCard) - 1);

    /// <summary>A family as the table lists it: consecutive rows up to one that evolves no further.</summary>
    [Unused]
    public List<int>? GetPetModeEvolutionList(int cardId)
    {
        var rows = m_localCharacterList;
        var at = rows.FindIndex(row => row.m_id == cardId);
        if (at < 0)
            return null;
        var first = at - rows[..at].AsEnumerable().Reverse().TakeWhile(Evolves).Count();
        var last = at + rows.Skip(at).TakeWhile(Evolves).Count();
        return [.. rows.Take(first..(last + 1)).Select(row => row.m_id)];
    }

    /// <summary>A short chain around a species, read from the neighbouring rows of the table.</summary>
    [Unused]
    public List<int> GetPetModeNameList(int cardId)
    {
        const int FirstFamilySize = 3;
        var rows = m_localCharacterList;
        var at = rows.FindIndex(row => row.m_id == cardId);
        if (at < 0)
            return [];
        if (at is > 0 and < FirstFamilySize)
            return [.. rows.Take(FirstFamilySize).Select(row => row.m_id)];
        if (at == 0 || !Evolves(rows[at - 1]))
            return [cardId, .. rows.Skip(at).Take(2).TakeWhile(Evolves).Select(row => row.m_superiorId)];
        List<int> chain = [.. rows[(at - 2)..at].Where(Evolves).Select(row => row.m_id), cardId];
        return Evolves(rows[at]) ? [.. chain, rows[at].m_superiorId] : chain;
    }

    [Unused]
    public void SortCardIdList(List<int> list) => list.Sort();

    private static bool Evolves(JxLocalCharacterInfo species) => species.m_superiorId != 0;

    private List<int> Chain(int cardId, bool withMega)
    {
        List<int> chain = [];
        FindForwardEvolutionPet(cardId, chain, withMega);
        chain.Add(cardId);
        FindBackwardEvolutionPet(cardId, chain, withMega);
        return chain;
    }

    private int LastFormOf(int cardId) => F_GetAllPetModeNameList(cardId)[^1];

    private int OriginOf(int cardId) => GetLocalCharacter(cardId)?.m_prePetId ?? 0;

    private int BranchPosition(List<int> chain) => chain.FindLastIndex(id => OriginOf(id) != 0);

    private JxLocalCharacterInfo? ChainLink(int cardId)
    {
        if (cardId < 1)
            return null;
        var species = GetLocalCharacter(cardId);
        if (species == null)
            Log.Error($"There is no species {cardId}.");
        return species;
    }
}
