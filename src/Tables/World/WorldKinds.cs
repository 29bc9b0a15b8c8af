namespace Fernreach.Tables.World;

/// <summary>The kinds of area.</summary>
public enum AreaType
{
    SceneType_Town = 1,
    SceneType_Field = 2,
    SceneType_Hunting = 3,
    SceneType_Cavern = 4,
    SceneType_Champion = 5,
    SceneType_DragonSquad = 6,
    SceneType_Duplicate = 7,
    SceneType_Sociaty = 8,
    SceneType_Special = 9,
    SceneType_Question = 10,
    SceneType_Safari = 11,
    SceneType_SecretBase = 12,
    SceneType_PetCenter = 13,
}

/// <summary>The roles of NPCs. The Dup roles belong to the two-player dungeon.</summary>
public enum NpcType
{
    NpcType_Normal = 1,
    NpcType_Battle = 2,
    NpcType_DragonSquad = 3,
    NpcType_Champion = 4,
    NpcType_DupBoss = 5,
    NpcType_DupMonster = 6,
    NpcType_DupRareBoss = 7,
    NpcType_Nurse = 10,
}
