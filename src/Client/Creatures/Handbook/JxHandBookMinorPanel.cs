/*
 * Shows the species of one collection, marking those the player owns, with the bonuses of a level
 * and of the one after it. ShowAreaDetail fills the page and then calls UpdateHandBookDetail for
 * level 1. The share owned and the level's row are kept in fields, because the button's answer
 * depends on both.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The species of one collection, and the condition of its next level. Its button only explains.</summary>
public sealed class JxHandBookMinorPanel : Component
{
    [Bound]
    private SceneObject m_handbookPetItem = null!,
        m_maxLvGroup = null!,
        m_unMaxLvGroup = null!;

    [Bound]
    private Grid m_leftGrid = null!;

    [Bound]
    private Slider m_progressBar = null!;

    [Bound]
    private Label m_collectLabel = null!,
        m_progressNums = null!,
        m_handbookLv = null!,
        m_upgradeCondition = null!;

    [Bound]
    private List<Label> m_curDesc = [],
        m_nextDesc = [];

    private JxLocalHandBookBase m_curBaseInfo = new();
    private float m_curCollectProgress;

    private bool IsHighest => m_curBaseInfo.m_handbookLv >= JxGlobalConst.E_HANDBOOKMAXLV;

    public void ShowAreaDetail(int id)
    {
        // An id without species leaves the former page standing.
        if (JxHandBookCollectDataMgr.Instance.GetHandBookPetData(id) is not { } species)
            return;
        m_leftGrid.Object.DestroyChildren();
        species.ForEach(petId =>
            m_leftGrid.AddCopy<JxHandBookPetItem>(m_handbookPetItem).Init(petId, JxHandBookCollectPanel.Owns(petId))
        );
        m_leftGrid.Arrange();
        // Kept as well as drawn, since OnClickUpgradeBtn compares it with the level's need.
        m_progressBar.Value = m_curCollectProgress = JxHandBookCollectPanel.ShareOwned(species);
        m_progressNums.Text = JxHandBookCollectPanel.Percent(m_curCollectProgress);
        m_collectLabel.Text = $"{species.Count(JxHandBookCollectPanel.Owns)}/{species.Count}";
        UpdateHandBookDetail(id, 1);
    }

    public void UpdateHandBookDetail(int id, int lv)
    {
        // A missing row is replaced by an empty one, so that the condition and IsHighest have
        // something to read.
        m_curBaseInfo = JxHandBookCollectDataMgr.Instance.GetHandBookBaseInfo(id, lv) ?? new();
        (m_handbookLv.Text, m_upgradeCondition.Text) = ($"Lv.{lv}", CollectionViews.Condition(m_curBaseInfo));
        CollectionViews.ShowBonuses(m_curDesc, id, lv);
        // Asked for without checking that a further level exists; if it has no row, ShowBonuses
        // leaves these labels alone.
        CollectionViews.ShowBonuses(m_nextDesc, id, lv + 1);
        (m_maxLvGroup.IsActive, m_unMaxLvGroup.IsActive) = (IsHighest, !IsHighest);
    }

    private void OnClickUpgradeBtn()
    {
        // The highest level is tested first, as no need matters there. Both values below are
        // shares from 0 to 1: owning 0.5 with a need of 0.6 brings the second message, while
        // owning 0.6 brings none.
        if (IsHighest)
            JxPopupWindow.ShowText("NG_MAXHANDBOOKDESC");
        else if (m_curCollectProgress < m_curBaseInfo.m_needCollects)
            JxPopupWindow.ShowText("NG_HandBookPanelDesc1");
    }
}
