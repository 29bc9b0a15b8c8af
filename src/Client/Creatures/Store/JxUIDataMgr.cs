namespace Fernreach.Client.Creatures.Store;

/// <summary>The hub of data that windows pass to each other or read again and again.</summary>
public partial class JxUIDataMgr : JxSingleton<JxUIDataMgr>
{
    public List<string> m_WheelMesg = [];
    public List<string> m_WheeMylMesg = [];
}
