namespace Fernreach.Engine.Objects;

/// <summary>
/// Behaviour attached to a <see cref="SceneObject"/>. Override the steps you need: the others cost nothing.
/// An exception in a step is logged, and the frame goes on.
/// </summary>
public abstract partial class Component : Destroyable
{
    private bool _enabled = true;
    private bool _started;
    private bool _destroyNotified;
    private ComponentSteps _steps = null!;
    private Action? _atDisable;
    private Action? _atDestroy;

    /// <summary>The object that carries this component. Not yet set while the constructor runs.</summary>
    public SceneObject Object { get; private set; } = null!;

    /// <summary>The component's own flag, separate from its object's active flag.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            if (IsCreated)
                SyncLifecycle();
        }
    }

    /// <summary>True between <see cref="OnEnable"/> and <see cref="OnDisable"/>.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    public override bool IsDoomed => DestroyRequested || Object.IsDoomed;

    internal bool IsCreated { get; private set; }
    internal StepSlots Slots;

    public T? Get<T>()
        where T : class => Object.Get<T>();

    public T Require<T>()
        where T : class => Object.Require<T>();

    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class => Object.GetInChildren<T>(includeInactive);

    public List<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class => Object.GetAllInChildren<T>(includeInactive);

    public T? GetInParents<T>(bool includeInactive = true)
        where T : class => Object.GetInParents<T>(includeInactive);

    /// <summary>Runs <paramref name="end"/> once, before the next <see cref="OnDisable"/> or else at destruction.</summary>
    public void WhenDisabled(Action end) => Defer(ref _atDisable, end);

    /// <summary>Runs <paramref name="end"/> before <see cref="OnDestroy"/>, even if the component was never created.</summary>
    public void WhenDestroyed(Action end) => Defer(ref _atDestroy, end);

    public override string ToString() => $"{Object?.Path} ({GetType().Name})";

    /// <summary>Once, when the object is first active, even if the component is disabled. Template fields are set.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    /// <summary>Once, before the first update.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFixedStep() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisable() { }

    /// <summary>Only for a component that was created.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>The object, or one of its ancestors, has been given another parent.</summary>
    protected virtual void OnParentChanged() { }

    /// <summary>A collider of this object and another have begun to overlap. Disabled components hear of it too.</summary>
    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerStay(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    protected virtual void OnAppFocus(bool focused) { }

    protected virtual void OnAppQuit() { }

    internal void Bind(SceneObject owner)
    {
        Object = owner;
        _steps = ComponentSteps.Of(GetType());
    }

    /// <summary>Runs whichever of create, enable and disable the flags now call for.</summary>
    internal void SyncLifecycle()
    {
        if (!IsCreated && Object.IsActiveInHierarchy && !IsDying)
        {
            IsCreated = true;
            Run(static c => c.OnCreate());
        }
        bool shouldRun = _enabled && Object.IsActiveInHierarchy && !IsDying;
        if (shouldRun == IsActiveAndEnabled)
            return;
        IsActiveAndEnabled = shouldRun;
        if (shouldRun)
        {
            if (_started)
                StepLists.Join(this, _steps);
            else
                StepLists.AwaitStart(this);
            Run(static c => c.OnEnable());
        }
        else
        {
            StepLists.Leave(this);
            RunDeferred(ref _atDisable);
            Run(static c => c.OnDisable());
        }
    }

    internal void StartIfDue()
    {
        if (_started || !IsActiveAndEnabled)
            return;
        _started = true;
        StepLists.Join(this, _steps);
        Run(static c => c.OnStart());
    }

    internal void RunStep(RecurringStep step)
    {
        if (step == RecurringStep.Update)
            Run(static c => c.OnUpdate());
        else if (step == RecurringStep.Late)
            Run(static c => c.OnLateUpdate());
        else
            Run(static c => c.OnFixedStep());
    }

    internal void NotifyParentChanged() => Run(static c => c.OnParentChanged());

    internal void NotifyFocus(bool focused) => Run(c => c.OnAppFocus(focused));

    internal void NotifyQuit() => Run(static c => c.OnAppQuit());

    internal void NotifyTrigger(TriggerEvent kind, Collider other)
    {
        if (!IsCreated)
            return;
        try
        {
            if (kind == TriggerEvent.Enter)
                OnTriggerEnter(other);
            else if (kind == TriggerEvent.Stay)
                OnTriggerStay(other);
            else
                OnTriggerExit(other);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }

    internal void NotifyDestroy()
    {
        if (_destroyNotified)
            return;
        _destroyNotified = true;
        SyncLifecycle();
        RunDeferred(ref _atDisable);
        RunDeferred(ref _atDestroy);
        Run(static c => c.OnDestroy());
    }

    private protected sealed override void TearDown()
    {
        NotifyDestroy();
        StopAllRoutines();
        Object.Detach(this);
        IsDestroyed = true;
    }

    private void Defer(ref Action? deferred, Action end)
    {
        if (_destroyNotified)
            end();
        else
            deferred += end;
    }

    private void RunDeferred(ref Action? deferred)
    {
        if (deferred is not { } ends)
            return;
        deferred = null;
        Log.Guard(ends, this);
    }

    private void Run(Action<Component> callback)
    {
        if (!IsCreated)
            return;
        try
        {
            callback(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }
}
