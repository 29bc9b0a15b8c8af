namespace Fernreach.Client.Quests.Story;

/// <summary>One line of a story talk. The first tap completes its text and the next goes on.</summary>
public sealed class JxStoryItem : Component
{
    private const string Indent = "\u3000\u3000";

    [Bound]
    public Label m_talkLabel = null!;

    [Bound]
    public SceneObject m_arrowNode = null!;

    private bool m_isOnclick;
    private Callback? _goOn;

    public void Show(string text, Callback goOn)
    {
        (m_talkLabel.Text, _goOn) = (Indent + text, goOn);
        Object.SetActive(true);
    }

    public void ShowArrow() => m_arrowNode.SetActive(true);

    public void OnClick()
    {
        if (!m_arrowNode.IsActive && !m_isOnclick)
        {
            m_isOnclick = true;
            m_talkLabel.Require<Typewriter>().Finish();
            return;
        }
        Object.SetActive(false);
        Object.Destroy();
        _goOn?.Invoke();
    }
}
