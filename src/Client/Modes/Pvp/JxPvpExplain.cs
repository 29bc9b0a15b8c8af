namespace Fernreach.Client.Modes.Pvp;

/// <summary>Explains the rules and rewards of a ladder.</summary>
public class JxPvpExplain : Component
{
    protected override void OnStart() => Pending.Feature();
}
