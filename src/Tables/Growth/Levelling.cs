namespace Fernreach.Tables.Growth;

/// <summary>The rule of every ladder that is climbed with experience.</summary>
public static class Levelling
{
    /// <summary>Turns experience into levels. What is left over at the top is lost.</summary>
    /// <param name="steps">Entry k is the experience that leads from level k to k + 1.</param>
    public static (int Level, int Exp) Add(IReadOnlyList<int> steps, int level, int exp)
    {
        while (level < steps.Count && exp >= steps[level])
            exp -= steps[level++];
        return (level, level < steps.Count ? exp : 0);
    }
}
