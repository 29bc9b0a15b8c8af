namespace Fernreach.Client.Net.Requests;

/// <summary>Packs requests and splits replies with the key of the current session. Main thread only.</summary>
public static class JxProtocol
{
    private static BodyScrambler m_staEncryptKey = BodyScrambler.None;

    public static byte[] PackMsg(ProtocolId msgId, string sessionId, object cmd) =>
        new RequestFrame(sessionId, msgId, PBSerialize(cmd)).Encode(m_staEncryptKey);

    /// <summary>The messages of a reply, or null if it is malformed. A login among them opens its session.</summary>
    public static List<RspMsgCntx>? ParseRspCmd(byte[]? reply)
    {
        try
        {
            var frames = HttpReply.Decode(reply, m_staEncryptKey);
            frames.ForEach(NoteLogin);
            return frames.ConvertAll(frame => new RspMsgCntx(frame));
        }
        catch (InvalidDataException error)
        {
            Log.Warning($"A reply cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Derives the key from a session id. An empty id leaves the old key in place.</summary>
    public static void SetEncryptKey(string? sessionId)
    {
        if (!string.IsNullOrEmpty(sessionId))
            m_staEncryptKey = BodyScrambler.ForSession(sessionId);
    }

    [Unused]
    public static void EncryptData(byte[]? data) => m_staEncryptKey.Apply(data);

    public static byte[] PBSerialize(object cmd) => CmdSerializer.Serialize(cmd);

    [Unused]
    public static void PBDeserialize<T>(T instance, byte[]? data)
        where T : class => CmdSerializer.Merge(instance, data);

    public static ErrSC GetErrorMsg(byte[]? data) => CmdSerializer.Deserialize<ErrSC>(data);

    private static void NoteLogin(ReplyFrame frame)
    {
        if (frame.GrantedSessionId() is { } sessionId)
        {
            HttpMgr.m_staSessionId = sessionId;
            SetEncryptKey(sessionId);
        }
        else if (frame is { Id: ProtocolId.E_LOGIN_GAME_SERVER_1001 or ProtocolId.E_RELOGIN_1004, Body.Length: > 0 })
            NetworkUi.Current.ShowLoginRefusal(GetErrorMsg(frame.Body).msg);
    }
}
