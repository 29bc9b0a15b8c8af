/*
 * Holds one row of the daily task table and passes its values on, so callers need not know whether
 * a row was found. Until Load finds one, a blank row answers.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>How many daily tasks earn the day's reward, and what it is.</summary>
public sealed class JxDailyQuestConfig : JxConfig<JxDailyQuestConfig>
{
    private JxLocalDailyQuestInfo _row = new();

    public int dailyQuestRefreshTime => _row.dailyQuestRefreshTime;
    public int dailyQuestRefreshNum => _row.dailyQuestRefreshNum;
    public int dailyQuestTotalCount => _row.dailyQuestTotalCount;

    [Unused]
    public int dailyQuestSpeDrop_1 => _row.dailyQuestSpeDrop_1;

    [Unused]
    public int dailyQuestSpeDrop_2 => _row.dailyQuestSpeDrop_2;

    [Unused]
    public int dailyQuestSpeDrop_3 => _row.dailyQuestSpeDrop_3;

    public int DropAt(int taskIndex) => _row.DropAt(taskIndex);

    public override bool InitLoad() => LoadData();

    public override bool Load(int index)
    {
        var row = JxTaskDataMgr.SharedInstance.GetDailyInfoList().ElementAtOrDefault(index);
        // A missing row replaces the earlier one with a blank instead of keeping old values, and
        // the result tells the caller that nothing was found.
        _row = row ?? new();
        return row != null;
    }

    public override string ToString() => $"{dailyQuestRefreshTime} {dailyQuestRefreshNum} {dailyQuestTotalCount} ";
}
