namespace Fernreach.Client.Creatures.Guide;

/// <summary>An entry of the help guide, with a button that leads to the screen which it is about.</summary>
public class JxGuideItem : Component
{
    /// <summary>The unlock row of a function whose button stays hidden until then.</summary>
    private const int TrainingId = 800300001;

    private static readonly (int[] Guides, Action Open)[] Destinations =
    [
        ([190200101], () => JxTaskController.GetInstance().Open(TaskWindowOpenType.DAILT)),
        ([190200102], () => OpenIf(SystemType.E_PVP, () => JxRealPvpWindow.Create())),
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
        ([190200324], OpenLegend),
        ([190200325], () => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_RBHANDBOOK)),
        ([190200326], JxCityMainUICtrl.OpenBreeding),
        Research<JxPetHatchPanel>(190200327),
        ([190200970], () => JxUISystem.Instance.ShowUI("JxLightTemple")),
        ([190200971], OpenLuckWheel),
        ([190200501], JxCharacterWindow.CreateForComputer),
        ([190200105], () => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_SENDTASKWINOW)),
        ([190200106], () => HttpMgr.LoginAuctionServer()),
        ([190200207], () => JxCharacterWindow.Create()),
        Research<JxBelongWin>(190200208),
        ([190200209], () => OpenIf(SystemType.E_FETTER_NEW, () => JxFetterWin.CreateWin())),
        ([190200210], () => OpenFrom(TrainingId, () => JxPetPotencyWindow.Create())),
        Research<JxFettersRun>(190200211),
        ([190200212], () => JxDrillPlayPanel.CreateWindow(default)),
        Research<JxLearningMachinePanel>(190200402),
        Research<JxPropertyStudyRun>(190200502),
        Contest(190200640, enEnterWinStyle.DZZX),
        Contest(190200641, enEnterWinStyle.BZC),
        Contest(190200642, enEnterWinStyle.GPDZ),
        Contest(190200643, enEnterWinStyle.JJLS),
        Contest(190200644, enEnterWinStyle.DGZB),
        Contest(190200645, enEnterWinStyle.TEAM_PVP),
        Contest(190200646, enEnterWinStyle.HJDZ),
        Contest(190200647, enEnterWinStyle.XZDD),
        Contest(190200648, enEnterWinStyle.JDLS),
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

    private static (int[], Action) Contest(int guide, enEnterWinStyle mode) =>
        ([guide], () => JxUIEnterWinPVP.F_OnClickActivity(mode));

    private static (int[], Action) Research<TPage>(int guide)
        where TPage : JxUIResearchBase => ([guide], () => OpenFrom(JxResearch.SystemId, JxResearch.Open<TPage>));

    private static void OpenFrom(int systemId, Action open)
    {
        int level = JxUIDataMgr.Instance.GetActivityOpenLvNum(systemId);
        if (JxPlayer.sharedInstance.GetLv() >= level)
            open();
        else
            JxPopupWindow.ShowText("ACTIVITY_TITLE_586", level);
    }

    private static void OpenIf(SystemType function, Action open)
    {
        if (JxFunctionOpen.GetInstance().IsCheckFunctionOpen(function, isPopupTips: true))
            open();
    }

    /// <summary>To the player's legend, or without one to the map, to look for it.</summary>
    private static void OpenLegend()
    {
        if (JxCharacterDataMgr.SharedInstance.GetPbCharacterList().Find(LegendQuests.AreFor) is { } legend)
            JxCharacterWindow.Create(legend.id);
        else
            JxWorldMapWindow.Create(MapWindowOpenType.AreaMap);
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
