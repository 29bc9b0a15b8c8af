/*
 * Holds the guild data that the guild's pages share. The reply objects and the ranking list start
 * out empty instead of null, so a page can read them before an answer has arrived.
 */
namespace Fernreach.Client.Creatures.Store;

// What the pages of the guild show.
public partial class JxUIDataMgr
{
    public AllianceInfoSC m_AllianceInfoSC = new();
    public AllianceJoinListSC m_AllianceJoinListSC = new();
    public ApplyForAllianceListSC m_ApplyForAllianceListSC = new();
    public List<AllianceRankingInfo> m_AllianceRankingInfo = [];
    public AllianceLogListSC m_AllianceLogListSC = new();
    public PlayerAllianceTreeInfoSC m_GuildTreeInfo = new();
    public GulidFruitTree m_GulidFruitTree = GulidFruitTree.RESET_STYLE_MY;
    public ListGuardianCardSC m_ListGuardianCardSC = new();
    public GetAllianceTaskInfoSC m_GetAllianceTaskInfoSC = new();
    /// <summary>
    /// Raised by OpenGuildResearch just before it shows the guild window.
    /// </summary>
    public bool m_bGoGulidStudyUI;
    public GuildWarRankInfoSC m_gulidWarRankData = new();

    [Unused]
    public int m_getRewardStat;
}
