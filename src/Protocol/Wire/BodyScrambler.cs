using System.Text;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Protocol.Wire;

/// <summary>The repeating XOR that hides message bodies. The same call scrambles and unscrambles.</summary>
public sealed class BodyScrambler
{
    /// <summary>These travel over HTTP before a session exists, or to a server that does not know the session.</summary>
    private static readonly HashSet<ProtocolId> PlainIds =
    [
        E_LOGIN_GAME_SERVER_1001,
        E_RELOGIN_1004,
        E_GET_ALL_CHAT_DATA_MSG_5010,
        E_GET_GAME_SERVER_LIST_10001,
        E_LOGIN_LOGIN_SERVER_10002,
        E_REGISTER_ACCOUNT_10007,
        E_QUICK_REGISTER_10010,
        E_BIND_ACCOUNT_10111,
        E_CHECK_GAME_VERSION_16001,
        E_CHECK_EXTERNAL_VERSION_16002,
        E_DEVICE_ACTIVE_21000,
        E_LOGIN_AUCTION_SERVER_5000000,
    ];

    private readonly byte[] key;

    private BodyScrambler(byte[] key) => this.key = key;

    /// <summary>Changes nothing: the state before the first game-server login.</summary>
    public static BodyScrambler None { get; } = new([]);

    /// <summary>The key of the fight link, which exempts no message.</summary>
    public static BodyScrambler FightLink { get; } = WithKey(SharedSettings.ScrambleMask);

    /// <summary>Whether an HTTP message belongs to a session, whose key then scrambles it.</summary>
    public static bool Hides(ProtocolId id) => !PlainIds.Contains(id);

    public static BodyScrambler WithKey(string key) => new(Encoding.ASCII.GetBytes(key));

    /// <summary>The key of an HTTP session: its id, scrambled with the mask.</summary>
    public static BodyScrambler ForSession(string sessionId)
    {
        var key = Encoding.ASCII.GetBytes(sessionId);
        FightLink.Apply(key);
        return new(key);
    }

    /// <summary>The scrambler for one HTTP message: this one, or <see cref="None"/> if the id is never scrambled.</summary>
    public BodyScrambler For(ProtocolId id) => Hides(id) ? this : None;

    public void Apply(Span<byte> body)
    {
        if (key.Length == 0)
            return;
        for (var i = 0; i < body.Length; i++)
            body[i] ^= key[i % key.Length];
    }

    /// <summary>Like <see cref="Apply"/>, but leaves the body as it is and returns a copy.</summary>
    public byte[] Applied(ReadOnlySpan<byte> body)
    {
        var copy = body.ToArray();
        Apply(copy);
        return copy;
    }
}
