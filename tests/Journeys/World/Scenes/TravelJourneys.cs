/*
 * Covers the decisions made when a player asks to go somewhere: refusal, a detour to an open
 * neighbour, an offer to buy, or the journey itself. The tests alter the client's unlock rows,
 * purchase data or task in the running game, then call the travel methods or click markers. Some
 * read the boolean answer directly, others wait for the notice or window that follows. The last
 * tests look at what accompanies travel, namely the area banner, scenery around the walker and
 * rain after a new login.
 */
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.Scenes;

public sealed class TravelJourneys
{
    private const int Saltmere = 110600003;

    private static JxSceneDataMgr Store => JxSceneDataMgr.SharedInstance;

    [Fact]
    public void A_journey_to_a_locked_area_leads_to_an_open_neighbour_or_nowhere()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // Raising the level condition to 100 closes the areas that had one. Rows at zero or below
        // stay as they are, so areas without a level condition remain open and can serve as a
        // detour.
        game.Run(() =>
            Store.m_UnLockCondition.FindAll(row => row.m_lvCondition > 0).ForEach(row => row.m_lvCondition = 100)
        );
        Assert.False(game.Read(() => JxSceneDataMgr.TransmitToTargetScene(Saltmere)));
        game.WaitFor(game.Wording("MAP_NOT_OPEN"));

        Assert.Equal(
            FirstRoute,
            game.Read(() =>
            {
                // Takes a portal of the first route whose area GetLockPoint answers false for. The
                // journey asked for is to that area, yet the stored target must be the route
                // itself, the open place next to it.
                var beyond = JxSceneDataMgr
                    .GetAreaPortalList(FirstRoute)!
                    .Find(portal => !JxSceneDataMgr.GetLockPoint(portal.m_areaId));
                JxSceneDataMgr.TransmitToTargetScene(beyond!.m_areaId);
                return Store.targetAreaInfo!.m_id;
            })
        );
        // Cancelling the offered detour has to leave the player in the town, even after two more
        // seconds.
        Assert.Equal(Town, game.Click("Cancel").Pass(2).Read(() => JxSceneDataMgr.currentSceneId));
    }

    [Fact]
    public void A_search_that_was_refused_does_not_begin_again_where_the_player_goes_instead()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() =>
            Store.m_UnLockCondition.FindAll(row => row.m_lvCondition > 0).ForEach(row => row.m_lvCondition = 100)
        );
        // The id is read from the packaged tables in the test itself. First throws if no NPC lives
        // in that area, so the test cannot go on with a meaningless id.
        int somebody = GameTables
            .Load(Installation.PackagedFolder)
            .Scene.m_NpcList.First(npc => npc.m_areaId == Saltmere)
            .m_id;
        Assert.False(game.Read(() => JxMainPlayerController.SharedInstance!.SeekNpc(somebody)));
        // The notice must be gone before the journey, or the final check could not tell the old
        // one from a search that started again on arrival.
        game.WaitFor(game.Wording("MAP_NOT_OPEN")).WaitForGone(game.Wording("MAP_NOT_OPEN"));
        game.TravelTo(FirstRoute).Pass(1);
        Assert.False(game.Sees(game.Wording("MAP_NOT_OPEN")));
    }

    [Fact]
    public void Without_todays_pass_every_way_to_the_dunes_leads_to_where_it_is_sold()
    {
        const int Strand = 110700003,
            Dunes = 110700006;
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Whereabouts>().MoveTo(Strand));
        // The first way is on foot: the hero is placed 5 units from the portal to the dunes and
        // then guided into it. The second, further down, starts in the town and seeks a grass area
        // where a creature of the dunes appears.
        game.OnFoot()
            .PlaceAt(
                game.Read(() => JxSceneMgr.FindPortal(JxSceneMgr.Instance!.GetTransmitName(Dunes))!.Position)
                    + new Vector3(0, 0, -5)
            )
            .Run(() => JxSceneDataMgr.SeekTransmitPos(Dunes));
        game.WaitFor("BranchMap_UI_Root").Press(Key.Escape).WaitForGone("BranchMap_UI_Root").OnFoot();
        game.TravelTo(Town).OnFoot();
        game.Run(() =>
            JxMainPlayerController.SharedInstance!.PathFindingToGrassArea(
                Store.GetAppearPetListByAreaId(Dunes)[0].m_grassId[0]
            )
        );
        game.WaitFor("BranchMap_UI_Root").Click("NextTab").WaitFor("Not open yet");
        // What can be bought instead does not come under the pointer when the creatures change.
        game.Skip(TimeSpan.FromDays(1)).FetchPushes().Pass(2);
        Assert.True(game.Sees("Not open yet"));
    }

    [Fact]
    public void Without_the_right_to_travel_only_a_portal_of_this_map_leads_on()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() =>
        {
            // With no unlock rows left, a refusal can only come from the missing right to travel.
            // The card grants nothing but AutoFind, and the main task is set to exactly
            // CanTransmitTaskId. The route is still reached because the town has a portal to it.
            Store.m_UnLockCondition.Clear();
            JxMonthCardDataMgr.Instance.ClearData();
            JxMonthCardDataMgr.Instance.SetFunctionOpenList([(int)Tables.Economy.MonthCardFunction.AutoFind]);
            var tasks = JxTaskController.GetInstance();
            tasks.GetMainTask()!.taskId = tasks.CanTransmitTaskId;
        });
        Assert.False(game.Read(() => JxSceneDataMgr.TransmitToTargetScene(Saltmere)));
        Assert.True(game.Read(() => JxSceneDataMgr.TransmitToTargetScene(FirstRoute)));
        game.InArea(FirstRoute);
    }

    [Fact]
    public void A_map_that_must_be_bought_is_offered_even_after_another_purchase()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        Assert.False(
            game.Read(() =>
            {
                // The price is set to 77 so that it can be recognised afterwards: m_lockMapId must
                // hold that cost, and m_isComingToMapId the area asked for. Passing
                // isBuyMapSuccess does not let the player through.
                Store.GetUnLockCondition(Store.GetAreaInfo(Saltmere)!.m_unlockCondition)!.m_unLockCost = 77;
                return JxSceneDataMgr.TransmitToTargetScene(Saltmere, isBuyMapSuccess: true);
            })
        );
        game.WaitFor(game.Wording("MAPLOCK_TIPS1"));
        Assert.Equal((77, Saltmere), game.Read(() => (JxSceneDataMgr.m_lockMapId, JxSceneDataMgr.m_isComingToMapId)));
    }

    [Fact]
    public void A_banner_names_each_area_that_the_player_travels_to()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot().Pass(2);
        // No banner may be showing before the journey, otherwise the wait after it could be met by
        // an earlier one. The banner must then both appear and disappear.
        Assert.False(game.Read(BannerShows));
        game.TravelTo(FirstRoute).WaitFor(BannerShows).WaitFor(() => !BannerShows());

        static bool BannerShows() => JxCheckPointTips.SharedInstance!.IsDisPlay();
    }

    [Fact]
    public void Markers_refuse_a_locked_area_jump_within_the_map_and_travel_to_another()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var arrival = game.Read(() => JxUtils.ParseVector3(Store.GetAreaInfo(Town)!.m_checkPointTransferPos));
        game.Hold(Key.W, 1)
            .Run(() =>
            {
                var root = ResourceMgr.CreateUiPrefab("Map/MarkerRoot")!;
                foreach (var (index, id) in new[] { Saltmere, Town, FirstRoute }.Index())
                    JxTransmitPoint
                        .Create(JxTransmitInfo.Create(Store.GetAreaInfo(id)!, false), root, index)!
                        .Object.LocalPosition = Vector3.Right * 150 * index;
            });
        game.Click("TransmitPoint_00").WaitFor("The way to Saltmere opens at level 7.");

        // Walking forward moved the hero off the arrival point, and the locked marker did not
        // bring him back. Without this check the equality after the jump would prove nothing.
        Assert.NotEqual(arrival, game.PlayerPosition());
        game.Click("TransmitPoint_01").Click("Don't ask again").Click("Travel").Pass(2.5f);
        Assert.Equal(arrival, game.PlayerPosition());
        // This marker opens no dialog to click through, because the previous one was told not to
        // ask again.
        game.Click("TransmitPoint_02").InArea(FirstRoute);
    }

    [Fact]
    public void Scenery_comes_and_goes_with_the_walker_and_is_never_placed_twice()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() => SceneScan.Instance!.HandleTile(new SceneObject("Far") { Position = new(900, 0, 900) }));
        Assert.Equal(0, game.Pass(3).Read(() => SceneScan.Instance!.Object.ChildCount));

        // Turning back and forth makes tiles near the edge of reach come and go repeatedly, which
        // is when one could be placed a second time.
        game.Hold(Key.W, 1).Hold(Key.S, 1).Hold(Key.W, 1).Hold(Key.S, 1).Hold(Key.W, 1);
        // Children in the scene are compared with tiles flagged as created. A tile placed twice
        // would give, say, 12 children for 11 flags. The demand for more than zero keeps an empty
        // scene from passing.
        var (shown, placed) = game.Read(() =>
            (SceneScan.Instance!.Object.ChildCount, JxSceneMgr.Instance!.m_MtdList.Count(tile => tile.IscCreate))
        );
        Assert.True(shown > 0 && shown == placed, $"{shown} tiles for {placed} placements");
    }

    [Fact]
    public void It_still_rains_after_logging_out_and_in_again()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Edit(player => player.Get<Skies>().SetWeather(Town, Skies.Rain)).WaitFor(() => Rains());
        game.Run(AccountActions.LogOut).SignIn().OnFoot().WaitFor(() => Rains());

        // While no weather manager exists, as may happen around the login, the comparison with
        // null is false and the wait simply goes on.
        static bool Rains() => UIWeatherMgr.GetInstance()?.F_GetWeatherRoot().ChildCount == 1;
    }
}
