/*
 * Draws one egg from its EggInfo and keeps its red point current. Create stores the egg and the
 * panel before it draws, because SetRedPoint compares against the stored egg and asks that panel
 * for the countdown. Later E_HATCH_RED_POINT broadcasts run SetRedPoint again.
 */
namespace Fernreach.Client.Creatures.Breeding;

/// <summary>One egg in the incubator's grid.</summary>
public sealed class JxHatchItemSlot : Component
{
    [Bound]
    private Sprite m_bg = null!,
        m_eggIcon = null!,
        m_sex = null!;

    [Bound]
    private SceneObject m_checkBg = null!,
        m_redPoint = null!;

    private JxHatchComputerPanel m_computerPanel = null!;
    private EggInfo? m_eggInfo;

    public void Create(EggInfo eggInfo, JxHatchComputerPanel window)
    {
        (m_eggInfo, m_computerPanel) = (eggInfo, window);
        SetRareBg(eggInfo.egg.quality);
        m_eggIcon.SpriteName = $"egg_icon{eggInfo.egg.quality}";
        TalentSheet.ShowSex(m_sex, eggInfo.egg.gender);
        m_checkBg.SetActive(eggInfo.isCheck);
        SetRedPoint(eggInfo);
    }

    protected override void OnCreate() => this.WhileAlive.Add<EggInfo>(JxMacro.E_HATCH_RED_POINT, SetRedPoint);

    private void SetRareBg(int quality) => m_bg.SpriteName = $"quality_bg_{JxCharacterDataMgr.FrameGradeOf(quality)}";

    private void SetRedPoint(EggInfo eggInfo)
    {
        // The broadcast reaches other live slots too, so an egg that is not this slot's is
        // ignored. An egg without a countdown yields null, which hides the point.
        if (eggInfo == m_eggInfo)
            m_redPoint.SetActive(m_computerPanel.GetRemainItem(eggInfo)?.IsTimeOut() == true);
    }
}
