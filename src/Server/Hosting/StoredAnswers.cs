using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Server.Hosting;

/// <summary>
/// A session's latest answers in the database, where each was stored by the transaction that it tells of. So a request
/// that is sent again is not run twice even if the server ended in between, in whatever way.
/// </summary>
internal sealed class StoredAnswers(string sessionId, int accountId)
{
    /// <summary>For each message id. A client resends only what its player was waiting for, which is one or two requests.</summary>
    public const int Slots = 8;

    private static readonly int TagSize = AesGcm.TagByteSizes.MaxSize;
    private static readonly int NonceSize = AesGcm.NonceByteSizes.MaxSize;

    /// <summary>An answer may hold a token, and the database keeps secrets only as digests: of the session id too.</summary>
    private readonly byte[] _cipherKey = SHA256.HashData(Encoding.UTF8.GetBytes($"answers of {sessionId}"));

    private readonly Dictionary<ProtocolId, int> _lastSlots = [];

    public string SessionId => sessionId;
    public int AccountId => accountId;

    /// <summary>Forgets an account's answers. Only the session that asked can read them, and an account has one.</summary>
    public static void Forget(Database database, int accountId) =>
        database.Execute("DELETE FROM answers WHERE account = $1", accountId);

    /// <summary>What an earlier run of the server has answered, oldest first.</summary>
    public List<StoredAnswer> Load(Database database) =>
        [
            .. database
                .Query(
                    "SELECT message, slot, key, request, frames FROM answers WHERE account = $1 ORDER BY rowid",
                    row =>
                    {
                        var id = (ProtocolId)row.GetInt32(0);
                        _lastSlots[id] = row.GetInt32(1);
                        return Unseal(row.GetFieldValue<byte[]>(4)) is { } frames
                            ? new StoredAnswer(
                                id,
                                row.GetString(2),
                                row.GetFieldValue<byte[]>(3),
                                HttpReply.Decode(frames, BodyScrambler.None)
                            )
                            : null;
                    },
                    accountId
                )
                .OfType<StoredAnswer>(),
        ];

    /// <summary>Stores an answer in place of the oldest to the same message.</summary>
    public void Store(Call call, StoredAnswer answer)
    {
        // A session that has ended can still ask for a login, and the place belongs to the account's new one.
        if (call.Session == null)
            return;
        var slot = _lastSlots[answer.Id] = (_lastSlots.GetValueOrDefault(answer.Id) + 1) % Slots;
        call.Database.Execute(
            "REPLACE INTO answers (account, message, slot, key, request, frames) VALUES ($1, $2, $3, $4, $5, $6)",
            accountId,
            (int)answer.Id,
            slot,
            answer.Key,
            answer.BodyDigest,
            Seal(HttpReply.Encode(answer.Frames, BodyScrambler.None))
        );
    }

    private byte[] Seal(byte[] plain)
    {
        var result = new byte[NonceSize + TagSize + plain.Length];
        var nonce = result.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(_cipherKey, TagSize);
        cipher.Encrypt(nonce, plain, result.AsSpan(NonceSize + TagSize), result.AsSpan(NonceSize, TagSize));
        return result;
    }

    /// <summary>Null for the answer to another session.</summary>
    private byte[]? Unseal(byte[] stored)
    {
        var plain = new byte[stored.Length - NonceSize - TagSize];
        using var cipher = new AesGcm(_cipherKey, TagSize);
        try
        {
            cipher.Decrypt(
                stored.AsSpan(0, NonceSize),
                stored.AsSpan(NonceSize + TagSize),
                stored.AsSpan(NonceSize, TagSize),
                plain
            );
            return plain;
        }
        catch (AuthenticationTagMismatchException)
        {
            return null;
        }
    }
}

/// <param name="BodyDigest">Tells whether a request with the same key is really the same.</param>
internal sealed record StoredAnswer(ProtocolId Id, string Key, byte[] BodyDigest, List<ReplyFrame> Frames);
