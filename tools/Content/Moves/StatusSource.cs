namespace Fernreach.Content.Moves;

/// <summary>One entry of a <c>statuses</c> section: a status that a move can name by its word.</summary>
public sealed class StatusSource
{
    private const int FirstId = 400300000;
    private const int StageKindGap = BuffType.IncreasePhysicalAtkLv - BuffType.DecreasePhysicalAtkLv;

    private static readonly string[] CountWords = ["two", "three", "four", "five"];

    public string Word { get; set; } = "";

    /// <summary>For a stat, the kind that raises it.</summary>
    public BuffType Kind { get; set; }

    public string Name { get; set; } = "";

    /// <summary>Counting the turn in which it is given; -1 lasts until it is removed.</summary>
    public int Turns { get; set; } = -1;

    /// <summary>Completes "A chance to ...". $turns stands for the number of turns, and $later for those after the turn of use.</summary>
    public string Phrase
    {
        get => field.Replace("$turns", InWords(Turns)).Replace("$later", InWords(Turns - 1));
        set;
    } = "";

    /// <summary>The effect shown when it starts.</summary>
    public string Start { get; set; } = "";

    /// <summary>The effect shown while it lasts.</summary>
    public string Lasting { get; set; } = "";

    /// <summary>A mode that every move with this status needs.</summary>
    public MoveMode Mode { get; set; }

    public bool IsStat => Kind is >= BuffType.IncreasePhysicalAtkLv and <= BuffType.IncreaseHitRateLv;

    private static string InWords(int count) => count is >= 2 and <= 5 ? CountWords[count - 2] : $"{count}";

    public JxLocalBuffInfo ToRow(int stages, bool travelsWithHit)
    {
        var kind = (int)Kind - (stages < 0 ? StageKindGap : 0);
        return new()
        {
            m_id = FirstId + kind,
            m_name = Name,
            m_buffType = kind,
            m_time = Turns,
            m_maxTime = Turns,
            m_propertyValue = stages,
            m_buffEffectType = (int)(travelsWithHit ? TargetType.E_TO_ENEMY : TargetType.E_TO_MYSELF),
            m_isAutoClearAfterBattle = Kind is < BuffType.Burn or > BuffType.Sleep,
        };
    }
}
