/*
 * Takes the player to a feature from a single number, and prepares the shared state that the
 * target window reads. OpenUI looks the style up in Routes, whose actions open a window directly,
 * go through Destinations, or first check level or guild membership with Allow, which tells the
 * player the reason for a refusal. The OpenGoGameUI overloads do the same for the window before a
 * battle: they store the mode, team type and title in fields and then create the window.
 * Throughout, state is written before the window is opened, and that order must be kept.
 */
using static Fernreach.Client.Creatures.Store.OpenUIStyle;

namespace Fernreach.Client.Creatures.Store;

public partial class JxUIDataMgr
{
    private const int TrialHubStyle = 1;
    private const int SparringRingStyle = 7;

    /// <summary>What each destination opens. The others have no window.</summary>
    private static readonly Dictionary<OpenUIStyle, Action<JxUIDataMgr>> Routes = new()
    {
        [OPENUI_ACTIVITY_HAPPLY] = _ => Ui.ShowUI("JxActivityIng"),
        [OPENUI_EGG] = To(GameSystem.Summoning),
        [OPENUI_EGG_INTEGRAL] = _ => ShowFlagged("JxLightTemple", out Ui.m_JxLightTempleMgr.m_isEggIntegral),
        [OPENUI_EGG_INTEGRALPET] = _ => ShowFlagged("JxLightTemple", out Ui.m_JxLightTempleMgr.m_isEggIntegralPet),

        [OPENUI_ELF_EXP] = _ => City?.GoElfExpUI(),
        [OPENUI_ELF_GT] = _ => City?.OpenAblityUI(),
        [OPENUI_ELF_XGCZ] = _ => City?.GoElfXgczUI(),
        [OPENUI_ELF_AWAKE] = _ => City?.GoAwakeUI(),
        [OPENUI_ELF_STUDY] = hub => ShowFlagged("JxResearch", out hub.m_bGoVirtualTrain),
        [OPENUI_ELF_ELFGET] = To(GameSystem.Research),
        [OPENUI_ELF_ELFENTER] = To(GameSystem.RareVisitors),
        [OPENUI_TX_HE] = _ => Ui.ShowPopUpWindow("JxPropertyHe", Ui.parentTran),

        [OPENUI_TASK_EVERYDAY] = hub =>
            hub.AtLevelOf(GameSystem.DailyTasks, () => JxTaskController.GetInstance().Open(TaskWindowOpenType.DAILT)),
        [OPENUI_TASK_REWARD] = hub => hub.AtLevelOf(GameSystem.DailyTasks, null),

        [OPENUI_GETGOLD] = _ => JxBuyGoldWindow._Create(),
        [OPENUI_SHOP_DZ] = _ => JxRiskerShopWindow.CreateArenaShop(),
        [OPENUI_SHOP_LM] = _ => JxRiskerShopWindow.CreateLmShop(),
        [OPENUI_SHOP_FS] = _ => JxRiskerShopWindow.CreateFsShop(),
        [OPENUI_SHOP_VIPGift] = _ => OpenVipGifts(),
        [OPENUI_BUY_HERO] = _ => JxSystemSettingWindow.CreateCharacterPanel(),
        [OPENUI_BUY_ZQ] = _ => JxSystemSettingWindow.CreateMountPanel(),
        [OPENUI_BUY_XZ] = _ => JxSystemSettingWindow.CreateBadgerPanel(),

        [OPENUI_SLC] = hub => hub.OpenPveActivity("ACTIVITY_TITLE_125", TrialHubStyle),
        [OPENUI_TZLT] = hub => hub.OpenPveActivity("ACTIVITY_TITLE_572", SparringRingStyle),
        [OPENUI_FOURKINGS] = hub => hub.AtLevelOf(GameSystem.DailyBoss, () => Ui.ShowUI("JxFourkings")),
        [OPENUI_GJZL] = _ => JxChampionLoadMgr.EnterScene(),

        [OPENUI_DZZX] = To(GameSystem.Arena),
        [OPENUI_LMDS] = To(GameSystem.RankedDuels),
        [OPENUI_SXDG] = To(GameSystem.ElementHalls),
        [OPENUI_TEAM_PVP] = To(GameSystem.PairDuels),
        [OPENUI_JDLS] = _ => JxJdlsWindow.CreatWindow(),
        [OPENUI_ELF_HJDZ] = _ => OpenRoyal(isSubMode: false),
        [OPENUI_ROYAL] = _ => OpenRoyal(isSubMode: false),
        [OPENUI_XZDD] = _ => OpenRoyal(isSubMode: true),
        [OPENUI_REALPVPREWARD] = _ => Log.Error("The rewards of the live duels have no window of their own."),

        [OPENUI_GULID_YJ] = hub => hub.OpenGuildResearch(),
        [OPENUI_FRUITTREE] = hub => hub.ShowToMembers("JxGuildFruittree"),
        [OPENUI_GXRANK] = hub => hub.ShowToMembers("JxGuildGxRank"),
        [OPENUI_DEFEND_GUARDIAN] = hub => hub.ShowToMembers("JxGuildPutPet"),
        [OPENUI_SPCOATY_TASK] = hub => hub.ShowToMembers("JxGuildTask"),
    };

    private static JxUISystem Ui => JxUISystem.Instance;
    /// <summary>
    /// Null when there is no city page; the routes that use it with a null check then do nothing.
    /// </summary>
    private static JxCityMainUICtrl? City => JxCityMainUICtrl.GetInstance().OrNull();

    /// <summary>Sends the player to a feature, or tells them what they lack for it.</summary>
    /// <param name="Style">One of the styles, or a <see cref="GameSystem"/> whose number is none of theirs.</param>
    public void OpenUI(OpenUIStyle Style)
    {
        // A defined style is never read as a GameSystem, even if it has no route; it then simply
        // does nothing. Only a number outside the enum is looked up among the destinations, and an
        // unknown one is ignored too. A new system that is to be reached this way therefore needs
        // a number that no style uses.
        if (Enum.IsDefined(Style))
            Routes.GetValueOrDefault(Style)?.Invoke(this);
        else
            Destinations.Find((GameSystem)Style)?.Open();
    }

    /// <summary>Opens the window in which a team is put together before a battle.</summary>
    public void OpenGoGameUI(GoGameStyle style1, GoGameOpenStyle style2, Formationtype type, string? TitleName = null)
    {
        (m_GoGameStyle, m_GoGameOpenStyle, m_GoGametype) = (style1, style2, type);
        // The caller's title wins, then the default for defence or attack. For any other style
        // without a title, the title of the previous call stays in place.
        m_GoGameTitleName = TitleName
            ?? style1 switch
            {
                GoGameStyle.GOGAME_DEFEND => JxLocalization.Get("ACTIVITY_TITLE_152"),
                GoGameStyle.GOGAME_ATTACK => JxLocalization.Get("ACTIVITY_TITLE_151"),
                _ => m_GoGameTitleName,
            };
        // Comes last because the fields above describe the battle that this window prepares.
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_ENTERGAMEUI);
    }

    /// <param name="gymType">The elements that the hall admits.</param>
    public void OpenGoGameUI(
        GoGameStyle style1,
        GoGameOpenStyle style2,
        Formationtype type,
        string? TitleName,
        List<int> gymType,
        string str
    )
    {
        (m_BattleStr, m_gymTypeElement) = (str, gymType);
        // The text and the elements are stored first, since this call already creates the window.
        // The shorter overload does not touch them, so they keep their values when it is called
        // directly.
        OpenGoGameUI(style1, style2, type, TitleName);
    }

    /// <summary>
    /// Differs from the method for the pair adventure below only in the team type, which tells the
    /// two uses of the same window apart.
    /// </summary>
    public void OpenChampionLaneAttackUI(List<Card> card, string formation) =>
        OpenWithTeam(card, formation, Formationtype.FORMATION_PVP3);

    public void OpenTeamPVEAttackUI(List<Card> card, string formation) =>
        OpenWithTeam(card, formation, Formationtype.FORMATION_PVP_TEAM_PVE);

    /// <summary>Makes an endless list.</summary>
    /// <param name="Style">1 scrolls sideways, anything else up and down.</param>
    /// <param name="Moves">The size of an item.</param>
    [Unused]
    public SceneObject GetloopScrollObj(
        int Style,
        Vector3 ScrollViewPos,
        Vector4 ScrollViewSize,
        Vector3 GridPos,
        SceneObject Tran,
        int Moves,
        int MinIdex,
        int MaxIdex
    )
    {
        // Only 1 picks the sideways prefab; 0 or 2, for instance, give the vertical one.
        var panel = ResourceMgr.CreateUiPrefab<Panel>(
            Style == 1 ? "JxScrollViewX_Endless" : "JxScrollViewY_Endless",
            Tran
        );
        panel.Object.LocalPosition = ScrollViewPos;
        panel.ClipRegion = ScrollViewSize;
        // Relies on the prefab having a child named Grid that carries the recycling content.
        var content = panel.Object.Child<RecyclingContent>("Grid");
        content.Object.LocalPosition = GridPos;
        (content.ItemSize, content.MinIndex, content.MaxIndex) = (Moves, MinIdex, MaxIdex);
        return panel.Object;
    }

    /// <summary>To a mode, whose level the caller has asked for.</summary>
    private static Action<JxUIDataMgr> To(GameSystem system) => _ => Destinations.Of(system).Open();

    /// <summary>Raises a flag that a window reads when it opens, and opens it.</summary>
    private static void ShowFlagged(string window, out bool flag)
    {
        // The out parameter refers to the caller's field itself, so the flag is already up when
        // the window opens on the next line. Nothing here lowers it again.
        flag = true;
        Ui.ShowUI(window);
    }

    private static void OpenVipGifts()
    {
        // Lowered before the other flag goes up, so that the shop does not open with both raised.
        Ui.m_isTopDiamond = false;
        ShowFlagged("JxShop", out Ui.m_isTopGlod);
    }

    private static void OpenRoyal(bool isSubMode)
    {
        // Both royal modes share one window, so the flag is set on each opening, also to false;
        // otherwise the mode of the last visit would remain.
        JxUIRoyalPvpWindow.v_IsSD = isSubMode;
        Ui.ShowUI("JxRoyalMatch");
    }

    /// <summary>
    /// Copies the card list, so later changes to the caller's list do not alter the stored team. No
    /// title is passed on, which leaves the default one for defence.
    /// </summary>
    private void OpenWithTeam(List<Card> cards, string formation, Formationtype type)
    {
        (m_GoGameCard, m_Pvp3Formation) = ([.. cards], formation);
        OpenGoGameUI(GoGameStyle.GOGAME_DEFEND, GoGameOpenStyle.GOGAMEOPEN_YES, type);
    }

    /// <summary>
    /// Shows the window first and then has the activity manager switch it to the game that
    /// openStyle names.
    /// </summary>
    private void OpenPveActivity(string titleKey, int openStyle)
    {
        m_GoActivityStyle = 1;
        Ui.ShowUI("JxEnterWinPVE");
        Ui.m_JxActivityMgr.GoPveGame(JxLocalization.Get(titleKey), openStyle);
    }

    /// <summary>
    /// A system without a row counts as level 0 and is therefore open to everyone. With a row that
    /// asks for level 15, a player at 14 is refused and told 15, while one at 15 gets in. When open
    /// is null, passing the check has no effect, and the call serves only to show the refusal.
    /// </summary>
    private void AtLevelOf(GameSystem system, Action? open)
    {
        var level = GetActivityOpenLvNum((int)system);
        if (Allow(Player.GetLv() >= level, "ACTIVITY_TITLE_181", level))
            open?.Invoke();
    }

    /// <summary>
    /// An alliance id of 0 means that the player is in no guild.
    /// </summary>
    private bool AllowMembers() => Allow(m_AllianceInfo.allianceId != 0, "ACTIVITY_TITLE_392");

    private void ShowToMembers(string window)
    {
        if (AllowMembers())
            Ui.ShowUI(window);
    }

    private void OpenGuildResearch()
    {
        // Membership is checked before the level, so a player who lacks both sees one message and
        // not two.
        if (!AllowMembers())
            return;
        // This level comes from the function table, not from the system rows that AtLevelOf reads,
        // so changing one does not change the other.
        var level = JxFunctionOpenDataMgr.GetInstance().GetOpenFunctionLv((int)SystemType.E_GUILD);
        if (Allow(Player.GetLv() >= level, "GUILD_NOT_OPEN", level))
        {
            // Set only after both checks have passed, so a refused attempt leaves no flag behind
            // for the next ordinary opening of the guild window.
            m_bGoGulidStudyUI = true;
            Ui.ShowUI("JxGuild");
        }
    }
}
