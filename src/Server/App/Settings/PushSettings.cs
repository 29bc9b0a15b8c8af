/*
 * Saves two numbers per player just as the client sends them and returns them on request; a new
 * state holds 0 for both.
 */
namespace Fernreach.Server.App.Settings;

public sealed class PushSettingsState() : SavedState("pushsettings")
{
    public int Activities { get; set; }
    public int Routine { get; set; }
}

/// <summary>Which notifications a player wants on their phone.</summary>
public sealed class PushSettings : Feature<PushSettingsState>
{
    /// <summary>
    /// Both values are overwritten together, so a request must carry the unchanged one too.
    /// </summary>
    [Handles(ProtocolId.E_SETTING_PUSH_MSG_6001)]
    private void Change(SettingCS request) => (State.Activities, State.Routine) = (request.actPush, request.nolPush);

    [Handles(ProtocolId.E_GET_SETTING_PUSH_MSG_6005)]
    private GetSettingInfoSC Describe() => new() { actPush = State.Activities, nolPush = State.Routine };
}
