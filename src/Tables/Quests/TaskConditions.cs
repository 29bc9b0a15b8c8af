namespace Fernreach.Tables.Quests;

/// <summary>What a task can ask for: the values of <c>conditionType</c>. An argument of 0 stands for any.</summary>
public static class TaskConditions
{
    /// <summary>The argument is an NPC.</summary>
    public const string BeatNpc = "QuestType_01";

    /// <summary>The argument is an NPC or, when the task names an area, an object there.</summary>
    public const string Visit = "QuestType_02";

    /// <summary>The argument is a species.</summary>
    public const string DefeatWild = "QuestType_06";
    public const string PlayerLevel = "QuestType_07";
    public const string HealTeam = "QuestType_08";

    /// <summary>The argument is an item.</summary>
    public const string UseItem = "QuestType_09";

    /// <summary>The level of the player's strongest creature.</summary>
    public const string CreatureLevel = "QuestType_10";

    /// <summary>The argument is a stage.</summary>
    public const string WinStage = "QuestType_11";

    /// <summary>The argument is an area.</summary>
    public const string EnterArea = "QuestType_19";
    public const string FindPickUp = "QuestType_20";
    public const string SpeciesOwned = "QuestType_21";
    public const string OpenBarrier = "QuestType_23";

    /// <summary>As <see cref="BeatNpc"/>, but a lost battle counts too.</summary>
    public const string FightNpc = "QuestType_26";

    /// <summary>The argument is a species.</summary>
    public const string CatchWild = "QuestType_49";
    public const string FinishBounty = "QuestType_52";
    public const string GainCreatureLevels = "QuestType_79";
    public const string ChooseStarter = "QuestType_95";

    /// <summary>The condition names with the given numbers.</summary>
    public static HashSet<string> Numbered(params int[] numbers) => [.. numbers.Select(n => $"QuestType_{n:00}")];
}
