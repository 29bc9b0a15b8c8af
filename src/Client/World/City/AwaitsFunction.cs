namespace Fernreach.Client.World.City;

/// <summary>Keeps a button off the screen until the player has its function's level.</summary>
public sealed class AwaitsFunction : Component
{
    /// <summary>The <c>systemType</c> of an unlock row.</summary>
    public int Function;

    /// <summary>The button is wanted on the screen, and only the level keeps it off.</summary>
    private bool _isDue;

    public bool IsOpen =>
        JxPlayer.sharedInstance.GetLv() >= JxFunctionOpenDataMgr.GetInstance().GetOpenFunctionLv(Function);

    public void ShowIfDue()
    {
        if (_isDue && IsOpen)
            Object.SetActive(true);
    }

    /// <summary>The button has gone for another reason than the level.</summary>
    public void Withdraw() => _isDue = false;

    protected override void OnEnable()
    {
        _isDue = !IsOpen;
        Object.SetActive(IsOpen);
    }
}
