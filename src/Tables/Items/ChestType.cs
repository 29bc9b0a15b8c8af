namespace Fernreach.Tables.Items;

/// <summary>How a chest that shows its contents is opened. Kinds 4 to 6 behave as kinds 1 to 3.</summary>
public enum ChestType
{
    E_TYPE_STATIC_RANDOM = 1,
    E_TYPE_SELECTABLE = 2,
    E_TYPE_DYNAMIC_RANDOM = 3,
    E_TYPE_DYNAMIC_FW1 = 4,
    E_TYPE_DYNAMIC_FW2 = 5,
    E_TYPE_DYNAMIC_FW2_1 = 6,
    E_MAX_ = 7,
}

public static class ChestTypes
{
    extension(ChestType type)
    {
        public bool IsDraw => type is ChestType.E_TYPE_STATIC_RANDOM or ChestType.E_TYPE_DYNAMIC_FW1;

        public bool IsChoice => type is ChestType.E_TYPE_SELECTABLE or ChestType.E_TYPE_DYNAMIC_FW2;

        /// <summary>A draw whose amounts are not shown.</summary>
        public bool IsMystery => type is ChestType.E_TYPE_DYNAMIC_RANDOM or ChestType.E_TYPE_DYNAMIC_FW2_1;
    }
}
