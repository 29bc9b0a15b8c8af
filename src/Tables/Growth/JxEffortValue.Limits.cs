namespace Fernreach.Tables.Growth;

public partial class JxEffortValue
{
    /// <summary>The most effort points in one stat, and in all six together.</summary>
    public const int CST_SINGLE_MAX_VALUE = 255,
        CST_TOTAL_MAX_VALUE = 510;
}
