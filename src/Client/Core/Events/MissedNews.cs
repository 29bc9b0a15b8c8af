using System.Runtime.CompilerServices;

namespace Fernreach.Client.Core.Events;

/// <summary>
/// Keeps what hidden views miss. At midnight the server answers once more, by itself, what a page has asked; a page that lies behind a tab or a window
/// just then hears that as soon as it is shown again.
/// </summary>
public static class MissedNews
{
    /// <summary>They tell what has changed, and not how things stand: the stores have taken that in.</summary>
    private static readonly ProtocolId[] Changes =
    [
        ProtocolId.E_UPDATE_BACKPACK_7002,
        ProtocolId.E_GET_CHARACTER_LIST_1401,
    ];

    private static readonly HashSet<ProtocolId> s_asked = [];
    private static readonly Dictionary<ProtocolId, (long Order, RspMsgCntx News)> s_latest = [];
    private static readonly ConditionalWeakTable<Component, StrongBox<long>> s_hidden = [];
    private static long s_order;

    /// <summary>An answer that the player or a page has just asked for.</summary>
    public static void NoteAnswer(RspMsgCntx answer)
    {
        s_asked.Add(answer.msgType);
        if (answer.Ok && s_latest.ContainsKey(answer.msgType))
            s_latest[answer.msgType] = (++s_order, new(new(answer.msgType, answer.code, answer.cmd ?? [])));
    }

    /// <summary>Something that the server has sent by itself.</summary>
    public static void Note(RspMsgCntx news)
    {
        if (news.Ok && s_asked.Contains(news.msgType) && !Changes.Contains(news.msgType))
            s_latest[news.msgType] = (++s_order, news);
    }

    /// <summary>From now on the view misses what comes.</summary>
    internal static void Leave(Component view) => s_hidden.AddOrUpdate(view, new(s_order));

    /// <summary>Tells a view that is shown again what it has missed, in order.</summary>
    internal static void CatchUp(Component view, Callback<RspMsgCntx> listener)
    {
        if (!s_hidden.TryGetValue(view, out var left))
            return;
        foreach (
            var (_, news) in s_latest.Values.Where(latest => latest.Order > left.Value).OrderBy(latest => latest.Order)
        )
        {
            Log.Guard(() => listener(news), view);
            // The view may have drawn already.
            StoreChanges.Note();
        }
    }

    [ForgetsPlayer]
    private static void ForgetPlayer()
    {
        s_asked.Clear();
        s_latest.Clear();
        s_hidden.Clear();
        s_order = 0;
    }
}
