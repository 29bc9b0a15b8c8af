namespace Fernreach.Server.Social.Chat;

/// <summary>The line of news that runs across the screens of a realm.</summary>
public sealed class Ticker : Handler
{
    /// <summary>Tells everybody who is online there. The text is markup, so it must hold nothing that a player typed but their name.</summary>
    /// <param name="kind">For a window that collects its own news, such as the luck wheel.</param>
    /// <param name="times">How often it runs; below 0, only that window shows it.</param>
    public void Announce(int realmId, string text, int kind = 0, int times = 1)
    {
        var notice = new NoticeMsg
        {
            msg = text,
            msgType = kind,
            loopCount = times,
            msgTime = Now.ToUnixTimeMilliseconds(),
        };
        foreach (var player in Call.OnlinePlayers.Where(player => player.RealmId == realmId))
            player.Push(ProtocolId.E_MARQUEE_CONTENT_MSG_5006, new GetNoticeSC { noticeMsgs = { notice } });
    }
}
