namespace Fernreach.Client.Items.Forging;

/// <summary>One material formula as the compounding window shows it.</summary>
public class CompoundItemInfo
{
    public int itemId;
    public JxLocalItemInfo localItemInfo = new();
    public List<int> elementType = [];
    public List<int> abilityType = [];
    public CompoundState m_CompoundState;

    /// <summary>Whether the formula is known, and its materials held.</summary>
    public enum CompoundState
    {
        Lock = 1,
        UnLock,
        CanComponund,
    }
}
