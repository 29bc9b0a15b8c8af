namespace Fernreach.Server.App.Unlocks;

/// <summary>The list of switches is being put together. Each feature that has a switch listens and adds it.</summary>
public sealed record GatheringSwitches(ActSwitchSC List) : GameEvent
{
    /// <param name="order">The place of its button among the activities'.</param>
    public void Add(int type, bool isOpen = true, int order = 0, bool isShow = true) =>
        List.actSwitchInfo.Add(
            new()
            {
                type = type,
                isOpen = isOpen,
                order = order,
                isShow = isShow,
            }
        );

    /// <inheritdoc cref="Add(int, bool, int, bool)"/>
    public void Add(ActivityType type, bool isOpen = true, int order = 0, bool isShow = true) =>
        Add((int)type, isOpen, order, isShow);
}

/// <summary>
/// Tells the client which activities and shops are open. Each list replaces the last, so there is only this one. It is
/// sent at login, with a new level and on a new day.
/// </summary>
public sealed class Switches : Feature
{
    private bool _isStale;

    /// <summary>Has the list sent again when the request ends.</summary>
    public void Refresh() => _isStale = !Player.IsBot;

    public override void Flush()
    {
        if (_isStale)
            Send();
    }

    [AtLogin(LoginPhase.Progress)]
    [Renewed]
    private void Send()
    {
        _isStale = false;
        var switches = new GatheringSwitches(new());
        Player.Raise(switches);
        Push(ProtocolId.E_ACTIVITY_SWITCH_7140, switches.List);
    }

    [Listens]
    private void Refresh(PlayerLevelled _) => Refresh();
}
