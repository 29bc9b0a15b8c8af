/*
 * Keeps a queue of talks, each with its own queue of lines and a callback. AddTalkItem adds a talk
 * and calls StartTalk only if nothing else is playing. StartTalk shows one line and passes itself
 * to that line's item as the way on, so the player's taps drive the talk. When the lines run out,
 * it removes the talk, starts the next one if there is any, and runs the callback.
 */
namespace Fernreach.Client.Quests.Story;

/// <summary>Plays a conversation one line at a time, between two portraits. A talk asked for meanwhile waits its turn.</summary>
public sealed class JxStoryWindow : Component
{
    private const int Left = 1;
    private const int Right = 2;
    private static readonly Vector3 LinePlace = new(-189, -206, 0);
    private static readonly Vector3 LeftPlace = new(-162, 31, 0);
    private static readonly Vector3 RightPlace = new(535, 31, 0);
    private static readonly Color ListenerTint = new(0.3f, 0.3f, 0.3f, 1);

    private static JxStoryWindow? m_self;

    [Bound]
    public JxStoryItem m_talkItem = null!;

    [Bound]
    public SceneObject m_talkNode = null!,
        m_leftGameOb = null!,
        m_rightGameOb = null!,
        m_coverBg = null!;

    [Bound]
    public Picture m_leftPortr = null!,
        m_rightPortr = null!;

    [Bound]
    public Label m_leftHeroNameLabel = null!,
        m_rightHeroNameLabel = null!;

    /// <summary>
    /// The head is the talk being played and stays here until its last line is gone, so a count of
    /// 1 right after adding means that the window was idle.
    /// </summary>
    private readonly Queue<(Queue<JxLocalStoryInfo> Lines, Callback? FinishedCallBack)> _talks = [];

    public static JxStoryWindow? GetInstance() => m_self;

    public static void AddTalkItem(int storyId, Callback? finished)
    {
        var window = m_self ?? ResourceMgr.CreateUiPrefab<JxStoryWindow>("StoryWindow_UIRoot", null);
        window.Object.SetActive(true);
        window._talks.Enqueue((new(JxStoryDataMgr.SharedInatance.GetStoryInfo(storyId)), finished));
        if (window._talks.Count == 1)
            window.StartTalk();
    }

    /// <summary>Shows the next line, or ends the talk.</summary>
    public void StartTalk()
    {
        CleanData();
        var (lines, finished) = _talks.Peek();
        if (lines.TryDequeue(out var line))
        {
            // The shown line has left the queue, so this only peeks at the one after it; it is
            // null for the last line.
            ShowTalk(line, lines.FirstOrDefault());
            return;
        }
        // The talk leaves the queue and the window is hidden before the callback runs. A callback
        // that asks for another talk then finds an idle window and starts it at once.
        _talks.Dequeue();
        Object.SetActive(_talks.Count > 0);
        if (_talks.Count > 0)
            StartTalk();
        finished?.Invoke();
    }

    protected override void OnCreate() => m_self = this;

    // A scene change takes the window with it, and whoever waits for a talk must still hear that it is over.
    protected override void OnDestroy()
    {
        // Cleared first, so that a callback below that asks for a new talk gets a new window
        // instead of joining this one's queue.
        m_self = null;
        while (_talks.TryDequeue(out var talk))
            talk.FinishedCallBack?.Invoke();
    }

    private void CleanData()
    {
        m_leftGameOb.SetActive(false);
        m_rightGameOb.SetActive(false);
    }

    private void ShowTalk(JxLocalStoryInfo line, JxLocalStoryInfo? next)
    {
        if (line.m_poatrautPos is Left or Right)
        {
            var isLeft = line.m_poatrautPos == Left;
            ShowPortrait(line, isLeft, speaks: true);
            // The next speaker appears dimmed on the other side only if both name and side differ.
            // When the same person goes on talking, the other side stays empty.
            if (next != null && next.m_name != line.m_name && next.m_poatrautPos != line.m_poatrautPos)
                ShowPortrait(next, !isLeft, speaks: false);
        }
        m_coverBg.SetActive(line.m_isMask);
        var item = m_talkItem.Instantiate(m_talkNode);
        item.Object.LocalPosition = LinePlace;
        item.Show(line.m_content, StartTalk);
    }

    private void ShowPortrait(JxLocalStoryInfo line, bool isLeft, bool speaks)
    {
        var (group, portrait, name, place) = isLeft
            ? (m_leftGameOb, m_leftPortr, m_leftHeroNameLabel, LeftPlace)
            : (m_rightGameOb, m_rightPortr, m_rightHeroNameLabel, RightPlace);
        group.SetActive(true);
        var png = BuiltInAssets.Load<byte[]>($"Story/PortraitImg/{line.m_portraitName}");
        portrait.Texture = png == null ? null : Picture.Decode(png);
        if (portrait.Texture is { } picture)
            portrait.Size = new(picture.Width, picture.Height);
        portrait.Color = speaks ? Color.White : ListenerTint;
        // Counted from the fixed place, not from the current position, so offsets do not add up
        // from line to line: 20 on the left gives x = -162 + 20 = -142.
        portrait.Object.LocalPosition = place + Vector3.Right * line.m_offsetX;
        name.Text = line.m_name;
        name.Object.Parent!.SetActive(speaks);
    }
}
