namespace Fernreach.Client.Ui.Lists;

/// <summary>
/// A loop list in a view of its owner's template. The owner starts a list with <see cref="LoopItemMgrBase.FillRows"/>
/// and binds each recycled row with <see cref="LoopItem.Fill"/>.
/// </summary>
public sealed class CommonLoopMgr : LoopItemMgrBase
{
    /// <param name="warpCallback">Called with a row, its wrap index and its real index.</param>
    public CommonLoopMgr(
        string prefabName,
        RecyclingContent wrapContent,
        Callback<SceneObject, int, int> warpCallback,
        int itemCount,
        int lineCount,
        int itemSpace
    )
        : base(prefabName, wrapContent, itemCount, lineCount, itemSpace) => mWarpCallback = warpCallback;
}
