/*
 * Fills a page with one entry per talent and keeps one of them selected. LoadEntries copies a
 * pattern for each row of local data. UpgradeHandle then hands new levels to those entries and
 * clicks the selected one again, so that the shared description shows the new level. Mark stores
 * the selection as a talent id, which JumpPanel looks up later.
 */
namespace Fernreach.Client.Creatures.Talents;

/// <summary>A page with one entry for each of its talents. It remembers its own selection.</summary>
public abstract class PotencyPage : Component
{
    [Bound]
    public SceneObject m_parentNode = null!;

    protected readonly List<PotencyEntry> m_entries = [];
    protected List<JxLocalPlayerSkillSysData> m_localInfoList = [];
    /// <summary>
    /// Holds 0 until Mark runs. An id that matches no entry makes JumpPanel click the first entry,
    /// and an empty page clicks nothing.
    /// </summary>
    private int m_currClickSkillId;

    public void UpgradeHandle(List<Talent> talents)
    {
        ShowLevels(talents);
        JumpPanel();
    }

    /// <summary>Puts the page's selection back into the description that all pages share.</summary>
    public void JumpPanel() =>
        (m_entries.Find(entry => entry.TalentId == m_currClickSkillId) ?? m_entries.FirstOrDefault())?.OnClick();

    public void Mark(PotencyEntry chosen)
    {
        m_currClickSkillId = chosen.TalentId;
        m_entries.ForEach(entry => entry.m_checkState.SetActive(entry == chosen));
    }

    protected void ShowLevels(List<Talent> talents) => m_entries.ForEach(entry => entry.SetPbData(talents));

    protected void LoadEntries(JxPetPotencyDataMgr.PotencySkillType kind, PotencyEntry pattern)
    {
        m_localInfoList = JxPetPotencyDataMgr.GetInstance().GetLocalPotencySkillDataList((int)kind);
        foreach (var talent in m_localInfoList)
        {
            var copy = pattern.Object.CopyUnder(m_parentNode, $"{talent.m_playerSkillId}");
            // Entries are added to those already there, while m_localInfoList is replaced, so the
            // two match only after a single load.
            m_entries.Add(copy.Require<PotencyEntry>());
            m_entries[^1].SetLocalData(talent, null);
        }
    }
}
