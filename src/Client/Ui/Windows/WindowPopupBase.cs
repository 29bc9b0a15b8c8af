namespace Fernreach.Client.Ui.Windows;

/// <summary>The inputs of one popup, and the template that shows them.</summary>
public abstract class WindowPopupModeBase
{
    public delegate void OnClick(WindowPopupBase control);

    public abstract string v_PrefabPath { get; }
}

/// <summary>A popup that is opened from a data record and lies over the window stack, outside it.</summary>
public abstract class WindowPopupBase : Component
{
    private const float LowestDepth = 20;

    public WindowPopupModeBase v_Data { get; set; } = null!;

    public static T F_Create<T>(WindowPopupModeBase data)
        where T : WindowPopupBase, new()
    {
        var root = ResourceMgr.CreateUiPrefab(data.v_PrefabPath)
            ?? throw new AssetException($"There is no template \"{data.v_PrefabPath}\".");
        if (FindCamera(root) is { Depth: < LowestDepth } camera)
            camera.Depth += LowestDepth;
        var popup = root.GetOrAdd<T>();
        popup.v_Data = data;
        // The link to where an item comes from has opened a window, which would lie below this, or a popup, which is to stay.
        int openedIn = Clock.FrameCount;
        popup.WhileAlive.Add(JxMacro.E_GETPATH_CLOSE_OTHER_WIN, () =>
        {
            if (Clock.FrameCount != openedIn)
                popup.F_Close();
        });
        popup.SetData(data);
        return popup;
    }

    /// <summary>Reads the inputs and fills the widgets.</summary>
    public abstract void SetData(WindowPopupModeBase data);

    /// <summary>Destroys the popup; one that has more to tidy up overrides this.</summary>
    public virtual void F_Close() => Object.Destroy();

    internal static Camera? FindCamera(SceneObject popup)
    {
        var camera = popup.GetInChildren<Camera>() ?? popup.GetInParents<Camera>();
        if (camera == null)
            Log.Error($"The popup {popup.Name} has no camera.");
        return camera;
    }
}
