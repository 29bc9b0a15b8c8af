namespace Fernreach.Client.World.City;

/// <summary>Keeps a button that has no tip for being locked off the screen until the player has its function's level.</summary>
public sealed class AwaitsFunction : Component
{
    /// <summary>The <c>systemType</c> of an unlock row.</summary>
    public int Function;

    public bool IsOpen =>
        JxPlayer.sharedInstance.GetLv() >= JxFunctionOpenDataMgr.GetInstance().GetOpenFunctionLv(Function);

    protected override void OnEnable() => Object.SetActive(IsOpen);
}
