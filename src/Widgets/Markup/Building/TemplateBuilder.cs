/*
 * Builds a tree of scene objects from markup in stages that depend on their order. Create walks
 * the nodes recursively, making an Element for each, with a layout box and scene object where
 * needed; then the boxes are solved, the elements placed and their remaining attributes wired.
 * Each stage takes the attributes it understands off the node, so what is left at the end is
 * treated as a field, binding or event. The root, the value reader and the set of path steps are
 * shared by these stages.
 */
namespace Fernreach.Widgets.Markup.Building;

/// <summary>Makes the prototype of one expanded template: objects and components, then layout, then wiring.</summary>
internal sealed partial class TemplateBuilder(MarkupKit kit, string rootName)
{
    /// <summary>
    /// Tags listed here skip the component type lookup and go to SetUpContainer instead. The flow
    /// is a default that a "layout" attribute overrides.
    /// </summary>
    private static readonly Dictionary<string, Flow> Containers = new()
    {
        [Templates.SceneTag] = Flow.Stack,
        ["Node"] = Flow.Stack,
        ["Stack"] = Flow.Stack,
        ["Row"] = Flow.Row,
        ["Column"] = Flow.Column,
        [nameof(Grid)] = Flow.Grid,
        [nameof(Table)] = Flow.Column,
        [nameof(Panel)] = Flow.Stack,
    };

    /// <summary>Attributes that concern an element together with its children, and so make it their parent.</summary>
    private static readonly string[] Owning =
    [
        "name",
        "bind",
        "script",
        "active",
        "pos",
        "rot",
        "scale",
        "alpha",
        "depth",
        "tag",
        "layer",
    ];

    private readonly ValueReader reader = new(kit);

    /// <summary>Objects that so far exist only as steps of a longer name; an element of that name takes one over.</summary>
    private readonly HashSet<SceneObject> pathSteps = [];
    /// <summary>
    /// Set by Build before Create runs, because the top element and names with a leading slash
    /// resolve to it.
    /// </summary>
    private SceneObject root = null!;

    /// <summary>Rows and columns whose children do not fit.</summary>
    public List<string> Warnings { get; } = [];

    public SceneObject Build(MarkupNode markup)
    {
        root = SceneObject.CreatePrototype(markup.Take("name")?.Text ?? rootName);
        var top = Create(markup, null);
        var solver = new LayoutSolver();
        // Solving needs the complete tree, since a box without a fixed size is measured from its
        // children. The top element has a box because an element without a parent is never an
        // attachment.
        solver.Solve(top.Box!);
        Warnings.AddRange(solver.Overflows);
        List<Element> elements = [.. top.Subtree()];
        Place(elements);
        Wire(elements);
        return root;
    }

    private Element Create(MarkupNode node, Element? parent)
    {
        var element = new Element(node, parent);
        parent?.Children.Add(element);
        // Settled before the children are created, because they inherit it. At the top, with
        // nothing written, the kit's color called "ink" is used.
        element.Ink = node.Take("ink") is { } ink
            ? kit.ReadColor(ink)
            : parent?.Ink ?? kit.ReadColor(new("ink", node.Source));
        var type = Containers.ContainsKey(node.Tag)
            ? null
            : ScriptTypes.Find(node.Tag)
                ?? throw node.Source.Error($"<{node.Tag}> is no element, kit part or component");
        if (parent != null && IsAttachment(node))
        {
            // The parent has an object, since CreateBox counts a node with an attachment among its
            // children as an owner. An attachment gets no box and takes no room.
            element.Object = element.Container = parent.Object!;
            Attach(element, type!);
        }
        else
            CreateBox(element, type);
        foreach (var child in node.Children)
            Create(child, element);
        return element;
    }

    /// <summary>A component written without a name joins the object around it.</summary>
    private static bool IsAttachment(MarkupNode node) =>
        node["name"] == null
        && !Containers.ContainsKey(node.Tag)
        && ScriptTypes.Find(node.Tag)?.IsAssignableTo(typeof(Widget)) == false;

    private void CreateBox(Element element, Type? type)
    {
        var (node, parent) = (element.Node, element.Parent);
        var box = element.Box = ReadBox(node, type);
        parent?.Box?.Children.Add(box);
        // An owner has its own object and, unless flat, holds its children's objects. This must be
        // decided before "name" and "script" are taken below, because it looks for them among the
        // attributes.
        bool isOwner =
            parent == null
            || node.Tag is nameof(Panel) or nameof(Table)
            || parent.Components.Exists(component => component is Grid or Table)
            || node.Attributes.Keys.Any(name => Owning.Contains(name) || name.StartsWith(EventPrefix))
            || node.Children.Exists(IsAttachment);
        bool isFlat = node.Take("flat")?.Flag ?? false;
        // An element that is neither owner, component nor sprite exists only as a layout box. An
        // unnamed object is called after its tag, such as "_row".
        if (isOwner || type != null || node["sprite"] != null)
            element.Object =
                parent == null
                    ? root
                    : CreateObject(
                        node.Take("name") ?? new("_" + node.Tag.ToLowerInvariant(), node.Source),
                        parent.Container
                    );
        // For a flat element or one that owns nothing, the children's objects go beside its own
        // under the nearest container, though their boxes stay nested for the layout.
        element.Container = parent == null || (isOwner && !isFlat) ? element.Object! : parent.Container;
        element.Pivot = node.Take("pivot")?.Choice<Pivot>()
            ?? (node.Tag == nameof(Label) ? TextPivot(element) : Pivot.Center);
        if (type == null)
            SetUpContainer(element, isOwner);
        else
            SetUpComponent(element, Attach(element, type));
        foreach (string script in node["script"]?.Words ?? [])
            Attach(
                element,
                ScriptTypes.Find(script) ?? throw node["script"]!.Value.Error($"there is no component '{script}'")
            );
        // Taken only after the loop, whose error still reads it; left in place, it would reach
        // Wire as a field named "script".
        node.Take("script");
        if (element.Object is { } made)
            SetUpObject(node, made);
    }

    /// <summary>On a component that is no widget, "size" or "width" means its own member of that name if it has one.</summary>
    private static LayoutBox ReadBox(MarkupNode node, Type? type)
    {
        // A single word such as "24" is refused on a label, while "*" or "200 40" passes.
        if (node.Tag == nameof(Label) && node["size"] is { Words: [not "*"] } size)
            throw size.Error("'size' is a width and a height; the size of text is 'font'");
        // Copied to a list first, because taking attributes changes the collection being queried.
        // They are hidden while LayoutBox takes its own and then put back, so that Wire can set
        // them on the component.
        var own = node
            .Attributes.Where(attribute =>
                type?.IsAssignableTo(typeof(Widget)) == false
                && attribute.Key is "size" or "width" or "height"
                && Member.Find(type, attribute.Key) != null
            )
            .ToList();
        own.ForEach(attribute => node.Take(attribute.Key));
        var box = new LayoutBox(node, Containers.GetValueOrDefault(node.Tag));
        own.ForEach(attribute => node.Attributes.Add(attribute.Key, attribute.Value));
        return box;
    }

    /// <summary>A name may be a path: "Body/Left/Title", "../Beside" or "/AtTheRoot".</summary>
    private SceneObject CreateObject(MarkupValue name, SceneObject under)
    {
        string[] steps = name.Text.Split('/');
        foreach (string step in steps[..^1])
        {
            // An empty step goes to the root, wherever it stands in the path. Among children of
            // the same name the latest is used, and a missing step is created.
            under = step switch
            {
                "" => root,
                ".." => under.Parent ?? throw name.Error($"'{name.Text}' leaves the template"),
                _ => under.Children.LastOrDefault(child => child.Name == step) ?? AddStep(step, under),
            };
        }
        // After "Body/Title" has created Body as a step, an element named "Body" takes that object
        // over and keeps Title under it. Remove succeeds once, so a second "Body" gets a new
        // object.
        return under.Children.FirstOrDefault(child => child.Name == steps[^1] && pathSteps.Remove(child))
            ?? new SceneObject(steps[^1], under);
    }

    private SceneObject AddStep(string name, SceneObject under)
    {
        var step = new SceneObject(name, under);
        pathSteps.Add(step);
        return step;
    }

    private static Component Attach(Element element, Type type)
    {
        // An element holds one component of a type; asking again returns the one present, for
        // example when "script" repeats the tag.
        if (element.Components.Find(component => component.GetType() == type) is { } present)
            return present;
        var component = element.Object!.Add(type);
        // Scripts come before the widget, and the game's own before those of the kit.
        bool isKit = type.Assembly == typeof(Widget).Assembly;
        // Inserting at the front means that the game script attached last is searched first by
        // SetField.
        element.Components.Insert(isKit ? element.Components.Count : 0, component);
        element.Widget ??= component as Widget;
        return component;
    }

    private static void SetUpObject(MarkupNode node, SceneObject made)
    {
        if (node.Take("active") is { } active)
            made.SetActive(active.Flag);
        if (node.Take("tag") is { } tag)
            made.Tag = tag.Text;
        if (node.Take("layer") is { } layer)
            made.SetLayerRecursively((int)layer.Number);
        if (node.Take("scale") is { } scale)
            made.LocalScale = ValueReader.ReadVector3(scale, 1);
        // A single number turns around z: "45" gives (0, 0, 45), where ReadVector3 would give 45
        // on all three axes.
        if (node.Take("rot") is { } rotation)
            made.LocalEulerAngles = rotation.Numbers is [var turn]
                ? new(0, 0, turn)
                : ValueReader.ReadVector3(rotation, 0);
    }
}
