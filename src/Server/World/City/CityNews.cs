namespace Fernreach.Server.World.City;

/// <summary>
/// What the main screen asks on every map load about features that this server does not run yet. Each answer is the
/// true state, which is empty; a feature that is built takes its message over.
/// </summary>
public sealed class CityNews : Feature
{
    /// <summary>Nothing to collect today. Zero would open the sign-in window.</summary>
    private const int NoSignInDue = 1;

    [Handles(ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506)]
    private GetActivityStateSC Activities() => new();

    [Handles(ProtocolId.E_RECHARGE_REGN_MSG_6301)]
    private GetLoginCountSC SignIn() => new() { getState = NoSignInDue };

    [Handles(ProtocolId.E_EVERYDAYGIFT_LIST_MSG_7112)]
    private DdGiftPackSC DailyGifts() => new();
}
