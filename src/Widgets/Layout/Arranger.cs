namespace Fernreach.Widgets.Layout;

/// <summary>The order in which an arranger places its children.</summary>
public enum ChildSorting
{
    None,

    /// <summary>By name, numbers by their value.</summary>
    Name,
    LeftToRight,
    TopToBottom,
}

/// <summary>Places the children of its object. While it is enabled an arrangement is pending; afterwards it switches itself off.</summary>
public abstract class Arranger : Component
{
    public ChildSorting Sorting { get; set; }
    public bool SkipInactive { get; set; } = true;

    /// <summary>Tells which children take part at all; without it, all do.</summary>
    public Predicate<SceneObject>? TakesPart { get; set; }

    /// <summary>The point of the whole arrangement that lies at the object's position.</summary>
    public Pivot Pivot { get; set; } = Pivot.TopLeft;

    /// <summary>Replaces <see cref="Sorting"/> when set.</summary>
    public Comparison<SceneObject>? CustomOrder { get; set; }
    public Action? Arranged { get; set; }

    /// <summary>The children that take part, in the order of their places.</summary>
    public List<SceneObject> Items()
    {
        var items = Object.Children.Where(child =>
            !child.IsDoomed && (child.IsActive || !SkipInactive) && TakesPart?.Invoke(child) != false
        );
        return [.. CustomOrder is null ? Sort(items, Sorting) : items.Order(Comparer<SceneObject>.Create(CustomOrder))];
    }

    public void Arrange()
    {
        if (Items() is { Count: > 0 } items)
            Place(items);
        Arranged?.Invoke();
    }

    /// <summary>Arranges at the end of this frame, or of the first one in which the object is shown.</summary>
    public void ArrangeLater() => Enabled = true;

    /// <summary>Brings forward what is pending on and below an object, innermost first, so that it can be measured.</summary>
    internal static void ArrangePending(SceneObject top)
    {
        foreach (var arranger in Enumerable.Reverse(top.GetAllInChildren<Arranger>()))
            if (arranger.Enabled)
                arranger.Arrange();
    }

    internal static IEnumerable<SceneObject> Sort(IEnumerable<SceneObject> items, ChildSorting sorting) =>
        sorting switch
        {
            ChildSorting.Name => items.OrderBy(item => item.Name, NaturalOrder.Instance),
            ChildSorting.LeftToRight => items.OrderBy(item => item.LocalPosition.X),
            ChildSorting.TopToBottom => items.OrderByDescending(item => item.LocalPosition.Y),
            _ => items,
        };

    protected abstract void Place(List<SceneObject> items);

    protected override void OnStart() => Arrange();

    protected override void OnLateUpdate()
    {
        Enabled = false;
        Arrange();
    }
}
