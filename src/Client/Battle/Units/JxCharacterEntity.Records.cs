namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    /// <summary>The unit as the fight server is told of it.</summary>
    public PVPRoundState GetRoundState() =>
        new()
        {
            cardId = m_cardInfo.id,
            hp = (int)GetCurrHp(),
            level = m_cardInfo.level,
            itemId_pos1 = BerriesHaveUsed ? 0 : m_autoUseBerries?.m_id ?? 0,
            isOnField = m_playerEntity.m_currEntityList.Contains(this),
        };

    public enum Direction
    {
        E_LEFT,
        E_RIGHT,
    }

    /// <summary>A move that the unit started.</summary>
    public class UsedSkill(int skillId)
    {
        public int UseSkillId = skillId;
        public bool IsFaild;
        public int Round;

        [Unused]
        public int mClassType;
    }

    /// <summary>A hit that the unit took.</summary>
    public class Injury
    {
        /// <summary>The id of the attacker's creature record.</summary>
        public long CardId;
        public JxCharacterEntity? m_attacker;
        public int Round;

        /// <summary>The <see cref="ClassType"/> of the move.</summary>
        public int Type;
        public int SkillId;
        public float InjuryValue;
    }
}
