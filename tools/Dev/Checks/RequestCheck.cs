using System.Text.RegularExpressions;

namespace Fernreach.Dev.Checks;

/// <summary>Every request of the game's code has a handler in the server.</summary>
public sealed partial class RequestCheck : IContentCheck
{
    /// <summary>Sent only by what the server does not offer: guilds and the hunting ground.</summary>
    private static readonly ProtocolId[] Unoffered =
    [
        ProtocolId.E_BUY_ORE_MSG_1163,
        ProtocolId.E_GO_BATTLE_PETBREAK_2061,
        ProtocolId.E_LIMITMONSTER_GETALLINFO_7130,
        ProtocolId.E_RECHARGE_GUILD_MSG_9007,
        ProtocolId.E_STATUE_WORSHIP_9021,
        ProtocolId.E_RECHARGE_GUILD_MSG_9024,
        ProtocolId.E_GUILD_POINT_251109,
        ProtocolId.E_GUILD_POINT_251114,
    ];

    public void Run(CheckReport report) =>
        report.RequireInCode(Request(), "handler for", name =>
            Enum.Parse<ProtocolId>(name) is var id && (Registry.Handlers.ContainsKey(id) || Unoffered.Contains(id))
        );

    [GeneratedRegex(@"\b(?:HttpCmd\w*|HttpAllServeCmd\w*|AskLoginServer)\([^;]*?\b(?<name>E_\w+_\d+)\b")]
    private static partial Regex Request();
}
