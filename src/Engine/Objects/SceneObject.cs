namespace Fernreach.Engine.Objects;

/// <summary>A node of the scene: a name, a place in the hierarchy, a transform and components.</summary>
public sealed partial class SceneObject : Destroyable
{
    public const string Untagged = "Untagged";

    private readonly List<SceneObject> _children = [];
    private readonly List<Component> _components = [];
    private SceneObject? _parent;
    private bool _active = true;
    private bool _isPrototypeRoot;

    /// <summary>Makes an active object in the scene, or under a parent (whose layer it takes).</summary>
    public SceneObject(string name = "Object", SceneObject? parent = null)
        : this(name, parent, isPrototype: false) { }

    private SceneObject(string name, SceneObject? parent, bool isPrototype)
    {
        Name = name;
        Layer = parent?.Layer ?? 0;
        _parent = parent;
        _isPrototypeRoot = isPrototype;
        Siblings?.Add(this);
        IsActiveInHierarchy = ShouldBeActive;
    }

    public string Name { get; set; }
    public string Tag { get; set; } = Untagged;

    /// <summary>0 to 31; cameras and ray casts select layers by the mask <c>1 &lt;&lt; Layer</c>.</summary>
    public int Layer { get; set; }

    /// <summary>The object's own flag. Setting it creates, enables or disables components before it returns.</summary>
    public bool IsActive
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            RefreshActivity();
        }
    }

    /// <summary>Whether the object is in the scene and it and all its ancestors are active.</summary>
    public bool IsActiveInHierarchy { get; private set; }

    public bool IsPrototype => Root._isPrototypeRoot;
    public override bool IsDoomed => DestroyRequested || _parent is { IsDoomed: true };

    /// <summary>Setting it keeps the object where it is in the world; see also <see cref="AttachTo"/>.</summary>
    public SceneObject? Parent
    {
        get => _parent;
        set => SetParent(value, keepWorld: true);
    }
    public SceneObject Root => _parent?.Root ?? this;

    /// <summary>The live list, doomed children included.</summary>
    public ListView<SceneObject> Children => new(_children);
    public int ChildCount => _children.Count;
    public ListView<Component> Components => new(_components);

    /// <summary>The names from the root down, joined by '/'.</summary>
    public string Path => _parent is null ? Name : $"{_parent.Path}/{Name}";

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is { } siblings && siblings.Remove(this))
                siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            HierarchyVersion++;
        }
    }

    /// <summary>Changes whenever any object is moved to another parent or place among its siblings.</summary>
    public static int HierarchyVersion { get; private set; }

    internal bool SurvivesLoads { get; private set; }
    internal List<SceneObject> ChildList => _children;
    private List<SceneObject>? Siblings => _parent?._children ?? (_isPrototypeRoot ? null : Scene.RootList);
    private bool ShouldBeActive => _active && !IsDying && (_parent?.IsActiveInHierarchy ?? !_isPrototypeRoot);

    /// <summary>Makes the root of a tree that belongs to no scene: nothing in it runs, and no search or load sees it.</summary>
    public static SceneObject CreatePrototype(string name) => new(name, null, isPrototype: true);

    /// <summary>Moves a prototype itself into the scene, keeping its name and local transform, and wakes it.</summary>
    public SceneObject EnterScene(SceneObject? parent = null)
    {
        if (_isPrototypeRoot)
            Relink(parent);
        RefreshActivity();
        return this;
    }

    public void SetActive(bool active) => IsActive = active;

    /// <summary>Lets the tree that this object is in outlive scene loads.</summary>
    public void KeepAcrossScenes() => Root.SurvivesLoads = true;

    public void SetLayerRecursively(int layer)
    {
        Layer = layer;
        foreach (var child in _children)
            child.SetLayerRecursively(layer);
    }

    /// <summary>Moves the object under a parent, keeping either its world transform or its local one.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld)
    {
        if (ReferenceEquals(parent, _parent) || IsDestroyed)
            return;
        if (parent is not null && parent.IsInside(this))
            throw new InvalidOperationException($"{Path} cannot be put inside itself.");
        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        Relink(parent == null ? null : parent);
        if (keepWorld)
            RestoreWorld(position, rotation, scale);
        RefreshActivity();
        NotifyParentChanged();
    }

    /// <summary>Moves the object under a parent, at its origin, unrotated and at scale one.</summary>
    public SceneObject AttachTo(SceneObject? parent)
    {
        ResetTransform();
        SetParent(parent, keepWorld: false);
        return this;
    }

    /// <summary>Whether this is the given object or one of its descendants.</summary>
    public bool IsInside(SceneObject ancestor) =>
        ReferenceEquals(this, ancestor) || (_parent?.IsInside(ancestor) ?? false);

    public void DestroyChildren()
    {
        foreach (var child in _children)
            child.Destroy();
    }

    /// <summary>Adds a component; <paramref name="setUp"/> runs before it is created and enabled.</summary>
    public T Add<T>(Action<T>? setUp = null)
        where T : Component, new()
    {
        var component = (T)Attach(typeof(T));
        setUp?.Invoke(component);
        component.SyncLifecycle();
        return component;
    }

    public Component Add(Type type)
    {
        var component = Attach(type);
        component.SyncLifecycle();
        return component;
    }

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Copies the subtree as "name(Clone)", keeping its local transform, and wakes the copy.</summary>
    public SceneObject Instantiate(SceneObject? parent = null) => CopyAsPrototype(Name + "(Clone)").EnterScene(parent);

    public SceneObject Instantiate(Vector3 position, Quaternion rotation)
    {
        var copy = CopyAsPrototype(Name + "(Clone)");
        (copy.LocalPosition, copy.LocalRotation) = (position, rotation);
        return copy.EnterScene();
    }

    /// <summary>Copies the subtree without waking it, so that it can be adjusted before <see cref="EnterScene"/>.</summary>
    public SceneObject CopyAsPrototype(string? name = null)
    {
        var copier = Copier.Rent();
        var copy = CopyStructure(null, copier);
        copy.Name = name ?? Name;
        copier.CopyFields();
        copier.Return();
        return copy;
    }

    public override string ToString() => Path;

    internal void Detach(Component component) => _components.Remove(component);

    /// <summary>Turns the children of a prototype into roots, all of them in place before the first one wakes.</summary>
    internal void EnterSceneAsRoots()
    {
        List<SceneObject> roots = _components.Count > 0 ? [this, .. _children] : [.. _children];
        List<Component> waking = [];
        foreach (var root in roots)
            root.Relink(null);
        foreach (var root in roots)
            root.PropagateActivity(waking);
        foreach (var component in waking)
            component.SyncLifecycle();
    }

    private protected override void TearDown()
    {
        RefreshActivity();
        foreach (var component in _components.ToArray())
            component.NotifyDestroy();
        foreach (var child in _children.ToArray())
            if (ReferenceEquals(child._parent, this))
                child.DestroyNow();
        foreach (var component in _components.ToArray())
            component.DestroyNow();
        Siblings?.Remove(this);
        IsDestroyed = true;
    }

    private Component Attach(Type type)
    {
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        component.Bind(this);
        _components.Add(component);
        return component;
    }

    private SceneObject CopyStructure(SceneObject? parent, Copier copier)
    {
        var copy = new SceneObject(Name, parent, isPrototype: parent is null)
        {
            Tag = Tag,
            Layer = Layer,
            _active = _active,
            _localPosition = _localPosition,
            _localRotation = _localRotation,
            _localScale = _localScale,
            _localAngles = _localAngles,
        };
        copier.Pair(this, copy);
        foreach (var component in _components)
            if (!component.DestroyRequested)
                copier.Pair(component, copy.Attach(component.GetType()));
        foreach (var child in _children)
            if (!child.DestroyRequested)
                child.CopyStructure(copy, copier);
        return copy;
    }

    private void Relink(SceneObject? parent)
    {
        Siblings?.Remove(this);
        _parent = parent;
        _isPrototypeRoot = false;
        Siblings?.Add(this);
        HierarchyVersion++;
        InvalidateWorld();
    }

    private void NotifyParentChanged()
    {
        for (int i = 0; i < _components.Count; i++)
            _components[i].NotifyParentChanged();
        for (int i = 0; i < _children.Count; i++)
            _children[i].NotifyParentChanged();
    }

    // Flags settle for the whole subtree first, and the callbacks run from a snapshot, because a callback may
    // rearrange, switch or destroy anything.
    private void RefreshActivity()
    {
        if (IsActiveInHierarchy == ShouldBeActive)
            return;
        var affected = ListPool<Component>.Rent();
        PropagateActivity(affected);
        foreach (var component in affected)
            component.SyncLifecycle();
        ListPool<Component>.Return(affected);
    }

    private void PropagateActivity(List<Component> affected)
    {
        if (IsActiveInHierarchy == ShouldBeActive)
            return;
        IsActiveInHierarchy = !IsActiveInHierarchy;
        affected.AddRange(_components);
        if (!IsActiveInHierarchy)
            foreach (var component in _components)
                component.StopAllRoutines();
        foreach (var child in _children)
            child.PropagateActivity(affected);
    }
}
