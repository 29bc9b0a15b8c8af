/*
 * Shows the pictures of one guide page by page. Create loads the window and calls Show, which
 * fetches the picture list and opens page 0; the arrow handlers then go through TurnTo, which
 * keeps currPage, the arrows and the picture in step.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>Pages through the pictures of a guide.</summary>
public class ExplainSpeGuideWindow : Component
{
    [Bound]
    public SceneObject m_leftBtn = null!;

    [Bound]
    public SceneObject m_rightBtn = null!;

    [Bound]
    public Picture m_currTexture = null!;

    [Bound]
    public Label m_caption = null!;

    private List<string> m_textureResList = [];
    private int currPage;

    public static void Create(int type) =>
        ResourceMgr.CreateUiPrefab<ExplainSpeGuideWindow>("ExplainWindow").Show(type);

    public void Show(int type)
    {
        // An unknown guide, or one without pictures, becomes an empty list.
        m_textureResList = JxCharacterDataMgr.SharedInstance.GetLocalSpeGuideInfo((SpeGuideType)type)?.m_stepResList
            ?? [];
        TurnTo(0);
    }

    private void TurnTo(int page)
    {
        currPage = page;
        SetBtnsActive();
        // Out of range gives null, so an empty guide leaves the picture and caption untouched.
        if (m_textureResList.ElementAtOrDefault(page) is { } picture)
            SetTextureRes(picture);
    }

    /// <summary>A page may have a caption, whose key is the name of its picture.</summary>
    private void SetTextureRes(string res)
    {
        m_currTexture.Texture = JxFileUtils.CreateTextureFromFile(res);
        m_caption.Text = Localization.Has(res) ? Localization.Get(res) : "";
    }

    private void SetBtnsActive()
    {
        m_leftBtn.SetActive(currPage > 0);
        // With an empty list this compares 0 < -1, so both arrows are hidden.
        m_rightBtn.SetActive(currPage < m_textureResList.Count - 1);
    }

    private void LeftBtnListen() => TurnTo(currPage - 1);

    private void RightBtnListen() => TurnTo(currPage + 1);

    private void CloseBtnListen() => Object.Destroy();
}
