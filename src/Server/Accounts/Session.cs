namespace Fernreach.Server.Accounts;

/// <summary>An account's login to one realm. An account has one at a time, and it outlives a restart of the server.</summary>
/// <param name="PlayerId">Null until the account has created its player there.</param>
public sealed record Session(int AccountId, int RealmId, int? PlayerId)
{
    internal static Session? Find(Database database, string sessionId) =>
        database
            .Query(
                "SELECT account, realm, players.id FROM sessions LEFT JOIN players USING (account, realm) WHERE digest = $1",
                row => new Session(row.GetInt32(0), row.GetInt32(1), row.IsDBNull(2) ? null : row.GetInt32(2)),
                Secret.Digest(sessionId)
            )
            .FirstOrDefault();
}
