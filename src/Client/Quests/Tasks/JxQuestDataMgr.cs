/*
 * Looks up quests by id in a table read on first use; the last of several rows with one id wins,
 * and an unknown id gives a blank row.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>The older quest table.</summary>
public sealed class JxQuestDataMgr
{
    private static JxQuestDataMgr? m_self;

    private readonly List<JxLocalQusetInfo> m_QuestInfoList = JxFileUtils.ReadPbFile(TableFiles.OldQuests);

    [Unused]
    public static JxQuestDataMgr SharedInstance => m_self ??= new();

    [Unused]
    public JxLocalQusetInfo GetQuest(int questId) => m_QuestInfoList.FindLast(row => row.m_QuestId == questId) ?? new();
}
