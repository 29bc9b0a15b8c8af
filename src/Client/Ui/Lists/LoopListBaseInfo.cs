namespace Fernreach.Client.Ui.Lists;

/// <summary>The place and shape of a <see cref="LoopListMgr{TData,TItem}"/>.</summary>
public sealed class LoopListBaseInfo
{
    public SceneObject? Target;

    /// <summary>The template of one cell.</summary>
    public string PrefabName = "";

    /// <summary>Cells per row.</summary>
    public int LineCount = 1;

    /// <summary>The distance between the cells of a row.</summary>
    public int ItemSpace;

    /// <summary>The distance between rows.</summary>
    public int WrapHeight;

    /// <summary>The clip region: centre x, centre y, width and height.</summary>
    public Vector4 ViewSize;

    /// <summary>Where the first cell lies in the view.</summary>
    public Vector2 GridPos;
    public Axes Direction = Axes.Vertical;
    public int ViewDepth = 1;

    /// <summary>Rows run downwards or leftwards.</summary>
    public bool IsMinus = true;
}
