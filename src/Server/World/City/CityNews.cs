namespace Fernreach.Server.World.City;

/// <summary>
/// What the main screen asks on every map load about features that this server does not run yet. Each answer is the
/// true state, which is empty; a feature that is built takes its message over.
/// </summary>
public sealed class CityNews : Feature
{
    [Handles(ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506)]
    private GetActivityStateSC Activities() => new();
}
