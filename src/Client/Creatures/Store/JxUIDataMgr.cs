/*
 * Holds, in public fields on one shared instance, the state that windows leave for each other, so
 * whoever reads a field sees the last value written. The other half of the class holds the loaded
 * tables, which belong to no player and stay put at logout. ForgetPlayer carries the logout to
 * ClearPlayerData, which swaps in new objects instead of emptying the old ones. A window that kept
 * a reference to an old list or record therefore still sees the old contents and has to read the
 * field again.
 */
namespace Fernreach.Client.Creatures.Store;

/// <summary>The hub of data that windows pass to each other or read again and again.</summary>
public partial class JxUIDataMgr : JxSingleton<JxUIDataMgr>
{
    // VIP and stars
    public Dictionary<int, VipReward> m_VipReward = [];
    public Dictionary<int, MallVipGiftModel> m_MallVipGiftModel = [];
    public int vipOpenLv = 11;

    // The creature centre
    public int m_ElfHomeFindid;
    public List<Card> m_TrainingCards = [];
    public int m_LearningStyle = 1;
    /// <summary>
    /// Starts as an empty record, and logout puts another empty one here rather than null, so a
    /// reader needs no null check but can't take a non-null value as proof that data has arrived.
    /// </summary>
    public RoughTrainingColumnListSC m_RoughData = new();
    public Card m_TeXingCard = new();
    public bool m_PropertyFen;
    public bool m_downPet;
    public bool m_bGoVirtualTrain;

    // Summons and eggs
    public LotteryResultStyle m_LotteryResultStyle;
    public LotteryMsg m_LotteryMsgOne = new();
    public List<LotteryMsg> m_LotteryMsgTen = [];
    public Dictionary<int, LotteryShowModel> m_LotteryShowModel = [];
    public Dictionary<int, ShowItemListModel> m_ShowItemListModel = [];
    public EggsData m_EggsData = new();

    // The team-entry window
    public GoGameStyle m_GoGameStyle;
    public GoGameOpenStyle m_GoGameOpenStyle;
    public Formationtype m_GoGametype = Formationtype.FORMATION_PVP2;
    public string m_GoGameTitleName = "";
    /// <summary>
    /// Holds creatures of the player, so logout gives it a new list; the titles and styles around
    /// it keep the last value written, and the code that opens the window has to set them.
    /// </summary>
    public List<Card> m_GoGameCard = [];
    public string m_Pvp3Formation = "";
    public string m_BattleStr = "";
    public List<int> m_gymTypeElement = [];
    public int m_GoActivityStyle;

    // The guild
    public AllianceInfo m_AllianceInfo = new();
    public AllianceResearchInfoSC m_AllianceResearchInfoSC = new();
    public GuildWarPointInfoSC m_gulidWarPetData = new();
    public int m_gulidWartime;
    public int m_gulidWarOverStyle = 1;

    // The wheels and rankings
    public List<ServerItem> m_ServerItem = [];
    /// <summary>
    /// This and the three objects below are replaced in one step at logout.
    /// </summary>
    public TurntableInfoSC m_TurntableInfoSC = new();
    public TurntableRankSC m_TurntableRankSC = new();
    public TurntableMsgSC m_TurntableMsgSC = new();
    public TurntableSC m_TurntableSC = new();
    public List<string> m_WheelMesg = [];
    public List<string> m_WheeMylMesg = [];
    public int m_awlyersActivity;
    public int m_awlyersNum;
    public int m_rechargeRank = 1;
    public RebatingRotaryTableSC m_rechargeShopData = new();
    public RankingsItem m_rankingData = new();
    public ChallengeTarget m_challengeTargetData = new();

    // The showcase, bonds and skins
    public bool m_bShowPetItem;
    public string m_ShowName = "";
    public Card m_ShowCard = new();
    public int m_ShowPlayerId;
    public Dictionary<long, Card> m_AreaChartLookPet = [];
    public Dictionary<int, Group> m_FettersData = [];
    public List<Card> m_FettersCard = [];
    public SkinInfo m_SkinInfo = new();

    // Game modes and dispatch missions
    public FourKingsLvStyle m_FourKingsLvStyle;
    public ItemMsg m_GetWindItem = new();
    public ItemMsg m_Target = new();
    public GetSceneVisiblePlayersSC m_showNum = new();
    public int m_animalTrialFloor;
    public BalanceBattleInfo m_jdlsData = new();
    /// <summary>
    /// Goes back to 0 together with m_jdlsData, so the number does not outlast the record beside
    /// it.
    /// </summary>
    public int m_jdlsConstNum;
    public bool m_openJdlsWindow;
    public int m_sendUpdataNums;
    public List<long> m_sendCards = [];
    public List<int> m_sendSkillList = [];

    /// <summary>Drops the records and creatures of the player who has logged out.</summary>
    public void ClearPlayerData()
    {
        (m_FettersData, m_FettersCard, m_GoGameCard, m_sendCards, m_AreaChartLookPet) = ([], [], [], [], []);
        (m_RoughData, m_TeXingCard, m_SkinInfo, m_ShowCard, m_ShowName) = (new(), new(), new(), new(), "");
        (m_EggsData, m_LotteryMsgOne, m_LotteryMsgTen) = (new(), new(), []);
        (m_TurntableInfoSC, m_TurntableRankSC, m_TurntableMsgSC, m_TurntableSC) = (new(), new(), new(), new());
        (m_WheelMesg, m_WheeMylMesg, m_rechargeShopData, m_rankingData) = ([], [], new(), new());
        (m_challengeTargetData, m_jdlsData, m_jdlsConstNum) = (new(), new(), 0);
    }

    /// <summary>
    /// Only forwards to the instance. A new field that holds a player's data needs its own reset in
    /// ClearPlayerData, as nothing here finds such fields by itself.
    /// </summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => Instance.ClearPlayerData();
}
