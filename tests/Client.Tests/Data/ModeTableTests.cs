/*
 * Checks the league, gym, daily boss and map readers against small tables built inside the tests.
 * The league, gym and map tests put a file in place with Download before the reader is created,
 * since the reader takes its rows from that file. The daily boss test needs no file and questions
 * the table object directly. The damaged-file test supplies raw bytes instead of a table and
 * expects empty answers and a warning, not an exception.
 */
using static Fernreach.Client.Creatures.Teams.Formationtype;

namespace Fernreach.Client.Tests.Data;

public class ModeTableTests : DataTest
{
    [Fact]
    public void League_grades_are_found_by_number_whatever_their_order_and_the_file_is_read_once()
    {
        Download(
            TableFiles.FairBattle,
            new()
            {
                m_baseInfo =
                {
                    new() { m_timeInDay = "18:00-20:00" },
                    new() { m_timeInDay = "never" },
                },
                m_rankRewards =
                {
                    new() { m_rankSort = 2, m_needStar = 4 },
                    new() { m_rankSort = 1, m_needStar = 3 },
                },
            }
        );
        var league = JxFairBattleMgr.GetInstance(create: true);
        // The opening time comes from the first base row, so the "never" of the second must not
        // show up.
        Assert.Equal(("18:00-20:00", 2), (league.GetOpenTimeDesc(), league.GetMaxRankNum()));

        // An empty table now replaces the file. If the manager read it again, the stars and the
        // reward list checked below would be gone.
        Download(TableFiles.FairBattle, new());
        // Grade 2 is stored before grade 1, so a lookup by position would give 4 stars for grade 1
        // instead of 3. Grade 3 has no row and gives null.
        Assert.Equal([3, 4, null], Enumerable.Range(1, 3).Select(grade => league.GetRankInfo(grade)?.m_needStar));
        Assert.Equal([2, 1], league.GetFairBattleRankRewardList().Select(row => row.m_rankSort));
    }

    [Fact]
    public void Each_gym_has_its_own_rows_in_file_order_in_a_list_that_the_caller_may_change()
    {
        JxLocalRoadMuseumInfo table = new()
        {
            m_RoadMuseum =
            {
                new() { m_RoadMuseumId = 8 },
                new() { m_RoadMuseumId = 7, m_Element = { 5, 6 } },
            },
        };
        // The rows of the two gyms are mixed, and gym 7 gets rank 3 before rank 2, so that file
        // order can be told from sorted order.
        foreach (var (hall, rank) in new[] { (7, 3), (8, 1), (7, 2) })
        {
            table.m_RoadMuseumReward.Add(new() { m_RoadMuseumId = hall, m_RankNeed = rank });
            table.m_RoadMuseumSpecial.Add(new() { m_RoadMuseumId = hall, m_NpcRank = rank });
        }
        Download(TableFiles.Museums, table);
        var halls = JxPVPRoadMuseumDataMgr.GetInstance(create: true);

        // Clearing the returned list must not touch the manager's own rows: the next call still
        // finds ranks 3 and 2.
        halls.GetRoadMuseumReward(7).Clear();
        Assert.Equal([3, 2], halls.GetRoadMuseumReward(7).Select(row => row.m_RankNeed));
        Assert.Equal([3, 2], halls.GetRoadMuseumSpecialNpc(7).Select(row => row.m_NpcRank));
        // An unknown gym has no info, but its reward list is empty rather than null, so callers
        // can loop over it unchecked.
        Assert.Equal((null, 0), (halls.GetRoadMuseumInfoById(9), halls.GetRoadMuseumReward(9).Count));
        Assert.Equal(
            FORMATION_PVP_ROCK,
            JxPVPRoadMuseumDataMgr.GetFormationtype(halls.GetRoadMuseumInfoById(7)!.m_Element[0])
        );

        // Gym 8 comes first in the file and names no element, so it admits both pairs. Gym 7 wants
        // 5 or 6 and one match is enough: 2 and 6 get in, 2 and 9 do not.
        Assert.Equal([true, true], Admitted(2, 6));
        Assert.Equal([true, false], Admitted(2, 9));

        IEnumerable<bool> Admitted(int first, int second) =>
            halls
                .GetAllRoadMuseum()
                .Select(hall => hall.Admits(new() { m_elementType1 = first, m_elementType2 = second }));
    }

    [Fact]
    public void Damaged_league_and_gym_tables_are_reported_once_and_count_as_empty()
    {
        Download(TableFiles.FairBattle.Path, [1, 2, 3, 255, 255]);
        Download(TableFiles.Museums.Path, [1, 2, 3, 255, 255]);
        var (league, halls) = (
            JxFairBattleMgr.GetInstance(create: true),
            JxPVPRoadMuseumDataMgr.GetInstance(create: true)
        );

        Assert.Equal(("", null, 0), (league.GetOpenTimeDesc(), league.GetRankInfo(1), league.GetMaxRankNum()));
        Assert.Equal((0, 0), (halls.GetAllRoadMuseum().Count, halls.GetRoadMuseumSpecialNpc(1).Count));
        // Five lookups on two damaged files leave two warnings, so asking again does not report
        // again.
        Assert.Equal(2, Logged.Count(entry => entry.Level == LogLevel.Warning));
    }

    [Fact]
    public void A_daily_boss_has_a_team_and_a_drop_at_four_difficulties_and_the_last_price_holds()
    {
        JxLocalDailyBossAllInfo table = new()
        {
            m_LocalBossLevel =
            {
                new()
                {
                    m_bossId = 1,
                    m_level_1 = 11,
                    m_level_4 = 14,
                },
            },
            m_LocalDailyBossReward =
            {
                new()
                {
                    m_bossId = 1,
                    m_bossQuality = 1,
                    m_level_2 = 12,
                },
                new()
                {
                    m_bossId = 1,
                    m_bossQuality = 2,
                    m_level_2 = 22,
                },
            },
            m_LocalRefreshCost =
            {
                new() { m_refreshTimes = 2, m_costGem = 10 },
                new() { m_refreshTimes = 3, m_costGem = 30 },
            },
        };
        // Difficulties run from 1 to 4 and pick the column of that number. 0 and 5 lie outside and
        // give -1.
        Assert.Equal([-1, 11, 14, -1], new[] { 0, 1, 4, 5 }.Select(difficulty => table.TeamId(1, difficulty)));
        // Boss 2 has no row, hence -1. Boss 1 has two drop rows, and the 22 shows that the boss id
        // alone does not choose between them.
        Assert.Equal((-1, 22, -1), (table.TeamId(2, 1), table.DropId(1, 2, 2), table.DropId(1, 3, 2)));
        // The ninth refresh has no row of its own and costs 30, the price of the last row.
        Assert.Equal((10, 30), (table.RefreshPrice(2), table.RefreshPrice(9)));
    }

    [Fact]
    public void A_map_picture_is_built_from_its_rows_and_stays_empty_without_its_file()
    {
        Download(
            new TableFile<JxLocalMapSceneInfo>("/AssetBundles/Maps/Isle/Isle.pb"),
            new()
            {
                m_spriteList =
                {
                    new()
                    {
                        m_goName = "Pier",
                        m_type = "Tiled",
                        m_anchor = "TopLeft",
                        m_position = "1;;2,3",
                        m_size = "40,20",
                    },
                    new()
                    {
                        m_goName = "Buoy",
                        m_anchor = "topleft",
                        m_position = "1,2",
                    },
                },
            }
        );
        // The first position splits at semicolons and commas and drops the empty part, giving 1,
        // 2, 3. The second has two numbers where three are needed and falls back to zero. Its
        // "topleft" differs in case from "TopLeft" and becomes Center, and its missing type
        // becomes Simple.
        Assert.Equal(
            [(GraphicMode.Tiled, Pivot.TopLeft, new(1, 2, 3)), (GraphicMode.Simple, Pivot.Center, Vector3.Zero)],
            Build("Isle").Select(sprite => (sprite.Mode, sprite.Pivot, sprite.Object.LocalPosition))
        );
        Assert.Empty(Build("Nowhere"));

        static IEnumerable<Sprite> Build(string name)
        {
            // The map name is static and is set before the component is added. The sprites are
            // collected after a short run of the game loop, which gives the component time to
            // build them.
            JxMapManager.SetMapName(name);
            var picture = new SceneObject(name).Add<JxMapManager>();
            GameLoop.StepFor(0.1f);
            return picture.Object.GetAllInChildren<Sprite>();
        }
    }
}
