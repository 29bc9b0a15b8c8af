/*
 * Checks the quests that a legendary creature carries on its own card: what advances them, what
 * unlocks them and that a reward is paid once. Recruit grants a legend at level 32, Do changes the
 * player's state on the server or raises the events that the quests count, and Quest reads the
 * progress from the server's card. Following and claiming a reward are sent as client requests,
 * and Sent reads the card as the client was told of it.
 */
using static Fernreach.Protocol.ProtocolId;
using static Fernreach.Tables.Quests.LegendQuestState;

namespace Fernreach.Server.Tests.Creatures;

public sealed class LegendResearchTests : IDisposable
{
    private const int Umbrax = 170100150,
        Aurelume = 170100013,
        Dewdle = 170100036,
        Millbrook = 110600001,
        Saltmere = 110600003,
        Hearthfell = 110600004,
        Rimecrest = 110700004,
        BeatCharm = 102,
        BeatAlone = 103,
        ApexForm = 104,
        Sights = 101,
        Manners = 112;

    private readonly TestServer _host = new();
    private readonly TestClient _client;

    public LegendResearchTests() => _client = _host.Join(PreparedSave.WellStocked);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_legend_is_shown_the_world_in_order_while_it_follows()
    {
        var id = Recruit(Umbrax);
        Do(player => player.Get<Whereabouts>().MoveTo(Millbrook));
        Assert.Equal((int)InProgress, Quest(id, Sights).questStatu);
        Assert.Equal(0, Quest(id, Sights).process);

        // The place where it begins to follow is the first that it sees.
        TakeAlong(id);
        Assert.Equal(1, Quest(id, Sights).process);
        // The order is Millbrook, Saltmere, Hearthfell, Rimecrest. Rimecrest comes too early and
        // Millbrook a second time, so both leave the count at 1; only the later visit to Rimecrest
        // completes the quest.
        foreach (var (place, seen) in new[] { (Rimecrest, 1), (Millbrook, 1), (Saltmere, 2), (Hearthfell, 3) })
        {
            Do(player => player.Get<Whereabouts>().MoveTo(place));
            Assert.Equal(seen, Quest(id, Sights).process);
        }
        Do(player => player.Get<Whereabouts>().MoveTo(Rimecrest));
        Assert.Equal((int)RewardWaiting, Quest(id, Sights).questStatu);
    }

    [Fact]
    public void Battles_count_for_a_legend_that_is_still_standing()
    {
        var (id, other) = (Recruit(Umbrax), Recruit(Aurelume));
        // Of the three beaten only the two Dewdle count, not the Umbrax. Aurelume is not among
        // those still standing, so its own quest stays at 0.
        Win(id, Dewdle, Dewdle, Umbrax);
        Assert.Equal([2, 0], [Quest(id, BeatCharm).process, Quest(other, 113).process]);
        // Five more wins would bring 2 + 5 * 2 = 12, but progress stops at 10.
        for (int battle = 0; battle < 5; battle++)
            Win(id, Dewdle, Dewdle);
        Assert.Equal((10, (int)RewardWaiting), (Quest(id, BeatCharm).process, Quest(id, BeatCharm).questStatu));

        // It is neither old enough for the next quest nor alone on the team.
        Assert.Equal((int)Locked, Quest(id, BeatAlone).questStatu);
        // Level 32 was too low for BeatAlone and 40 is enough, while ApexForm is still locked at
        // 40.
        Do(player => player.Get<Roster>().Edit(id).level = 40);
        Assert.Equal((int)InProgress, Quest(id, BeatAlone).questStatu);
        WinAgainstTrainer(id);
        Assert.Equal(0, Quest(id, BeatAlone).process);
        // The same win counts only now that the legend is the whole team; the list of those left
        // standing is the same both times.
        Do(player => player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [id]));
        WinAgainstTrainer(id);
        Assert.Equal(1, Quest(id, BeatAlone).process);
        Assert.Equal((int)Locked, Quest(id, ApexForm).questStatu);
    }

    [Fact]
    public void A_reward_is_paid_once_even_after_a_restart_and_a_sale()
    {
        var id = Recruit(Aurelume);
        var request = new getLegendQuestRewardCS { cardId = id, legendQuestId = Manners };
        Assert.Contains("not finished", _client.Refused(E_CSRW_TASK_251133, request));
        // Sights serves as a quest of Umbrax in the other tests; asked for with Aurelume, it gets
        // a different refusal from that for an unfinished quest.
        Assert.Contains(
            "find out",
            _client.Refused(E_CSRW_TASK_251133, new getLegendQuestRewardCS { cardId = id, legendQuestId = Sights })
        );
        TakeAlong(id);
        Do(player =>
        {
            for (int caught = 0; caught < 5; caught++)
                player.Raise(new CreatureCaught(player.Get<Roster>().Grant(Dewdle, 5), new(), 0, 0));
        });
        Assert.NotEmpty(_client.Ask<getLegendQuestRewardSC>(E_CSRW_TASK_251133, request).reward);
        Assert.Equal((int)Done, Sent(id).legendQuest.Find(quest => quest.questId == Manners)!.questStatu);
        Assert.Contains("already", _client.Refused(E_CSRW_TASK_251133, request));
        _host.Restart();
        _client.LogIn("Tamsin", TestServer.Password);
        Assert.Contains("already", _client.Refused(E_CSRW_TASK_251133, request));

        var buyer = _host.Join(PreparedSave.WellStocked, "Bo");
        Card? sold = null;
        Do(player =>
        {
            // TakeAlong left the legend alone on the team, so another creature takes its place
            // before it is consumed.
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [player.Get<Roster>().All[0].id]);
            sold = player.Get<Roster>().Consume(id, CreatureUse.Auction);
        });
        // The card goes to the buyer with its id and its quests, so the same request must find the
        // reward already paid.
        _host.Server.Edit(buyer.PlayerId, player => player.Get<Roster>().Add(sold!));
        Assert.Contains("already", buyer.Refused(E_CSRW_TASK_251133, request));
    }

    /// <summary>
    /// Aurelume needs a win with 3 stars; 2 are not enough. For Umbrax both a win with 2 stars and
    /// a mega evolution are raised, and together they count once.
    /// </summary>
    [Theory]
    [InlineData(Aurelume, 114, 3, 1)]
    [InlineData(Aurelume, 114, 2, 0)]
    [InlineData(Umbrax, ApexForm, 2, 1)]
    public void Its_last_quest_asks_a_grown_legend_for_its_best(int species, int questId, int stars, int counted)
    {
        var id = Recruit(species);
        Do(player => player.Get<Roster>().Edit(id).level = 55);
        Do(player =>
        {
            var card = player.Get<Roster>().Owned(id);
            player.Raise(new BattleWon(new(), 0, [], [card], stars));
            if (species == Umbrax)
                player.Raise(new MegaEvolvedInBattle(card));
        });
        Assert.Equal(counted, Quest(id, questId).process);
    }

    private void TakeAlong(long id)
    {
        Do(player => player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [id]));
        _client.Send(E_PET_FOLLOW_2008, new ChangeFollowingPetCS { cardId = id });
    }

    private long Recruit(int species)
    {
        long id = 0;
        Do(player => id = player.Get<Roster>().Grant(species, 32).id);
        return id;
    }

    private void Do(Action<Player> act) => _host.Server.Edit(_client.PlayerId, act);

    private void Win(long id, params int[] beaten) =>
        Do(player =>
            player.Raise(
                new BattleWon(
                    null,
                    0,
                    [.. beaten.Select(species => new Enemy { petId = species })],
                    [player.Get<Roster>().Owned(id)],
                    3
                )
            )
        );

    private void WinAgainstTrainer(long id) =>
        Do(player => player.Raise(new BattleWon(new(), 0, [], [player.Get<Roster>().Owned(id)], 3)));

    /// <summary>
    /// The quest must be on the card: if it is missing, null comes back in spite of the ! and the
    /// caller fails on its first member access.
    /// </summary>
    private legendQuest Quest(long id, int questId)
    {
        legendQuest? quest = null;
        Do(player => quest = player.Get<Roster>().Owned(id).legendQuest.Find(quest => quest.questId == questId));
        return quest!;
    }

    private Card Sent(long id) =>
        _client.Received<GetCardsSC>(E_GET_CHARACTER_LIST_1401).cards.Find(card => card.id == id)!;
}
