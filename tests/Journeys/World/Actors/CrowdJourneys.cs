/*
 * Hands the scene manager lists of players, enemies and statues, directly or by broadcast, and
 * checks which figures stand there afterwards. Each test starts a game of its own and goes back
 * and forth between delivering a list and reading the scene. Record, Report and Foe build the
 * entries around the hero's current position, so they are called inside the game's callbacks.
 */
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.Actors;

/// <summary>Parties, enemies and statues, fed to the scene as the server's messages would be.</summary>
public sealed class CrowdJourneys
{
    private const int Captain = 901,
        Member = 902,
        Rival = 903;

    private static JxSceneMgr Here => JxSceneMgr.Instance!;

    private static Vector3 Spot => JxMainPlayerController.SharedInstance!.Object.Position;

    private static int Figures => Scene.FindAll<JxOtherPlayerController>().Count();

    [Fact]
    public void A_member_follows_the_captain_as_one_figure_and_leaves_with_them()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // The real poll would report that nobody is here.
        game.Run(() =>
            {
                JxAppManager.m_staHadLogined = false;
            })
            .Pass(0.5f);
        game.Run(() =>
        {
            // All three are first reported as present and only then described. The captain's
            // record names the member as a mate, which is what makes the member follow.
            Report(Captain, Member, Rival);
            Here.UpdatePlayerShowInfo([Record(Captain, mate: Member), Record(Member), Record(Rival)]);
            // Only the captain is moved, 8 ahead. The member starts at 1 ahead, so passing 4 can
            // only come from following.
            Here.GetControllerById(Captain)!.UpdatePosition(new() { x = Spot.X, z = Spot.Z + 8 });
        });
        game.WaitFor(() => Here.GetTeamMeberById(Member)!.Object.Position.Z > Spot.Z + 4);

        // The member changes parties without leaving the first one. Three figures must remain,
        // since a fourth would be a second copy of the member.
        game.Run(() => Here.TeamStateChange(new() { id = Rival, players = { Record(Member) } })).Step();
        Assert.Equal(
            (3, Rival),
            game.Read(() => (Figures, Here.GetTeamMeberById(Member)!.GetCurCaptain!.GetPlayerId()))
        );

        // Here the member's number is in playerId and not in players, which takes it out of the
        // party. The rival, left alone, is no longer a captain either.
        game.Run(() => Here.TeamStateChange(new() { id = Rival, playerId = { Member } }));
        Assert.False(
            game.Read(() => Here.GetControllerById(Member)!.IsTeamMember() || Here.GetControllerById(Rival)!.Captain)
        );

        // A party that was formed here, of which its captain's record does not know.
        game.Run(() => Here.TeamStateChange(new() { id = Rival, players = { Record(Member) } }));
        Assert.Equal(1, game.Run(() => Report(Captain)).Step().Read(() => Figures));
        Assert.Equal(0, game.Run(() => Report()).Step().Read(() => Figures));

        // A report is the full list of who is near: whoever is not in it disappears, along with
        // the member they lead, and an empty one clears the scene.
        static void Report(params int[] ids) =>
            Here.UpdateOtherPlayerInfo([
                .. ids.Select(id => new PlayerPosInfo
                {
                    id = id,
                    x = Spot.X,
                    z = Spot.Z + 1,
                }),
            ]);
    }

    [Fact]
    public void Enemies_appear_once_and_go_when_told_or_when_the_war_ends()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot().ExpectFault("no enemy 0");
        game.Run(() =>
        {
            List<Enemy> field = [Foe(1), Foe(2), Foe(3, state: 1)];
            Messenger.Broadcast<List<Enemy>?, bool, bool>(JxMacro.E_UPDATE_ENEMY_LIST, field, true, false);
            // The same list comes a second time, by another way, and must not double anyone.
            Here.AddEnemy(field);
            JxUIDataMgr.Instance.m_gulidWarPetData = new()
            {
                isOpen = 1,
                info =
                {
                    new() { checkPointId = Town, enemy = { Foe(4), Foe(5) } },
                },
            };
            Here.InitGulidWarEnemy();
        });
        // Enemy 3 is left out for its state of 1. Of the two war enemies, 4 and 5, only the first
        // is shown.
        Assert.Equal([1, 2, 4], Shown());

        game.Run(() =>
        {
            // With isAdd false, the listed enemies are removed. Enemy 1 goes, and 9, which was
            // never there, does no harm. The broadcast of 0 then takes away war enemy 4, leaving
            // 2.
            Here.UpdateEnemyList([Foe(1), Foe(9)], isAdd: false, isRemoveAll: false);
            Messenger.Broadcast(JxMacro.E_GULID_WAR_OPEN, 0);
        });
        Assert.Equal([2], Shown());
        // With both flags set, the list replaces what is there: 2 goes and 6 comes.
        game.Run(() => Here.UpdateEnemyList([Foe(6)], isAdd: true, isRemoveAll: true));
        Assert.Equal([6], Shown());

        // Numbers are sorted but not made distinct, so an enemy that stood there twice would show
        // up as a repeated number.
        int[] Shown() =>
            game.Pass(0.5f)
                .Read(() => Scene.FindAll<JxEnemyController>().Select(enemy => enemy.GetEnemyId()).Order().ToArray());

        static Enemy Foe(int id, int state = 0) =>
            new()
            {
                id = id,
                state = state,
                petId = WorldIds.SurfingCreature,
                x = Spot.X + id,
                z = Spot.Z + 3,
            };
    }

    [Fact]
    public void A_second_list_of_statues_reuses_the_first()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        foreach (int id in new[] { Captain, Rival })
            game.Run(() =>
                    Here.CreateStatue([
                        new()
                        {
                            playerSceneInfo = Record(id),
                            x = Spot.X,
                            z = Spot.Z + 3,
                        },
                    ])
                )
                .Pass(0.5f);
        // Single fails on two statues as well as on none, so the second list must have taken over
        // the statue of the first.
        Assert.Equal(Rival, game.Read(() => Scene.FindAll<JxStatueController>().Single().GetPlayerId()));
    }

    /// <summary>
    /// A mate of 0 means none. Any other number adds that player's own record, which is built
    /// without a mate and so ends the recursion.
    /// </summary>
    private static PlayerSceneInfo Record(int id, int mate = 0)
    {
        PlayerSceneInfo record = new()
        {
            id = id,
            name = $"Guest {id}",
            modelName = JxSceneDataMgr.SharedInstance.PlayerInfoList[0].modelName,
            x = Spot.X,
            z = Spot.Z + 1,
        };
        if (mate != 0)
            record.teammates.Add(Record(mate));
        return record;
    }
}
