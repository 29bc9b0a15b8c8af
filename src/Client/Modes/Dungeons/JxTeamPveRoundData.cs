using System.Text.Json;

namespace Fernreach.Client.Modes.Dungeons;

/// <summary>One side's command for a step of a dungeon fight, as it is relayed in JSON.</summary>
public sealed class JxTeamPveRoundPlayerData
{
    private const int None = -1;

    [Unused]
    public int playerId { get; set; } = None;
    public int actionBattleIndex { get; set; } = None;

    /// <summary>The creature that comes in.</summary>
    public int cardId { get; set; } = None;
    public int skillId { get; set; } = None;
    public int targetBattleIndex { get; set; } = None;
    public List<int> targetBattleIndexes { get; set; } = [];

    /// <summary>A <see cref="JxBattleActionType"/>.</summary>
    public int type { get; set; } = None;
}

/// <summary>The commands of all sides for one step.</summary>
public sealed class JxTeamPveRoundData
{
    public List<JxTeamPveRoundPlayerData> actions { get; } = [];

    /// <summary>A text that is no command is left out, on both clients alike.</summary>
    public static JxTeamPveRoundData Read(IEnumerable<string> records)
    {
        var round = new JxTeamPveRoundData();
        foreach (string record in records)
        {
            try
            {
                if (
                    JxStringUtils.JsonDeserialize<JxTeamPveRoundPlayerData>(record) is
                    { targetBattleIndexes: not null } action
                )
                    round.actions.Add(action);
            }
            catch (JsonException fault)
            {
                Log.Warning($"A relayed command cannot be read: {fault.Message}");
            }
        }
        return round;
    }
}
