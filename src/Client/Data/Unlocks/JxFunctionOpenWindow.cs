namespace Fernreach.Client.Data.Unlocks;

/// <summary>Announces a newly opened function.</summary>
public class JxFunctionOpenWindow : Component
{
    public void SendCreateSucces() => Pending.Feature();
}
