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

    /// <summary>The argument is a stage; without one, every trainer counts.</summary>
    public const string WinStage = "QuestType_11";

    public const string Evolve = "QuestType_14";

    /// <summary>The argument is an area.</summary>
    public const string EnterArea = "QuestType_19";
    public const string FindPickUp = "QuestType_20";
    public const string SpeciesOwned = "QuestType_21";

    /// <summary>The argument is the area whose tasks count.</summary>
    public const string FinishAreaTask = "QuestType_22";
    public const string OpenBarrier = "QuestType_23";

    /// <summary>As <see cref="BeatNpc"/>, but a lost battle counts too.</summary>
    public const string FightNpc = "QuestType_26";

    /// <summary>The argument is a species.</summary>
    public const string CatchWild = "QuestType_49";
    public const string FinishBounty = "QuestType_52";
    public const string GainCreatureLevels = "QuestType_79";

    /// <summary>These five ask for creatures of a species to be handed over, the first four only beyond a bound.</summary>
    public const string HandOverHeavier = "QuestType_80";
    public const string HandOverLighter = "QuestType_81";
    public const string HandOverTaller = "QuestType_82";
    public const string HandOverShorter = "QuestType_83";
    public const string HandOver = "QuestType_84";
    public const string ChooseStarter = "QuestType_95";

    public static bool AsksForCreatures(string condition) =>
        condition is HandOver or HandOverHeavier or HandOverLighter or HandOverTaller or HandOverShorter;

    /// <summary>Whether a creature has the weight or height that a catch task asks for.</summary>
    public static bool HasBuild(Card card, string condition, float bound) =>
        condition switch
        {
            HandOverHeavier => card.weight > bound,
            HandOverLighter => card.weight < bound,
            HandOverTaller => card.height > bound,
            HandOverShorter => card.height < bound,
            _ => true,
        };

    public static bool AsksForWeight(string condition) => condition is HandOverHeavier or HandOverLighter;

    public static bool AsksForHeight(string condition) => condition is HandOverTaller or HandOverShorter;

    /// <summary>The condition names with the given numbers.</summary>
    public static HashSet<string> Numbered(params int[] numbers) => [.. numbers.Select(n => $"QuestType_{n:00}")];
}
