namespace Fernreach.Client.Modes.Stages;

/// <summary>What the stage windows do without: the whole lists, the newest level, and a win that the server has not yet listed.</summary>
[Unused]
public sealed partial class JxInstanceDataMgr
{
    public const int CST_MAX_DIFFICULTY = 3;
    public const int CST_MAX_NORMAL_CHAPTER = 8;
    public const int CST_MAX_STAR_NUM = 3;

    public enum Difficulty
    {
        E_EASY,
        E_NORMAL,
        E_HARD,
        E_MAX,
    }

    public GetChaptersSC? GetPbChapterList() => m_pbChapterList;

    /// <summary>When each resting level's cool-down ends, in Unix milliseconds.</summary>
    public Dictionary<int, long> GetNPCRemindTimeDic() => m_npcRemainFreshTimeDic;

    /// <summary>The first level that is still to be won, else the last of all.</summary>
    public int GetCurrNewestLevelId() =>
        (m_pbChapterList?.levels.Find(level => !level.passed) ?? m_pbChapterList?.levels.LastOrDefault())?.id ?? 0;

    /// <summary>Records a win and opens the next level.</summary>
    /// <returns>Whether the level had not been passed before.</returns>
    public bool AddFinishedLevel(JxLocalLevelInfo levelInfo, int star)
    {
        if (m_pbChapterList?.levels is not { } levels)
            return false;
        var isFirstWin = !IsLevelPassed(levelInfo.m_id);
        if (isFirstWin)
        {
            levels.RemoveAll(level => level.id == levelInfo.m_id);
            levels.Add(
                new()
                {
                    id = levelInfo.m_id,
                    passed = true,
                    star = star,
                }
            );
        }
        if (levelInfo.m_nextLevelId > 0 && !IsLevelUnlock(levelInfo.m_nextLevelId))
            levels.Add(new() { id = levelInfo.m_nextLevelId });
        return isFirstWin;
    }
}
