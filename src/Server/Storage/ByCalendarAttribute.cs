namespace Fernreach.Server.Storage;

/// <summary>
/// Says that a <see cref="Deadline"/>, or the days and times of a state's property, are dates of the calendar and not the end of a
/// wait. They stay as they are when the clock is put back.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Property)]
public sealed class ByCalendarAttribute : Attribute;
