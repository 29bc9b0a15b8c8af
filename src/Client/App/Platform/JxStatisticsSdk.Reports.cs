/*
 * Adds the reports on device shutdown, level starts, items, logged events and heartbeats to the
 * session kept in the other half of the class. They read the ids stored there and go out through
 * PostForPlayer, which needs a logged-in player, through Close, which needs an open id, or
 * directly through Post.
 */
namespace Fernreach.Client.App.Platform;

// Reports on a device's session, on levels entered and on what items do.
[Unused]
public static partial class JxStatisticsSdk
{
    public static bool isBoot => deviceId > 0;

    /// <summary>
    /// The report is built before Close runs, so it still carries the device id that Close then
    /// sets to 0.
    /// </summary>
    public static void DeviceShutdown() =>
        Close(ref deviceId, "deviceshutdown", new() { ["deviceId"] = deviceId, ["bootId"] = bootId });

    /// <summary>
    /// The result is 0 and not the level's id, which only the answer stores, for LevelFinish to
    /// use.
    /// </summary>
    public static int LevelStart(int level) =>
        PostForPlayer("levelstart", new() { ["id"] = id, ["level"] = level }, answer =>
            levelId = getValueLong(answer, "levelId")
        );

    public static void ItemBuy(int itemId, int itemCount, int type, int currency, int money) =>
        PostForPlayer(
            "itembuy",
            new()
            {
                ["id"] = id,
                ["itemId"] = itemId,
                ["itemCount"] = itemCount,
                ["type"] = type,
                ["currency"] = currency,
                ["money"] = money,
            }
        );

    public static void ItmeExpend(int itemId, int itemCount, int type) =>
        PostForPlayer(
            "itemexpend",
            new()
            {
                ["id"] = id,
                ["itemId"] = itemId,
                ["itemCount"] = itemCount,
                ["type"] = type,
            }
        );

    public static void LogRecord(int type, int count) =>
        PostForPlayer(
            "eventlog",
            new()
            {
                ["id"] = id,
                ["type"] = type,
                ["count"] = count,
            }
        );

    public static bool Heartbeat()
    {
        // Either a booted device or a logged-in player is enough; the id of the missing one goes
        // out as 0.
        if (!isBoot && !isLogin)
            return false;
        Post(
            "heartbeat",
            new()
            {
                ["bootId"] = bootId,
                ["deviceId"] = deviceId,
                ["id"] = id,
                ["loginId"] = loginId,
            }
        );
        return true;
    }
}
