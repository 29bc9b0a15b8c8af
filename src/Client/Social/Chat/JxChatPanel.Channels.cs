/*
 * Ties the four chat channels to their tabs, panes, row lists and scroll views, and rebuilds the
 * rows from the stored messages. ViewOf picks the controls of one channel, and the other methods
 * work through what it returns. Asking for a layout only sets a flag on the grid, which places its
 * rows in its late update and then calls back to scroll to the newest line. FollowNewestLines sets
 * that callback, so OnCreate runs it before any rows are filled in.
 */
using static Fernreach.Client.Social.Chat.JxChattingDataMgr;
using static Fernreach.Client.Social.Chat.JxChattingDataMgr.ChattingType;

namespace Fernreach.Client.Social.Chat;

// The tab, pane and list of each channel.
public sealed partial class JxChatPanel
{
    private static readonly ChattingType[] Channels = [E_ALLSERVE, E_WORLD, E_GUILD, E_PRIVATE];

    [Bound]
    private Toggle m_allButton = null!,
        m_worldButton = null!,
        m_unionButton = null!,
        m_privateButton = null!;

    [Bound]
    private SceneObject m_allChat = null!,
        m_worldChat = null!,
        m_guildChat = null!,
        m_privateChat = null!;

    [Bound]
    private JxChatGrid m_allGrid = null!,
        m_worldGrid = null!,
        m_guildGrid = null!,
        m_priRightGrid = null!;

    [Bound]
    private ScrollView m_allScrollView = null!,
        m_worldScrollView = null!,
        m_guildScrollView = null!,
        m_privateRightScrollView = null!;

    private readonly List<SceneObject> m_allChatItemList = [],
        m_pubChatItemList = [],
        m_guildChatItemList = [],
        m_priChatItemList = [];

    private static List<ChatMsg> m_allChatList => Store.GetAllChattingList();

    private static List<ChatMsg> m_worldChatList => Store.GetWorldChattingList();

    private static List<ChatMsg> m_guildChatList => Store.GetGuildChattingList();

    private static List<ChatMsg> m_privateChatList => Store.GetPrivateChattingList();

    /// <summary>Replaces the rows of a channel.</summary>
    public void ShowLines(List<ChatMsg> lines, ChattingType type)
    {
        KeepNewest(ViewOf(type).Rows, 0);
        lines.ForEach(line => CreateChattingGoItem(line, type));
    }

    /// <summary>
    /// Rows are added at the end, so the oldest are at the front: with 5 rows and a count of 3, the
    /// first two go. A count of 0 empties the list.
    /// </summary>
    private static void KeepNewest(List<SceneObject> rows, int count)
    {
        for (; rows.Count > count; rows.RemoveAt(0))
            rows[0].Destroy();
    }

    private static void ScrollToNewest(ScrollView view)
    {
        // Motion that is still under way could carry the view off the newest row again.
        view.Stop();
        view.SetAmount(0, 1);
    }

    /// <summary>
    /// The view is built anew on each call, but its Rows is the field's own list, so rows added or
    /// removed through it stay so.
    /// </summary>
    private ChannelView ViewOf(ChattingType type) =>
        type switch
        {
            E_ALLSERVE => new(m_allButton, m_allChat, m_allGrid, m_allScrollView, m_allChatItemList),
            E_WORLD => new(m_worldButton, m_worldChat, m_worldGrid, m_worldScrollView, m_pubChatItemList),
            E_GUILD => new(m_unionButton, m_guildChat, m_guildGrid, m_guildScrollView, m_guildChatItemList),
            _ => new(m_privateButton, m_privateChat, m_priRightGrid, m_privateRightScrollView, m_priChatItemList),
        };

    private void FollowNewestLines()
    {
        foreach (var channel in Channels.Select(ViewOf))
            channel.Lines.onReposition = () => ScrollToNewest(channel.Scroll);
    }

    /// <summary>
    /// Private lines are left out, as they depend on the chosen partner; ChangeToPanel calls
    /// m_privateChatPanel for them.
    /// </summary>
    private void FillFromStore()
    {
        ShowLines(m_allChatList, E_ALLSERVE);
        ShowLines(m_worldChatList, E_WORLD);
        ShowLines(m_guildChatList, E_GUILD);
    }

    private void ShowChannel(ChattingType type)
    {
        foreach (var channel in Channels)
            ViewOf(channel).Pane.SetActive(channel == type);
        // ChangeToPanel has set m_curPanelType by now, so a ToggleBtnListen call for this same tab
        // does nothing.
        ViewOf(type).Tab.Value = true;
        DelayRepositionNow(type);
    }

    private void DelayRepositionNow(ChattingType type) => ViewOf(type).Lines.repositionNow = true;

    private readonly record struct ChannelView(
        Toggle Tab,
        SceneObject Pane,
        JxChatGrid Lines,
        ScrollView Scroll,
        List<SceneObject> Rows
    );
}
