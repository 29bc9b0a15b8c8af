namespace Fernreach.Tables.Modes;

/// <summary>What both sides know of the dungeon for two.</summary>
public static class DungeonRules
{
    public const int AreaId = 110600800;
    public const int Easy = 1,
        Hardest = 3;

    /// <summary>The creatures that each player brings.</summary>
    public const int TeamSize = 4;

    /// <summary>A run counts from its first win, so a look inside or a lost fight costs nothing.</summary>
    public const int RunsPerDay = 3;

    /// <summary>The sides of a fight, by battle index. The captain's client plays the enemies too.</summary>
    public const int CaptainSide = 1,
        MateSide = 2,
        FirstEnemySide = 3,
        SecondEnemySide = 4;

    private const int IdsPerNpc = 10,
        FirstChest = 5;

    public static int SidesWith(int players) => players + 2;

    public static bool IsBoss(this JxLocalNpc npc) => npc.m_type == (int)NpcType.NpcType_DupBoss;

    public static bool LeavesChest(this JxLocalNpc npc) =>
        npc.IsBoss() || npc.m_type == (int)NpcType.NpcType_DupRareBoss;

    public static bool IsDungeonFoe(this JxLocalNpc npc) =>
        npc.LeavesChest() || npc.m_type == (int)NpcType.NpcType_DupMonster;

    /// <summary>A foe's teams and drops are numbered after it.</summary>
    public static int RowOf(int npcId, int place) => npcId * IdsPerNpc + place;

    public static int ChestDrop(int npcId, int difficulty) => RowOf(npcId, FirstChest + difficulty);

    /// <summary>What a win is worth: the foe's prize, and the chest that it leaves.</summary>
    public static int[] DropsAt(this JxLocalNpc npc, int difficulty) =>
        npc.LeavesChest()
            ? [npc.AtDifficulty(difficulty).Drop, ChestDrop(npc.m_id, difficulty)]
            : [npc.AtDifficulty(difficulty).Drop];

    /// <summary>What is in the chest that each player chooses at the end of a cleared run.</summary>
    public static int LastChestDrop(int difficulty) => RowOf(AreaId, difficulty);
}
