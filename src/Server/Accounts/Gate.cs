namespace Fernreach.Server.Accounts;

/// <summary>The way into a realm: trades a ticket for a session, and creates the account's player there.</summary>
public sealed class Gate : Handler
{
    private const int HasPlayer = 0;
    private const int NeedsPlayer = 1;
    private const int FirstPlayerId = 100_001;

    public Player CreatePlayer(int accountId, int realmId, CreatePlayerCS request) =>
        Enrol(
            accountId,
            realmId,
            PlayerNames.Checked(Call.Database, realmId, request.name),
            request.gender,
            request.modelName
        );

    /// <summary>Creates a player whose name needs no checking.</summary>
    internal Player Enrol(int accountId, int realmId, string name, int gender, string modelName)
    {
        var id = Call.Database.Number(
            "INSERT INTO players SELECT coalesce(max(id) + 1, $1), $2, $3, $4 FROM players RETURNING id",
            FirstPlayerId,
            accountId,
            realmId,
            name
        );
        var player = Call.GetPlayer(id!.Value);
        player.Get<Profile>().Begin(gender, modelName);
        player.Raise(new PlayerCreated());
        return player;
    }

    /// <summary>Ends a player's session; their client is sent back to the login screen by its next request.</summary>
    public void EndSession(int playerId)
    {
        Call.Database.Execute(
            "DELETE FROM sessions WHERE account = (SELECT account FROM players WHERE id = $1)",
            playerId
        );
        Call.CloseOutbox(playerId);
    }

    [Handles(ProtocolId.E_LOGIN_GAME_SERVER_1001, CanRepeat = true)]
    private LoginSC LogIn(LoginCS request)
    {
        var accountId = Call.Database.Number(
            "SELECT id FROM accounts WHERE ticket_digest = $1",
            Secret.Digest(request.account)
        );
        if (accountId == null)
            throw LoginExpired();
        RequireOpen(request.srvId);

        StoredAnswers.Forget(Call.Database, accountId.Value);
        var sessionId = Secret.Create();
        Call.Database.Execute(
            "REPLACE INTO sessions VALUES ($1, $2, $3)",
            accountId,
            request.srvId,
            Secret.Digest(sessionId)
        );
        if (Session.Find(Call.Database, sessionId)!.PlayerId is not { } playerId)
        {
            ForgetVisit(accountId.Value, request.srvId);
            return new() { userState = NeedsPlayer, sessionId = sessionId };
        }

        StateStore.Verify(Call.Database, playerId);
        SetLastRealm(accountId.Value, request.srvId);
        Call.CloseOutbox(playerId);
        Push(ProtocolId.E_CREATE_PLAYER_1002, Call.GetPlayer(playerId).Get<Profile>().Describe());
        return new() { userState = HasPlayer, sessionId = sessionId };
    }

    [Handles(ProtocolId.E_CREATE_PLAYER_1002)]
    private PlayerSC Create(CreatePlayerCS request)
    {
        if (Call.Session == null)
            throw LoginExpired();
        if (Call.Session.PlayerId is not { } playerId)
        {
            var created = CreatePlayer(Call.Session.AccountId, Call.Session.RealmId, request);
            SetLastRealm(Call.Session.AccountId, Call.Session.RealmId);
            return created.Get<Profile>().Describe();
        }

        // A player whose first reply was lost presses the button again, and has no other way out of the form.
        var player = Call.GetPlayer(playerId);
        Require(player.Name == request.name?.Trim(), $"You already have a character here, named {player.Name}.");
        return player.Get<Profile>().Describe();
    }

    [Handles(ProtocolId.E_CHANGE_OR_EXIT_GS_1009)]
    private void Leave(ExitCS request)
    {
        RequireOpen(request.targetServerId);
        // The client finds its session gone and logs in again, and is then offered the new realm first.
        if (Call.Session is { } session)
            SetLastRealm(session.AccountId, request.targetServerId);
        if (Call.Session?.PlayerId is { } playerId)
            EndSession(playerId);
    }

    /// <summary>The account has logged in somewhere else since, which made this ticket or session worthless.</summary>
    private static Refusal LoginExpired() => new("Your login has expired. Please log in again.", ErrSC.NeedsLogin);

    private void SetLastRealm(int accountId, int realmId) =>
        Call.Database.Execute("UPDATE accounts SET last_realm = $1 WHERE id = $2", realmId, accountId);

    /// <summary>
    /// Whoever looks into a realm and leaves without a character there is offered a realm with one at the next login,
    /// or it would seem that their progress was lost.
    /// </summary>
    private void ForgetVisit(int accountId, int realmId) =>
        Call.Database.Execute(
            "UPDATE accounts SET last_realm = coalesce((SELECT min(realm) FROM players WHERE account = $1), 0) "
                + "WHERE id = $1 AND last_realm = $2",
            accountId,
            realmId
        );

    private void RequireOpen(int realmId)
    {
        var realm = Call.Options.Realms.Find(realm => realm.Id == realmId);
        Require(realm != null, "There is no such realm.");
        Require(realm.Maintenance == null, realm.Maintenance!);
    }
}
