namespace Fernreach.Client.Creatures.Store;

// What the pages of the creature centre, the summons and the game modes leave for each other.
public partial class JxUIDataMgr
{
    public StarLvData m_StarLvData = new();
    public ElfState m_ElfState;
    public ElfHomeStyle m_ElfHomeStyle = ElfHomeStyle.ELF_GO_DJ;
    public ElfTraningStyle m_ElfTraningStyle = ElfTraningStyle.ELF_GO_DJ;
    public ElfTraningStyle m_ElfReseStyle = ElfTraningStyle.ELF_GO_DJ;
    public ResetStyle m_ResetStyle = ResetStyle.RESET_STYLE_ONE;
    public int m_StudyUpElf;
    public int m_StudyUpElfId;

    public bool m_bLotteryResultAgain;
    public int m_GetItemId;
    public bool m_bShowPetHatch;

    public int m_SelectPetShowStyle;
    public long m_SelectPetId;
    public string m_MuseumTips = "";
    public SceneObject? m_firstCZObj;
    public bool m_getJdlsGo;

    // Keyed by the row's position in its file. No file has such rows yet.
    public Dictionary<int, RbStoreXml> m_RbStoreXml = [];
    public Dictionary<int, TrainingLockXml> m_TrainingLockXml = [];
    public Dictionary<int, TrainingSysXml> m_TrainingSysXml = [];
    public Dictionary<int, MakePlayerXmlData> m_MakePlayerXml = [];

    public List<Card> GetFettersPet() => m_FettersCard;
}
