/*
 * Shows the server's notice text and pictures on one page and advice on another. Create stores the
 * login data and the callback, and OnStart fills the window from them, so both must be set before
 * OnStart runs. Closing destroys the window and then tells the caller.
 */
namespace Fernreach.Client.Login.Notices;

/// <summary>The login server's notice, with a second page of advice for new players.</summary>
public sealed class JxLoginNotice : Component
{
    [Bound]
    private SceneObject NoticeObj = null!;

    [Bound]
    private SceneObject CounselObj = null!;

    [Bound]
    private Toggle NoticeBtn = null!;

    [Bound]
    private Toggle CounselBtn = null!;

    [Bound]
    private Grid TexGrid = null!;

    [Bound]
    private SceneObject TexModel = null!;

    [Bound]
    private Picture NoticeTexture = null!;

    [Bound]
    private Label m_noticeLabel = null!;

    [Bound]
    private SceneObject m_closeBtn = null!;

    [Bound]
    private SceneObject m_closeBtnTop = null!;

    private LoginWSC? m_loginWSC;
    private Callback? m_closeCallback;

    public static JxLoginNotice Create(LoginWSC? info, Callback? closeCB)
    {
        var window = ResourceMgr.CreateUiPrefab<JxLoginNotice>("LoginNoticeWindow_UI_Root");
        (window.m_loginWSC, window.m_closeCallback) = (info, closeCB);
        return window;
    }

    protected override void OnStart()
    {
        m_closeBtn.OnClick(Close);
        m_closeBtnTop.OnClick(Close);
        NoticeBtn.OnClick(() => OpenTab(isNotice: true));
        CounselBtn.OnClick(() => OpenTab(isNotice: false));
        // Without login data the buttons already work, but no text or picture is filled in and no
        // page is chosen.
        if (m_loginWSC is not { } info)
            return;

        m_noticeLabel.Text = info.notice;
        foreach (var (index, name) in info.noticeImgs.Index())
        {
            // The first picture uses the one already in the window; later ones are copies of
            // TexModel, named insItem1, insItem2 and so on.
            var picture = index == 0 ? NoticeTexture : AddPicture("insItem" + index);
            picture.Texture = JxFileUtils.CreateTextureFromFile(name + ".png");
            // A picture whose file gave no texture is hidden, before the layout below is worked
            // out.
            picture.SetActive(picture.Texture != null);
        }
        // Arranged from the inside outwards: the grid, the table around it, then the scroll
        // position.
        TexGrid.Arrange();
        TexGrid.GetInParents<Table>()?.Arrange();
        TexGrid.GetInParents<ScrollView>()?.ResetPosition();
        OpenTab(isNotice: true);
    }

    private Picture AddPicture(string name)
    {
        var item = TexModel.ShowCopy(TexGrid.Object, name);
        return item.GetInChildren<Picture>()!;
    }

    private void OpenTab(bool isNotice)
    {
        (isNotice ? NoticeBtn : CounselBtn).Value = true;
        // Exactly one page is visible after each call.
        NoticeObj.SetActive(isNotice);
        CounselObj.SetActive(!isNotice);
    }

    private void Close()
    {
        Object.Destroy();
        m_closeCallback?.Invoke();
    }
}
