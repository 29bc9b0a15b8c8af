/*
 * Picks free bots of a realm to keep nests on offer and to apply to people's nests. Restock runs
 * when a player browses; View runs on a deadline and sets the next one itself.
 */
namespace Fernreach.Server.Creatures.Hatching;

[Stored("bots-view-nest")]
public sealed record BotsViewNest(long NestId) : Deadline;

/// <summary>Finds simulated players to publish creatures and to apply to people's entries.</summary>
public sealed class BotNesters : Handler
{
    private const int Offers = SharedHatching.PageSize + 4;
    private const int MostApplicants = 2;
    private static readonly TimeSpan NextApplicant = TimeSpan.FromMinutes(5);

    private Nests Nests => Call.Get<Nests>();

    /// <summary>Keeps more than a page of entries on offer, of both sexes alike.</summary>
    public void Restock(int realmId)
    {
        var offers = Nests
            .All.Where(nest => nest.RealmId == realmId && nest.Phase == NestPhase.Waiting && nest.IsByBot == true)
            .ToList();
        int males = offers.Count(nest => nest.Host.gender == (int)SexType.E_MALE);
        // Take yields nothing for zero or less, so a full list is left alone. With 14 offers, 7 of
        // them male, the first bot publishes a male and the second a female.
        foreach (var bot in Free(realmId).Take(Offers - offers.Count))
            bot.Get<BotHatching>().Publish(males++ < Offers / 2 ? SexType.E_MALE : SexType.E_FEMALE);
    }

    [Listens]
    private void View(BotsViewNest due)
    {
        if (
            Nests.All.Find(due.NestId) is not { Phase: NestPhase.Waiting } nest
            || Nests.ApplicationsTo(nest).Count >= MostApplicants
        )
            return;
        if (Free(nest.RealmId).FirstOrDefault() is not { } bot)
            return;
        bot.Get<BotHatching>().Apply(nest);
        // Only an application sets the next visit. The visits end once the nest has a partner, is
        // gone or has enough applicants.
        Call.Deadlines.Set(due, Now + NextApplicant);
    }

    private IEnumerable<Player> Free(int realmId) =>
        Call.Get<Population>().In(realmId).OrderBy(_ => Random.Next()).Where(bot => bot.Get<BotHatching>().IsFree);
}
