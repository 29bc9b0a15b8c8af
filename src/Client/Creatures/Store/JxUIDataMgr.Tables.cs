namespace Fernreach.Client.Creatures.Store;

// The hub's tables, which JxUISystem loads. Each map is keyed by the row's position in its file.
public partial class JxUIDataMgr
{
    public JxElfCenterInfo m_ElfCenterInfo = new();
    public JxPropertyInfo m_JxPropertyInfo = new();
    public JxSendInfo m_JxSendInfo = new();
    public Dictionary<int, CharacterSkinXml> m_CharacterSkinXml = [];
    public Dictionary<int, SkinConditionXml> m_SkinConditionXml = [];
    public Dictionary<int, RbResetXml> m_RbResetXml = [];

    // Every level gate rests on these.
    public Dictionary<int, ActivityunlockXml> m_ActivityunlockXml = [];
    public Dictionary<int, SystemActiveXml> m_SystemActiveXml = [];
    public int m_TraniningOpenLv;
    public int m_EggOpenLv;
}
