/*
 * Turns the attributes still left on the elements into field values, bindings and event handlers.
 * Wire sends an attribute to Bind, Listen or SetField by its name, and afterwards rejects scripts
 * whose required members were given nothing. Bind and SetField both write through Assign, which
 * notes the member in the shared set that this check reads. The whole tree has to exist first,
 * since a reference or an event may concern an element written further down.
 */
namespace Fernreach.Widgets.Markup.Building;

internal sealed partial class TemplateBuilder
{
    private const string EventPrefix = "on-";

    /// <summary>The pointer events, and the members of a hit box that hold their handlers.</summary>
    private static readonly Dictionary<string, string> PointerEvents = new()
    {
        ["click"] = nameof(HitBox.Clicked),
        ["double-click"] = nameof(HitBox.DoubleClicked),
        ["long-press"] = nameof(HitBox.LongPressed),
        ["press"] = nameof(HitBox.Pressed),
        ["drag-start"] = nameof(HitBox.DragStarted),
        ["drag"] = nameof(HitBox.Dragged),
        ["drag-end"] = nameof(HitBox.DragEnded),
        ["drop"] = nameof(HitBox.Dropped),
    };

    /// <summary>
    /// Holds a component with the name of the first member on the written path, so a write to a
    /// nested part counts for the whole member. Bind also asks it whether a binding is the first.
    /// </summary>
    private readonly HashSet<(Component, string)> assigned = [];

    private void Wire(List<Element> elements)
    {
        foreach (var element in elements)
        foreach (var (name, value) in element.Node.Attributes)
        {
            // One attribute may list several fields, and the element is bound to each in turn.
            if (name == "bind")
                Array.ForEach(value.Words, field => Bind(element, value.With(field)));
            else if (name.StartsWith(EventPrefix))
                Listen(element, name[EventPrefix.Length..], value);
            else
                SetField(element, name, value);
        }
        // This is a separate pass because an inner element may bind a field of a script further
        // out; a check inside the first loop would reject that script too early.
        foreach (var element in elements)
        foreach (var script in element.Components)
        {
            var unbound = Member
                .Of(script.GetType())
                .Where(member => member.MustBeBound && !assigned.Contains((script, member.Name)))
                .ToList();
            if (unbound.Count > 0)
                throw element.Node.Source.Error(
                    $"nothing is bound to {string.Join(", ", unbound.Select(member => member.Name))} of {script.GetType().Name}"
                );
        }
    }

    private void Assign(Component script, FieldPath path, Func<Type, object?, object?> change)
    {
        assigned.Add((script, Member.Find(script.GetType(), path.First)!.Name));
        path.Update(script, change);
    }

    /// <summary>Sets "member" on the first of the element's components that has it, or "Component.member" on that one.</summary>
    private void SetField(Element element, string name, MarkupValue value)
    {
        IEnumerable<Component> candidates = element.Components;
        // The prefix counts only when the element has a component of that type. With a Label
        // present, "Label.font" becomes "font" on that Label; otherwise the dotted name stays
        // whole and is read as a path.
        if (
            name.Split('.', 2) is [var typeName, var rest]
            && element.Components.Find(component => component.GetType().Name == typeName) is { } named
        )
            (candidates, name) = ([named], rest);
        var path = new FieldPath(value.With(name), reader);
        // Attach puts the game's scripts before the kit's components, so a script's member wins
        // over a widget's member of the same name.
        var target = candidates.FirstOrDefault(component => Member.Find(component.GetType(), path.First) != null)
            ?? throw value.Error($"<{element.Node.Tag}> has no attribute, part or field '{name}'");
        Assign(target, path, (type, held) => Refill(held, reader.Read(value, type, element)));
    }

    /// <summary>A list that is there already is kept, because its property may have no setter.</summary>
    private static object? Refill(object? held, object? value)
    {
        // An array is an IList of fixed size and is replaced like a plain value. A null value,
        // which ReadList returns when there are no items, leaves a kept list empty.
        if (held is not IList { IsFixedSize: false } list)
            return value;
        list.Clear();
        foreach (object? item in (IList?)value ?? Array.Empty<object>())
            list.Add(item);
        return list;
    }

    /// <summary>Each leading ^ passes over one script that has the field.</summary>
    private void Bind(Element element, MarkupValue field)
    {
        string name = field.Text.TrimStart('^');
        var path = new FieldPath(field.With(name), reader);
        // The length lost by trimming is the number of scripts to skip: "^^title" passes over two
        // and takes the third that has "title". Scripts without the field are not counted.
        var script = element
            .Scripts.Where(script => Array.Exists(Member.Of(script.GetType()), member => member.Name == path.First))
            .ElementAtOrDefault(field.Text.Length - name.Length)
            ?? throw field.Error($"no script around this element has a field '{path.First}'");
        // Must be asked before Assign, which adds the pair and would make every binding look like
        // a later one.
        bool isFirst = !assigned.Contains((script, path.First));
        Assign(script, path, (type, held) =>
        {
            // The first binding of an array starts from null and so drops the items it held. Later
            // bindings, and lists from the start, add to what is there.
            if (FieldPath.ItemType(type) is { } itemType)
                return FieldPath.Store(isFirst && type.IsArray ? null : (IList?)held, type, null, As(itemType));
            return held == null ? As(type) : throw field.Error($"'{name}' is bound twice");
        });

        object As(Type type) =>
            element.As(type)
            ?? throw field.Error($"'{name}' needs a {type.Name}, which this <{element.Node.Tag}> does not have");
    }

    private void Listen(Element element, string name, MarkupValue call)
    {
        var senders = element.Subtree().SelectMany(inner => inner.Components);
        // The object is there: CreateBox makes an element with an event attribute an owner, and an
        // attachment shares its parent's object.
        if (PointerEvents.TryGetValue(name, out string? handlers))
            (senders, name) = ([element.Object!.GetOrAdd<HitBox>()], handlers);
        foreach (var component in senders)
        {
            if (Member.Find(component.GetType(), name) is { } member && member.Type.IsAssignableTo(typeof(Delegate)))
            {
                // Combine accepts null on the left and keeps handlers added earlier. The search
                // ends at the first component with a fitting member, so one attribute subscribes
                // once.
                member.Set(
                    component,
                    Delegate.Combine((Delegate?)member.Get(component), HandlerFor(element, call, member.Type))
                );
                return;
            }
        }
        throw call.Error($"<{element.Node.Tag}> has no event '{name}'");
    }

    /// <summary>Reads "Method" or "Method(2, Gold)".</summary>
    private Delegate HandlerFor(Element element, MarkupValue call, Type eventType)
    {
        // With the brackets blanked out, "Buy(2, Gold)" splits into Buy, 2 and Gold. An argument
        // is therefore a single word.
        string[] words = call.With(call.Text.Replace('(', ' ').Replace(')', ' ')).Words;
        if (words is not [var name, .. var arguments])
            throw call.Error("an event needs the name of a method");
        foreach (var script in element.Scripts.Where(script => script.GetType().Assembly != typeof(Widget).Assembly))
        foreach (
            var method in Member
                .Methods(script.GetType(), name)
                .Where(method => method.GetParameters().Length >= arguments.Length)
        )
        {
            object?[] written =
            [
                .. arguments.Zip(method.GetParameters(), (text, parameter) =>
                    reader.Read(call.With(text), parameter.ParameterType, element)
                ),
            ];
            // Parameters beyond the written ones must come from the event, the sender or a
            // default; when they cannot, For returns null and the next overload or script is
            // tried.
            if (new TemplateHandler(script, method, written, element.Object!).For(eventType) is { } handler)
                return handler;
        }
        throw call.Error($"no script around this element has a method '{name}' that fits the event");
    }
}
