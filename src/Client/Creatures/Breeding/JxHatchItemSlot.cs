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

    private EggInfo? m_eggInfo;

    public void Create(EggInfo eggInfo, bool isCheck)
    {
        m_eggInfo = eggInfo;
        m_bg.SpriteName = $"quality_bg_{JxCharacterDataMgr.FrameGradeOf(eggInfo.egg.quality)}";
        m_eggIcon.SpriteName = $"egg_icon{eggInfo.egg.quality}";
        TalentSheet.ShowSex(m_sex, eggInfo.egg.gender);
        m_checkBg.SetActive(isCheck);
        OnUpdate();
    }

    protected override void OnUpdate() => m_redPoint.SetActive(m_eggInfo?.IsTimeOut() == true);
}
