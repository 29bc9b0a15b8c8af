namespace Fernreach.Client.Creatures.Store;

// What the pages of the creature centre, the summons and the game modes leave for each other.
public partial class JxUIDataMgr
{
    public StarLvData m_StarLvData = new();

    [Unused]
    public ElfState m_ElfState;
    public ElfHomeStyle m_ElfHomeStyle = ElfHomeStyle.ELF_GO_DJ;
    public ElfTraningStyle m_ElfTraningStyle = ElfTraningStyle.ELF_GO_DJ;
    public ElfTraningStyle m_ElfReseStyle = ElfTraningStyle.ELF_GO_DJ;
    public ResetStyle m_ResetStyle = ResetStyle.RESET_STYLE_ONE;

    [Unused]
    public int m_StudyUpElf;

    [Unused]
    public int m_StudyUpElfId;

    [Unused]
    public bool m_bLotteryResultAgain;
    public int m_GetItemId;
    public bool m_bShowPetHatch;

    [Unused]
    public int m_SelectPetShowStyle;

    [Unused]
    public long m_SelectPetId;
    public string m_MuseumTips = "";

    [Unused]
    public SceneObject? m_firstCZObj;

    [Unused]
    public bool m_getJdlsGo;

    // Keyed by the row's position in its file. No file has such rows yet.
    public Dictionary<int, RbStoreXml> m_RbStoreXml = [];
    public Dictionary<int, TrainingLockXml> m_TrainingLockXml = [];
    public Dictionary<int, TrainingSysXml> m_TrainingSysXml = [];
    public Dictionary<int, MakePlayerXmlData> m_MakePlayerXml = [];

    [Unused]
    public List<Card> GetFettersPet() => m_FettersCard;
}
