namespace Fernreach.Tables.World;

public partial class JxLocalUnLockCondition
{
    /// <param name="mainTaskId">Null once the story is over, which opens everything.</param>
    public bool IsMet(int? mainTaskId, int playerLevel) =>
        mainTaskId == null || (mainTaskId > m_taskId && playerLevel >= m_lvCondition);

    /// <summary>Whether all that is missing is the level. Else nobody is to be told that the level opens it.</summary>
    public bool AwaitsLevel(int? mainTaskId, int playerLevel) =>
        !IsMet(mainTaskId, playerLevel) && IsMet(mainTaskId, int.MaxValue);
}

public partial class JxLocalNpc
{
    public const int UnlimitedAttempts = -1;

    /// <summary>Whether it is one of the stages in its chapter's list.</summary>
    public bool IsStage => m_type == (int)NpcType.NpcType_Battle && m_movieTouchNpc == 0;

    /// <summary>Every purchase adds a day's attempts again.</summary>
    public int AttemptsAllowed(int purchases) => m_ChallengeTimesPerDay * (1 + purchases);

    /// <summary>Its two teams and its drop in the two-player dungeon, at difficulty 1 to 3.</summary>
    public (int FirstTeam, int SecondTeam, int Drop) AtDifficulty(int difficulty) =>
        difficulty switch
        {
            1 => (m_petListId, m_petListId2, m_dropListId),
            2 => (m_petListId3, m_petListId4, m_dropListId2),
            3 => (m_petListId5, m_petListId6, m_dropListId3),
            _ => default,
        };
}

public partial class JxLocalWeatherAppearWeight
{
    public const int FirstHourOfDay = 6;

    public static bool IsDay(int hour) => hour is >= FirstHourOfDay and <= 18;

    public int WeightAt(int hour) => IsDay(hour) ? m_dayWeight : m_nightWeight;
}
