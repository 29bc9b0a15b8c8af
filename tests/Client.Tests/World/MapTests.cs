/*
 * Checks the map side of the client: the distance to grass areas, routes around and across water,
 * the camera's follow and glide, and the overlay filled from an outline. The tests build small
 * maps in code, with positions and sizes as comma-separated text where the map data has them so.
 * They then query the result by path, position or ray.
 */
namespace Fernreach.Client.Tests.World;

public sealed class MapTests : EngineTest
{
    [Theory]
    [InlineData(7, 1, 5)]
    [InlineData(7, 0.9f, null)]
    [InlineData(0, 0, -2)]
    public void Grass_counts_as_near_by_the_gap_to_its_edge(float away, float reach, int? expected)
    {
        RbMapDataMgr.LocalMapInfo = new()
        {
            m_grassAreaInfoList =
            {
                new()
                {
                    m_id = 3,
                    m_localPosition = "0,9,0",
                    m_colliderSize = "4,1,4",
                },
            },
        };
        // Half the width of 4 is taken off the distance, so 7 becomes 5 and the centre gives -2. A
        // reach of 1 still takes in a gap of 5 and 0.9 does not, so the two are not in the same
        // unit. The area's height of 9 plays no part.
        Assert.Equal(expected, RbMapDataMgr.GetGrassAreaListByDist(new(away, 0, 0), reach).SingleOrDefault()?.distance);
    }

    [Theory]
    [InlineData(10, 18, false)] // round a pond
    [InlineData(40, 18, true)] // over a river
    [InlineData(10, 10, true)] // to a spot on the pond
    public void A_route_takes_to_the_water_only_when_it_must(float waterLength, float goalX, bool isStraight)
    {
        var map = new RbLocalMap { m_sceneWidth = 20, m_sceneHeight = 20 };
        map.m_WaterInfo.Add(new() { m_localPostion = "10,0,10", m_localScale = $"4,0.1,{waterLength}" });
        // The wall stands on the near edge of the water, at 10 - 4 / 2 = 8, across the direct
        // line. A length of 10 leaves land at both ends, while 40 is more than the map's 20.
        map.m_AirWallList.Add(
            new()
            {
                m_name = RbLocalMap.ShoreWall,
                m_localPostion = "8,0,10",
                m_colliderSize = $"0.1,3,{waterLength}",
            }
        );
        List<Vector3> corners = [];
        Assert.Equal(
            PathStatus.Complete,
            MapNavigation.Build(map)!.FindPath(new(2, 0, 10), new(goalX, 0, 10), corners)
        );
        // The start is not among the corners, so a single corner at the goal means a straight
        // line.
        Assert.Equal(isStraight, corners is [var only] && only.X == goalX);
    }

    [Fact]
    public void The_camera_keeps_its_offset_and_reports_the_end_of_a_glide_once()
    {
        var view = new SceneObject("Camera").Add<Camera>().Object.Add<CameraMgr>();
        var target = new SceneObject("Target") { Position = new(110, 0, 220) };
        var arrivals = 0;
        PixelCameraFollow.F_FollowEntity(view.Object, target, () => arrivals++);
        GameLoop.StepFor(4);
        Assert.Equal(1, arrivals);
        // The camera rests 10.8 above the target and 15.677 behind it along Z.
        Assert.True(Vector3.Distance(new(110, 10.8f, 204.323f), view.Object.Position) < 0.01f);

        view.SetLookTarget(target);
        PixelCameraMove.F_Move(view.Camera, Vector3.Zero, 1, () => arrivals++);
        GameLoop.StepFor(2);
        Assert.Equal((2, view.GetMoveTargetPos(Vector3.Zero)), (arrivals, view.Object.Position));
    }

    [Fact]
    public void An_area_overlay_fills_its_outline()
    {
        JxLoaclAreaInfo area = new() { m_AreaId = 7 };
        // The points run round the outline in order, and their y becomes Z in the world.
        foreach (var (x, y) in new[] { (0, 0), (-2, 2), (0, 4), (4, 4), (6, 2), (4, 0) })
            area.m_PointList.Add(new() { x = x, y = y });
        JxSceneMgr.LoadAreaInfo([area]);
        // At a depth of 2.2 the outline reaches from -1.8 to 5.8. The hits at -1 and 5 lie in the
        // slanted corners, which a fill from 0 to 4 would miss.
        Assert.Equal(
            [true, true, true, false],
            new[] { -1, 2, 5, 7 }.Select(x => Physics.Raycast(new Ray(new(x, 70, 2.2f), Vector3.Down), out _))
        );
    }
}
