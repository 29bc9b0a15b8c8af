namespace Fernreach.Client.Quests.Tasks;

/// <summary>The ladder of rewards for achievement points.</summary>
public sealed class JxAchievementQuestConfig : JxModelManager<JxAchievementQuestConfigModel, JxAchievementQuestConfig>
{
    /// <summary>The position past the last rung, where every reward has been claimed.</summary>
    [Unused]
    public int maxIndex => m_modelList.Count;

    public override bool InitLoad() => LoadData();
}

/// <summary>One rung of the ladder.</summary>
public sealed class JxAchievementQuestConfigModel : IJxModel
{
    public int index;
    public int achievementPoint;
    public int achivementSpeDrop;

    public int GetId() => index;

    public bool Load(int index)
    {
        if (JxTaskDataMgr.SharedInstance.GetAchievementInfoList().ElementAtOrDefault(index) is not { } row)
            return false;
        (this.index, achievementPoint, achivementSpeDrop) = (index, row.achievementPoint, row.achivementSpeDrop);
        return true;
    }

    public override string ToString() => $"{index} {achievementPoint} {achivementSpeDrop} ";
}
