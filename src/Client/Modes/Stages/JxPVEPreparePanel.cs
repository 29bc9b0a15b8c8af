namespace Fernreach.Client.Modes.Stages;

/// <summary>The choice of a story chapter.</summary>
public partial class JxPVEPreparePanel : Component
{
    public static void Create(JxLocalNpc? showNpc) => Pending.Feature();
}
