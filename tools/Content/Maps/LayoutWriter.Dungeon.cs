/*
 * Turns a dungeon foe into rows: two teams and a prize for each of three difficulties, and a chest
 * as well if it is a boss. WriteNpc calls WriteDungeonFoe once it has set the foe's chat ids,
 * because they are copied here. WriteTier then adds the teams and drops of one difficulty to the
 * tables and returns the ids that go into the foe's row.
 */
namespace Fernreach.Content.Maps;

// The foes of the dungeon, who field two teams at once and differ by difficulty.
internal sealed partial class LayoutWriter
{
    private const int FirstDungeonEnemy = 171600000;

    private void WriteDungeonFoe(NpcSource npc)
    {
        var row = npc.Row;
        build.Require(
            row.IsDungeonFoe() && npc.Tiers.Count == DungeonRules.Hardest,
            npc,
            "a dungeon foe needs its type and one tier for each difficulty"
        );
        (row.m_battleChatBefore, row.m_battleChatAfter) = (row.m_battleChatId, row.m_normalChatId);
        (row.m_petListId, row.m_petListId2, row.m_dropListId) = WriteTier(npc, 1);
        (row.m_petListId3, row.m_petListId4, row.m_dropListId2) = WriteTier(npc, 2);
        (row.m_petListId5, row.m_petListId6, row.m_dropListId3) = WriteTier(npc, 3);
    }

    private (int FirstTeam, int SecondTeam, int Drop) WriteTier(NpcSource npc, int difficulty)
    {
        var (id, tier) = (npc.Row.m_id, npc.Tiers[difficulty - 1]);
        build.Require(tier.Chest.Count > 0 == npc.Row.LeavesChest(), npc, "bosses leave a chest, and monsters none");
        AddDrop(npc, DungeonRules.ChestDrop(id, difficulty), tier.Chest);
        return (
            WriteTeam(2 * difficulty - 1, tier.Left),
            WriteTeam(2 * difficulty, tier.Right),
            AddDrop(npc, DungeonRules.RowOf(id, difficulty), tier.Prize)
        );

        int WriteTeam(int number, List<CreatureSource> members)
        {
            var team = build.From(npc, new JxLocalNpcPet { m_petListId = DungeonRules.RowOf(id, number) });
            // Team 3 of a foe whose id ends in 045 starts at 171600000 + 4500 + 30 = 171604530. A
            // team has room for ten members before its ids run into the next team's.
            var firstEnemy = FirstDungeonEnemy + id % 1000 * 100 + number * 10;
            foreach (var (place, member) in members.Index())
                team.m_pet.Add(AddEnemy(npc, firstEnemy + place, member.Species, member.Level, moves: member.Moves));
            _scene.m_NpcPetList.Add(team);
            return team.m_petListId;
        }
    }
}
