/*
 * Checks the League, which lends creatures for a team and pays rewards for tasks and ranks. One
 * test sends good and bad changes to the lent team, and the other follows claims across the turn
 * of a day. Requests go through Ann's client, and the day's counts are set directly on the server
 * so that no matches have to be played. Each test runs on a fresh server.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes.League;

public sealed class LeagueTests : IDisposable
{
    private const int Calderax = 170100006,
        Floewal = 170100060,
        Umbrax = 170100150;

    private readonly TestServer _host = new();
    private readonly TestClient _ann;

    public LeagueTests() => _ann = _host.Join(PreparedSave.WellStocked, "Ann");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Only_species_of_the_pool_are_lent_once_each_and_with_moves_they_can_learn()
    {
        // Umbrax is outside the pool, whereas in the next request the species is allowed and only
        // its repetition is refused.
        Assert.Contains("does not lend", _ann.Refused(E_FairBattle_253005, Change(LeagueTeamChange.Add, Umbrax)));
        Assert.Contains("already", _ann.Refused(E_FairBattle_253005, Change(LeagueTeamChange.Add, Calderax, Calderax)));
        var lent = _ann.Ask<FairFightUpdateFormationSC>(
                E_FairBattle_253005,
                Change(LeagueTeamChange.Add, Calderax, Floewal)
            )
            .formation[0]
            .card!;
        // Change asks for level 100, yet the creature comes at 50 with four moves: the server sets
        // the level and does not take it from the request.
        Assert.Equal((50, 4), (lent.level, lent.skills.Count));
        // An order has to name the creatures of the team. Calderax twice leaves out Floewal and is
        // refused, although both entries are lent to Ann.
        Assert.Contains(
            "not your",
            _ann.Refused(E_FairBattle_253005, Change(LeagueTeamChange.Order, Calderax, Calderax))
        );
        // A species that has been lent is no longer among those on offer.
        Assert.DoesNotContain(Calderax, _ann.Ask<FairFightInfoSC>(E_FairBattle_253001).cardIds);

        var move = new FairFightChangeSkillCS
        {
            cardId = Calderax,
            oldSkillId = lent.skills[0].skillId,
            newSKillId = (int)SkillId.Thunder,
        };
        Assert.Contains("cannot learn", _ann.Refused(E_FairBattle_253006, move));
        // The same request is used again with the creature's second move, so now only the
        // duplicate can be the reason for the refusal.
        move.newSKillId = lent.skills[1].skillId;
        Assert.Contains("already knows", _ann.Refused(E_FairBattle_253006, move));
    }

    [Fact]
    public void A_reward_is_paid_once_and_an_unclaimed_task_by_mail_the_next_day()
    {
        var task = new FairFightGetTaskRewardCS
        {
            taskId = _ann.Ask<FairFightTasksSC>(E_FairBattle_253002).tasks[0].id,
        };
        Assert.Contains("not done", _ann.Refused(E_FairBattle_253003, task));
        Assert.Contains("not reached", _ann.Refused(E_FairBattle_253004, new FairFightGetRankRewardCS { rank = 2 }));
        // Ten matches with two wins complete tasks of the day, including the one that was refused
        // above.
        _host.Server.Edit(_ann.PlayerId, player =>
            (player.Get<LeagueMatches>().State.MatchesToday, player.Get<LeagueMatches>().State.WinsToday) = (10, 2)
        );

        // Each claim is sent twice: the first is paid, and the second has to be refused as already
        // taken.
        foreach (
            var (id, claim) in new (ProtocolId, object)[]
            {
                (E_FairBattle_253003, task),
                (E_FairBattle_253004, new FairFightGetRankRewardCS { rank = 1 }),
            }
        )
        {
            _ann.Send(id, claim);
            Assert.Contains("already", _ann.Refused(id, claim));
        }

        _host.Now = _host.Now.AddDays(1);
        _host.Restart();
        _ann.LogIn("Ann", TestServer.Password);
        _host.Server.Dispatcher.Tick();
        var next = _ann.Ask<FairFightTasksSC>(E_FairBattle_253002);
        // The task starts over at state 0 and progress 0, while the rank reward keeps its state,
        // so a rank is not paid again each day.
        Assert.Equal((0, 0, 2), (next.tasks[0].state, next.tasks[0].progress, next.rewardStates.Single().v));

        var letters = _host.Server.Edit(_ann.PlayerId, player => player.Get<Mailbox>().All);
        var owed = Assert.Single(letters, letter => letter.Title == "Unclaimed League tasks").Items;
        // The task claimed by hand is not in the letter. The amounts still owed, 30 and 40, arrive
        // as a single stack of 70.
        Assert.Equal(30 + 40, owed.Single(stack => stack.itemId == (int)ItemId.E_REAL_PVP_REWARD).itemCount);
    }

    /// <summary>
    /// Builds a request whose formation follows the order of the given species, repeats included,
    /// which lets the tests send faulty teams.
    /// </summary>
    private static FairFightUpdateFormationCS Change(LeagueTeamChange change, params int[] species)
    {
        var request = new FairFightUpdateFormationCS { type = (int)change };
        request.formation.AddRange(
            species.Select(id => new FairFightFormation
            {
                card = new() { cardId = id, level = 100 },
            })
        );
        return request;
    }
}
