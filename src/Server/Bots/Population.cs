namespace Fernreach.Server.Bots;

/// <summary>The simulated players. Every answer is empty on a server that leaves them out.</summary>
public sealed class Population : Handler
{
    public const int PerRealm = 40;

    /// <summary>How many more than were asked for are in the draw for <see cref="Like(Player, int)"/>.</summary>
    private const int Variety = 2;

    public static int StrengthOf(Player player) => player.Get<Formations>().Power;

    /// <summary>A realm's bots, roughly from the weakest to the strongest.</summary>
    public List<Player> In(int realmId) => RecordsIn(realmId).ConvertAll(PlayerOf);

    public Player? AnyIn(int realmId) =>
        RecordsIn(realmId) is { Count: > 0 } bots ? PlayerOf(bots[Random.Next(bots.Count)]) : null;

    /// <summary>Bots of the player's realm whose teams are about as strong as the player's, the nearest first.</summary>
    public List<Player> Like(Player player, int count = 1) => Like(player, StrengthOf(player), count);

    /// <summary>The same for another team of the player's, by the sum of its creatures' power.</summary>
    public List<Player> Like(Player player, int strength, int count)
    {
        var near = RecordsIn(player.RealmId)
            .Where(bot => bot.PlayerId != player.Id)
            .OrderBy(bot => Math.Abs(bot.Strength - strength))
            .Take(count + Variety)
            .ToList();
        while (near.Count > count)
            near.RemoveAt(Random.Next(near.Count));
        return near.ConvertAll(PlayerOf);
    }

    internal List<BotRecord> RecordsIn(int realmId) =>
        Call.Options.HasBots
            ? Call.Rows<BotRecord>().Where(bot => bot.RealmId == realmId).OrderBy(bot => bot.Number).ToList()
            : [];

    /// <summary>Makes an account that nobody can log in to, and its player.</summary>
    internal Player Make(int realmId, int number)
    {
        // No registered name holds a colon, and no password has an empty hash.
        var accountId = Call.Database.Number(
            "INSERT INTO accounts (name, password_hash) VALUES ($1, '') RETURNING id",
            $"bot:{realmId}:{number}"
        );
        var isMale = Random.Next(2) == 1;
        var bot = Call.Get<Gate>()
            .Enrol(
                accountId!.Value,
                realmId,
                BotNames.Of(realmId, number),
                isMale ? 1 : 0,
                isMale ? HeroModels.Male : HeroModels.Female
            );
        Call.Rows<BotRecord>()
            .Add(
                new()
                {
                    PlayerId = bot.Id,
                    RealmId = realmId,
                    Number = number,
                }
            );
        bot.Get<BotLife>().Begin();
        return bot;
    }

    private Player PlayerOf(BotRecord bot) => Call.GetPlayer(bot.PlayerId);
}
