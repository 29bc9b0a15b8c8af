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

    private List<string> m_textureResList = [];
    private int currPage;

    public static void Create(int type) =>
        ResourceMgr
            .CreateUiPrefab<ExplainSpeGuideWindow>("ExplainWindow")
            .Show(JxCharacterDataMgr.SharedInstance.GetLocalSpeGuideInfo((SpeGuideType)type)?.m_stepResList ?? []);

    private void Show(List<string> pictures)
    {
        m_textureResList = pictures;
        Turn(0);
    }

    private void Turn(int pages)
    {
        currPage += pages;
        m_leftBtn.SetActive(currPage > 0);
        m_rightBtn.SetActive(currPage < m_textureResList.Count - 1);
        if (m_textureResList.ElementAtOrDefault(currPage) is { } picture)
            m_currTexture.Texture = JxFileUtils.CreateTextureFromFile(picture);
    }

    private void CloseBtnListen() => Object.Destroy();
}
