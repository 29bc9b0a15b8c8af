namespace Fernreach.Client.Util.Helpers;

/// <summary>Helpers of the feature windows: children and layers, grey sprites, buttons, stars and reward rows.</summary>
public static partial class JxCommon
{
    private const int HighestRidingVipLv = 30;

    /// <summary>The direct children; null when there are none.</summary>
    [Unused]
    public static SceneObject[]? GetChildArray(SceneObject obj) =>
        LiveChildren(obj) is { Length: > 0 } children ? children : null;

    public static List<T> GetChildAllCompement<T>(SceneObject parent)
        where T : class => [.. LiveChildren(parent).Select(child => child.Get<T>()).OfType<T>()];

    /// <returns>How many children there were.</returns>
    public static int DestroyAllChildren(SceneObject obj)
    {
        var count = LiveChildren(obj).Length;
        obj.DestroyChildren();
        return count;
    }

    /// <summary>Moves a whole subtree to a layer and, if one is given, to a tag. Interactive titles keep their tag.</summary>
    public static void ChangedAllChildrenLayer(SceneObject rootParent, int layer, string? tag = null)
    {
        foreach (var node in rootParent.Subtree(includeInactive: true))
        {
            node.Layer = layer;
            if (tag != null && node.Tag != JxTagLayer.InteractiveTitle)
                node.Tag = tag;
        }
    }

    /// <summary>Whether the player's VIP level allows riding the creature that follows.</summary>
    public static bool F_CanRideFollowPet() =>
        JxPlayer.sharedInstance.GetVipLv()
        >= JxVipLocalDataMgr
            .GetInstance()
            .m_vipPrivilegeDataList.Where(row => row.m_followVipLimit)
            .Select(row => row.m_privilegeId % 100)
            .Append(HighestRidingVipLv)
            .Min();

    /// <summary>A trace hook that is only of use under a debugger.</summary>
    public static void DebugForEditor(string info) => System.Diagnostics.Debug.WriteLine(info);

    private static SceneObject[] LiveChildren(SceneObject parent) =>
        [.. parent.Children.Where(child => !child.IsDoomed)];
}
