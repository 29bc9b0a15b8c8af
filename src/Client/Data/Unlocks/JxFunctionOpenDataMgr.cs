namespace Fernreach.Client.Data.Unlocks;

/// <summary>Knows which functions of the game are open.</summary>
public class JxFunctionOpenDataMgr
{
    public static bool IsFuncOpen(FuncType type) => Pending.Feature(true);
}
