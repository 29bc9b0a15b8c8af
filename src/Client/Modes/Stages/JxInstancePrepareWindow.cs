namespace Fernreach.Client.Modes.Stages;

/// <summary>Shows a stage before it is challenged or swept.</summary>
public class JxInstancePrepareWindow : Component
{
    public static void Create(JxLocalRBAreaInfo area, JxLocalNpc npc) => Pending.Feature();
}
