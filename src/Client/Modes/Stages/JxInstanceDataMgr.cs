namespace Fernreach.Client.Modes.Stages;

/// <summary>The player's progress through the chapters.</summary>
public partial class JxInstanceDataMgr
{
    public static JxInstanceDataMgr SharedInstance { get; } = new();

    public void SetPbChapterList(GetChaptersSC chapters) => Pending.Feature();

    public int GetLevelStarNum(int levelId) => Pending.Feature(-1);

    public void SetFinishedLevelStar(int levelId, int star) => Pending.Feature();

    public bool IsChapterUnLock(int areaId) => Pending.Feature(false);

    public bool IsPassLevel(int npcId) => Pending.Feature(false);
}
