/*
 * Queues short texts and shows them one at a time, each entering at the bottom of the stack.
 * AddTipContent fills the queue and restarts the ComeUpTips routine, which clones the template per
 * text and moves the whole stack up a step. Once the queue is empty and a last pause has passed,
 * Hide clears everything and switches the window off.
 */
namespace Fernreach.Client.Ui.Dialogs;

/// <summary>Notices that rise in a stack: each new line pushes the earlier ones up.</summary>
public class JxComeUpTipsWindow : LastingDialog<JxComeUpTipsWindow>
{
    private const float LineSeconds = 0.3f;
    private const float HideSeconds = 0.8f;
    private const float LineHeight = 54;
    private const float RisePerSecond = 150;

    public readonly List<SceneObject> m_tipsList = [];

    [Bound]
    public SceneObject m_comeUpTips = null!;

    [Bound]
    public SceneObject m_tipsNode = null!;

    private readonly Queue<string> m_tipContentList = [];

    [Unused]
    public static JxComeUpTipsWindow? GetInstance() => m_self;

    public static void AddTipContent(params IEnumerable<string> contents)
    {
        var window = Activate("ComeUpTipsWindow_UI_Root");
        foreach (string content in contents)
            window.m_tipContentList.Enqueue(content);
        // Only the routine is dropped, not the queue, so unread texts still come. A restart during
        // the last pause also keeps Hide from running, and the lines on screen stay.
        window.StopRoutine(window.ComeUpTips);
        window.StartRoutine(window.ComeUpTips);
    }

    public void Hide()
    {
        m_tipContentList.Clear();
        m_tipsNode.DestroyChildren();
        m_tipsList.Clear();
        Object.SetActive(false);
    }

    /// <summary>In real seconds: a line that counts down must last until the next one, also while the game runs faster.</summary>
    private IEnumerator ComeUpTips()
    {
        yield return Wait.RealSeconds(LineSeconds);
        while (m_tipContentList.TryDequeue(out string? text))
        {
            var added = m_comeUpTips.Instantiate(m_tipsNode);
            added.LocalPosition = Vector3.Zero;
            added.SetActive(true);
            added.GetInChildren<Label>()!.Text = text;
            m_tipsList.Add(added);
            // The new line is already in the list, so it rises too, from 0 to 54.
            foreach (var line in m_tipsList)
                JxMoveTowards.Create(line, RisePerSecond, 0, line.LocalPosition + Vector3.Up * LineHeight);
            yield return Wait.RealSeconds(LineSeconds);
        }
        yield return Wait.RealSeconds(HideSeconds);
        Hide();
    }
}
