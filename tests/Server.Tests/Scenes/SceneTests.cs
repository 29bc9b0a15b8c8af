/*
 * Follows players through the maps: entering and moving, barriers and items, what neighbours see
 * of each other, the clock and weather, and branch maps that must be bought. A test joins players
 * with Join, acts through client requests, and then reads the outcome from the frames that came
 * with a reply, often that of Poll or of a full read. What a request cannot arrange is set up by
 * Server.Edit on a player or by changing rows in Tables before the request that depends on them.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Scenes;

public sealed class SceneTests : IDisposable
{
    private const int Town = WorldIds.FirstArea,
        Route = 110700001;

    private readonly TestServer _host = new();

    /// <summary>
    /// Taken from the dispatcher at each use. Tests change its rows in place, which affects all
    /// players of that test's server.
    /// </summary>
    private GameTables Tables => _host.Server.Dispatcher.Tables;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_player_resumes_where_they_last_stood_and_a_late_step_from_the_old_map_is_ignored()
    {
        var client = Join();
        // The filter drops other frames but keeps their order, so this also demands that the
        // answer to entering comes before the scene.
        Assert.Equal(
            [E_EnterSceneCS_2005, E_GetSceneCS_2001],
            Enter(client, Route).Select(frame => frame.Id).Where(id => id is E_EnterSceneCS_2005 or E_GetSceneCS_2001)
        );
        client.Send(
            E_MoveCS_2003,
            new MoveCS
            {
                checkPointId = Route,
                x = 12,
                z = 14,
                dir = 90,
            }
        );
        // This step still names Town although the player now stands on Route. It must change
        // neither the map nor the position.
        client.Send(
            E_MoveCS_2003,
            new MoveCS
            {
                checkPointId = Town,
                x = 1,
                z = 1,
            }
        );
        // A coordinate that is not a number must be dropped as well, or x would no longer be 12
        // below.
        client.Send(E_MoveCS_2003, new MoveCS { checkPointId = Route, x = float.NaN });

        client.Send(E_READ_PLAYER_ALL_DATA_1005);
        var scene = client.Received<SceneSC>(E_GetSceneCS_2001);
        var own = Assert.Single(scene.playerSceneInfo);
        Assert.Equal((Route, 12f, 14f, 90f), (scene.sceneId, own.x, own.z, own.dir));
        // The visited areas are joined by an underscore in the order of the visits, Town first.
        Assert.Equal($"{Town}_{Route}", scene.recordSceneIds);
    }

    [Fact]
    public void Unknown_locked_and_unbought_places_are_refused()
    {
        var client = Join();
        client.Refused(E_EnterSceneCS_2005, new EnterSceneCS { sceneId = 42 });
        // Route itself can be entered, as other tests do, so it is the negative x that is refused.
        client.Refused(E_EnterSceneCS_2005, new EnterSceneCS { sceneId = Route, x = -5 });
        // Adds a condition that the player has not met and ties Route to it. The text is checked
        // because a bare refusal could have another cause.
        Tables.Scene.m_UnLockConditionList.Add(new() { m_id = 999, m_unLockCost = 7 });
        Tables.Area(Route)!.m_unlockCondition = 999;
        Assert.Contains("not open", client.Refused(E_EnterSceneCS_2005, new EnterSceneCS { sceneId = Route }));
    }

    [Fact]
    public void A_guarded_item_is_taken_once_and_only_behind_its_opened_barrier()
    {
        var client = Join();
        // First throws if the tables hold no such barrier, so the test depends on the game data
        // having one with a reward and no m_UnLockId.
        var barrier = Tables.Scene.m_BarrierList.First(row => row.m_RewardId != 0 && row.m_UnLockId == 0);
        var (take, open) = (
            new PickupItemCS { id = barrier.m_RewardId },
            new UnlockBarrierCS { barrierId = barrier.m_id }
        );
        // Puts the player in whichever of the two areas is not the barrier's, so that opening it
        // from elsewhere is refused.
        _host.Server.Edit(client.PlayerId, player =>
            player.Get<Whereabouts>().MoveTo(barrier.m_areaId == Town ? Route : Town)
        );
        client.Refused(E_UnlockBarrierCS_2016, open);

        _host.Server.Edit(client.PlayerId, player => player.Get<Whereabouts>().MoveTo(barrier.m_areaId));
        // Standing in the right area is not enough: the item is refused until the barrier is open,
        // given once, and refused again.
        client.Refused(E_PickupItemCS_2009, take);
        client.Ask<UnlockBarrierSC>(E_UnlockBarrierCS_2016, open);
        Assert.NotNull(client.Ask<PickupItemSC>(E_PickupItemCS_2009, take).itemMsg);
        client.Refused(E_PickupItemCS_2009, take);

        client.Send(E_READ_PLAYER_ALL_DATA_1005);
        var scene = client.Received<SceneSC>(E_GetSceneCS_2001);
        // A full read must list the opened barrier and leave out the item that was taken.
        Assert.Equal([barrier.m_id], scene.areaBarrier);
        Assert.DoesNotContain(scene.pickupItem, item => item.id == take.id);
    }

    [Fact]
    public void Players_see_only_those_in_their_area_and_hear_of_their_changes()
    {
        var (one, other) = (Join(), Join("Rowan"));
        Assert.Equal(other.PlayerId, Assert.Single(Poll(one)).id);
        // Nobody here has the id 4242. The reply leaves it out instead of failing, so exactly one
        // player comes back.
        var request = new GetScenePlayerInfoCS { playerId = { other.PlayerId, 4242 } };
        var seen = Assert.Single(one.Ask<ScenePlayerInfoSC>(E_GetScenePlayerInfoCS_2002, request).playerSceneInfo);
        Assert.Equal("Rowan", seen.name);
        Assert.NotEqual(0, seen.followingPetId);

        // These two refusals must leave nothing behind, as the values that the neighbour hears of
        // below are those of the accepted requests.
        other.Refused(E_ChangeSurfPet_1445, new ChangeSurfPetCS { petId = 170100001 });
        other.Refused(E_PET_FOLLOW_2008, new ChangeFollowingPetCS { cardId = 5 });
        other.Send(E_ChangeSurfPet_1445, new ChangeSurfPetCS { petId = WorldIds.SurfingCreature });
        // A cardId left at zero sends the follower away, which the neighbour sees as
        // followingPetId 0.
        other.Send(E_PET_FOLLOW_2008, new ChangeFollowingPetCS());
        other.Send(E_CONFIRM_RENAME_MSG_6002, new ResetNameCS { resetName = "Alder" });
        // The other player's changes ride on this poll, so they can only be read with Received
        // after it.
        Poll(one);
        Assert.Equal("Alder", one.Received<ResetNameSC>(E_CONFIRM_RENAME_MSG_6002).resetName);
        Assert.Equal(WorldIds.SurfingCreature, one.Received<ChangeSurfPetSC>(E_ChangeSurfPet_1445).petId);
        Assert.Equal(0, one.Received<ChangeFollowingPetSC>(E_PET_FOLLOW_2008).followingPetId);

        Enter(other, Route);
        // Leaving the area takes the player off the neighbour's list at the next poll.
        Assert.Empty(Poll(one));
    }

    [Fact]
    public void A_worn_title_is_seen_by_those_around_and_by_whoever_comes_later()
    {
        const int Citizen = 5;
        var (one, other) = (Join(), Join("Rowan"));
        _host.Server.Edit(other.PlayerId, player => player.Get<Profile>().State.Level = 10);
        other.Send(E_CHARACTER_TITLE_CHOOSETITLE, new ChooseTitleIdCS { titleId = Citizen });
        Poll(one);
        Assert.Equal(Citizen, TitleSeenBy(one));

        // This player joins after the title was chosen and so has to learn of it by asking about
        // its wearer, not from news of a change.
        var late = Join("Alder");
        late.Send(E_GetScenePlayerInfoCS_2002, new GetScenePlayerInfoCS { playerId = { other.PlayerId } });
        Assert.Equal(Citizen, TitleSeenBy(late));

        // A titleId of zero takes the title off. Neighbours must be sent an entry with zero, since
        // Single would throw if it were just left out.
        other.Send(E_CHARACTER_TITLE_CHOOSETITLE, new ChooseTitleIdCS());
        Poll(late);
        Assert.Equal(0, TitleSeenBy(late));

        int TitleSeenBy(TestClient client) =>
            client
                .Received<RankingTitleListSC>(E_RANKING_TITLE_LIST_2203)
                .titles.Single(title => title.playerId == other.PlayerId)
                .titleId;
    }

    [Fact]
    public void A_follower_stays_behind_when_it_leaves_the_team()
    {
        const int Tuftle = 170100010;
        var client = Join();
        long newcomer = 0;
        // Grant's id names this one creature, while Tuftle names its kind. The requests below need
        // the former, so it is carried out of the lambda.
        _host.Server.Edit(client.PlayerId, player => newcomer = player.Get<Roster>().Grant(Tuftle, 3).id);
        client.Ask<ChangeFollowingPetSC>(E_PET_FOLLOW_2008, new ChangeFollowingPetCS { cardId = newcomer });

        client.Send(E_DOWN_FORMATION_1503, new EasyShuttleOfExitFormationCS { petId = newcomer });

        Assert.Equal(0, client.Received<ChangeFollowingPetSC>(E_PET_FOLLOW_2008).followingPetId);
        // Single also demands that the reply lists one card only, the one that stopped following.
        Assert.False(Assert.Single(client.Received<GetCardsSC>(E_GET_CHARACTER_LIST_1401).cards).following);
    }

    [Fact]
    public void The_hour_and_a_new_spell_of_weather_ride_on_the_poll()
    {
        var client = Join();
        _host.Now += TimeSpan.FromMinutes(2);
        Poll(client);
        Assert.Equal(9, client.Received<GetGameTimeSC>(E_GAME_TIME_2081).hour);
        // Two minutes on there is no new weather, nine minutes on there is, so a spell has to end
        // between the two. The poll then brings one entry for each row of m_RBAreaInfoList.
        Assert.DoesNotContain(client.Frames, frame => frame.Id == E_GAME_WEATHER_2091);

        _host.Now += TimeSpan.FromMinutes(7);
        Poll(client);
        Assert.Equal(
            Tables.Scene.m_RBAreaInfoList.Count,
            client.Received<GetWeatherSC>(E_GAME_WEATHER_2091).weathers.Count
        );
    }

    [Fact]
    public void A_branch_map_admits_its_buyer_for_the_day()
    {
        var client = Join();
        // These rows turn Route into a branch map: it is open to all in other tests and has to be
        // bought here. Two groups are needed so that the later change from one to the next can be
        // seen.
        Tables.Scene.m_AppearPetList.AddRange(
            new()
            {
                m_id = 1,
                m_areaId = Route,
                m_groupingId = 1,
            },
            new()
            {
                m_id = 2,
                m_areaId = Route,
                m_groupingId = 2,
            }
        );
        client.Refused(E_EnterSceneCS_2005, new EnterSceneCS { sceneId = Route });
        var order = client.Ask<CreateOrderSC>(E_CHARGING_GET_ORDER_ID_1801, new CreateOrderCS { goodsId = Route });
        // Settles the order on the server with the id and ext that the client was given, in place
        // of a payment.
        _host.Server.Edit(client.PlayerId, player => player.Get<Orders>().Settle(order.orderId, order.ext));
        Enter(client, Route);
        var today = client.Received<FeederLineMapsSC>(E_BRANCH_MAP_2031).maps.Single(map => map.map == Route);
        // The time left is in seconds: 12 * 3600 = 43,200, which runs out exactly when the clock
        // is moved twelve hours on.
        Assert.Equal((true, 12 * 3600), (today.opening, today.remainingTime));

        _host.Now += TimeSpan.FromHours(12);
        client.Send(E_READ_PLAYER_ALL_DATA_1005);
        // Once the pass has run out the player is back in Town, and the map has moved on to the
        // group announced the day before.
        Assert.Equal(Town, client.Received<SceneSC>(E_GetSceneCS_2001).sceneId);
        Assert.Equal(
            today.nextGroupingId,
            client.Ask<FeederLineMapsSC>(E_BRANCH_MAP_2031).maps.Single(map => map.map == Route).groupingId
        );
    }

    /// <summary>Clients leave when the time that they last heard of is up.</summary>
    [Fact]
    public void Whoever_has_bought_a_branch_map_may_stay_there_over_midnight_once_the_story_leads_there()
    {
        var client = Join();
        Tables.Scene.m_AppearPetList.Add(new() { m_areaId = Route, m_groupingId = 1 });
        _host.Server.Edit(client.PlayerId, player => player.Get<BranchMaps>().GrantPass(Route));
        // A pass alone lasts to the end of the day, twelve hours away.
        Assert.Equal(12 * 3600, TimeLeft());

        // Finishing the main task takes the story on to Route. The time reported must then reach
        // past midnight, or the client would leave on its own.
        _host.Server.Edit(client.PlayerId, player => player.Get<TaskLog>().Finish(player.Get<TaskLog>().MainTask!));
        Assert.True(TimeLeft() > 12 * 3600);

        int TimeLeft()
        {
            Poll(client);
            return client
                .Received<FeederLineMapsSC>(E_BRANCH_MAP_2031)
                .maps.Single(map => map.map == Route)
                .remainingTime;
        }
    }

    private static List<ReplyFrame> Enter(TestClient client, int area) =>
        client.Send(
            E_EnterSceneCS_2005,
            new EnterSceneCS
            {
                sceneId = area,
                x = 10,
                z = 10,
            }
        );

    /// <summary>
    /// Besides the positions it returns, a poll brings pending news, which stays with the client
    /// for Received to read.
    /// </summary>
    private static List<PlayerPosInfo> Poll(TestClient client) =>
        client.Ask<ScenePosInfoSC>(E_GetScenePosInfoCS_2004).playerPosInfo;

    private TestClient Join(string name = "Tamsin")
    {
        var client = _host.Join(PreparedSave.FirstRoute, name);
        client.Send(E_READ_PLAYER_ALL_DATA_1005);
        return client;
    }
}
