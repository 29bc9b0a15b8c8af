namespace Fernreach.Tables.Growth;

/// <summary>What an awakening request asks for.</summary>
public enum AwakeningAction
{
    Feed = 1,
    Awaken = 2,
}

public partial class JxLocalCharacterAwakeCondition
{
    /// <summary>Whether a creature may be eaten for this step: kin that is no further evolved and no less rare. Only a rare colour eats its like.</summary>
    public bool Accepts(JxLocalCharacterInfo eater, JxLocalCharacterInfo species, Card food) =>
        species.m_serise == eater.m_serise
        && (eater.IsRareColour || !species.IsRareColour)
        && species.m_petRank <= eater.m_petRank
        && species.m_rare >= eater.m_rare
        && food.star >= m_consumePetStars
        && !food.locked;
}
