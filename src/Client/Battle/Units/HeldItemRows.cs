namespace Fernreach.Client.Battle.Units;

/// <summary>Typed views of a held item's table row.</summary>
public static class HeldItemRows
{
    extension(JxLocalItemEquipEffect effect)
    {
        public EquipmentType Type => (EquipmentType)effect.m_equipmentType;

        /// <summary>One of the effect's special numbers; 0 when the row does not give it.</summary>
        public float Argument(int index) => effect.m_speParaList.ElementAtOrDefault(index);
    }
}
