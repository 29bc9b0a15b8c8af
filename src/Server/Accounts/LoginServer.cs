/*
 * Turns a registration, a password or a platform's token into a login reply. Registering and both
 * kinds of login end in Admit, which puts a new ticket's digest in the account's row and lists the
 * realms with the account's players. Quick registration stops earlier: it returns a made-up name
 * and password, and the client has yet to log in with them. Accounts live in the database, while
 * failed logins are counted in memory only. Password hashing is slow by design, so it runs through
 * Call.OutsideTheLock.
 */
using System.Web;
using Microsoft.AspNetCore.Identity;
using Microsoft.Extensions.Options;

namespace Fernreach.Server.Accounts;

/// <summary>Registers accounts, checks passwords, lists the realms and hands out the ticket that opens a session.</summary>
public sealed class LoginServer : Handler
{
    /// <summary>
    /// Binds only names that pass through CreateAccount; platform names are inserted directly and
    /// may be longer.
    /// </summary>
    private const int MaxNameLength = 18;
    /// <summary>
    /// Also the length of the passwords that quick registration makes up.
    /// </summary>
    private const int MaxPasswordLength = 16;
    /// <summary>
    /// Limits the platform's user id alone. With the nine characters of "platform:" in front, a
    /// stored name reaches 73.
    /// </summary>
    private const int MaxPlatformIdLength = 64;
    private const int RealmOpen = 1;
    private const int RealmInMaintenance = 2;
    private const string WrongLogin = "The user name or the password is wrong.";
    private const string Notice =
        "Welcome to Fernreach!\n\nThe ferns are up, the roads are dry, and something is rustling in the tall grass.\n\n"
        + "A present for the road: enter the gift codes WELCOME and TUFTLE in the settings.";

    /// <summary>
    /// Built anew at each use from the current options. A hash carries its own iteration count, so
    /// changing PasswordHashRounds leaves stored passwords valid.
    /// </summary>
    private PasswordHasher<string> Hasher =>
        new(Options.Create(new PasswordHasherOptions { IterationCount = Call.Options.PasswordHashRounds }));

    /// <returns>The new account's id.</returns>
    public int CreateAccount(string name, string password)
    {
        Require(name.Length is > 0 and <= MaxNameLength, $"A user name has 1 to {MaxNameLength} characters.");
        // Letters of any script pass, so "é" is accepted, but a space or a colon is not. Keeping
        // the colon out is what separates these names from the "platform:" accounts; allowing it
        // would let the two collide.
        Require(
            name.All(letter => char.IsLetterOrDigit(letter) || "_-.@".Contains(letter)),
            "Use only letters, digits and _ - . @ in the user name."
        );
        Require(
            password.TypedLength is > 0 and <= MaxPasswordLength,
            $"A password has 1 to {MaxPasswordLength} characters."
        );
        // Asked after the cheap checks and before hashing, so a taken name costs no hash.
        Require(!HasAccount(name), "That user name is taken.");
        return Insert(name, Hash(name, password));
    }

    [Handles(ProtocolId.E_REGISTER_ACCOUNT_10007)]
    private void Register(RegisterCS request)
    {
        // A missing name or password becomes empty, which the length rules in CreateAccount
        // refuse.
        var name = request.account ?? "";
        // Registering also logs in: the reply goes out under the login's id, with the same content
        // as a login.
        Push(ProtocolId.E_LOGIN_LOGIN_SERVER_10002, Admit(CreateAccount(name, request.password ?? ""), name));
    }

    [Handles(ProtocolId.E_QUICK_REGISTER_10010)]
    private AutoRegisterWSC RegisterQuickly()
    {
        // All three values come from one call, so the stored hash is sure to belong to the name
        // and password that the player is shown.
        var (name, password, hash) = Call.OutsideTheLock("new account", () =>
        {
            // Eight hex digits after "tx" make a name of 10 characters, within MaxNameLength and
            // the allowed letters.
            var (name, password) = ("tx" + Secret.Create(8), Secret.Create(MaxPasswordLength));
            return (name, password, Hasher.HashPassword(name, password));
        });
        Require(!HasAccount(name), "That user name is taken.");
        Insert(name, hash);
        return new() { account = name, password = password };
    }

    /// <summary>
    /// An empty account name selects the platform login, which reads ext instead of the password.
    /// </summary>
    [Handles(ProtocolId.E_LOGIN_LOGIN_SERVER_10002)]
    private LoginWSC LogIn(LoginWCS request) =>
        string.IsNullOrEmpty(request.account) ? LogInByPlatform(request.ext) : LogIn(request.account, request.password);

    /// <summary>There is no platform to ask, so a platform's user is known by the token of their first login.</summary>
    private LoginWSC LogInByPlatform(string proof)
    {
        var fields = HttpUtility.ParseQueryString(proof);
        // "uid" wins when both ids are present. For example, "uid=7&token=ab" leads to the account
        // "platform:7" with "ab" as its password.
        var (user, token) = (fields["uid"] ?? fields["thirdPartyUid"], fields["token"]);
        Require(
            user is { Length: > 0 and <= MaxPlatformIdLength } && token is { Length: > 0 },
            "This server cannot check that platform's accounts."
        );
        // No registered name holds a colon.
        var name = "platform:" + user;
        // The first login stores the token's hash; later ones must bring the same token and go
        // through the same count of failures as a typed password.
        return HasAccount(name) ? LogIn(name, token) : Admit(Insert(name, Hash(name, token)), name);
    }

    private LoginWSC LogIn(string account, string password)
    {
        // For an unknown name FirstOrDefault gives a tuple of defaults, so a null hash means that
        // there is no such account. It is refused in the same words as a wrong password.
        var (id, name, hash) = Call
            .Database.Query(
                "SELECT id, name, password_hash FROM accounts WHERE name = $1",
                row => (row.GetInt32(0), row.GetString(1), row.GetString(2)),
                account
            )
            .FirstOrDefault();
        Require(hash != null, WrongLogin);

        // This is asked again once the hash is known, so guesses that are sent side by side gain nothing.
        var failures = Call.InMemory<FailedLogins>();
        Require(!failures.MustWait(id, Now), "Too many wrong passwords. Please wait a minute and try again.");
        // Only Failed is refused. SuccessRehashNeeded, which comes for a hash made with fewer
        // rounds, counts as a correct password.
        if (
            Call.OutsideTheLock(hash, () => Hasher.VerifyHashedPassword(name, hash, password))
            == PasswordVerificationResult.Failed
        )
        {
            // Must come before the throw, or the failure would go uncounted.
            failures.Add(id, Now);
            throw new Refusal(WrongLogin);
        }
        // A correct password clears the count, so only failures since the last success add up.
        failures.Forget(id);
        return Admit(id, name);
    }

    [Handles(ProtocolId.E_GET_GAME_SERVER_LIST_10001)]
    private ServerListWSC ListRealms()
    {
        var reply = new ServerListWSC();
        reply.srvList.AddRange(Call.Options.Realms.Select(Describe));
        return reply;
    }

    [Handles(ProtocolId.E_GET_SERVER_FUNC_SWITCH_10009)]
    private CheckShieldSysWSC ListSwitches()
    {
        var reply = new CheckShieldSysWSC();
        reply.shieldSys.AddRange(Call.Options.SwitchedOff);
        return reply;
    }

    private bool HasAccount(string name) =>
        Call.Database.Number("SELECT id FROM accounts WHERE name = $1", name) != null;

    private string Hash(string name, string password) =>
        Call.OutsideTheLock("new password", () => Hasher.HashPassword(name, password));

    private int Insert(string name, string passwordHash) =>
        Call
            .Database.Number(
                "INSERT INTO accounts (name, password_hash) VALUES ($1, $2) RETURNING id",
                name,
                passwordHash
            )!
            .Value;

    /// <summary>
    /// Callers must have established who the player is, since nothing is checked here. The row
    /// holds one digest, so each login replaces the previous ticket's.
    /// </summary>
    private LoginWSC Admit(int accountId, string name)
    {
        var ticket = Secret.Create();
        // One statement stores the digest and reads last_realm. The ticket itself leaves only in
        // the reply's code.
        var lastRealm = Call.Database.Number(
            "UPDATE accounts SET ticket_digest = $1 WHERE id = $2 RETURNING last_realm",
            Secret.Digest(ticket),
            accountId
        );
        // The welcome notice goes only to an account whose last_realm is 0.
        var reply = new LoginWSC
        {
            accountId = accountId,
            accountName = name,
            code = ticket,
            prevSrvId = lastRealm!.Value,
            notice = lastRealm == 0 ? Notice : "",
            csIndo = Call.Options.ServiceContact,
            allServerChatAdress = Call.BaseUrl + "/chat",
        };
        reply.srvList.AddRange(Call.Options.Realms.Select(Describe));
        // Needs srvList filled first. A player in a realm that the options no longer list is
        // skipped.
        foreach (var (realmId, playerId, playerName) in PlayersOf(accountId))
        {
            if (reply.srvList.Find(server => server.srvId == realmId) is { } server)
                server.playerInfo = new() { id = playerId, name = playerName };
        }
        reply.shieldSys.AddRange(Call.Options.SwitchedOff);
        return reply;
    }

    private List<(int RealmId, int Id, string Name)> PlayersOf(int accountId) =>
        [
            .. Call.Database.Query(
                "SELECT realm, id, name FROM players WHERE account = $1",
                row => (row.GetInt32(0), row.GetInt32(1), row.GetString(2)),
                accountId
            ),
        ];

    /// <summary>
    /// The first realm of each version in the options is recommended, so their order matters: with
    /// realms 1 (first version), 2 and 3 (both second), 1 and 2 are recommended.
    /// </summary>
    private ServerItem Describe(Realm realm) =>
        new()
        {
            srvId = realm.Id,
            srvName = realm.Name,
            srvUrl = $"{Call.BaseUrl}/game/{realm.Id}",
            recommend = realm == Call.Options.Realms.Find(other => other.IsSecondVersion == realm.IsSecondVersion),
            isDeluxe = realm.IsSecondVersion,
            state = realm.Maintenance == null ? RealmOpen : RealmInMaintenance,
            maintainText = realm.Maintenance ?? "",
        };
}
