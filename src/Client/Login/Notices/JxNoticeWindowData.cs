namespace Fernreach.Client.Login.Notices;

/// <summary>The adverts that the game server has sent and the player has not yet seen.</summary>
public sealed class JxNoticeWindowData
{
    private static readonly JxNoticeWindowData m_self = new();

    public readonly List<Advertisement> m_noticeList = [];

    public static JxNoticeWindowData GetInstance() => m_self;

    /// <summary>Appends the adverts that name a picture.</summary>
    public void SetNoticeList(List<Advertisement> list) =>
        m_noticeList.AddRange(list.Where(advert => advert.url is not (null or "" or "null" or "Null")));

    public void ReverNoticeList() => m_noticeList.Clear();

    public bool IsExistNoctice() => m_noticeList.Count > 0;

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().ReverNoticeList();
}
