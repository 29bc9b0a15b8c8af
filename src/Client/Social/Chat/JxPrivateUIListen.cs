/*
 * Routes the buttons of a small menu by the name of the pressed object, so a renamed button object
 * no longer reaches its case. m_heroId and m_heroName must be set before a press, since the cases
 * read them then. Closing and starting a private line hide the menu, while the other two choices
 * leave it open.
 */
namespace Fernreach.Client.Social.Chat;

/// <summary>Offers to talk to, befriend or block one player.</summary>
public sealed class JxPrivateUIListen : Component
{
    public int m_heroId;
    public string m_heroName = "";

    private void PrivateUIMessage(SceneObject button)
    {
        switch (button.Name)
        {
            case "CloseBtn":
                Object.SetActive(false);
                break;
            case "Startprivate":
                JxChatPanel.GetInstance()?.Object.GetInChildren<JxPrivateInputLb>(true)?.Change(m_heroName);
                Object.SetActive(false);
                break;
            case "Blacklist":
                // Only the callback goes on to block, and it reads both fields when it runs.
                JxQueryWindow.ShowQueryWindow(
                    Localization.Get("BLACKLIST"),
                    Localization.Format("YESORNO_BLACK_LIST", m_heroName),
                    Localization.Get("BLACKLIST"),
                    null,
                    () => JxChatPanel.ConfirmBlackListListen(m_heroId, m_heroName),
                    null
                );
                break;
            case "AddFriendlist":
                FriendRequests.Apply(m_heroId);
                break;
        }
    }
}
