namespace Fernreach.Client.Creatures.Store;

/// <summary>
/// The player's creatures as the server last sent them, and the creature tables. An update is copied into the held
/// record, so a <see cref="Card"/> that a window keeps stays current.
/// </summary>
public partial class JxCharacterDataMgr
{
    public const int CST_MAX_LV = JxLocalCharacterList.MaxLevel;
    public const int CST_MAX_IMPROVE_LV = JxLocalCharacterImproveCond.MaxLevel;
    public const int CST_MAX_EQUIPMENT_AMOUNT = 6;
    public const int CST_MAX_STAR_LV = 8;
    public const int CST_MAX_STAR_NODE = 9;
    public const int CST_MAX_QUALITY_LV = 15;
    public const int CST_MAX_ATTR_AMOUNT = 12;
    public const int CST_MAX_BASE_ATTR = 6;
    public const int CST_MAX_FORMATION_RB_AMOUNT = FormationText.Places;
    public const int CST_MAX_AWAKE_LV = 7;

    /// <summary>The equipment slot whose item counts in battle.</summary>
    private const int HeldItemPos = 1;

    private static JxCharacterDataMgr? m_self;

    public readonly int m_maxLv = CST_MAX_LV;
    private List<Card> m_pbCharacterList = [];

    public static JxCharacterDataMgr SharedInstance => m_self ??= new JxCharacterDataMgr();

    public void ClearServerData()
    {
        m_isFirstCheckSummonCharacter = true;
        ClearPbCharacterList();
    }

    public void ClearPbCharacterList() => m_pbCharacterList = [];

    public void SetPbCharacterList(List<Card> pbList) => AddPbCard(pbList);

    /// <summary>Updates the known creatures and keeps the new ones. The list of a login announces no newcomers.</summary>
    public void AddPbCard(List<Card> pbList)
    {
        var hadCreatures = m_pbCharacterList.Count > 0;
        var appended = false;
        foreach (var card in pbList)
        {
            if (CheckIfContainPbCard(card))
            {
                UpdatePbCard(card);
                continue;
            }
            m_pbCharacterList.Add(card);
            if (hadCreatures)
                NoteInLog("+", card);
            appended = true;
        }
        if (appended && hadCreatures)
            Messenger.Broadcast(JxMacro.CST_CHARACTER_NEW_COMING);
    }

    public void UpdatePbCard(Card card)
    {
        if (GetPbCard(card.id) is not { } held)
            return;
        CardState.Copy(card, held);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_INFO_IS_UPDATED, held);
    }

    [Unused]
    public void UpdatePbCharacterList(Card card) => UpdatePbCard(card);

    public void UpdateCardByFetter(List<Card> pbList) => pbList.ForEach(UpdatePbCard);

    public bool CheckIfContainPbCard(Card card) => GetPbCard(card.id) != null;

    /// <summary>No message removes a creature: the feature whose request used one up does it.</summary>
    public void RemovePbCard(Card card)
    {
        if (m_pbCharacterList.Remove(card))
            NoteInLog("-", card);
    }

    public void RemovePbCard(long id)
    {
        if (GetPbCard(id) is { } card)
            RemovePbCard(card);
    }

    public List<Card> GetPbCharacterList() => m_pbCharacterList;

    public Card? GetPbCard(long id) => m_pbCharacterList.Find(card => card.id == id);

    /// <summary>As <see cref="GetPbCard"/>, for a creature that ought to be there: a miss is logged.</summary>
    public Card? GetPbCharacter(long serId)
    {
        var card = GetPbCard(serId);
        if (card == null)
            Log.Error($"The player has no creature {serId}.");
        return card;
    }

    /// <summary>The first creature of a species.</summary>
    [Unused]
    public Card? GetPbCharacter(int cardId) => GetPbCardByPetId(cardId);

    [Unused]
    public Card? GetPbCardListByPetId(int petId) => GetPbCardByPetId(petId);

    public Card? GetPbCardByPetId(int petId) => m_pbCharacterList.Find(card => card.cardId == petId);

    public int GetPbCharacterAmount(int cardId) => GetPbCardList(cardId).Count;

    public List<Card> GetPbCardList(int cardId) => m_pbCharacterList.FindAll(card => card.cardId == cardId);

    /// <summary>The creatures of a species in all its colours, for whatever a rule asks of that species.</summary>
    public List<Card> GetCardsOfSpecies(int speciesId) => m_pbCharacterList.FindAll(card => IsOf(card, speciesId));

    /// <inheritdoc cref="JxLocalCharacterInfo.IsOf(int)"/>
    public static bool IsOf(Card card, int speciesId) => SpeciesOf(card)?.IsOf(speciesId) == true;

    /// <inheritdoc cref="JxLocalCharacterInfo.IsRareColour"/>
    public static bool IsRareColour(Card card) => SpeciesOf(card)?.IsRareColour == true;

    public List<IntersifyData> GetAllEquipment() =>
        [
            .. m_pbCharacterList.SelectMany(card =>
                card.equipments.Where(IsBattleEquipment)
                    .Select(worn => new IntersifyData { BelongPet = card, CurEquipment = worn })
            ),
        ];

    [Unused]
    public Equipment? GetCharacterEquipData(long id) => GetPbCard(id)?.equipments.Find(IsBattleEquipment);

    public static JxLocalItemInfo? GetCardTakeExpendItemInfo(Card card) =>
        card.equipments.Find(worn => worn.pos == HeldItemPos) is { } held ? ItemOf(held) : null;

    public static JxLocalItemInfo? GetCharacterEquipmentItemInfo(Card card) =>
        card.equipments.Find(worn => worn.pos == HeldItemPos && IsBattleEquipment(worn)) is { } held
            ? ItemOf(held)
            : null;

    /// <summary>A value of the backed-up set of individual values; 0 without one.</summary>
    public int GetPbCardCopyAblity(Card card, PBCardAblityType type) =>
        card.individualAbilitiesHistory is [var backup, ..] ? StatModel.ValueOf(backup.ability, type) : 0;

    /// <summary>The moves that a creature fights with, in their order.</summary>
    public static List<Skill> SortSkill(List<Skill> skillList) =>
        [.. skillList.Where(skill => skill.@using).OrderBy(skill => skill.order)];

    private static void NoteInLog(string change, Card card) =>
        Log.Info(
            $"Creatures: {change}{SpeciesOf(card)?.m_name ?? $"species {card.cardId}"} ({card.id}, level {card.level})."
        );

    private static JxLocalItemInfo? ItemOf(Equipment worn) =>
        JxItemDataMgr.SharedInstance.GetLocalItemInfo(worn.itemId);

    private static bool IsBattleEquipment(Equipment worn) => ItemOf(worn)?.m_type == (int)ItemType.E_BATTLE_EQUIPMENT;

    [ForgetsPlayer]
    private static void ForgetPlayer() => SharedInstance.ClearServerData();
}
