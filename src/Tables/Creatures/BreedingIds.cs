namespace Fernreach.Tables.Creatures;

/// <summary>The rows that the rules of breeding name. The client reads some of them as texts, which are made from these.</summary>
public static class BreedingIds
{
    /// <summary>The species that pairs with any other that breeds.</summary>
    public const int Wildcard = 170100900;

    /// <summary>Breeding opens when this task of the story is done.</summary>
    public const int OpeningTask = 130100080;

    /// <summary>Six held items that pass on a talent, in the order of the stats. The nature's charm follows them.</summary>
    public const int FirstCharm = 100600901;
    public const int NatureCharm = FirstCharm + 6;

    /// <summary>Six stones that add to a hatchling's talent, in the order of the stats.</summary>
    public const int FirstTalentStone = 100500901;

    /// <summary>The stone that adds a little to every talent.</summary>
    public const int AllTalentsStone = 100500024;

    public static Dictionary<string, string> Texts =>
        new()
        {
            ["PLASM_CARDID"] = $"{Wildcard}",
            ["HATCH_OPEN_TASK_ID"] = $"{OpeningTask}",
            ["HATCH_EQUIPMENT_ITEMID"] = string.Join(',', Enumerable.Range(FirstCharm, NatureCharm - FirstCharm + 1)),
            ["HATCH_CHARACTER_ITEMID"] = $"{NatureCharm}",
        };
}
