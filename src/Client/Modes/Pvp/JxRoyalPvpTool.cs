namespace Fernreach.Client.Modes.Pvp;

/// <summary>Helpers of the free-for-all battle.</summary>
public static partial class JxRoyalPvpTool
{
    public static Camera? F_GetCamera() => Pending.Feature<Camera?>(null);
}
