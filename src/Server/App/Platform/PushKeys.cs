namespace Fernreach.Server.App.Platform;

/// <summary>Where notifications for a player would be sent.</summary>
public sealed class PushKeyState() : SavedState("pushkey")
{
    public string Key { get; set; } = "";
}

/// <summary>Keeps the push-notification key of the device on which a player last played.</summary>
public sealed class PushKeys : Feature<PushKeyState>
{
    private const int MaxLength = 256;

    [Handles(ProtocolId.E_SEND_PUSH_KEY_1003)]
    private void Store(UpChannelIdCS request)
    {
        Require(request.channelId is { Length: > 0 and <= MaxLength }, "That is no push key.");
        State.Key = request.channelId;
    }
}
