using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Bots;

/// <summary>
/// How a bot grows. Every two hours it meets a wild creature, throws an orb and wins the battle, all by the requests
/// that a client would send, so other features hear of it through the ordinary events.
/// </summary>
public sealed partial class BotLife : Feature
{
    /// <summary>A bot stops this far above where it began, so that a realm keeps opponents for its newcomers.</summary>
    private const int MostLevelsGained = 10;
    private const int MostOutingsMadeUp = 6;
    private const int MostCreatures = 16;
    private const int RarestCatch = 4;
    private const int CopperOrb = 100200002;
    private const int WagePerLevel = 40;

    private static readonly TimeSpan BetweenOutings = TimeSpan.FromHours(2);

    private BotRecord Record =>
        field ??= Call.Rows<BotRecord>().Where(bot => bot.PlayerId == Player.Id).FirstOrDefault()!;
    private Roster Roster => Get<Roster>();
    private Inventory Inventory => Get<Inventory>();
    private int Level => Get<Profile>().State.Level;

    /// <summary>Goes on the outings that are due. Of those missed while the server was off, only a few are made up.</summary>
    /// <returns>When the next is due.</returns>
    internal DateTimeOffset GoOut()
    {
        // In older saves a bot drew a portrait of its own.
        if (Get<Profile>().State.IconId != "")
            Dress();
        for (var made = 0; Record.NextOuting <= Now; Record.NextOuting += BetweenOutings)
        {
            if (made++ >= MostOutingsMadeUp)
                continue;
            Inventory.Grant(ItemId.E_GOLD, WagePerLevel * Level);
            MeetWildCreature();
            Get<Formations>().Members().ForEach(EvolveIfReady);
            Record.Strength = Population.StrengthOf(Player);
        }
        return Record.NextOuting;
    }

    private void MeetWildCreature()
    {
        var wildlife = Tables
            .Scene.m_AppearPetList.Select(wild => Tables.Enemy(wild.m_id))
            .Where(enemy => enemy?.m_lv <= Level && Roster.Species(enemy.m_petId).m_rare <= RarestCatch)
            .ToList();
        var battles = Get<WildBattles>();
        var wild = battles.Roll(wildlife[Random.Next(wildlife.Count)]!.m_id);
        Get<Formations>().Members().ForEach(Roster.Heal);
        battles.Open([wild]);

        if (Roster.All.Count < MostCreatures)
        {
            Inventory.Grant(CopperOrb, 1);
            Player.Ask(
                E_CATCH_PET_2006,
                new CatchPetCS
                {
                    petId = wild.petId,
                    itemId = CopperOrb,
                    hp = 1,
                }
            );
        }
        if (Level < FirstLevel + MostLevelsGained)
            Player.Ask(E_BATTLE_RESULT_1203);
        else
            Get<BattleReports>().State.Open = null;
    }

    private void EvolveIfReady(Card card)
    {
        if (NextFormNeeds(card) is not { } need)
            return;
        Inventory.Grant(need.m_expendItemList.Select(item => Inventory.Stack(item.m_itemId, item.m_itemAmount)));
        Player.Ask(E_CHARACTER_EVOLUTION_1409, new CardEvolutionCS { cardId = card.id });
    }

    /// <summary>Null unless the creature is ready to evolve.</summary>
    private JxLocalCharacterEvolutionCond? NextFormNeeds(Card card) =>
        Roster.Species(card.cardId) is { m_superiorId: not 0 } species
        && Tables.Pets.EvolutionOf(species) is { } need
        && need.IsMetBy(card)
            ? need
            : null;

    /// <summary>Lets a spare go, but never the latest catch, which the bot may have told others about.</summary>
    [BotTurn(EverySeconds = 120)]
    private void MakeRoom()
    {
        var spares = Roster.All.SkipLast(1).Where(card => Roster.WhyNot(card, CreatureUse.Release) == null).ToList();
        if (Roster.All.Count >= MostCreatures && spares.Count > 0)
            Player.Ask(
                E_RECHARGE_LIGHTTEMPLE_MSG_1406,
                new CardDecomposeCS { usingCardIds = { spares[Random.Next(spares.Count)].id } }
            );
    }
}
