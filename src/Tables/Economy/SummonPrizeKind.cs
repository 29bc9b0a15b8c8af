namespace Fernreach.Tables.Economy;

/// <summary>The groups in which a pool's prizes are listed.</summary>
public enum SummonPrizeKind
{
    Props = 1,
    Pet = 2,
    Equip = 3,
}
