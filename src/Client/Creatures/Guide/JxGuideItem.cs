/*
 * Shows a help entry and opens the screen that its id stands for. SetData must come first, since
 * it stores the id that Go reads. Go asks Destinations for a mode with that id and turns to the
 * Ways table only if there is none. Rows made by To go through the destination of a system, those
 * made by ToResearch open one page of the research screen, and the others run their own action.
 */
namespace Fernreach.Client.Creatures.Guide;

/// <summary>An entry of the help guide, with a button that leads to the screen which it is about.</summary>
public class JxGuideItem : Component
{
    /// <summary>Where the entries lead that are not called by the <see cref="GameSystem"/> that they are about.</summary>
    private static readonly (int[] Guides, Action Open)[] Ways =
    [
        ([190200101], () => JxTaskController.GetInstance().Open(TaskWindowOpenType.DAILT)),
        ([190200104], () => JxTaskController.GetInstance().Open(TaskWindowOpenType.REWARD)),
        ([190200105], () => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_SENDTASKWINOW)),
        ([190200106], () => HttpMgr.LoginAuctionServer()),
        ([190200201, 190200202, 190200203, 190200205, 190200207], () => JxCharacterWindow.Create()),
        ([190200204], JxCharacterWindow.OpenHardValuePanel),
        ([190200206, 190200301, 190200401], () => JxWorldMapWindow.Create(MapWindowOpenType.AreaMap)),
        ([190200212], () => JxDrillPlayPanel.CreateWindow(default)),
        ([190200324], OpenLegend),
        ([190200325], () => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_RBHANDBOOK)),
        ([190200326], JxCityMainUICtrl.OpenBreeding),
        ([190200501], JxCharacterWindow.CreateForComputer),
        ([190200624], () => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_FOURKINGS)),
        ([190200971], OpenLuckWheel),
        To(190200102, GameSystem.RankedDuels),
        To(190200103, GameSystem.StoryStages),
        To(190200209, GameSystem.Bonds),
        To(190200210, GameSystem.Training),
        To(190200620, GameSystem.TreasureGrounds),
        To(190200621, GameSystem.PracticeGrounds),
        To(190200622, GameSystem.DailyBoss),
        To(190200623, GameSystem.ChampionTower),
        To(190200625, GameSystem.DuoDungeon),
        To(190200640, GameSystem.Arena),
        To(190200641, GameSystem.StandardDuels),
        To(190200642, GameSystem.FairDuels),
        To(190200643, GameSystem.League),
        To(190200644, GameSystem.ElementHalls),
        To(190200645, GameSystem.PairDuels),
        To(190200646, GameSystem.GrandMelee),
        To(190200647, GameSystem.LastStand),
        To(190200648, GameSystem.DraftCup),
        To(190200970, GameSystem.Summoning),
        ToResearch<JxBelongWin>(190200208),
        ToResearch<JxFettersRun>(190200211),
        ToResearch<JxPetHatchPanel>(190200327),
        ToResearch<JxLearningMachinePanel>(190200402),
        ToResearch<JxPropertyStudyRun>(190200502),
    ];

    [Bound]
    public Sprite m_guideIcon = null!;

    [Bound]
    public Label m_guideName = null!;

    [Bound]
    public Label m_guideDesc = null!;

    private int _guideId;

    /// <summary>
    /// The id is stored before the lookup, so Go follows the new id even when no guide data is
    /// found; the icon and texts then stay as they were.
    /// </summary>
    public void SetData(int id)
    {
        _guideId = id;
        if (JxPropertyDataMgr.Instance.GetHelpGuideData(id) is not { } guide)
            return;
        m_guideIcon.SpriteName = $"{guide.m_helpGuide}";
        // Has to follow the change of sprite, since the size is taken from the one now shown.
        m_guideIcon.SetNativeSize();
        (m_guideName.Text, m_guideDesc.Text) = (guide.m_helpGuideName, guide.m_helpGuideIntroduce);
    }

    /// <summary>
    /// The destination is looked up inside the lambda, so at each press and not once when the
    /// static table is built.
    /// </summary>
    private static (int[], Action) To(int guide, GameSystem system) => ([guide], () => Destinations.Of(system).Go());

    /// <summary>
    /// The type argument picks the page, so a row needs only its guide id. Like To, it returns a
    /// tuple that fits straight into Ways.
    /// </summary>
    private static (int[], Action) ToResearch<TPage>(int guide)
        where TPage : JxUIResearchBase
    {
        return ([guide], Open);

        static void Open()
        {
            // All research pages share the condition of the Research system. When Allows answers
            // false, no page is opened.
            if (Destinations.Of(GameSystem.Research).Allows())
                JxResearch.Open<TPage>();
        }
    }

    /// <summary>To the player's legend, or without one to the map, to look for it.</summary>
    private static void OpenLegend()
    {
        // Find takes the first creature in the list that fits, so with several legends the order
        // of the list decides.
        if (JxCharacterDataMgr.SharedInstance.GetPbCharacterList().Find(LegendQuests.AreFor) is { } legend)
            JxCharacterWindow.Create(legend.id);
        else
            JxWorldMapWindow.Create(MapWindowOpenType.AreaMap);
    }

    private static void OpenLuckWheel()
    {
        // The wheel depends on a running activity, so this is asked at each press; outside of it
        // the player gets a message.
        if (JxCheckActivityPanelMgr.GetInstance().IsActivityOpen((int)ActivityType.E_TURN_TABLE))
            JxUISystem.Instance.ShowUI("JxluckWheel");
        else
            JxPopupWindow.ShowText("FUNCTION_NOTOPEN");
    }

    private void Go()
    {
        // The id is cast to GameSystem as it is, whether or not the enum names it. If Find has
        // nothing for 190200205, say, the row that begins with 190200201 matches and opens the
        // character window. For an id in no row FirstOrDefault gives a tuple of nulls, and the
        // null check makes the press do nothing.
        if (Destinations.Find((GameSystem)_guideId) is { } mode)
            mode.Go();
        else
            Ways.FirstOrDefault(entry => entry.Guides.Contains(_guideId)).Open?.Invoke();
    }
}
