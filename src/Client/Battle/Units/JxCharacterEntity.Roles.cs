namespace Fernreach.Client.Battle.Units;

// The roles that a creature can have in a team. No rule asks for them yet.
[Unused]
public partial class JxCharacterEntity
{
    public HeroClassType m_eClass;
    public HeroCombatType m_eCombatType;

    public void SetClassType(HeroClassType type) => m_eClass = type;

    public HeroClassType GetClassType() => m_eClass;

    public void SetCombatType(HeroCombatType type) => m_eCombatType = type;

    public HeroCombatType GetCombatType() => m_eCombatType;

    /// <summary>A unit's role. Named apart from <see cref="ClassType"/>, the class of a move, which it would hide.</summary>
    public enum HeroClassType
    {
        E_START,
        E_WARRIOR,
        E_WIZARD,
        E_ASSASSIN,
        E_KNIGHT,
        E_MAX,
    }

    public enum HeroCombatType
    {
        E_START,
        E_NEAR_COMBAT,
        E_FAR_COMBAT,
        E_MAX,
    }
}
