/*
 * Plays battles through the requests a client sends: a battle is opened, by E_START_BATTLE_1202
 * for a trainer or by OpenWildBattle for a wild creature, and then reported with
 * E_BATTLE_RESULT_1203 or, in the wild, ended by a successful throw. Tests prepare the player and
 * look at the outcome through Server.Edit, mostly by way of Read. In a report, remainCardNum is -1
 * for a defeat and otherwise the number of faints, so an empty PassLevelCS is a flawless win. Time
 * moves only where a test moves _host.Now.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Battles;

public sealed class BattleTests : IDisposable
{
    /// <summary>
    /// WildFrondeer is the id that WildBattles.Roll takes, while Frondeer is the creature's id in
    /// the roster and in a throw. They cannot be exchanged.
    /// </summary>
    private const int WildFrondeer = 171900001,
        Frondeer = 170100001,
        Coach = 110900028;
    private const int SureOrb = 100200004,
        Tonic = 100300001;

    private readonly TestServer _host = new();
    private readonly TestClient _client;

    /// <summary>
    /// The field initializer has started the host by now, so each test begins with its own server
    /// and a player who has joined.
    /// </summary>
    public BattleTests() => _client = _host.Join(PreparedSave.FirstRoute);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_report_stores_the_teams_condition_and_pays_only_once()
    {
        var starter = Read(player => player.Get<Roster>().All[0]);
        int tonics = Read(player => player.Get<Inventory>().Count(Tonic));
        // The report mixes what outlasts a battle with what does not: of the two buffs only the
        // poison is stored, while the health and the skill's count are kept as reported.
        var condition = new CurrCard
        {
            cardId = starter.id,
            hp = 3,
            usedSkill =
            {
                new() { skillId = starter.skills[0].skillId, times = 2 },
            },
            buff =
            {
                new() { buffId = (int)BuffType.Confused },
                new() { buffId = (int)BuffType.Poison, rounds = 4 },
            },
        };
        // The num of a used item is the amount left, not the amount spent, so this says that one
        // tonic was drunk.
        var report = new PassLevelCS
        {
            currCard = { condition },
            usedItem =
            {
                new() { itemId = Tonic, num = tonics - 1 },
            },
        };
        OpenWildBattle();

        var paid = _client.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, report);
        var again = _client.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, report);

        Assert.Equal((3, 28, 56), (paid.score, paid.gainExp, Assert.Single(paid.addExps).addExp));
        // The second report is answered but pays nothing, and the running total stays at 28
        // instead of rising to 56.
        Assert.True(again is { gainExp: 0, reward: [], addExps: [], gainExpCount: 28, gainExpLimit: > 0 });
        var stored = Read(player => player.Get<Roster>().All[0]);
        // The roster is read anew, because these values must come from what the server holds after
        // both reports.
        Assert.Equal((3, 2, (int)BuffType.Poison), (stored.hp, stored.skills[0].pp, Assert.Single(stored.buff).buffId));
        Assert.Equal(tonics - 1, Read(player => player.Get<Inventory>().Count(Tonic)));
    }

    /// <summary>The report tells how many the client still counts.</summary>
    [Fact]
    public void Medicine_that_arrives_as_a_battle_ends_is_not_taken_for_used()
    {
        int held = Held();
        OpenWildBattle();
        // The grant has to fall between the opening and the report. With 3 held, the client
        // reports 2 and the server has 23 by then; the right result is 22, while taking the report
        // as the new stock would destroy the 20 that were granted.
        _host.Server.Edit(_client.PlayerId, player => player.Get<Inventory>().Grant(Tonic, 20));
        _client.Ask<PassLevelSC>(
            E_BATTLE_RESULT_1203,
            new PassLevelCS
            {
                usedItem =
                {
                    new() { itemId = Tonic, num = held - 1 },
                },
            }
        );
        Assert.Equal(held + 20 - 1, Held());

        int Held() => Read(player => player.Get<Inventory>().Count(Tonic));
    }

    [Fact]
    public void Whoever_fainted_in_a_battle_that_was_won_learns_as_much_as_the_others()
    {
        var team = Read(player =>
        {
            player.Get<Roster>().Grant(Frondeer, 2);
            return player.Get<Formations>().Members().ConvertAll(card => card.id);
        });
        OpenWildBattle();
        var report = new PassLevelCS();
        // The place in the team serves as health, so the first creature reports 0 and has fainted,
        // and the second reports 1.
        report.currCard.AddRange(team.Select((id, place) => new CurrCard { cardId = id, hp = place }));

        var learnt = _client.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, report).addExps;

        // The fainted creature must be listed too, in team order; the next line then allows only
        // one distinct amount.
        Assert.Equal(team, learnt.Select(entry => entry.cardPId));
        Assert.Single(learnt.Select(entry => entry.addExp).Distinct());
    }

    [Fact]
    public void A_creature_is_credited_only_with_the_experience_that_it_has_room_for()
    {
        _host.Server.Edit(_client.PlayerId, player =>
        {
            var starter = player.Get<Roster>().All[0];
            // The huge amount fills the creature up to its limit, and taking 5 away leaves room
            // for exactly 5. An ordinary win offers more than that.
            player.Get<Roster>().AddExp(starter, int.MaxValue);
            starter.exp -= 5;
        });
        OpenWildBattle();

        Assert.Equal(5, _client.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS()).addExps[0].addExp);
    }

    [Fact]
    public void A_beaten_trainer_rests_before_the_rematch_unless_a_task_asks_for_it()
    {
        var tables = _host.Server.Dispatcher.Tables;
        // The trainer must stand in an area that is already open, or the start is refused. The
        // stage with the lowest id meets this for the prepared save.
        var trainer = tables.Scene.m_NpcList.Where(npc => npc.IsStage).MinBy(npc => npc.m_id)!;
        var start = new StartLevelCS { levelId = trainer.m_id };
        Win();
        Assert.Contains("resting", _client.Refused(E_START_BATTLE_1202, start));

        // Moving the clock by exactly the refresh time is enough; the rest is over at that moment.
        _host.Now += TimeSpan.FromSeconds(trainer.m_refreshTime);
        Win();

        // Any story task of this kind will do, since its target is replaced by the trainer who was
        // just beaten.
        var errand = Read(player =>
            player.Get<TaskLog>().Story.Last(row => row.conditionType == TaskConditions.BeatNpc)
        );
        errand.conditionArgs = trainer.m_id;
        // Read runs its callback through Edit, so the task that is given here stays with the
        // player.
        Read(player => player.Get<TaskLog>().Give(errand));
        // The trainer is resting again after the second win, and only the open task lets this
        // battle start. Winning fulfils the task, so the next start is refused.
        Win();
        _client.Refused(E_START_BATTLE_1202, start);

        void Win()
        {
            _client.Ask<StartLevelSC>(E_START_BATTLE_1202, start);
            _client.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS());
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_beaten_trainer_counts_once_but_only_a_stage_as_a_stage_battle(bool isStage)
    {
        const int KingOfTheRoad = 130300008,
            WinThreeStages = 130926007;
        // With the story skipped to its end the trainer's area is open, and a first day of today
        // starts the seven-day targets, so that both counters can move.
        _host.Server.Edit(_client.PlayerId, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(int.MaxValue);
            player.Get<SevenTargets>().State.FirstDay = player.Get<EventCalendar>().Today;
        });
        var trainer = _host.Server.Dispatcher.Tables.Scene.m_NpcList.First(npc =>
            npc.m_type == (int)NpcType.NpcType_Battle && npc.IsStage == isStage && npc.m_areaId != 0
        );
        // The counters are compared with their earlier values, because the skipped story may
        // already have left progress.
        var (trainers, stages) = Read(Wins);

        _client.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = trainer.m_id });
        _client.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS());

        // A stage trainer raises both counters by one, any other trainer only the first.
        Assert.Equal((trainers + 1, stages + (isStage ? 1 : 0)), Read(Wins));

        // Single throws if the task is missing from the log, whereas a target without an entry
        // counts as 0.
        static (int, int) Wins(Player player) =>
            (
                player.Get<TaskLog>().State.Tasks.Single(task => task.taskId == KingOfTheRoad).progress,
                player.Get<SevenTargets>().State.Progress.GetValueOrDefault(WinThreeStages)
            );
    }

    [Fact]
    public void A_trainers_battle_takes_its_energy_only_when_it_is_reported()
    {
        var trainer = _host.Server.Dispatcher.Tables.Scene.m_NpcList.Where(npc => npc.IsStage).MinBy(npc => npc.m_id)!;
        var start = new StartLevelCS { levelId = trainer.m_id };
        // Takes away all energy but the price of one battle, so a second charge could not go
        // unnoticed.
        _host.Server.Edit(_client.PlayerId, player =>
            player.Get<Inventory>().Charge(ItemId.E_ACTION_POWER, Energy(player) - trainer.m_apCost)
        );
        _client.Ask<StartLevelSC>(E_START_BATTLE_1202, start);
        _client.Send(E_READ_PLAYER_ALL_DATA_1005);
        // The cost is pinned to 5 as well, since with a cost of 0 the comparison of energy would
        // prove nothing.
        Assert.Equal((5, 5), (trainer.m_apCost, Read(Energy)));

        _client.Ask<StartLevelSC>(E_START_BATTLE_1202, start);
        // The battle is lost and still costs its energy. Starting it twice has cost nothing extra.
        _client.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS { remainCardNum = -1 });
        Assert.Equal(0, _client.Received<GetActionPowerSC>(E_GET_AP_DATA_9101).power);
        Assert.Contains("Not enough", _client.Refused(E_START_BATTLE_1202, start));

        static int Energy(Player player) => player.Get<Inventory>().Count(ItemId.E_ACTION_POWER);
    }

    [Fact]
    public void A_trainer_who_has_won_a_battle_that_was_fought_brings_half_the_team_until_they_are_beaten()
    {
        // Four creatures can be halved twice, to 2 and then to 1, which shows both the halving and
        // its lower bound.
        var trainer = _host.Server.Dispatcher.Tables.Scene.m_NpcList.First(npc =>
            npc.IsStage && npc.m_petList.Count == 4
        );
        _host.Server.Edit(_client.PlayerId, player => player.Get<TaskLog>().SkipStoryTo(int.MaxValue));
        List<int> foes = [];
        // The first defeat lasts one round and does not count as fought, so the second battle
        // still has 4 foes. The three defeats of two rounds lead to 2, 1 and again 1. The win in
        // the fifth battle then brings back all 4 in the sixth.
        foreach (var (isWon, round) in new[] { (false, 1), (false, 2), (false, 2), (false, 2), (true, 2), (true, 2) })
        {
            var start = new StartLevelCS { levelId = trainer.m_id };
            foes.Add(_client.Ask<StartLevelSC>(E_START_BATTLE_1202, start).enemyId.Count);
            _client.Ask<PassLevelSC>(
                E_BATTLE_RESULT_1203,
                new PassLevelCS { remainCardNum = isWon ? 0 : -1, roundCount = round }
            );
            // A day is long enough for the trainer to have rested after the win, so that the last
            // start is accepted.
            _host.Now += TimeSpan.FromDays(1);
        }
        Assert.Equal([4, 4, 2, 1, 1, 4], foes);
    }

    [Fact]
    public void A_trainer_is_out_of_reach_until_their_area_is_open()
    {
        // The stage in the highest area lies beyond what the prepared save has reached.
        var last = _host
            .Server.Dispatcher.Tables.Scene.m_NpcList.Where(npc => npc.IsStage && npc.m_areaId != 0)
            .MaxBy(npc => npc.m_areaId)!;
        Assert.Contains(
            "not come that far",
            _client.Refused(E_START_BATTLE_1202, new StartLevelCS { levelId = last.m_id })
        );
    }

    [Fact]
    public void A_throw_needs_an_orb_and_that_creature_in_an_open_wild_battle()
    {
        var sureThrow = new CatchPetCS
        {
            itemId = SureOrb,
            petId = Frondeer,
            hp = 999,
        };
        // With five orbs in the bag, none of the refusals below can come from a lack of orbs.
        _host.Server.Edit(_client.PlayerId, player => player.Get<Inventory>().Grant(SureOrb, 5));
        _client.Refused(E_CATCH_PET_2006, sureThrow);
        // A trainer's battle is open now, but its creatures cannot be caught, so the same throw is
        // refused again.
        _client.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = Coach });
        _client.Refused(E_CATCH_PET_2006, sureThrow);
        OpenWildBattle();
        // In the wild battle, first the creature and then the item is wrong. Neither refusal
        // closes the battle, as the valid throw that follows succeeds.
        _client.Refused(E_CATCH_PET_2006, new CatchPetCS { itemId = SureOrb, petId = Frondeer + 2 });
        _client.Refused(E_CATCH_PET_2006, new CatchPetCS { itemId = Tonic, petId = Frondeer });

        var caught = _client.Ask<CatchPetSC>(E_CATCH_PET_2006, sureThrow);

        Assert.Equal(caught.cardId, _client.Received<GetCardsSC>(E_GET_CHARACTER_LIST_1401).cards[0].id);
        // The catch has ended the battle, so the same throw finds nothing to aim at.
        _client.Refused(E_CATCH_PET_2006, sureThrow);
        // The starter and the one catch; no refused throw has added a creature.
        Assert.Equal(2, Read(player => player.Get<Roster>().All.Count));
    }

    [Fact]
    public void The_throw_that_the_story_teaches_always_holds()
    {
        const int FirstCatchTask = 130100040;
        const int PlainOrb = 100200001;
        _host.Server.Edit(_client.PlayerId, player =>
        {
            // Makes the catching task the current one. Without it, a plain orb against a creature
            // at full health would be left to chance.
            player.Get<TaskLog>().SkipStoryTo(FirstCatchTask);
            player.Get<Inventory>().Grant(PlainOrb, 1);
        });
        OpenWildBattle();

        var atFullHealth = new CatchPetCS
        {
            itemId = PlainOrb,
            petId = Frondeer,
            hp = 999,
        };
        Assert.True(_client.Ask<CatchPetSC>(E_CATCH_PET_2006, atFullHealth).catchRs);
    }

    [Fact]
    public void With_full_storage_a_throw_needs_a_free_place_on_the_team()
    {
        var sureThrow = new CatchPetCS { itemId = SureOrb, petId = Frondeer };
        _host.Server.Edit(_client.PlayerId, player =>
        {
            var (roster, formations) = (player.Get<Roster>(), player.Get<Formations>());
            // Fills the storage until a new creature would have no place in either the storage or
            // the team.
            while (formations.HasRoom)
                roster.Add(roster.Roll(Frondeer, 2), present: false);
            player.Get<Inventory>().Grant(SureOrb, 1);
        });
        OpenWildBattle();
        _client.Refused(E_CATCH_PET_2006, sureThrow);

        // A team of one leaves free places while the storage stays full. The battle is still open
        // after the refusal, so the same throw can be repeated.
        _host.Server.Edit(_client.PlayerId, player =>
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [player.Get<Roster>().All[0].id])
        );

        Assert.True(_client.Ask<CatchPetSC>(E_CATCH_PET_2006, sureThrow).catchRs);
    }

    /// <summary>
    /// A win starts at three stars and loses one per faint, but keeps at least one: five faints
    /// give 1, not -2. A defeat, given as -1, gets none.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 3)]
    [InlineData(1, 2)]
    [InlineData(5, 1)]
    public void A_trainer_pays_what_the_start_promised_with_a_star_less_for_each_faint(int faints, int stars)
    {
        var start = _client.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = Coach });

        var result = _client.Ask<PassLevelSC>(E_BATTLE_RESULT_1203, new PassLevelCS { remainCardNum = faints });

        Assert.Equal(3, start.enemyId.Count);
        Assert.Equal(stars, result.score);
        // A win pays the amount that the start announced, whatever the stars, and a defeat pays
        // nothing.
        Assert.Equal(
            stars > 0 ? start.reward.Sum(stack => stack.itemCount) : 0,
            result.reward.Sum(stack => stack.itemCount)
        );
    }

    /// <summary>
    /// The first and last rows have the same health and orb: the chance falls from 0.5 at rarity 1
    /// to 0.03 at rarity 6. The tolerance allows for float rounding.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1, BuffType.Confused, 0.5f)]
    [InlineData(3, 0, 1, BuffType.Confused, 0.9f)]
    [InlineData(4, 0.5f, 1.5f, BuffType.Sleep, 0.9f)]
    [InlineData(6, 1, 1, BuffType.Poison, 0.03f)]
    public void Weak_ailing_and_common_creatures_are_easier_to_catch(
        int rarity,
        float health,
        float orb,
        BuffType status,
        float chance
    ) => Assert.Equal(chance, WildBattles.CatchChance(rarity, health, orb, [status]), 0.0001f);

    /// <summary>
    /// Skips the request that would lead to such an encounter and opens it on the player directly.
    /// The result of Read is not needed.
    /// </summary>
    private void OpenWildBattle() =>
        Read(player => player.Get<WildBattles>().Open([player.Get<WildBattles>().Roll(WildFrondeer)]));

    /// <summary>
    /// Carries a value out of Edit through a captured variable, which the callback sets before Edit
    /// returns. Despite its name it also keeps changes, and several tests rely on that.
    /// </summary>
    private T Read<T>(Func<Player, T> read)
    {
        T value = default!;
        _host.Server.Edit(_client.PlayerId, player => value = read(player));
        return value;
    }
}
