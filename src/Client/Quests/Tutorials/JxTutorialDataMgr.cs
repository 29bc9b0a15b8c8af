/*
 * Sorts the tutorial table into one list per trigger and picks the first tutorial that the player
 * may start there. Load fills the lists and steps, and UpdateFinishedList adds the player's
 * progress from the server; the choices need both. Each choice passes through IsDue for level,
 * type and progress, then through the quest conditions of its trigger, and last through
 * IsUnlocked. Table order decides between several candidates.
 */
namespace Fernreach.Client.Quests.Tutorials;

/// <summary>The tutorial table and the player's progress through it: says which tutorial may run at each trigger.</summary>
public sealed class JxTutorialDataMgr
{
    /// <summary>
    /// Values of m_type in the table; IsDue rules out only the opposite one.
    /// </summary>
    private const int Strong = 1;
    private const int Weak = 2;

    private static JxTutorialDataMgr? m_self;

    private readonly List<JxTutorialInfo> m_cityTrlInfoList = [];
    private readonly List<JxTutorialInfo> m_battleEndTrlInfoList = [];
    private readonly List<JxTutorialInfo> m_battleStartTrlInfoList = [];
    private readonly List<JxTutorialInfo> m_unlimitedTrlInfoList = [];
    /// <summary>
    /// Holds ids the server has reported and those added on the client, including tutorials that
    /// GetCityCanDoInfo finds outdated.
    /// </summary>
    private readonly List<int> m_finishedTrlIdList = [];
    private readonly List<int> m_finishedKeyStepIdList = [];
    private readonly Dictionary<JxWindowID, TutorialScene> m_windowSceneDict = new()
    {
        [JxWindowID.E_WINODW_ID_WORLD_MAP] = TutorialScene.WorldMap,
        [JxWindowID.E_WINDOW_ID_ARENA] = TutorialScene.Arena,
    };
    /// <summary>
    /// Replaced as a whole by Load, and searched by id, so the steps' order in the table has no
    /// meaning here.
    /// </summary>
    private List<JxTutorialStep> m_stepList = [];

    public static JxTutorialDataMgr SharedInstance => m_self ??= new();

    /// <summary>The player has turned the strong tutorials off.</summary>
    public bool IsSkipTutorial { get; set; }

    private static JxTaskController Tasks => JxTaskController.GetInstance();
    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;

    /// <summary>
    /// A new array on each call, but of the same four lists, so clearing them through it empties
    /// the fields.
    /// </summary>
    private List<JxTutorialInfo>[] Lists =>
        [m_cityTrlInfoList, m_battleStartTrlInfoList, m_battleEndTrlInfoList, m_unlimitedTrlInfoList];

    /// <summary>
    /// Drops the tables along with the progress: the next SharedInstance is empty until it is
    /// loaded again. ClearData forgets the progress alone.
    /// </summary>
    public static void Clear() => m_self = null;

    public void LoadData()
    {
        if (!JxAppManager.IsApCheck())
            Load(JxFileUtils.ReadPbFile(TableFiles.Guide));
    }

    public void Load(JxTutoriaContext table)
    {
        m_stepList = table.m_stepList;
        // Lets the table be loaded again without doubling its tutorials.
        Array.ForEach(Lists, list => list.Clear());
        foreach (var info in table.m_infoList)
        {
            var list = (TutorialTrigger)info.m_eventType switch
            {
                TutorialTrigger.ById => m_unlimitedTrlInfoList,
                TutorialTrigger.City => m_cityTrlInfoList,
                TutorialTrigger.BattleEnd => m_battleEndTrlInfoList,
                TutorialTrigger.BattleStart => m_battleStartTrlInfoList,
                _ => null,
            };
            // A row with an unknown trigger is logged and left out, and the rest still load.
            if (list == null)
                Log.Error($"A tutorial begins at the unknown event {info.m_eventType}.");
            list?.Add(info);
        }
    }

    public JxTutorialStep? GetStep(int id) => m_stepList.Find(step => step.m_id == id);

    [Unused]
    public JxTutorialInfo? GetInfo(int id) => Lists.SelectMany(list => list).FirstOrDefault(info => info.m_id == id);

    public JxTutorialStep? GetFirstStep(JxTutorialInfo info) => GetFirstStep(info.m_startStepId);

    /// <summary>A first step that only leads to a town is left out when the player already stands in one.</summary>
    public JxTutorialStep? GetFirstStep(int startStepId)
    {
        var step = GetStep(startStepId);
        // Skips one step at most. An unknown startStepId gives null, as the comparison with a
        // missing step is false, and an unknown next step gives null as well.
        return step?.m_actionScene == (int)TutorialScene.City && JxSceneDataMgr.CheckAreaTypeIfTown()
            ? GetStep(step.m_nextStepId)
            : step;
    }

    public bool IsTutorialFinished(int id) => m_finishedTrlIdList.Contains(id);

    public bool IsStepFinished(int key) => m_finishedKeyStepIdList.Contains(key);

    public void AddFinishedTrlId(int id) => m_finishedTrlIdList.Add(id);

    public void AddFinishedKeyStepId(int key) => m_finishedKeyStepIdList.Add(key);

    public void ClearData()
    {
        m_finishedTrlIdList.Clear();
        m_finishedKeyStepIdList.Clear();
    }

    public void UpdateFinishedList(GuideInfoSC progress)
    {
        // Adds to what is known rather than replacing it. An id reported twice is stored twice,
        // which changes nothing for Contains.
        progress.guideIds.ForEach(AddFinishedTrlId);
        progress.setpIds.ForEach(AddFinishedKeyStepId);
        IsSkipTutorial = progress.skipGuide;
    }

    /// <param name="isForce">True for a strong tutorial, false for a weak one.</param>
    public JxTutorialInfo? GetCityCanDoInfo(bool isForce)
    {
        // Where is lazy, so IsDue is tested as the loop arrives at each row. A tutorial marked
        // finished below can therefore unlock a later one, through its m_prevGuideId, within the
        // same call.
        foreach (var info in m_cityTrlInfoList.Where(info => IsDue(info, isForce)))
        {
            // This search also writes: once the quest in m_guideQuestCondition is finished the
            // tutorial has no more use, so it is marked finished and the loop moves on.
            if (info.m_guideQuestCondition > 0 && Tasks.CheckMainTaskFinish(info.m_guideQuestCondition))
                AddFinishedTrlId(info.m_id);
            else if (
                (info.m_passQuestNeed < 1 || Tasks.CheckMainTaskFinish(info.m_passQuestNeed))
                && (info.m_activeSystemId < 1 || GetFirstStep(info) != null)
                && IsUnlocked(info)
            )
                return info;
        }
        return null;
    }

    /// <summary>
    /// Beyond the common checks, m_battleQuestNeed must be among the current tasks and
    /// m_enterBattleLevel must equal levelId. A value below 1 sets no such condition, so 0 fits any
    /// level.
    /// </summary>
    public JxTutorialInfo? GetBattleStartCanDoInfo(int levelId, bool isForce) =>
        m_battleStartTrlInfoList.Find(info =>
            IsDue(info, isForce)
            && HasCompletedTask(info)
            && (info.m_battleQuestNeed < 1 || JxTaskItem.CheckIsInCurrentTask(info.m_battleQuestNeed))
            && (info.m_enterBattleLevel < 1 || info.m_enterBattleLevel == levelId)
            && GetFirstStep(info) != null
            && IsUnlocked(info)
        );

    /// <summary>
    /// Looks for strong tutorials only, and does not require that the first step exists.
    /// </summary>
    public JxTutorialInfo? GetBattleEndCanDoInfo() =>
        m_battleEndTrlInfoList.Find(info => IsDue(info, isForce: true) && HasCompletedTask(info) && IsUnlocked(info));

    [Unused]
    public JxTutorialInfo? GetCityUnfinishedInfo() => m_cityTrlInfoList.Find(info => !IsTutorialFinished(info.m_id));

    /// <summary>
    /// A missing step gives false. A City step needs no open window, where a missing window manager
    /// counts as none open; other scenes need the current window to map to them.
    /// </summary>
    [Unused]
    public bool CheckIfFirstStepCanDo(JxTutorialInfo info) =>
        (TutorialScene?)GetStep(info.m_startStepId)?.m_actionScene switch
        {
            null => false,
            <= TutorialScene.Anywhere => true,
            TutorialScene.City => JxUIWindowMgr.SharedInstance?.IsEmpty() != false,
            var scene => m_windowSceneDict.GetValueOrDefault(JxUIWindowMgr.m_staCurrWindowId) == scene,
        };

    /// <summary>
    /// Asks isCompleted, whereas the city choice asks CheckMainTaskFinish about the same field.
    /// </summary>
    private static bool HasCompletedTask(JxTutorialInfo info) =>
        info.m_passQuestNeed < 1 || Tasks.isCompleted(info.m_passQuestNeed);

    /// <summary>
    /// A start step below 1 switches a tutorial off. The type test excludes only the other kind, so
    /// a row whose m_type is neither 1 nor 2 is due for both.
    /// </summary>
    private bool IsDue(JxTutorialInfo info, bool isForce) =>
        info.m_startStepId > 0
        && info.m_type != (isForce ? Weak : Strong)
        && !IsTutorialFinished(info.m_id)
        && JxPlayer.sharedInstance.GetLv() >= info.m_characterLvNeed;

    /// <summary>
    /// An m_activeSystemId or m_prevGuideId below 1 means no such condition. The first step's scene
    /// is then checked against what the player has now, and a missing step passes that check.
    /// </summary>
    private bool IsUnlocked(JxTutorialInfo info) =>
        (info.m_activeSystemId < 1 || JxFunctionOpen.GetInstance().IsSystemActive(info.m_activeSystemId))
        && (info.m_prevGuideId < 1 || IsTutorialFinished(info.m_prevGuideId))
        && IsTrueNow((TutorialScene?)GetStep(info.m_startStepId)?.m_actionScene);

    /// <summary>Some speak of what the player has: they wait until it is so.</summary>
    private static bool IsTrueNow(TutorialScene? scene) =>
        scene switch
        {
            TutorialScene.Temple => DotTable.HasFreeDraw(0) || DotTable.HasFreeDraw(1),
            TutorialScene.CreatureToRaise => JxCharacterWindow.OneToRaise() != null
                && Items.GetExpPotionList().Exists(potion => Items.GetBackpackItemAmount(potion.m_id) > 0),
            TutorialScene.CreatureToEvolve => JxCharacterWindow.OneToEvolve() != null,
            TutorialScene.CreatureToTeach => JxCharacterWindow.OneToTeach() != null,
            TutorialScene.CreatureToHeal => JxTeamsData
                .SharedInstance.GetPveTeamCardList()
                .Exists(card => card.hp < JxCharacterDataMgr.GetCharacterAbility(card).m_hp),
            _ => true,
        };

    /// <summary>
    /// Empties the progress but keeps the loaded table, which is the same for each player.
    /// </summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => SharedInstance.ClearData();
}
