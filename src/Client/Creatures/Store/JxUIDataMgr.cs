namespace Fernreach.Client.Creatures.Store;

/// <summary>The hub of data that windows pass to each other or read again and again.</summary>
public partial class JxUIDataMgr : JxSingleton<JxUIDataMgr>
{
    // VIP and stars
    public Dictionary<int, VipReward> m_VipReward = [];
    public Dictionary<int, MallVipGiftModel> m_MallVipGiftModel = [];
    public StarLvData m_StarLvData = new();
    public int vipOpenLv = 11;

    // The creature centre
    public ElfState m_ElfState;
    public ElfHomeStyle m_ElfHomeStyle = ElfHomeStyle.ELF_GO_DJ;
    public ElfTraningStyle m_ElfTraningStyle = ElfTraningStyle.ELF_GO_DJ;
    public ElfTraningStyle m_ElfReseStyle = ElfTraningStyle.ELF_GO_DJ;
    public ResetStyle m_ResetStyle = ResetStyle.RESET_STYLE_ONE;
    public int m_ElfHomeFindid;
    public List<Card> m_TrainingCards = [];
    public int m_LearningStyle = 1;
    public int m_StudyUpElf;
    public int m_StudyUpElfId;
    public RoughTrainingColumnListSC m_RoughData = new();
    public Card m_TeXingCard = new();
    public bool m_PropertyFen;
    public bool m_downPet;
    public bool m_bGoVirtualTrain;

    // Summons and eggs
    public LotteryResultStyle m_LotteryResultStyle;
    public LotteryMsg m_LotteryMsgOne = new();
    public List<LotteryMsg> m_LotteryMsgTen = [];
    public bool m_bLotteryResultAgain;
    public Dictionary<int, LotteryShowModel> m_LotteryShowModel = [];
    public Dictionary<int, ShowItemListModel> m_ShowItemListModel = [];
    public int m_GetItemId;
    public EggsData m_EggsData = new();
    public bool m_bShowPetHatch;

    // The team-entry window
    public GoGameStyle m_GoGameStyle;
    public GoGameOpenStyle m_GoGameOpenStyle;
    public Formationtype m_GoGametype = Formationtype.FORMATION_PVP2;
    public string m_GoGameTitleName = "";
    public List<Card> m_GoGameCard = [];
    public string m_Pvp3Formation = "";
    public string m_BattleStr = "";
    public List<int> m_gymTypeElement = [];
    public int m_GoActivityStyle;

    // The guild
    public AllianceInfoSC m_AllianceInfoSC = new();
    public AllianceInfo m_AllianceInfo = new();
    public AllianceJoinListSC m_AllianceJoinListSC = new();
    public ApplyForAllianceListSC m_ApplyForAllianceListSC = new();
    public List<AllianceRankingInfo> m_AllianceRankingInfo = [];
    public AllianceLogListSC m_AllianceLogListSC = new();
    public PlayerAllianceTreeInfoSC m_GuildTreeInfo = new();
    public GulidFruitTree m_GulidFruitTree = GulidFruitTree.RESET_STYLE_MY;
    public ListGuardianCardSC m_ListGuardianCardSC = new();
    public GetAllianceTaskInfoSC m_GetAllianceTaskInfoSC = new();
    public AllianceResearchInfoSC m_AllianceResearchInfoSC = new();
    public bool m_bGoGulidStudyUI;
    public GuildWarPointInfoSC m_gulidWarPetData = new();
    public GuildWarRankInfoSC m_gulidWarRankData = new();
    public int m_gulidWartime;
    public int m_getRewardStat;
    public int m_gulidWarOverStyle = 1;

    // The wheels and rankings
    public List<ServerItem> m_ServerItem = [];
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
    public int m_SelectPetShowStyle;
    public long m_SelectPetId;
    public Dictionary<long, Card> m_AreaChartLookPet = [];
    public Dictionary<int, Group> m_FettersData = [];
    public List<Card> m_FettersCard = [];
    public SkinInfo m_SkinInfo = new();

    // Game modes and dispatch missions
    public FourKingsLvStyle m_FourKingsLvStyle;
    public string m_MuseumTips = "";
    public ItemMsg m_GetWindItem = new();
    public ItemMsg m_Target = new();
    public SceneObject? m_firstCZObj;
    public GetSceneVisiblePlayersSC m_showNum = new();
    public int m_animalTrialFloor;
    public BalanceBattleInfo m_jdlsData = new();
    public int m_jdlsConstNum;
    public bool m_getJdlsGo;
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

    [ForgetsPlayer]
    private static void ForgetPlayer() => Instance.ClearPlayerData();
}
