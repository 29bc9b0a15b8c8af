/*
 * Creates a new window for each call, fills in its texts and announces it; the window lasts until
 * BtnOnClickHandler destroys it.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>A title and a text, behind the help buttons of many windows.</summary>
public class JxQuestTipsWindow : Component
{
    [Bound]
    public Label m_title = null!;

    [Bound]
    public Label m_content = null!;

    public static void ShowQuestTipsWindow(string title, string content)
    {
        ResourceMgr.CreateUiPrefab<JxQuestTipsWindow>("QuestTipsWindow_UI_Root").SetInfo(title, content);
        // Sent after SetInfo, so listeners meet a window whose texts are set.
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CREATE);
    }

    public void SetInfo(string title, string content) => (m_title.Text, m_content.Text) = (title, content);

    public void BtnOnClickHandler() => Object.Destroy();
}
