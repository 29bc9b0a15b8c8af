namespace Fernreach.Server.Settings;

public sealed class VisiblePlayersState : SavedState
{
    /// <summary>Null until the player has chosen.</summary>
    public int? Count { get; set; }
    public bool AlwaysSeesGuild { get; set; }
}

/// <summary>How many others a player wants to see in the world.</summary>
public sealed class VisiblePlayers : Feature<VisiblePlayersState>
{
    private const int MaxCount = 30;

    [Handles(ProtocolId.E_SET_VISABLE_PLAYER_AMOUNT_2013)]
    private void Change(SetSceneVisiblePlayersCS request) =>
        (State.Count, State.AlwaysSeesGuild) = (Math.Clamp(request.n, 0, MaxCount), request.alwaySeeGuild);

    [Handles(ProtocolId.E_EGG_FRIEND_251028)]
    private GetSceneVisiblePlayersSC Describe() =>
        new() { n = State.Count ?? MaxCount, alwaySeeGuild = State.AlwaysSeesGuild };
}
