namespace Fernreach.Tables.Accounts;

/// <summary>The columns that the unlock conditions of mounts and of skins share.</summary>
public interface IUnlockCondition
{
    int m_conditionType { get; }
    int m_specialCost { get; }
    int m_item1Cost { get; }
    int m_item1Number { get; }
    int m_item2Cost { get; }
    int m_item2Number { get; }
}
