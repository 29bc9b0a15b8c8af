/*
 * Shows a chat text in a bubble for a few seconds. Create attaches a new bubble to the target;
 * Show can be called again on the same one.
 */
namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The speech bubble over another player.</summary>
public class JxShowPlayerDialog : Component
{
    [Bound]
    public Label dialogLabel = null!;
    public int m_WaitSeconds = 4;
    public ulong m_ChatTime;

    public static JxShowPlayerDialog Create(string content, ulong chatTime, SceneObject? target)
    {
        var bubble = ResourceMgr.CreateUiPrefab<JxShowPlayerDialog>("ShowPlayerDialog", target);
        bubble.Show(content, chatTime);
        return bubble;
    }

    public void Show(string content, ulong chatTime)
    {
        (dialogLabel.Text, m_ChatTime) = (content, chatTime);
        Object.SetActive(true);
        // Restarts the countdown: with 4 seconds, a text that replaces another after 3 still gets
        // its full 4.
        StopRoutine(Hide);
        StartRoutine(Hide);
    }

    private IEnumerator Hide()
    {
        yield return Wait.Seconds(m_WaitSeconds);
        Object.SetActive(false);
    }
}
