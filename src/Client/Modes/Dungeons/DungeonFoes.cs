/*
 * Builds a clickable row for each foe that leaves a chest, then draws the teams and chest of the
 * chosen one. Show and a row's click both end in Choose, which reads the stored difficulty, so the
 * chosen boss survives a change of difficulty.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The bosses of the dungeon. The chosen one shows the two teams that it fields at a difficulty, and its chest.</summary>
public sealed class DungeonFoes : Component
{
    [Bound]
    private Grid _bosses = null!,
        _firstTeam = null!,
        _secondTeam = null!,
        _chest = null!;

    [Bound]
    private SceneObject _boss = null!;

    private int _difficulty = DungeonRules.Easy;
    private JxLocalNpc? _chosen;

    public void Show(int difficulty)
    {
        // Stored before Choose runs, because Choose takes the teams and the chest from this field.
        _difficulty = difficulty;
        // The first call falls back to the first foe with a chest; if there is none, Choose gets
        // null and draws nothing.
        Choose(_chosen ?? DungeonViews.Foes.Find(npc => npc.LeavesChest()));
    }

    protected override void OnCreate()
    {
        foreach (var npc in DungeonViews.Foes.Where(npc => npc.LeavesChest()))
        {
            // The row is named after the boss's id, and Choose compares that name to mark the
            // selected row.
            var row = _bosses.AddRow(_boss, $"{npc.m_id}");
            row.Child<Label>("Name").Text = npc.m_name;
            row.Child<Sprite>("Portrait").ShowPortrait(npc.m_NpcResName);
            row.OnClick(() => Choose(npc));
        }
    }

    private void Choose(JxLocalNpc? boss)
    {
        if (boss == null)
            return;
        _chosen = boss;
        foreach (var row in _bosses.Items())
            row.Child("Selected").SetActive(row.Name == $"{boss.m_id}");
        var (first, second, _) = boss.AtDifficulty(_difficulty);
        ShowTeam(_firstTeam, first);
        ShowTeam(_secondTeam, second);
        _chest.ShowRewards(DungeonViews.ChestOf(boss.m_id, _difficulty));
    }

    private static void ShowTeam(Grid grid, int teamId)
    {
        var enemies = JxSceneDataMgr.SharedInstance.GetNpcPetList(teamId) ?? [];
        grid.ShowCreatures(enemies.ConvertAll(BossViews.CardOf), enemies.Count);
    }
}
