namespace Fernreach.Client.Modes.Stages;

/// <summary>The player's progress through the chapters, which are areas, and their levels, which are trainers.</summary>
public sealed partial class JxInstanceDataMgr
{
    private const int FirstStageNpc = 110400101;
    private const float RestCheckSeconds = 5;

    /// <summary>When each resting level's cool-down ends, in Unix milliseconds.</summary>
    private readonly Dictionary<int, long> m_npcRemainFreshTimeDic = [];
    private GetChaptersSC? m_pbChapterList;

    public static JxInstanceDataMgr SharedInstance { get; } = new();

    public void SetPbChapterList(GetChaptersSC chaptersData)
    {
        m_pbChapterList = chaptersData;
        m_npcRemainFreshTimeDic.Clear();
        foreach (var level in chaptersData.levels.Where(level => level.remainingRefreshTime > 0))
            m_npcRemainFreshTimeDic.TryAdd(level.id, JxServerTime.GetLocalTime() + level.remainingRefreshTime * 1000L);
        JxTimerMgr.StartTimer(JxTimerID.E_NPC_REMAINTIME, RestCheckSeconds, CalcNpcRemainTime, repeate: true);
    }

    public Level? GetPbLevelInfo(int npcId) => m_pbChapterList?.levels.Find(level => level.id == npcId);

    public bool IsChapterUnLock(int chapterId) => FindChapter(chapterId) != null;

    public bool IsNpcUnLock(int npcId) => GetPbLevelInfo(npcId) != null;

    public bool IsLevelUnlock(int levelId) => IsNpcUnLock(levelId);

    public bool CheckFirstNpcOpen() => IsNpcUnLock(FirstStageNpc);

    /// <returns>-1 for a level that is not open.</returns>
    public int GetLevelStarNum(int npcId) => GetPbLevelInfo(npcId)?.star ?? -1;

    public int GetChapterStarNum(int chapterId) =>
        JxSceneDataMgr.SharedInstance.GetChapterNpcList(chapterId).Sum(npc => GetPbLevelInfo(npc.m_id)?.star ?? 0);

    public bool IsPassLevel(int npcId) =>
        m_pbChapterList?.levels.Exists(level => level.id == npcId && level.passed) == true;

    public bool IsLevelPassed(int levelId) => GetPbLevelInfo(levelId)?.passed == true;

    /// <summary>Whether a beaten trainer has rested and will battle again.</summary>
    public bool IsPassTimeOut(int npcId) => IsLevelPassed(npcId) && GetlevelChallengTime(npcId) < 1;

    /// <summary>The seconds that are left of a level's cool-down.</summary>
    public int GetlevelChallengTime(int npcId) =>
        m_npcRemainFreshTimeDic.TryGetValue(npcId, out var deadline)
            ? Math.Max(0, (int)Math.Ceiling((deadline - JxServerTime.GetLocalTime()) / 1000.0))
            : 0;

    public int GetlevelChallengeNum(int levelId) => GetPbLevelInfo(levelId)?.attackTimes ?? 0;

    public int GetLevelBuyTimes(int levelId) => GetPbLevelInfo(levelId)?.boughtTimes ?? 0;

    /// <summary>How often a trainer who battles only a few times a day still does so today.</summary>
    public int AttemptsLeft(JxLocalNpc npc) =>
        Math.Max(0, npc.AttemptsAllowed(GetLevelBuyTimes(npc.m_id)) - GetlevelChallengeNum(npc.m_id));

    public bool HasAttempts(JxLocalNpc npc) => npc.m_ChallengeTimesPerDay <= 0 || AttemptsLeft(npc) > 0;

    /// <param name="chestIndex">From 0.</param>
    public bool IsRewardReceiveed(int chapterId, int chestIndex) =>
        FindChapter(chapterId) is { } chapter
        && chestIndex switch
        {
            0 => chapter.receivedReward1,
            1 => chapter.receivedReward2,
            2 => chapter.receivedReward3,
            _ => false,
        };

    public void BuyChallengeTimes(int npcId) => GetPbLevelInfo(npcId)?.boughtTimes += 1;

    public void AddChallengeNum(int npcId, int addChallengeNum) =>
        GetPbLevelInfo(npcId)?.attackTimes += addChallengeNum;

    public void SetFinishedLevelStar(int npcId, int star)
    {
        if (GetPbLevelInfo(npcId) is not { } level)
            return;
        level.star = Math.Max(level.star, star);
        level.attackTimes++;
    }

    /// <param name="chestIndex">From 1.</param>
    public void SetChapterChestRewardStateRecved(int chapterId, int chestIndex)
    {
        if (FindChapter(chapterId) is not { } chapter)
            return;
        chapter.receivedReward1 |= chestIndex == 1;
        chapter.receivedReward2 |= chestIndex == 2;
        chapter.receivedReward3 |= chestIndex == 3;
        if (chestIndex is < 1 or > 3)
            Log.Error($"A chapter has no chest {chestIndex}.");
    }

    private Chapter? FindChapter(int chapterId) => m_pbChapterList?.chapters.Find(chapter => chapter.id == chapterId);

    private void CalcNpcRemainTime()
    {
        foreach (var levelId in m_npcRemainFreshTimeDic.Keys.Where(id => GetlevelChallengTime(id) == 0).ToList())
        {
            m_npcRemainFreshTimeDic.Remove(levelId);
            Messenger.Broadcast(JxMacro.InstancePrepareSweepOver, levelId, false);
        }
    }
}
