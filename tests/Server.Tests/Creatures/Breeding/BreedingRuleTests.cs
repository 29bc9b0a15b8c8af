/*
 * Tests the rules of breeding, both in a player's own incubator and in public nests where a second
 * player applies with a creature, along with their effect on missions, teams and restarts; the
 * last test covers catching a patch of grass. Tamsin is the player under test and, where there is
 * a nest, its host. Give makes a creature with known sex and talents, Publish puts one in a nest,
 * and Answer accepts or refuses an applicant. State is set up and read through Edit, while the
 * rules themselves are exercised by protocol messages, whose refusal texts tell which rule
 * applied.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Creatures.Breeding;

public sealed class BreedingRuleTests : IDisposable
{
    private const int Tuftle = 170100010,
        Pipkite = 170100014,
        Aurelume = 170100013,
        Wildcard = BreedingIds.Wildcard;
    private const int Ticket = (int)ItemId.E_HATCH_QUAN;

    private readonly TestServer _host = new();
    private readonly TestClient _tamsin;

    /// <summary>
    /// xUnit builds a new instance for each test case, so the server and its clock are not shared
    /// between tests. The field initializer has started the host by the time Tamsin joins.
    /// </summary>
    public BreedingRuleTests() => _tamsin = _host.Join(PreparedSave.WellStocked);

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The rows are, in order: two species, the same sex twice, the sexes in swapped roles, two
    /// wildcards, and a wildcard with a partner of sex 0. The first pairing is refused in the
    /// incubator, though a nest accepts it, as the test of the pebbles shows.
    /// </summary>
    [Theory]
    [InlineData(Tuftle, 1, Pipkite, 2)]
    [InlineData(Tuftle, 1, Tuftle, 1)]
    [InlineData(Tuftle, 2, Tuftle, 1)]
    [InlineData(Wildcard, 0, Wildcard, 0)]
    [InlineData(Wildcard, 0, Aurelume, 0)]
    public void Unsuited_parents_are_refused(int father, int his, int mother, int hers) =>
        Assert.Contains("cannot breed", Refusal(Give(_tamsin, father, his), Give(_tamsin, mother, hers)));

    [Fact]
    public void The_young_take_after_the_better_parent_within_the_range()
    {
        List<int> talents = [];
        Edit(_tamsin, player =>
        {
            var (father, mother) = (player.Get<Roster>().Roll(Tuftle, 20), player.Get<Roster>().Roll(Tuftle, 20));
            // The parents are set to 10 and 30 to give a range with a clear middle of 20. An even
            // draw would average about 20 over the 200 rolls, so the 25 to 28 demanded below shows
            // the pull towards the better parent.
            father.individualAbility.ForEach(talent => talent.value = 10);
            mother.individualAbility.ForEach(talent => talent.value = 30);
            talents.AddRange(
                Enumerable
                    .Range(0, 200)
                    .Select(_ => player.Get<Heredity>().Inherit(father, mother, PBCardAblityType.E_HP))
            );
        });
        Assert.All(talents, talent => Assert.InRange(talent, 10, 30));
        Assert.InRange(talents.Average(), 25, 28);
    }

    [Fact]
    public void Only_two_free_creatures_of_ones_own_breed_and_an_egg_opens_once_when_ready()
    {
        var (father, mother) = (Give(_tamsin, Tuftle, 1), Give(_tamsin, Tuftle, 2));
        Assert.Contains("two parents", Refusal(father, father));
        Assert.Contains(
            "no longer with you",
            Refusal(father, Give(_host.Join(PreparedSave.WellStocked, "Odo"), Tuftle, 2))
        );
        Edit(_tamsin, player => player.Get<Roster>().Owned(mother).locked = true);
        Assert.Contains("locked", Refusal(father, mother));
        // Unlocked again, or the breeding that follows would be refused for the same reason as the
        // last.
        Edit(_tamsin, player => player.Get<Roster>().Owned(mother).locked = false);

        var egg = _tamsin
            .Ask<StartIncubateSC>(E_HATCH_INCUBATE_252091, new StartIncubateCS { maleId = father, femaleId = mother })
            .egg!;
        IncubatorActionCS open = new() { type = ActionType.OPEN_EGG, eggId = egg.id };
        Assert.Contains("not ready", _tamsin.Refused(E_HATCH_EGG_HANDLE_252092, open));
        _tamsin.Refused(
            E_HATCH_EGG_HANDLE_252092,
            new IncubatorActionCS
            {
                type = ActionType.CHANGE_NAME,
                eggId = egg.id,
                name = "[b]",
            }
        );
        // The clock moves by exactly the time the egg reported, so an egg must be ready at the
        // very end of its wait and not a moment later.
        _host.Now += TimeSpan.FromSeconds(egg.remainTime);
        _tamsin.Send(E_HATCH_EGG_HANDLE_252092, open);
        // The slot data sent on opening still has the opened egg in first place, but a second
        // opening is refused.
        Assert.Equal(egg.id, _tamsin.Received<IncubateInfoSC>(E_HATCH_GET_SLOT_DATA_252090).eggs[0].id);
        _tamsin.Refused(E_HATCH_EGG_HANDLE_252092, open);

        var newcomer = _host.Join(PreparedSave.FirstRoute, "Wren");
        // The request names no parents, so the answer "not open" also shows that the feature's
        // lock is checked ahead of the parents.
        Assert.Contains("not open", newcomer.Refused(E_HATCH_INCUBATE_252091, new StartIncubateCS()));
        // Repeat adds one and the same LaidEgg ten times, which is enough where the number of eggs
        // is what counts.
        Edit(_tamsin, player => player.Get<Incubator>().State.Eggs.AddRange(Enumerable.Repeat(new LaidEgg(), 10)));
        Assert.Contains("incubator is full", Refusal(Give(_tamsin, Tuftle, 1), Give(_tamsin, Tuftle, 2)));
    }

    [Theory]
    [InlineData("refused")]
    [InlineData("withdrawn")]
    [InlineData("cancelled")]
    [InlineData("expired")]
    [InlineData("passed over")]
    [InlineData("blocked")]
    [InlineData("blocking")]
    public void An_application_that_comes_to_nothing_gives_everything_back(string how)
    {
        var (odo, wren) = (_host.Join(PreparedSave.WellStocked, "Odo"), _host.Join(PreparedSave.WellStocked, "Wren"));
        long nest = Publish();
        long parent = Give(odo, Tuftle, 2);
        // Taken after Give, so that the creature exists, and before the application, which ties up
        // the creature and takes its price.
        var before = Belongings();
        odo.Send(
            E_PET_HATCH_APPLICATION_1472,
            new ApplyHatchCS
            {
                hatchId = nest,
                cardId = parent,
                itemIds = { BreedingIds.FirstTalentStone },
            }
        );
        // Wren applies second, which puts Odo at index 0 of the list and Wren at index 1. Answer
        // relies on that order.
        wren.Send(E_PET_HATCH_APPLICATION_1472, new ApplyHatchCS { hatchId = nest, cardId = Give(wren, Tuftle, 2) });
        // Without this check the test would also pass if applying took nothing in the first place.
        Assert.NotEqual(before, Belongings());

        // Host and applicant send the same cancel message: from Tamsin it ends the nest, from Odo
        // it withdraws his entry. In the last branch "refused" turns down Odo at index 0, while
        // "passed over" accepts Wren at index 1, so that Odo loses without an answer of his own.
        if (how is "cancelled" or "withdrawn")
            (how == "cancelled" ? _tamsin : odo).Send(
                E_PET_HATCH_CANCEL_1476,
                new CancelHatchCardCS { hatchId = nest }
            );
        else if (how == "expired")
            _host.Now += TimeSpan.FromHours(13);
        else if (how == "blocked")
            _tamsin.Block(odo);
        else if (how == "blocking")
            odo.Block(_tamsin);
        else
            Answer(nest, applicant: how == "refused" ? 0 : 1, isAccept: how != "refused");
        // The restart makes the comparison read what was saved, so a return that happened in
        // memory alone would be found out.
        _host.Restart();
        Assert.Equal(before, Belongings());

        (int, int, bool, int) Belongings()
        {
            (int, int, bool, int) found = default;
            // Compares the tickets, the talent stones, whether the creature is in a nest and how
            // often it has bred. The last shows that an application without result does not use up
            // a breeding.
            Edit(odo, player =>
            {
                var (bag, card) = (player.Get<Inventory>(), player.Get<Roster>().Owned(parent));
                found = (bag.Count(Ticket), bag.Count(BreedingIds.FirstTalentStone), card.inHatch, card.hatchTimes);
            });
            return found;
        }
    }

    [Fact]
    public void Pebbles_shape_ones_own_hatchling_which_is_received_once()
    {
        const int Temper = 100500026,
            Best = 100500027;
        var odo = _host.Join(PreparedSave.WellStocked, "Odo");
        long nest = Publish();
        Assert.Contains(
            "your own",
            _tamsin.Refused(
                E_PET_HATCH_APPLICATION_1472,
                new ApplyHatchCS { hatchId = nest, cardId = Give(_tamsin, Tuftle, 2) }
            )
        );
        // The creature offered has sex 1, like the one Publish put in the nest.
        Assert.Contains(
            "not suited",
            odo.Refused(
                E_PET_HATCH_APPLICATION_1472,
                new ApplyHatchCS { hatchId = nest, cardId = Give(odo, Tuftle, 1) }
            )
        );
        // Odo's creature differs from the host's in species and in talents, 3 against 20, so the
        // child shows which parent each trait came from.
        odo.Send(
            E_PET_HATCH_APPLICATION_1472,
            new ApplyHatchCS
            {
                hatchId = nest,
                cardId = Give(odo, Pipkite, 2, talent: 3),
                itemIds = { BreedingIds.FirstTalentStone, Temper, Best },
            }
        );
        Answer(nest, applicant: 0, isAccept: true);

        ReceiveHatchCardCS receive = new() { hatchId = nest };
        Assert.Contains("not ready", odo.Refused(E_PET_HATCH_GET_1475, receive));
        _host.Now += TimeSpan.FromMinutes(10);
        var child = odo.Ask<ReceiveHatchCardSC>(E_PET_HATCH_GET_1475, receive).card!;
        // The applicant's child has his creature's species and its personality, which Give set to
        // 3 through the talent argument.
        Assert.Equal((Pipkite, 3), (child.cardId, child.personalityId));
        // All six talents stand at the host's 20, the top of the range from 3 to 20, and the first
        // has the gain of one talent stone on top.
        Assert.Equal(
            [20 + Hatchlings.TalentPerStone, 20, 20, 20, 20, 20],
            child.individualAbility.Select(talent => talent.value)
        );
        odo.Refused(E_PET_HATCH_GET_1475, receive);
    }

    [Fact]
    public void An_entry_is_answered_once_and_only_by_its_two_keepers()
    {
        var (odo, wren) = (_host.Join(PreparedSave.WellStocked, "Odo"), _host.Join(PreparedSave.WellStocked, "Wren"));
        long nest = Publish();
        var (cancel, hurry) = (new CancelHatchCardCS { hatchId = nest }, new CompleteHatchCardCS { hatchId = nest });
        _tamsin.Block(wren);
        Assert.Contains("does not take", Apply(wren));
        // Lifted again so that Wren's next refusal comes from the partner already found and not
        // from the block.
        _tamsin.Block(wren, isBlocked: false);
        odo.Send(E_PET_HATCH_APPLICATION_1472, new ApplyHatchCS { hatchId = nest, cardId = Give(odo, Tuftle, 2) });
        Assert.Contains("already applied", Apply(odo));

        long applyId = _tamsin.Ask<GetHatchApplyListSC>(E_PET_HATCH_APPLICATION_LIST_1473).applyList[0].applyId;
        AcceptApplyHatchCS accept = new()
        {
            hatchId = nest,
            applyId = applyId,
            isAccept = true,
        };
        // Neither a stranger nor the applicant himself may accept. These refusals must leave the
        // entry open, since Tamsin's own acceptance follows.
        Assert.Contains("not yours", wren.Refused(E_PET_HATCH_ACCEPT_APPLICATION_1474, accept));
        Assert.Contains("not yours", odo.Refused(E_PET_HATCH_ACCEPT_APPLICATION_1474, accept));
        Assert.Contains("not yours", wren.Refused(E_PET_HATCH_CANCEL_1476, cancel));
        _tamsin.Send(E_PET_HATCH_ACCEPT_APPLICATION_1474, accept);
        // The entry is gone from the list once answered, so repeating the acceptance finds nothing
        // to act on.
        Assert.Contains("no longer there", _tamsin.Refused(E_PET_HATCH_ACCEPT_APPLICATION_1474, accept));

        Assert.Contains("found a partner", Apply(wren));
        Assert.Contains(
            "found a partner",
            _tamsin.Refused(
                E_LAST_CHAT_MSG_5007,
                new ItemExhibitionCS { itemType = ChatRules.HatchRequest, hatchId = nest }
            )
        );
        // After the acceptance both keepers are bound: the cancel message that would have freed
        // either of them before is now refused.
        foreach (var keeper in new[] { _tamsin, odo })
            Assert.Contains("too late", keeper.Refused(E_PET_HATCH_CANCEL_1476, cancel));
        Assert.Contains("No egg of yours", wren.Refused(E_PET_HATCH_IMMEDIATE_1478, hurry));
        // An egg that is ready leaves the public list at once.
        odo.Send(E_PET_HATCH_IMMEDIATE_1478, hurry);
        var page = odo.Received<GetHatchInfoSC>(E_PET_HATCH_1470).pageInfo[0];
        // Odo hurried the egg along without any move of the clock, so its absence from the list is
        // due to that alone.
        Assert.DoesNotContain(page.hatchCards, entry => entry.hatchId == nest);
        Assert.Contains("No egg of yours", odo.Refused(E_PET_HATCH_IMMEDIATE_1478, hurry));
        Assert.Contains(
            "No egg of yours",
            wren.Refused(E_PET_HATCH_GET_1475, new ReceiveHatchCardCS { hatchId = nest })
        );
        Assert.Contains("has hatched", wren.Refused(E_PET_HATCH_SHOW_1484, new OpenHatchShowCS { hatchId = nest }));

        // Each attempt brings a newly made creature, so the refusal cannot be caused by one that
        // is already tied up.
        string Apply(TestClient client) =>
            client.Refused(
                E_PET_HATCH_APPLICATION_1472,
                new ApplyHatchCS { hatchId = nest, cardId = Give(client, Tuftle, 2) }
            );
    }

    [Fact]
    public void A_server_that_stops_after_every_step_loses_neither_parents_nor_young()
    {
        var odo = _host.Join(PreparedSave.WellStocked, "Odo");
        var (father, mother, guest) = (Give(_tamsin, Tuftle, 1), Give(_tamsin, Tuftle, 2), Give(odo, Tuftle, 2));
        // Counted after the three gifts. The expected numbers below are offsets from here: with
        // hers at 10, she has 8 after laying, 9 after opening, 10 with the creature Publish adds,
        // and 11 with the young from the nest.
        var (hers, his) = (Census(_tamsin).Creatures, Census(odo).Creatures);

        long egg = _tamsin
            .Ask<StartIncubateSC>(E_HATCH_INCUBATE_252091, new StartIncubateCS { maleId = father, femaleId = mother })
            .egg!.id;
        // The incubator keeps both parents for good, hence two creatures fewer and one egg more. A
        // nest merely holds its parents: they stay in the count, marked as nesting, and are free
        // again when the egg is ready.
        Survives((hers - 2, 0, 1), (his, 0, 0));
        // Makes the egg ready without waiting. The census does not change, as the young one comes
        // with the opening in the next step.
        _tamsin.Send(E_HATCH_EGG_HANDLE_252092, new IncubatorActionCS { type = ActionType.GET_HATCH, eggId = egg });
        Survives((hers - 2, 0, 1), (his, 0, 0));
        _tamsin.Send(E_HATCH_EGG_HANDLE_252092, new IncubatorActionCS { type = ActionType.OPEN_EGG, eggId = egg });
        Survives((hers - 1, 0, 0), (his, 0, 0));

        long nest = Publish();
        Survives((hers, 1, 0), (his, 0, 0));
        odo.Send(E_PET_HATCH_APPLICATION_1472, new ApplyHatchCS { hatchId = nest, cardId = guest });
        Survives((hers, 1, 0), (his, 1, 0));
        Answer(nest, applicant: 0, isAccept: true);
        Survives((hers, 1, 0), (his, 1, 0));
        _host.Now += TimeSpan.FromHours(1);
        // After an hour both parents are free although nobody has fetched the young, and the
        // restart must not lose either child. Each keeper then receives one separately.
        Survives((hers, 0, 0), (his, 0, 0));
        _tamsin.Send(E_PET_HATCH_GET_1475, new ReceiveHatchCardCS { hatchId = nest });
        Survives((hers + 1, 0, 0), (his, 0, 0));
        odo.Send(E_PET_HATCH_GET_1475, new ReceiveHatchCardCS { hatchId = nest });
        Survives((hers + 1, 0, 0), (his + 1, 0, 0));

        void Survives((int, int, int) host, (int, int, int) partner)
        {
            // Restarting before the count means that what is compared comes from the saves and not
            // from live objects.
            _host.Restart();
            Assert.Equal((host, partner), (Census(_tamsin), Census(odo)));
        }

        (int Creatures, int Nesting, int Eggs) Census(TestClient client)
        {
            (int, int, int) found = default;
            Edit(client, player =>
            {
                var all = player.Get<Roster>().All;
                // The order is creatures, those in a nest, and eggs in the incubator, the same as
                // in the tuples given to Survives.
                found = (all.Count(), all.Count(card => card.inHatch), player.Get<Incubator>().State.Eggs.Count);
            });
            return found;
        }
    }

    [Fact]
    public void A_creature_is_in_a_nest_or_on_a_mission_but_never_in_both()
    {
        var (nesting, away) = (Give(_tamsin, Tuftle, 1), Give(_tamsin, Tuftle, 2));
        int mission = _tamsin.Ask<requestSendTaskInfoSC>(E_SEND_TASK_251144).sendTaskInfos[0].sendTaskId;
        _tamsin.Send(E_PET_HATCH_CREATE_1471, new CreateHatchCS { cardId = nesting });
        long nest = _tamsin.Received<GetMyHatchInfoSC>(E_PET_HATCH_GET_HATCHINFO_1483).myHatchCards[0].hatchId;
        Assert.Contains(
            "in a nest",
            _tamsin.Refused(E_SEND_TASK_251145, new startSendTaskCS { sendTaskId = mission, cardIdList = { nesting } })
        );
        Assert.Contains("in a nest", Refusal(nesting, away));

        // Frees the first creature, so that the last refusal can stem from the mission of the
        // other one alone.
        _tamsin.Send(E_PET_HATCH_CANCEL_1476, new CancelHatchCardCS { hatchId = nest });
        _tamsin.Send(E_SEND_TASK_251145, new startSendTaskCS { sendTaskId = mission, cardIdList = { away } });
        Assert.Contains("mission", _tamsin.Refused(E_PET_HATCH_CREATE_1471, new CreateHatchCS { cardId = away }));
        Assert.Contains("mission", Refusal(nesting, away));
    }

    [Fact]
    public void A_creature_takes_its_places_again_after_the_nest_in_the_teams_that_have_room()
    {
        long[] team = [Give(_tamsin, Tuftle, 1), Give(_tamsin, Tuftle, 2), Give(_tamsin, Tuftle, 1)];
        long substitute = Give(_tamsin, Tuftle, 2);
        // The second team holds the three of the first and three more, six in all, which leaves no
        // empty place.
        long[] full = [.. team, .. Enumerable.Range(0, 3).Select(_ => Give(_tamsin, Tuftle, 1))];
        SetTeam(TeamType.E_TYPE_PVE, team);
        SetTeam(TeamType.E_TYPE_CHAMPION, full);

        _tamsin.Send(E_PET_HATCH_CREATE_1471, new CreateHatchCS { cardId = team[1] });
        long nest = _tamsin.Received<GetMyHatchInfoSC>(E_PET_HATCH_GET_HATCHINFO_1483).myHatchCards[0].hatchId;
        // Going to the nest takes the creature out of its teams, and the others keep their order.
        Assert.Equal([team[0], team[2]], TeamOf(TeamType.E_TYPE_PVE));
        // The substitute takes the place left empty while the creature is away, so this team is
        // full again when the nest is cancelled.
        long[] refilled = [.. full.Except([team[1]]), substitute];
        SetTeam(TeamType.E_TYPE_CHAMPION, refilled);
        _tamsin.Send(E_PET_HATCH_CANCEL_1476, new CancelHatchCardCS { hatchId = nest });

        // The creature returns to its former middle place and not to the end. In the full team the
        // substitute stays and nobody is pushed out.
        Assert.Equal(team, TeamOf(TeamType.E_TYPE_PVE));
        Assert.Equal(refilled, TeamOf(TeamType.E_TYPE_CHAMPION));

        void SetTeam(TeamType type, long[] ids) =>
            Edit(_tamsin, player => player.Get<Formations>().Set(type, [.. ids]));

        long[] TeamOf(TeamType type)
        {
            long[] ids = [];
            Edit(_tamsin, player => ids = [.. player.Get<Formations>().Members(type).Select(card => card.id)]);
            return ids;
        }
    }

    [Fact]
    public void A_patch_is_caught_whole_or_not_at_all()
    {
        CatchGrassCardCS patch = new() { grassId = 110810002 };
        // Odo, with the early save, is turned away for want of a pass before the place or the
        // price matters.
        Assert.Contains("Patron", _host.Join(PreparedSave.FirstRoute, "Odo").Refused(E_CATCHGRASSCARD_2020, patch));
        Assert.Contains("no such grass", _tamsin.Refused(E_CATCHGRASSCARD_2020, new CatchGrassCardCS { grassId = 1 }));
        Edit(_tamsin, player =>
        {
            player
                .Get<Whereabouts>()
                .MoveTo(
                    _host
                        .Server.Dispatcher.Tables.Scene.m_GrassInfoList.First(row => row.m_grassId == patch.grassId)
                        .m_belongCheckPoint
                );
            player.Get<Whereabouts>().SendScene();
            // Grants creatures until two storage places are left, too few for this patch. The loop
            // ends because each grant raises the stored count.
            while (player.Get<Formations>().StoredCount < player.Get<Capacities>().Of(UpperLimitType.Computer) - 2)
                player.Get<Roster>().Grant(Tuftle, 1);
        });
        Assert.Contains("just come out", _tamsin.Refused(E_CATCHGRASSCARD_2020, patch));
        // The same request gets further on the second try: the refusal before it was about the
        // patch having just come out, this one is about room.
        Assert.Contains("no room", _tamsin.Refused(E_CATCHGRASSCARD_2020, patch));
        Edit(_tamsin, player =>
            player.Get<Inventory>().Charge(ItemId.E_GOLD, player.Get<Inventory>().Count(ItemId.E_GOLD) - 100)
        );
        // Storage is as full as before, yet the complaint is now about gold, so the price comes
        // ahead of the room. The 100 left must still be there afterwards, which shows that a
        // refused catch costs nothing.
        Assert.Contains("Not enough Gold", _tamsin.Refused(E_CATCHGRASSCARD_2020, patch));
        Edit(_tamsin, player => Assert.Equal(100, player.Get<Inventory>().Count(ItemId.E_GOLD)));
    }

    private void Edit(TestClient client, Action<Player> change) => _host.Server.Edit(client.PlayerId, change);

    private string Refusal(long father, long mother) =>
        _tamsin.Refused(E_HATCH_INCUBATE_252091, new StartIncubateCS { maleId = father, femaleId = mother });

    /// <summary>
    /// Reads the nest's id from the list the server sends back, taking the first entry, so it
    /// expects Tamsin to have no earlier nest ahead of the new one.
    /// </summary>
    private long Publish()
    {
        _tamsin.Send(E_PET_HATCH_CREATE_1471, new CreateHatchCS { cardId = Give(_tamsin, Tuftle, 1) });
        return _tamsin.Received<GetMyHatchInfoSC>(E_PET_HATCH_GET_HATCHINFO_1483).myHatchCards[0].hatchId;
    }

    /// <summary>
    /// Acts as Tamsin, the host. The applicant is an index into the current list of entries,
    /// counted from 0, which is looked up anew because the server wants the entry's id.
    /// </summary>
    private void Answer(long nest, int applicant, bool isAccept)
    {
        long applyId = _tamsin.Ask<GetHatchApplyListSC>(E_PET_HATCH_APPLICATION_LIST_1473).applyList[applicant].applyId;
        _tamsin.Send(
            E_PET_HATCH_ACCEPT_APPLICATION_1474,
            new AcceptApplyHatchCS
            {
                hatchId = nest,
                applyId = applyId,
                isAccept = isAccept,
            }
        );
    }

    /// <summary>
    /// Grants a creature of level 20 and overwrites what was rolled, so that tests can foresee the
    /// outcome. The talent value serves twice, as the personality id and as the value of all
    /// talents. The id is carried out through a captured variable because Edit takes an action
    /// without a result.
    /// </summary>
    private long Give(TestClient client, int species, int sex, int talent = 20)
    {
        long id = 0;
        Edit(client, player =>
        {
            var card = player.Get<Roster>().Grant(species, level: 20);
            (id, card.gender, card.personalityId) = (card.id, sex, talent);
            card.individualAbility.ForEach(entry => entry.value = talent);
        });
        return id;
    }
}
