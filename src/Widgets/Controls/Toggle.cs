namespace Fernreach.Widgets.Controls;

/// <summary>A check box or, in a group, one of several choices such as tabs.</summary>
public sealed class Toggle : Component, IClickHandler
{
    private static readonly List<Toggle> All = [];

    [Copied]
    private bool _value;
    private bool _isAnnounced;

    /// <summary>Of the shown toggles of a window that share a group other than 0, only one is on.</summary>
    public int Group { get; set; }

    /// <summary>Whether a click may switch off the chosen toggle of a group.</summary>
    public bool AllowNone { get; set; }

    /// <summary>Shown while the toggle is on.</summary>
    public List<SceneObject> OnObjects { get; set; } = [];

    /// <summary>Shown while the toggle is off.</summary>
    public List<SceneObject> OffObjects { get; set; } = [];

    /// <summary>Called on every change, whoever made it, and at the start for a toggle that begins switched on.</summary>
    public Action<bool>? Changed { get; set; }

    public bool Value
    {
        get => _value;
        set => Set(value, notify: true);
    }

    /// <summary>The toggle that is on in a group of the window that an object belongs to.</summary>
    public static Toggle? ActiveIn(int group, SceneObject near) =>
        All.Find(toggle => toggle._value && !toggle.IsDoomed && toggle.IsIn(group, near));

    /// <summary>Sets the value without calling any handler.</summary>
    public void SetSilently(bool value) => Set(value, notify: false);

    void IClickHandler.OnClick() => Value = !Value || (Group != 0 && !AllowNone);

    protected override void OnCreate()
    {
        // The second half of a double click would undo the first.
        Object.GetOrAdd<HitBox>().Once = true;
        ShowState();
    }

    protected override void OnEnable() => All.Add(this);

    protected override void OnStart()
    {
        if (!_value || _isAnnounced)
            return;
        SwitchOthersOff(notify: true);
        Changed?.Invoke(true);
    }

    protected override void OnDisable() => All.Remove(this);

    // Full-screen windows share one root, but only the top one is shown, so their groups never meet.
    private bool IsIn(int group, SceneObject near) => Group == group && WindowRoot.Of(Object) == WindowRoot.Of(near);

    private void Set(bool value, bool notify)
    {
        if (value == _value)
            return;
        _value = value;
        if (Object is null or { IsPrototype: true })
            return;
        _isAnnounced = true;
        if (value)
            SwitchOthersOff(notify);
        ShowState();
        if (notify)
            Changed?.Invoke(value);
    }

    private void SwitchOthersOff(bool notify)
    {
        if (Group == 0)
            return;
        var peers = IsActiveAndEnabled ? All : Object.Parent?.GetAllInChildren<Toggle>(includeInactive: true) ?? [];
        foreach (var other in peers.FindAll(other => other != this && other.IsIn(Group, Object)))
            other.Set(false, notify);
    }

    private void ShowState()
    {
        foreach (var shown in OnObjects)
            shown.IsActive = _value;
        foreach (var shown in OffObjects)
            shown.IsActive = !_value;
    }
}
