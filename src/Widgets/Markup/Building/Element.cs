namespace Fernreach.Widgets.Markup.Building;

/// <summary>A built-in element while its template is being built: its markup, its box and what it has become.</summary>
internal sealed class Element(MarkupNode node, Element? parent)
{
    public MarkupNode Node => node;
    public Element? Parent => parent;
    public List<Element> Children { get; } = [];

    /// <summary>The names by which <c>#name</c> finds it.</summary>
    public string?[] Ids { get; } = [node.Take("part")?.Text, node["name"]?.Text];

    /// <summary>Null for a component that only attaches to the element around it.</summary>
    public LayoutBox? Box { get; set; }

    /// <summary>Null for an element that is nothing but layout.</summary>
    public SceneObject? Object { get; set; }

    /// <summary>The object under which the objects of its children go.</summary>
    public SceneObject Container { get; set; } = null!;
    public Widget? Widget { get; set; }

    /// <summary>Its components, in the order in which attributes look for their members.</summary>
    public List<Component> Components { get; } = [];
    public Pivot Pivot { get; set; } = Pivot.Center;

    /// <summary>The colour of the labels in it that name none.</summary>
    public Color Ink { get; set; }

    public IEnumerable<Element> Subtree() => Children.SelectMany(child => child.Subtree()).Prepend(this);

    public IEnumerable<Element> SelfAndAncestors()
    {
        for (var element = this; element != null; element = element.Parent)
            yield return element;
    }

    /// <summary>The components that this element may bind to and call, innermost first.</summary>
    public IEnumerable<Component> Scripts =>
        SelfAndAncestors()
            .SelectMany(element => element.Children.Where(child => child.Box == null).Prepend(element))
            .SelectMany(element => element.Components)
            .Distinct();

    /// <summary>Its object, or its first component of a type; failing that, the first one below it.</summary>
    public object? As(Type type) =>
        type == typeof(SceneObject)
            ? Object
            : Components.Find(type.IsInstanceOfType)
                ?? Object?.GetAll<Component>().Find(type.IsInstanceOfType)
                ?? Subtree().SelectMany(element => element.Components).FirstOrDefault(type.IsInstanceOfType);
}
