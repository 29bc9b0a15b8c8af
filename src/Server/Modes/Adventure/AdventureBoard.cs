/*
 * Lets players spend stage stars on the nodes of a board, whose levels add stat points to
 * creatures. Only the levels are saved; the stars left are worked out from them each time, so
 * raising a node spends stars and clearing the levels gives them back. Both changes touch the
 * whole roster, because Strengthen adds the points whenever a creature's bonuses are gathered.
 */
using static Fernreach.Tables.Creatures.PBCardAblityType;

namespace Fernreach.Server.Modes.Adventure;

public sealed class AdventureBoardState() : SavedState("adventureboard")
{
    /// <summary>The level of each activated node.</summary>
    public Dictionary<int, int> Levels { get; set; } = [];
}

/// <summary>Turns the stars of the stages into bonuses for every creature. Stars spent here still count for chests.</summary>
public sealed class AdventureBoard : Feature<AdventureBoardState>
{
    /// <summary>By a bonus's type, which counts from 1.</summary>
    private static readonly PBCardAblityType[] Stats = [E_HP, E_PHYDMG, E_PHYDEF, E_SPECIAL_DMG, E_SPECIAL_DEF];

    private List<JxLocalCoorDinatesInfo> Nodes => Tables.Scene.m_InstanceCoordinatesList;

    /// <summary>
    /// The row of a level holds the price of leaving it, so a node at level 3 has paid rows 0, 1
    /// and 2. With prices of 1, 2 and 3 and 10 stars won, 4 are left.
    /// </summary>
    private int Stars =>
        Get<StageProgress>().TotalStars
        - Nodes.Sum(node => Enumerable.Range(0, LevelOf(node)).Sum(level => RowOf(node, level)?.m_Cost ?? 0));

    /// <summary>
    /// A node missing from the saved levels is at level 0.
    /// </summary>
    private int LevelOf(JxLocalCoorDinatesInfo node) => State.Levels.GetValueOrDefault(node.m_NodeId);

    private JxLocalNodeInfo? RowOf(JxLocalCoorDinatesInfo node, int level) =>
        Tables.Scene.m_CoordinatesInfoList.Find(row =>
            row.m_NodeAttributeId == node.m_NodeAttributeId && row.m_Lv == level
        );

    /// <summary>
    /// The highest level is the last one with a row, so a longer table raises the limit by itself.
    /// </summary>
    private bool IsMaxed(JxLocalCoorDinatesInfo node) => RowOf(node, LevelOf(node) + 1) == null;

    private CheckPointChallengeInfo Entry(JxLocalCoorDinatesInfo node) =>
        new()
        {
            coordinatesId = node.m_Id,
            nodeId = node.m_NodeId,
            level = LevelOf(node),
        };

    [Handles(ProtocolId.E_CHECK_POINT_CHALLENGE_1214)]
    private CheckPointChallengeInfoSC Describe()
    {
        var board = new CheckPointChallengeInfoSC { stars = Stars };
        board.infos.AddRange(Nodes.Where(node => LevelOf(node) > 0).Select(Entry));
        return board;
    }

    [Handles(ProtocolId.E_CHECK_POINT_CHALLENGE_LEVELUP_1215)]
    private CheckPointChallengeUpLevelSC Raise(CheckPointChallengeUpLevelCS request)
    {
        var area = Nodes.FindAll(row => row.m_Id == request.coordinatesId);
        var node = area.Find(row => row.m_NodeId == request.nodeId) ?? throw new Refusal("There is no such node.");
        // The order of the table is the order of play within an area. The first node has none
        // before it, so All holds for it.
        Require(area.TakeWhile(row => row != node).All(IsMaxed), "Finish the node before it first.");
        Require(!IsMaxed(node), "This node is at its highest level.");
        State.Levels[node.m_NodeId] = LevelOf(node) + 1;
        // The level is raised first, so Stars already includes the new price. With 2 stars left, a
        // step that costs 3 gives -1 and is refused.
        Require(Stars >= 0, "You have too few stars. Win more stages, or win them without a faint.");
        Get<Roster>().EditAll();
        return new() { stars = Stars, info = { Entry(node) } };
    }

    [Handles(ProtocolId.E_CHECK_POINT_CHALLENGE_RESET_1216)]
    private void Reset()
    {
        Require(State.Levels.Count > 0, "No node is lit yet.");
        State.Levels.Clear();
        Get<Roster>().EditAll();
        Push(ProtocolId.E_CHECK_POINT_CHALLENGE_1214, Describe());
    }

    [Listens]
    private void Strengthen(GatheringBonuses bonuses)
    {
        foreach (var node in Nodes.Where(node => LevelOf(node) > 0))
        {
            // The row of the present level gives the whole bonus; those of lower levels are not
            // added to it.
            int? bonusId = RowOf(node, LevelOf(node))?.m_NodeAttributeAddId;
            // A level without a row leaves bonusId null, which matches nothing, so the node adds
            // no points.
            if (Tables.Scene.m_AttributeInfoList.Find(row => row.m_NodeAttributeAddId == bonusId) is { } bonus)
                bonuses.AddPoints(Stats[bonus.m_Type - 1], bonus.m_AttributeValue);
        }
    }
}
