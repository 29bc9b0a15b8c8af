/*
 * Keeps one GodItemInfo per species-bound talent and draws them through a scrolling grid.
 * SetGodItemInfo must run first, as it joins the table's talents with the player's levels;
 * JumpPanel then picks an entry, and ClickGodItem marks it, fills the description panel and
 * redraws the grid.
 */
namespace Fernreach.Client.Creatures.Talents;

/// <summary>The talents that are bound to one species each. Only the entries in view exist.</summary>
public class JxPetPotencyGodPanel : Component
{
    private const int Columns = 6,
        Rows = 4,
        CellSize = 120;

    [Bound]
    public SceneObject m_godItem = null!,
        m_parentNode = null!;

    [Bound]
    public JxPetPotencySkillDecPanel m_decPanel = null!;

    private List<GodItemInfo> m_godItemInfoList = [];
    private CellGrid? m_endlessView;
    /// <summary>
    /// An id and not an entry, because SetGodItemInfo replaces the entries while the selection has
    /// to last.
    /// </summary>
    private int m_currClickGodId;

    private static JxPetPotencyDataMgr Table => JxPetPotencyDataMgr.GetInstance();

    /// <summary>
    /// A talent that the player's list lacks counts as level 0.
    /// </summary>
    public static int GetCurrLevel(List<Talent> talents, JxLocalPlayerSkillSysData info) =>
        talents.Find(talent => talent.skillId == info.m_playerSkillId)?.grade ?? 0;

    /// <summary>
    /// The new entries are all unmarked until JumpPanel or a click selects one.
    /// </summary>
    public void SetGodItemInfo(List<Talent> talents) =>
        m_godItemInfoList = Table
            .GetLocalPotencySkillDataList((int)JxPetPotencyDataMgr.PotencySkillType.E_God)
            .ConvertAll(info => new GodItemInfo { m_localInfo = info, m_level = GetCurrLevel(talents, info) });

    /// <summary>
    /// The grid is made at the first drawing and reused afterwards.
    /// </summary>
    public void LoadGodItem() =>
        (m_endlessView ??= new(m_parentNode, Columns, Rows, CellSize, CellSize, OnItemUpdate)).Redraw(
            m_godItemInfoList.Count
        );

    public void UpgradeHandle(List<Talent> talents)
    {
        SetGodItemInfo(talents);
        JumpPanel();
    }

    public void JumpPanel()
    {
        var remembered = m_godItemInfoList.Find(entry => entry.m_localInfo.m_playerSkillId == m_currClickGodId);
        // With no remembered talent in the list the first one is chosen; an empty list selects
        // nothing.
        if ((remembered ?? m_godItemInfoList.FirstOrDefault()) is { } chosen)
            ClickGodItem(chosen);
    }

    public void ClickGodItem(GodItemInfo info)
    {
        m_currClickGodId = info.m_localInfo.m_playerSkillId;
        m_godItemInfoList.ForEach(entry => entry.m_isCheck = entry == info);
        m_decPanel.SetLocalData(
            info.m_localInfo,
            Table.GetLocalSkillExpendInfo(m_currClickGodId, info.m_level),
            info.m_level,
            isLock: false,
            isGodType: true
        );
        // The marks live in the entries' data, so the grid is redrawn to show them.
        LoadGodItem();
    }

    private SceneObject OnItemUpdate(SceneObject row, int index)
    {
        var entry = m_godItem.CopyUnder(row, $"{index}");
        entry.Require<JxPetPotencyGodItem>().Create(m_godItemInfoList[index]);
        return entry;
    }

    /// <summary>What an entry shows. It outlives the entry, which scrolling destroys.</summary>
    public sealed class GodItemInfo
    {
        public required JxLocalPlayerSkillSysData m_localInfo;
        public int m_level;
        public bool m_isCheck;
    }
}
