namespace Fernreach.Tables.Quests;

/// <summary>What a research quest brings besides its prize: the types of <see cref="JxFunctionUnlock"/>.</summary>
public enum LegendFunction
{
    /// <summary>As many points as <see cref="JxFunctionUnlock.m_speArgs_1"/> says, which the creature adds to its own base stats.</summary>
    BaseStatPoints = 1,
}
