namespace Fernreach.Client.Battle.Staging;

/// <summary>A reward that a defeated creature leaves on the field.</summary>
public partial class JxBattleDroppingItem : Component
{
    /// <summary>Which counter a drop goes to.</summary>
    public enum DroppingType
    {
        E_GOLD = 1,
        E_ITEM,
    }
}
