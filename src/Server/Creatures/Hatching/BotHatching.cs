/*
 * Lets a simulated player publish, apply, accept and collect in shared hatching, through the same
 * protocol requests that a person sends. BotNesters calls Publish and Apply, while the listeners
 * react to events raised on this player. Answers are put off by deadlines, so each checks again
 * when it falls due. For a person's nest the class does one thing only: it sets the deadline that
 * brings bots to look at it.
 */
namespace Fernreach.Server.Creatures.Hatching;

[Stored("bot-answers-nest")]
public sealed record BotAnswersApplication(long NestId, long ApplicationId) : Deadline;

/// <summary>What one simulated player does about hatching with others. It makes the same requests as a person.</summary>
public sealed class BotHatching : Feature
{
    /// <summary>
    /// Limits only the species that Raise may roll; a creature already in the roster is not held to
    /// it by Ready.
    /// </summary>
    private const int RarestOffered = (int)PetRare.EPIC;
    private const int LevelSpread = 10;

    public bool IsFree => Get<Profile>().State.Level >= Hatching.LowestLevel && Hatching.HasFreeRoom;

    private SharedHatching Hatching => Get<SharedHatching>();
    /// <summary>
    /// Between 15 and 49 seconds, as the upper bound of Next is exclusive.
    /// </summary>
    private DateTimeOffset Shortly => Now.AddSeconds(Random.Next(15, 50));

    public void Publish(SexType sex) =>
        Player.Ask(ProtocolId.E_PET_HATCH_CREATE_1471, new CreateHatchCS { cardId = Ready((int)sex).id });

    public void Apply(Nest nest) =>
        Player.Ask(
            ProtocolId.E_PET_HATCH_APPLICATION_1472,
            new ApplyHatchCS { hatchId = nest.Id, cardId = Ready(SharedHatching.PartnerSexOf(nest.Host.gender)).id }
        );

    /// <summary>They also pair among themselves, which fills the ranking.</summary>
    [BotTurn(EverySeconds = 600)]
    private void PairWithAnother()
    {
        var oldest = Call.Get<Nests>()
            .All.Where(nest =>
                nest.RealmId == Player.RealmId && nest.Phase == NestPhase.Waiting && nest.IsByBot == true
            )
            .OrderBy(nest => nest.Id)
            .FirstOrDefault();
        // A nest with an applicant is left alone, so this turn adds at most one application and
        // only to a nest that has none.
        if (oldest != null && IsFree && Call.Get<Nests>().ApplicationsTo(oldest).Count == 0)
            Apply(oldest);
    }

    [Listens]
    private void AttractBots(PartnerWanted wanted)
    {
        // Set on the call, not on the player, because BotNesters handles it and picks the bot only
        // when it falls due.
        if (!Player.IsBot && Call.Options.HasBots)
            Call.Deadlines.Set(new BotsViewNest(wanted.Nest.Id), Shortly);
    }

    [Listens]
    private void Consider(NestAppliedTo applied)
    {
        // Set on the bot's own deadlines, so that Accept runs with this bot as its Player.
        if (Player.IsBot)
            Player.Deadlines.Set(new BotAnswersApplication(applied.Nest.Id, applied.Application.Id), Shortly);
    }

    /// <summary>By then the application may have been taken back.</summary>
    [Listens]
    private void Accept(BotAnswersApplication due)
    {
        // The share is also gone if the nest was closed or another partner chosen, since
        // Nests.TurnAway removes it.
        if (Call.Get<Nests>().Shares.Find(due.ApplicationId) != null)
            Player.Ask(
                ProtocolId.E_PET_HATCH_ACCEPT_APPLICATION_1474,
                new AcceptApplyHatchCS
                {
                    hatchId = due.NestId,
                    applyId = due.ApplicationId,
                    isAccept = true,
                }
            );
    }

    [Listens]
    private void Receive(NestFinished finished)
    {
        if (Player.IsBot && Get<Formations>().HasRoom)
            Player.Ask(ProtocolId.E_PET_HATCH_GET_1475, new ReceiveHatchCardCS { hatchId = finished.Nest.Id });
    }

    /// <summary>A spare creature of the bot's, or one that it has raised for the purpose, with its fee at hand.</summary>
    private Card Ready(int sex)
    {
        // Spare means that the roster would let it be released. Sex must match exactly, as a nest
        // needs a fitting partner.
        var card = Get<Roster>()
            .All.FirstOrDefault(own =>
                own.gender == sex
                && Hatching.Objection(own) == null
                && Get<Roster>().WhyNot(own, CreatureUse.Release) == null
            )
            ?? Raise(sex);
        // Only the shortfall is granted: with a fee of 5, a bot holding 3 gets 2 and one holding 8
        // gets none.
        var terms = Get<Heredity>().TermsOf(card.cardId);
        Get<Inventory>()
            .Grant(
                terms.m_hatchCostItem,
                Math.Max(terms.m_hatchCostNum - Get<Inventory>().Count(terms.m_hatchCostItem), 0)
            );
        return card;
    }

    private Card Raise(int sex)
    {
        // Sex 0 asks for species without a sex, and any other value for species that have one.
        var kinds = Tables.Pets.m_characterList.FindAll(row =>
            row is { m_isInHandBook: true, m_rare: <= RarestOffered }
            && row.m_hatchId == row.m_id
            && row.m_isNullSex == (sex == 0)
            && Get<Heredity>().CanBreed(row.m_id)
        );
        // Up to 9 above the lowest level allowed, but not above the bot's own level. IsFree has
        // the bot at that lowest level or higher, so the result does not fall below it.
        int level = Math.Min(Hatching.LowestLevel + Random.Next(LevelSpread), Get<Profile>().State.Level);
        var card = Get<Roster>().Roll(kinds[Random.Next(kinds.Count)].m_id, level);
        card.gender = sex;
        return Get<Roster>().Add(card, present: false);
    }
}
