namespace Fernreach.Client.Login.Notices;

/// <summary>The adverts that the server has sent.</summary>
public class JxNoticeWindowData : Singleton<JxNoticeWindowData>
{
    public bool IsExistNoctice() => Pending.Feature(false);
}
