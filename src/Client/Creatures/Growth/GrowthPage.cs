namespace Fernreach.Client.Creatures.Growth;

/// <summary>A page of the creature window that hears the server's replies while it is shown.</summary>
public abstract class GrowthPage : JxUICharacterWindowBase
{
    protected static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    protected static JxCharacterShowPanel? Details => JxCharacterWindow.GetInstance()?.m_characterShowPanel;

    protected abstract void NetworkProc(RspMsgCntx msg);

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);
}
