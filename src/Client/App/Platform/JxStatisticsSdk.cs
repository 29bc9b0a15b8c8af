/*
 * Keeps the ids of the current device, login, level and payment, and builds reports around them.
 * An opening report such as Login or PayStart passes a callback that would store the ids from the
 * answer, and the matching closing report sends the id back and clears it through Close. Reports
 * about a player go through PostForPlayer, which drops them while nobody is logged in. As Post
 * runs no callback, the ids stay 0 and both of these guards stop their reports.
 */
using Report = System.Collections.Generic.Dictionary<string, object>;

namespace Fernreach.Client.App.Platform;

/// <summary>
/// Builds analytics reports. No service is connected, so <see cref="Post"/> drops them: nothing leaves the device, and
/// the ids that answers would supply stay 0.
/// </summary>
public static partial class JxStatisticsSdk
{
    public const int level_succeed = 1;
    public const int level_failure = -1;

    /// <summary>
    /// For these ids 0 means that nothing is open.
    /// </summary>
    private static long deviceId;
    private static long bootId;
    private static long id;
    private static long loginId;
    private static long levelId;
    private static long payId;

    public delegate void CallBack(Dictionary<string, string> answer);

    /// <summary>
    /// Depends on the id from the login answer, not on Login having been called.
    /// </summary>
    public static bool isLogin => id > 0;

    public static int DeviceBoot(string code, string info, string platform, string version)
    {
        // The callback sets both ids together, so a later shutdown or heartbeat names the device
        // and the boot of the same answer.
        Post(
            "deviceboot",
            new()
            {
                ["code"] = code,
                ["info"] = info,
                ["platform"] = platform,
                ["version"] = version,
            },
            answer => (deviceId, bootId) = (getValueLong(answer, "deviceId"), getValueLong(answer, "bootId"))
        );
        return 0;
    }

    public static int Login(long playerId, string name, int srvId, string platform, int lv)
    {
        Post(
            "login",
            new()
            {
                ["playerId"] = playerId,
                ["name"] = name,
                ["srvId"] = srvId,
                ["platform"] = platform,
                ["lv"] = lv,
            },
            answer => (id, loginId) = (getValueLong(answer, "id"), getValueLong(answer, "loginId"))
        );
        return 0;
    }

    /// <summary>
    /// Clears only the player's id. loginId keeps its value, and an open level or payment can still
    /// be closed afterwards, because Close looks at its own id alone.
    /// </summary>
    public static void Logout() => Close(ref id, "logout", new() { ["id"] = id, ["loginId"] = loginId });

    public static int SetPlayerLv(int lv) => PostForPlayer("playerlevel", new() { ["id"] = id, ["lv"] = lv });

    public static void LevelFinish(int result) =>
        Close(ref levelId, "levelfinish", new() { ["levelId"] = levelId, ["result"] = result });

    [Unused]
    public static void LevelSucceed() => LevelFinish(level_succeed);

    [Unused]
    public static void LevelFailure() => LevelFinish(level_failure);

    public static int PayStart(int money, int productCode) =>
        PostForPlayer(
            "paystart",
            new()
            {
                ["id"] = id,
                ["money"] = money,
                ["productCode"] = productCode,
            },
            answer => payId = getValueLong(answer, "payId")
        );

    /// <summary>
    /// Sends nothing unless the answer to PayStart has supplied a payment id.
    /// </summary>
    public static void PayFinish(int result, string ext) =>
        Close(
            ref payId,
            "payfinish",
            new()
            {
                ["payId"] = payId,
                ["result"] = result,
                ["ext"] = ext,
            }
        );

    /// <summary>The one place from which a report would be sent.</summary>
    public static void Post(string action, Report cs, CallBack? callback = null) { }

    /// <summary>
    /// Returns 0 whether the report was posted or dropped, so callers cannot tell the two apart.
    /// </summary>
    private static int PostForPlayer(string action, Report report, CallBack? callback = null)
    {
        if (isLogin)
            Post(action, report, callback);
        return 0;
    }

    /// <summary>Reports the end of something that an earlier answer gave an id, and forgets the id.</summary>
    private static void Close(ref long openId, string action, Report report)
    {
        // With payId at 7, PayFinish posts 7 and sets the field to 0; a second call stops here, so
        // one payment is not closed twice.
        if (openId < 1)
            return;
        Post(action, report);
        // The parameter is a reference, so this clears the caller's field and not a copy.
        openId = 0;
    }

    /// <summary>
    /// Gives null for a key that the answer lacks, and getValueLong hands that on to the parser.
    /// </summary>
    private static string? getValue(Dictionary<string, string> answer, string key) => answer.GetValueOrDefault(key);

    private static long getValueLong(Dictionary<string, string> answer, string key) =>
        JxUtils.ParseLong(getValue(answer, key));
}
