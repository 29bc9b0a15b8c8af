/*
 * Turns the account, the player and the chosen server into the flat JSON texts for the platform.
 * Most of the Create methods chain Of, With and Set on a single JsonObject: With looks a member up
 * by its name through Common, while Set stores a value that the caller supplies. Everything is
 * read at the moment of the call, so a text describes the state of that moment and does not follow
 * later changes. SdkFuncSubmitEvent and MsdkOrderInfo stand apart and read none of the stores.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Fernreach.Client.App.Platform;

/// <summary>Builds the JSON texts that are handed to the platform. Every number travels as decimal text.</summary>
internal static class SdkRecord
{
    /// <summary>
    /// These names are both the keys of the JSON and the cases of Common. A name added to one of
    /// the groups needs a case there, or With throws as soon as the group is used.
    /// </summary>
    public static readonly string[] Role = ["userId", "userName", "roleId", "roleName"];
    public static readonly string[] Progress = ["roleLv", "vipLv", "vipExpPercent", "vipExpVal"];
    public static readonly string[] Server = ["zoneId", "zoneName", "serverId", "serverName"];

    public static JsonObject Of(params string[] members) => new JsonObject().With(members);

    /// <summary>Appends members that describe the account, the player or the server, read from the stores now.</summary>
    public static JsonObject With(this JsonObject record, params string[] members) =>
        members.Aggregate(record, (_, member) => record.Set(member, Common(member)));

    /// <summary>
    /// The indexer adds the member or replaces one of the same name, so writing a name twice is
    /// allowed and the last value wins. The record itself is returned, for chaining.
    /// </summary>
    public static JsonObject Set(this JsonObject record, string member, object? value)
    {
        // Null and booleans keep their JSON form; the rest becomes culture-independent text. Level
        // 12 is written as "12" in quotes, true as a bare true.
        record[member] = value switch
        {
            null => null,
            bool flag => flag,
            _ => Convert.ToString(value, CultureInfo.InvariantCulture),
        };
        return record;
    }

    /// <summary>
    /// The switch evaluates the asked member's getter alone. An unknown name throws instead of
    /// putting a gap into the record.
    /// </summary>
    private static object? Common(string member)
    {
        var player = JxPlayer.sharedInstance;
        // Null until a server is chosen; the server members then fall back to "1", "z1", "1" and
        // "s1". With a server, zoneName and serverName both carry srvName.
        var server = JxLoginWindow.m_currSelectedServerInfo;
        return member switch
        {
            "userId" => JxLoginWindow.accountId,
            "userName" => JxLoginWindow.accountName,
            "roleId" => player.GetId(),
            "roleName" => player.GetName(),
            "roleLv" => player.GetLv(),
            "vipLv" => player.GetVipLv(),
            "vipExpPercent" => player.GetVipExpPercent().ToString("0.##########", CultureInfo.InvariantCulture),
            "vipExpVal" => player.GetCurrExp(),
            "zoneId" => server == null ? "1" : server.section,
            "zoneName" => server == null ? "z1" : server.srvName,
            "serverId" => server == null ? "1" : server.srvId,
            "serverName" => server == null ? "s1" : server.srvName,
            "guildName" => player.GetGuildName(),
            "goldLeft" => player.GetGold(),
            "crystalLeft" => player.GetCrystal(),
            "roleCreateTime" => player.GetCreateTime(),
            _ => throw new ArgumentOutOfRangeException(nameof(member), member, null),
        };
    }
}

/// <summary>An order, as the platform's payment receives it.</summary>
public static class SdkFuncPurchaseParamInfo
{
    /// <summary>
    /// The order of the chain matters for zoneName: With first writes the server's name, then Set
    /// replaces it with "z1" when no server is chosen and with empty text otherwise.
    /// PlatformPayments.Begin casts orderId, price, userId and goodName to string, which throws on
    /// a JSON number, so they must stay text. The flag isAppstore is the text "true" or "false",
    /// whereas isFirstPay is a JSON boolean.
    /// </summary>
    public static string Create(
        string goodId,
        string orderId,
        string price,
        string extraData,
        string goodName,
        bool isFirstPay,
        bool is3rdPay
    ) =>
        SdkRecord
            .Of()
            .Set("orderId", orderId)
            .Set("goodId", goodId)
            .Set("price", price)
            .Set("balance", JxPlayer.sharedInstance.GetGold())
            .With([.. SdkRecord.Role, .. SdkRecord.Progress, .. SdkRecord.Server, "guildName"])
            .Set("zoneName", JxLoginWindow.m_currSelectedServerInfo == null ? "z1" : "")
            .Set("gameVer", JxAppManager.CST_GAME_VERSION)
            .Set("extraData", extraData)
            .With("roleCreateTime")
            .Set("goodName", goodName)
            .Set("isAppstore", JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_ABP) ? "false" : "true")
            .With("crystalLeft", "goldLeft")
            .Set("isFirstPay", isFirstPay)
            .ToJsonString();
}

/// <summary>The player's state, submitted on entering the game, on logout and after a purchase.</summary>
public static class SdkFuncSubmitDataInfo
{
    /// <summary>
    /// Without an argument chargingCrystal is written as "0", not left out.
    /// </summary>
    public static string Create(int recvCrystal = 0) =>
        SdkRecord
            .Of([.. SdkRecord.Role, .. SdkRecord.Progress, .. SdkRecord.Server])
            .With("guildName", "goldLeft", "crystalLeft", "roleCreateTime")
            .Set("powerVal", JxTeamsData.TeamPower)
            .Set("chargingCrystal", recvCrystal)
            .Set("playTime", JxAppManager.GetPlayGameTime())
            .ToJsonString();
}

/// <summary>A character that has just been created.</summary>
public static class SdkFuncCreateRoleInfo
{
    /// <summary>
    /// Takes the role and server groups but not Progress, so the text holds no level or VIP
    /// members.
    /// </summary>
    public static string Create(int gender = 1) =>
        SdkRecord.Of([.. SdkRecord.Role, .. SdkRecord.Server, "roleCreateTime"]).Set("gender", gender).ToJsonString();
}

/// <summary>A character that has just gained a level.</summary>
public static class SdkFuncRoleLvUpInfo
{
    /// <summary>
    /// Names roleLv and vipLv singly in place of the Progress group, which leaves out vipExpPercent
    /// and vipExpVal.
    /// </summary>
    public static string Create() =>
        SdkRecord
            .Of([.. SdkRecord.Role, .. SdkRecord.Server])
            .With("roleLv", "guildName", "goldLeft", "crystalLeft", "roleCreateTime", "vipLv")
            .ToJsonString();
}

/// <summary>A named event of the game.</summary>
public static class SdkFuncSubmitEvent
{
    /// <summary>
    /// Fills in the type "l" and the level "4", then leaves the work to the overload with four
    /// parameters.
    /// </summary>
    public static string Create(string eventName, string eventParam = "") => Create(eventName, "l", "4", eventParam);

    /// <summary>
    /// The anonymous object takes its property names from the parameters, so renaming a parameter
    /// also renames that property of the event.
    /// </summary>
    public static string Create(string eventName, string eventType, string eventLevel, string eventParam) =>
        JxStringUtils.JsonSerialize(
            new
            {
                eventName,
                eventType,
                eventLevel,
                eventParam,
            }
        );
}

/// <summary>The platform's record of a paid order that the game server has not confirmed yet.</summary>
public class MsdkOrderInfo
{
    /// <summary>
    /// PlatformPayments saves these records as JSON under the field names, so a renamed field would
    /// no longer be filled from records already saved. It sets order, payToken, openId and pf; the
    /// other two stay null and leave empty places in ToAuthParam: openId 7, payToken t and pf c
    /// give "7||t|c|".
    /// </summary>
    public string? openId;
    public string? openKey;
    public string? payToken;
    public string? pf;
    public string? pfKey;
    public string? order;

    /// <summary>The text with which the game server verifies the payment.</summary>
    public string ToAuthParam() => $"{openId}|{openKey}|{payToken}|{pf}|{pfKey}";
}
