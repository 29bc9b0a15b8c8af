namespace Fernreach.Tables.Economy;

/// <summary>The money that purchases take in place of real money.</summary>
public static class PretendMoney
{
    /// <summary>What can be saved up: enough for the dearest goods.</summary>
    public const int MostSaved = 100;
}
