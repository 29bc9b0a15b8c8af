namespace Fernreach.Server.Creatures.Bonds;

public sealed class SpeciesBondsState() : SavedState("speciesbonds")
{
    /// <summary>The levels of the active bonds, by id.</summary>
    public Dictionary<int, int> Levels { get; set; } = [];
}

/// <summary>Bonds between species, which are active for as long as the player has a creature of each.</summary>
public sealed class SpeciesBonds : Feature<SpeciesBondsState>
{
    private const int EveryElement = (int)JxRBElementType.E_ALL;

    /// <summary>The levels are worked out once when the request ends, however many creatures it has touched.</summary>
    private bool _isStale;
    private List<JxPetBookFettersSysData>? _effects;

    private JxPropertyInfo Table => Tables.Property;
    private Roster Roster => Get<Roster>();

    private List<JxPetBookFettersSysData> Effects =>
        _effects ??= [
            .. State.Levels.Select(bond => Table.BondLevel(bond.Key, bond.Value)).OfType<JxPetBookFettersSysData>(),
        ];

    public override void Flush()
    {
        if (!_isStale || !UpdateLevels())
            return;
        Roster.EditAll();
        Roster.Flush();
        SendList();
    }

    /// <summary>The client tells of a bond that is active now and was not in the list before.</summary>
    [AtLogin(LoginPhase.Collections)]
    private void SendList() => Push(ProtocolId.E_FETTER_SYSTEM_INFO_251104, List());

    /// <summary>Before the creatures are sent, for a save that is older than a bond.</summary>
    [AtLogin(LoginPhase.Items)]
    private void CatchUp() => UpdateLevels();

    [Handles(ProtocolId.E_FETTER_SYSTEM_INFO_251104)]
    private PetBookFettersInfoSC List()
    {
        PetBookFettersInfoSC reply = new();
        var owned = Tables.Pets.ByForm(Roster.All);
        foreach (var bonds in Table.m_PetBookFettersList.GroupBy(bond => bond.m_petBookFettersId))
        {
            PetBookFettersInfoList series = new()
            {
                petBookFettersId = bonds.Key,
                @lock = IsOpen(bonds.First()) ? 1 : 0,
            };
            foreach (var bond in bonds)
            {
                FettersInfo info = new()
                {
                    fettersId = bond.m_fettersId,
                    fettersLv = State.Levels.GetValueOrDefault(bond.m_fettersId),
                };
                info.cardIds.AddRange(bond.Species.Select(species => Table.BestMember(bond, owned[species])?.id ?? 0));
                series.FettersInfos.Add(info);
            }
            reply.petBookFettersInfoList.Add(series);
        }
        return reply;
    }

    /// <summary>The values are per cent, and the power is what the adventure team owes to the bonds.</summary>
    [Handles(ProtocolId.E_FETTER_SYSTEM_ADD_INFO_251107)]
    private PetBookFettersAttrSC Sum()
    {
        PetBookFettersAttrSC reply = new();
        foreach (
            var alike in Effects
                .GroupBy(effect => (Type: effect.m_fettersEffectType, Element: effect.m_petElement))
                .OrderBy(alike => alike.Key)
        )
        {
            float share = alike.First().ActsInBattle
                ? Product(alike) - 1
                : alike.Sum(effect => effect.m_fettersEffectNumber - 1);
            reply.petBookFettersAttr.Add(
                new()
                {
                    addType = alike.Key.Type,
                    petElement = alike.Key.Element,
                    addValue = MathF.Round(100 * Math.Abs(share), 1),
                }
            );
        }
        var team = Get<Formations>().Members();
        _effects = [];
        int without = team.Sum(PowerOfCopy);
        _effects = null;
        reply.FightingCapacity = team.Sum(PowerOfCopy) - without;
        return reply;
    }

    [Listens]
    private void Strengthen(GatheringBonuses bonuses)
    {
        var species = Roster.Species(bonuses.Card.cardId);
        foreach (var effect in Effects.Where(effect => !effect.ActsInBattle))
            if (effect.m_petElement == EveryElement || species.HasElement(effect.m_petElement))
                bonuses.AddShare((PBCardAblityType)effect.m_fettersEffectType, effect.m_fettersEffectNumber - 1);

        // A battle takes only the first entry that matches, so each holds all that applies to its element, and the
        // entry for every element, whose number is the highest, comes last.
        foreach (var kind in Effects.Where(effect => effect.ActsInBattle).GroupBy(effect => effect.m_fettersEffectType))
        foreach (int element in kind.Select(effect => effect.m_petElement).Distinct().Order())
            bonuses.BattleFactors.Add(
                new()
                {
                    type = kind.Key,
                    petElement = element,
                    value = Product(
                        kind.Where(effect => effect.m_petElement == element || effect.m_petElement == EveryElement)
                    ),
                }
            );
    }

    [Listens]
    private void Notice(GameEvent happened) =>
        _isStale |=
            happened
                is CreatureObtained
                    or CreatureRemoved
                    or CreatureLevelled
                    or CreatureEvolved
                    or CreatureQualityRaised
                    or CreatureStarRaised
                    or PlayerLevelled;

    private static float Product(IEnumerable<JxPetBookFettersSysData> effects) =>
        effects.Aggregate(1f, (factor, effect) => factor * effect.m_fettersEffectNumber);

    private int PowerOfCopy(Card card)
    {
        GatheringBonuses bonuses = new(CmdSerializer.Copy(card));
        Player.Raise(bonuses);
        bonuses.WriteToCard();
        return Tables.PowerOf(bonuses.Card);
    }

    private bool IsOpen(JxPetBookFettersData bond) => Get<Profile>().State.Level >= bond.m_uclockLv;

    /// <returns>Whether any level has changed.</returns>
    private bool UpdateLevels()
    {
        _isStale = false;
        var owned = Tables.Pets.ByForm(Roster.All);
        var levels = Table
            .m_PetBookFettersList.Where(IsOpen)
            .Select(bond => (bond.m_fettersId, Level: Table.BondLevelOf(bond, owned)))
            .Where(bond => bond.Level > 0)
            .ToDictionary();
        if (levels.Count == State.Levels.Count && !levels.Except(State.Levels).Any())
            return false;
        (State.Levels, _effects) = (levels, null);
        return true;
    }
}
