namespace Fernreach.Client.Creatures.Guide;

/// <summary>An entry of the help guide, with a button that leads to the screen which it is about.</summary>
public class JxGuideItem : Component
{
    private static readonly (int[] Guides, Action Open)[] Destinations =
    [
        ([190200101], () => JxTaskController.GetInstance().Open(TaskWindowOpenType.DAILT)),
        ([190200102], OpenRankedDuels),
        ([190200103], () => JxPVEPreparePanel.Create(null)),
        ([190200104], () => JxTaskController.GetInstance().Open(TaskWindowOpenType.REWARD)),
        ([190200201, 190200202, 190200203, 190200205], () => JxCharacterWindow.Create()),
        ([190200204], JxCharacterWindow.OpenHardValuePanel),
        ([190200206, 190200301, 190200401], () => JxWorldMapWindow.Create(MapWindowOpenType.AreaMap)),
        ([190200620], () => JxUIEnterWinPVE.OnClickActivity(enEnterWinStyle.JBFB)),
        ([190200621], () => JxUIEnterWinPVE.OnClickActivity(enEnterWinStyle.JYFB)),
        ([190200622], () => JxUIEnterWinPVE.OnClickActivity(enEnterWinStyle.SDTH)),
        ([190200623], () => JxUIEnterWinPVE.OnClickActivity(enEnterWinStyle.GJZL)),
        ([190200624], () => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_FOURKINGS)),
        ([190200625], () => JxUIEnterWinPVE.OnClickActivity(enEnterWinStyle.TEAM_PVE)),
        ([190200325], () => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_RBHANDBOOK)),
        ([190200326], JxCityMainUICtrl.OpenBreeding),
        ([190200327], JxResearch.Open<JxPetHatchPanel>),
        ([190200970], () => JxUISystem.Instance.ShowUI("JxLightTemple")),
        ([190200971], OpenLuckWheel),
        ([190200501], JxCharacterWindow.CreateForComputer),
    ];

    [Bound]
    public Sprite m_guideIcon = null!;

    [Bound]
    public Label m_guideName = null!;

    [Bound]
    public Label m_guideDesc = null!;

    private int _guideId;

    public void SetData(int id)
    {
        _guideId = id;
        if (JxPropertyDataMgr.Instance.GetHelpGuideData(id) is not { } guide)
            return;
        m_guideIcon.SpriteName = $"{guide.m_helpGuide}";
        m_guideIcon.SetNativeSize();
        (m_guideName.Text, m_guideDesc.Text) = (guide.m_helpGuideName, guide.m_helpGuideIntroduce);
    }

    private static void OpenRankedDuels()
    {
        if (JxFunctionOpen.GetInstance().IsCheckFunctionOpen(SystemType.E_PVP, isPopupTips: true))
            JxRealPvpWindow.Create();
    }

    private static void OpenLuckWheel()
    {
        if (JxCheckActivityPanelMgr.GetInstance().IsActivityOpen((int)ActivityType.E_TURN_TABLE))
            JxUISystem.Instance.ShowUI("JxluckWheel");
        else
            JxPopupWindow.ShowText("FUNCTION_NOTOPEN");
    }

    private void Go() => Destinations.FirstOrDefault(entry => entry.Guides.Contains(_guideId)).Open?.Invoke();
}
