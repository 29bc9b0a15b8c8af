/*
 * Checks what happens to creatures as they are granted, evolved, levelled, taught, used up and put
 * into teams. Rules of the roster itself are tested inside Edit, which hands the server's own
 * player to a lambda, while evolution and teams go through requests as a client would send them.
 * TeamOf reads the first team by a request and Save builds the request that changes it. Each test
 * joins its own players on a fresh host, with a prepared save that suits the case.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Creatures;

public sealed class RosterTests : IDisposable
{
    private const int Tuftle = 170100010;

    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_granted_creature_is_presented_before_the_team_that_it_joins()
    {
        var client = _host.Join(PreparedSave.FirstRoute);
        Edit(client, player => player.Get<Roster>().Grant(Tuftle, 7));

        // The grant was made outside any request, so what it pushed is looked for among the frames
        // that come with this one.
        var frames = client.Send(E_GET_FORMATIONS_1501).Select(frame => frame.Id).ToList();

        var pushed = client.Received<GetCardsSC>(E_GET_CHARACTER_LIST_1401);
        var card = Assert.Single(pushed.cards);
        Assert.True(pushed.isAdd && card.hp > 0);
        Assert.InRange(card.id, 100_000_000, 999_999_999);
        // A team names its creatures by id, so the client has to know the creature first.
        // LastIndexOf is used because the reply to the request carries the same id as a pushed
        // team.
        Assert.True(frames.IndexOf(E_GET_CHARACTER_LIST_1401) < frames.LastIndexOf(E_GET_FORMATIONS_1501));
        Assert.Equal(card.id, TeamOf(client)[1]);
    }

    [Fact]
    public void An_evolved_form_counts_as_a_species_of_its_own()
    {
        var client = _host.Join(PreparedSave.WellStocked);
        var card = new Card();
        // Prepares an evolution that can be paid for and whose result is new to the player. The
        // costs are granted from the tables, so the test does not depend on the save's stock.
        Edit(client, player =>
        {
            var roster = player.Get<Roster>();
            var (tables, known) = (_host.Server.Dispatcher.Tables, player.Get<Profile>().State.SpeciesOwned);
            card = roster.Grant(Tuftle, 50);
            // If the save already owned the evolved species, the evolution would not raise the
            // count.
            known.Remove(roster.Species(Tuftle).m_superiorId);
            foreach (var cost in tables.Pets.EvolutionOf(roster.Species(Tuftle))!.m_expendItemList)
                player.Get<Inventory>().Grant(cost.m_itemId, cost.m_itemAmount);
        });
        // Read after the grant, so that only the evolution lies between the two counts.
        int before = client.Ask<PersonalInfoSC>(E_PLAYERINFO_251009).petBookCount;

        client.Ask<int>(E_CHARACTER_EVOLUTION_1409, new CardEvolutionCS { cardId = card.id });

        Assert.Equal(before + 1, client.Ask<PersonalInfoSC>(E_PLAYERINFO_251009).petBookCount);
    }

    [Fact]
    public void A_rare_trait_becomes_the_rare_one_of_the_new_form()
    {
        var client = _host.Join(PreparedSave.WellStocked);
        var pets = _host.Server.Dispatcher.Tables.Pets;
        var tuftle = _host.Server.Dispatcher.Tables.Species(Tuftle)!;
        var thatchog = _host.Server.Dispatcher.Tables.Species(tuftle.m_superiorId)!;
        List<long> ids = [];
        Edit(client, player =>
        {
            for (int count = 0; count < 3; count++)
            {
                var card = player.Get<Roster>().Grant(Tuftle, 30);
                // The last trait in a species' list is taken as the rare one, here and for the
                // evolved form below. Three creatures make it unlikely that a trait picked by
                // chance would pass.
                card.characteristicId = pets.CharacteristicsOf(tuftle)[^1].m_characteristicId;
                ids.Add(card.id);
            }
        });

        ids.ForEach(id => client.Ask<int>(E_CHARACTER_EVOLUTION_1409, new CardEvolutionCS { cardId = id }));

        int rare = pets.CharacteristicsOf(thatchog)[^1].m_characteristicId;
        Edit(client, player =>
            Assert.All(ids, id => Assert.Equal(rare, player.Get<Roster>().Owned(id).characteristicId))
        );
    }

    [Fact]
    public void Levels_stop_at_the_players_and_add_health_to_all_but_the_fainted() =>
        Edit(_host.Join(PreparedSave.NewPlayer), player =>
        {
            player.Get<Profile>().State.Level = 10;
            var roster = player.Get<Roster>();
            var (hurt, fainted) = (roster.Grant(Tuftle, 3), roster.Grant(Tuftle, 3));
            (hurt.hp, fainted.hp) = (hurt.hp - 4, 0);

            // The amount is far beyond what level 10 needs, so it is the player's level that stops
            // the creature. It also shows that so large a number does not overflow on the way.
            roster.AddExp(hurt, int.MaxValue);
            roster.AddExp(fainted, int.MaxValue);

            // The 4 missing points are still missing at the new level, so health grew by as much
            // as full health did. A fainted creature gains levels but stays at 0.
            Assert.Equal((10, roster.FullHealth(hurt) - 4), (hurt.level, hurt.hp));
            Assert.Equal((10, 0), (fainted.level, fainted.hp));
        });

    [Fact]
    public void A_creature_with_a_full_bar_rises_with_its_keeper_and_tells_of_a_move_without_a_place() =>
        Edit(_host.Join(PreparedSave.NewPlayer), player =>
        {
            var (roster, levels) = (player.Get<Roster>(), player.Get<Levels>());
            levels.RaiseTo(10);
            var (full, other) = (roster.Grant(Tuftle, 3), roster.Grant(Tuftle, 3));
            // Fills the bar at the keeper's level of 10. The other creature gets nothing and
            // serves as the comparison.
            roster.AddExp(full, int.MaxValue);
            // Copied into an array, so that moves learnt later do not change what is compared at
            // the end.
            int[] learnt = [.. full.skills.Select(move => move.skillId)];

            levels.RaiseTo(30);

            // The keeper went from 10 to 30, but a full bar is worth a single level, from 10 to
            // 11. The creature without a full bar stays at 3.
            Assert.Equal((11, 1, 3), (full.level, full.exp, other.level));
            roster.AddExp(full, int.MaxValue);
            Assert.Equal((30, true), (full.level, full.skillRedPoint));
            // The old moves must still come first and in the same order; the new ones are
            // announced by the red point instead of pushing one out.
            Assert.Equal(learnt, full.skills.Take(learnt.Length).Select(move => move.skillId));
        });

    [Fact]
    public void An_attack_that_a_creature_learns_by_itself_comes_before_the_first_weaker_one() =>
        Edit(_host.Join(PreparedSave.NewPlayer), player =>
        {
            var roster = player.Get<Roster>();
            var card = roster.Grant(Tuftle, 3);
            card.skills.Clear();
            roster.Learn(card, [(int)SkillId.Growl, (int)SkillId.Tackle]);

            // Absorb finds no weaker attack and goes to the end, while Stomp goes in front of
            // Tackle. Growl keeps the first place, so it does not count as a weaker attack.
            roster.GrowInto(card, [(int)SkillId.Absorb, (int)SkillId.Stomp]);

            Assert.Equal(
                [SkillId.Growl, SkillId.Stomp, SkillId.Tackle, SkillId.Absorb],
                card.skills.OrderBy(move => move.order).Select(move => (SkillId)move.skillId)
            );
        });

    [Fact]
    public void Only_a_free_unlocked_creature_can_be_used_up() => Edit(_host.Join(PreparedSave.WellStocked), player =>
        {
            var roster = player.Get<Roster>();
            // The three are picked before anything is released, because a release would shift the
            // places counted from the end.
            var (member, locked, spare) = (roster.All[0], roster.All[^2], roster.All[^1]);
            locked.locked = true;

            // This has to succeed outside Assert.Throws. The same id is then refused below, which
            // shows that a creature cannot be used up twice.
            roster.Consume(spare.id, CreatureUse.Release);

            Assert.All([member, locked, spare], card =>
                Assert.Throws<Refusal>(() => roster.Consume(card.id, CreatureUse.Release))
            );
        });

    [Fact]
    public void A_saved_team_loses_its_gaps_and_survives_a_restart()
    {
        var client = _host.Join(PreparedSave.WellStocked);
        var team = TeamOf(client);

        // The text holds three kinds of gap: -1, 0 and nothing after the last comma. The two real
        // ids must close up in the order given, followed by zeros up to six places.
        client.Send(E_UPDATE_FORMATION_1502, Save(1, $"-1,{team[4]},0,{team[0]},"));

        Assert.Equal(
            $"{team[4]},{team[0]},0,0,0,0",
            client.Received<GetFormationsSC>(E_GET_FORMATIONS_1501).formations[0].info
        );
        _host.Restart();
        // Read from the restarted server's player, so the team must have been stored and not just
        // sent to the client.
        Edit(client, player =>
            Assert.Equal([team[4], team[0]], player.Get<Formations>().Members().Select(card => card.id))
        );
    }

    [Fact]
    public void A_team_that_is_empty_doubled_too_big_or_borrowed_is_refused()
    {
        var borrowed = TeamOf(_host.Join(PreparedSave.FirstRoute, "Rowan"))[0];
        var client = _host.Join(PreparedSave.WellStocked);
        var team = TeamOf(client);

        // The third text adds one entry to the save's team, and the last names a creature of
        // another player on the same server.
        string[] texts =
        [
            FormationText.Empty,
            $"{team[0]},{team[0]}",
            $"{FormationText.Write(team)},{team[^1] + 1}",
            $"{borrowed}",
        ];
        Assert.All(texts, text => client.Refused(E_UPDATE_FORMATION_1502, Save(1, text)));
        // The member is a valid one here, so the unknown team type is the only thing to refuse.
        client.Refused(E_UPDATE_FORMATION_1502, Save(99, $"{team[0]}"));

        Assert.Equal(team, TeamOf(client));
    }

    private static UpdateFormationCS Save(int type, string info) =>
        new()
        {
            formations =
            {
                new() { type = type, info = info },
            },
        };

    /// <summary>
    /// Asks by request, so the result is what a client is told. The first entry is the team that
    /// Save writes as type 1.
    /// </summary>
    private static List<long> TeamOf(TestClient client) =>
        FormationText.Members(client.Ask<GetFormationsSC>(E_GET_FORMATIONS_1501).formations[0].info);

    private void Edit(TestClient client, Action<Player> edit) => _host.Server.Edit(client.PlayerId, edit);
}
