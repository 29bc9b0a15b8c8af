namespace Fernreach.Tables.Moves;

public partial class JxLocalActiveSkillInfo
{
    /// <summary>How much stronger a move is in the hands of a creature of its element.</summary>
    private const float OwnElement = 1.5f;

    private bool TakesTwoTurns =>
        m_modeList.Contains((int)MoveMode.E_FOCUS_ENERGY_ATK)
        || m_buffContext?.m_buffList.Exists(slot => slot.m_info?.m_buffType == (int)BuffType.Stiff) == true;

    /// <summary>What a creature of the species does with it in a turn, on average; 0 for a move that does no damage of its own.</summary>
    public float StrengthFor(JxLocalCharacterInfo species) =>
        m_power
        // A move without a hit rate never misses.
        * (m_hitRate > 0 ? m_hitRate : 1)
        * (m_elementType == species.m_elementType1 || m_elementType == species.m_elementType2 ? OwnElement : 1)
        / (TakesTwoTurns ? 2 : 1);
}
