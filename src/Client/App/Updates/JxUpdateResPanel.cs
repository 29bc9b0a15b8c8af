namespace Fernreach.Client.App.Updates;

/// <summary>The login scene's panel that applies a resource update and then broadcasts its end.</summary>
public class JxUpdateResPanel : DownloadPanel
{
    public void StartUpdateRes(VersionWSC reply) => Download(reply.res);

    protected override void OnFinished(int version)
    {
        Messenger.Broadcast(JxMacro.CST_DOWNLOAD_FINISHED);
        Preferences.SetInt(JxPerferKeys.ResVersion, version);
        JxAppManager.m_staResVersion = version;
    }
}
