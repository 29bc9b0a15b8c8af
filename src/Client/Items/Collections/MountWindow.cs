/*
 * Declares an entry point that takes a MountListSC and only calls Pending.Feature.
 */
namespace Fernreach.Client.Items.Collections;

/// <summary>The mounts.</summary>
public class MountWindow : Component
{
    public static void F_UpdateDataAndNotityUnlock(MountListSC mounts) => Pending.Feature();
}
