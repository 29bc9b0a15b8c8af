namespace Fernreach.Server.Economy.Activities;

/// <summary>A week of the calendar, from Monday to Sunday. Rounds follow each other without a gap.</summary>
public readonly record struct Round(int Number)
{
    public const int Days = 7;

    /// <summary>Day 0 of the calendar was a Monday.</summary>
    public DateOnly FirstDay => DateOnly.FromDayNumber(Number * Days);

    public DateOnly LastDay => FirstDay.AddDays(Days - 1);

    public static Round At(DateTimeOffset time) => Of(DateOnly.FromDateTime(time.DateTime));

    public static Round Of(DateOnly day) => new(day.DayNumber / Days);

    /// <summary>Which of so many sets of prizes has its turn, from 0.</summary>
    public int Turn(int sets) => Number % sets;
}
