/*
 * Rewrites a template tree recursively until no tag with a definition is left. Expand treats one
 * element: it fills placeholders, applies what callers handed in, tests conditions, adds styles
 * and expands the children, then passes Include and defined tags to Include and Use. Those two go
 * one nesting level deeper with a new Scope, while Repeat stays on its level and changes the
 * values. Results are lists because an element can become none, one or several.
 */
namespace Fernreach.Widgets.Markup.Syntax;

/// <summary>Resolves styles, kit elements, slots, repeats, conditions and includes, leaving only built-in elements.</summary>
public sealed class TemplateExpander(MarkupKit kit, Func<string, MarkupNode?> findTemplate)
{
    /// <summary>
    /// Counts definitions and includes inside one another, not the depth of elements. It ends a
    /// definition that leads back to itself, which would otherwise recurse without end.
    /// </summary>
    private const int MaxNesting = 40;

    /// <summary>One use of a definition or of a template: what its caller handed in.</summary>
    private sealed record Scope(int Nesting, Dictionary<string, MarkupNode> LocalDefinitions)
    {
        public Dictionary<string, MarkupValue> Values { get; init; } = [];
        /// <summary>
        /// A copy made by "with" shares this list and PartOverrides, so content taken in one row of
        /// a Repeat is gone for the next.
        /// </summary>
        public List<(string Slot, MarkupNode Node)> Content { get; } = [];
        public List<(string Part, string Name, MarkupValue Value)> PartOverrides { get; } = [];
    }

    public MarkupNode Expand(MarkupNode template) =>
        ExpandTemplate(template, new MarkupNode(template.Tag, template.Source), 0);

    private MarkupNode ExpandTemplate(MarkupNode template, MarkupNode use, int nesting)
    {
        // The copy lets the Define children be removed and the root overridden without changing
        // the stored template.
        var root = template.ShallowCopy();
        var scope = new Scope(nesting, []);
        foreach (
            var definition in root.Children.Where(child => child.Tag == "Define").Select(child => child.ShallowCopy())
        )
            scope.LocalDefinitions[definition.Require("tag").Text] = definition;
        root.Children.RemoveAll(child => child.Tag == "Define");
        foreach (var (name, value) in use.Attributes)
            root.Override(name, value);
        var expanded = Expand(root, scope).SingleOrDefault() ?? throw root.Source.Error("a template needs one root");
        // The children of an Include were already expanded with its caller's values, so they join
        // after the template's own expansion.
        expanded.Children.AddRange(use.Children);
        return expanded;
    }

    private List<MarkupNode> ExpandAll(IEnumerable<MarkupNode> nodes, Scope scope) =>
        [.. nodes.SelectMany(node => Expand(node, scope))];

    private List<MarkupNode> Expand(MarkupNode source, Scope scope, MarkupNode? forwarded = null)
    {
        if (scope.Nesting > MaxNesting)
            throw source.Source.Error($"<{source.Tag}> contains itself");
        // Fill returns a new node, so the changes below leave the source fit to be expanded again
        // for another row or use.
        var node = Fill(source, scope);
        ApplyPartOverrides(node, source, scope);
        // The size goes first because overriding it removes width and height; a width forwarded
        // along with it then survives.
        foreach (var (name, value) in (forwarded?.Attributes ?? []).OrderBy(attribute => attribute.Key != "size"))
            node.Override(name, value);
        node.Source = forwarded?.Source ?? node.Source;
        // A dropped element returns before its children are expanded, so mistakes inside them are
        // not reported.
        if (!IsTrue(node.Take("if"), true) | IsTrue(node.Take("unless"), false))
            return [];
        // Repeat and Children leave before the general expansion below, because they choose for
        // themselves when, and with which values, their children are expanded.
        if (node.Tag == "Repeat")
            return Repeat(node, scope);
        if (node.Tag == "Children")
            return TakeContent(node, scope);

        ApplyStyles(node);
        // Taken off so that it is not forwarded into a definition, and put back on each result
        // below, where the enclosing Use reads it.
        var slot = node.Take("slot");
        node.Children.Clear();
        // Children are expanded before the definition is used, so their placeholders mean the
        // caller's values and not the definition's.
        node.Children.AddRange(ExpandAll(source.Children, scope));
        // A template's own definition wins over the kit's.
        var definition = scope.LocalDefinitions.GetValueOrDefault(node.Tag) ?? kit.Definition(node.Tag);
        List<MarkupNode> result =
            node.Tag == "Include" ? [Include(node, scope)]
            : definition != null ? Use(definition, node, scope)
            : [node];
        if (slot is { } slotName)
            result.ForEach(element => element.Attributes["slot"] = slotName);
        return result;
    }

    /// <summary>Fills placeholders. An attribute that is nothing but an empty parameter counts as not written.</summary>
    private MarkupNode Fill(MarkupNode source, Scope scope)
    {
        var node = new MarkupNode(source.Tag, source.Source);
        node.Children.AddRange(source.Children);
        foreach (var (name, value) in source.Attributes)
        {
            // When a placeholder is filled, errors point to where its value was given; with
            // several, the last known one counts.
            var blame = value.Source;
            string text = Placeholders.Fill(value.Text, key =>
            {
                if (!scope.Values.TryGetValue(key, out var given))
                    return null;
                blame = given.Source;
                return given.Text;
            });
            // With an empty label, text="{label}" is dropped and a style may supply the text,
            // while a written text="" stays. Conditions are kept even when empty, because an
            // absent "if" would count as true. Theme values come after placeholders, so a
            // parameter may hand in "$deep".
            if (text.Length > 0 || value.Text.Length == 0 || name is "if" or "unless")
                node.Attributes[name] = new(kit.FillValues(text), blame);
        }
        return node;
    }

    private static bool IsTrue(MarkupValue? condition, bool absent) =>
        condition is { } given ? given.Text.Trim() is not ("" or "false" or "0") : absent;

    /// <summary>
    /// Reads the unfilled source, as HasPart does, so both recognise a part by the same text.
    /// </summary>
    private static string? PartName(MarkupNode source) => (source["part"] ?? source["name"])?.Text;

    private static void ApplyPartOverrides(MarkupNode node, MarkupNode source, Scope scope)
    {
        // Parts listed here lie inside this element's own definition. An override of "color" for
        // "icon" becomes the attribute "icon.color", which Use splits again one level down.
        string[] passedOn = node.Take("parts")?.Words ?? [];
        foreach (var (inner, name, value) in scope.PartOverrides.Where(entry => passedOn.Contains(entry.Part)))
            node.Override($"{inner}.{name}", value);
        string? part = PartName(source);
        foreach (var (_, name, value) in scope.PartOverrides.Where(entry => entry.Part == part))
        {
            node.Override(name, value);
            // Keeps the part's name on the element even if the override has just replaced its
            // "name".
            node.Attributes.TryAdd("part", value.With(part!));
            // An optional part that the caller names or wires is plainly wanted.
            if (name is "name" or "bind" or "on-click")
                node.Take("if");
        }
    }

    /// <summary>
    /// Searches the unexpanded definition below its root; the root itself is not a part.
    /// </summary>
    private static bool HasPart(MarkupNode node, string part) =>
        node.Children.Any(child =>
            PartName(child) == part || child["parts"]?.Words.Contains(part) == true || HasPart(child, part)
        );

    /// <summary>Later styles win over earlier ones, and what the element says itself wins over all.</summary>
    private void ApplyStyles(MarkupNode node)
    {
        if (node.Take("style") is not { } names)
            return;
        // TryAdd keeps what is there, so going backwards lets the last style win: in "a b", b is
        // applied before a.
        foreach (string styleName in Enumerable.Reverse(names.Words))
        foreach (var (name, value) in kit.Style(node.Tag, names.With(styleName)).Attributes)
        {
            if (name is not ("width" or "height") || node["size"] == null)
                node.Attributes.TryAdd(name, value.With(kit.FillValues(value.Text)));
        }
    }

    private List<MarkupNode> Repeat(MarkupNode node, Scope scope)
    {
        string[] names = node.Take("as")?.Words ?? [];
        var rows = node.Take("each") is { } each
            ? Placeholders.Rows(each, names.Length > 0 ? names : ["item"])
            : [.. Enumerable.Range(0, (int)node.Require("count").Number).Select(_ => new Dictionary<string, string>())];
        int first = (int)(node.Take("from")?.Number ?? 1);
        string counter = node.Take("index")?.Text ?? "i";
        // Everything known has been taken by now, so an attribute still there is a mistake, such
        // as "count" beside "each".
        if (node.Attributes.Keys.FirstOrDefault() is { } unknown)
            throw node.Source.Error($"<Repeat> has no '{unknown}'");
        return
        [
            .. rows.SelectMany(
                (row, index) =>
                {
                    // Outer values stay visible, and a row's own cells are written last, so they
                    // win over the counter and flags. With from="3", two rows get "i" 3 and 4;
                    // "odd" goes by position, so it is true for the first and false for the
                    // second.
                    var values = new Dictionary<string, MarkupValue>(scope.Values)
                    {
                        [counter] = new($"{first + index}", node.Source),
                        ["odd"] = new(index % 2 == 0 ? "true" : "false", node.Source),
                        ["first"] = new(index == 0 ? "true" : "false", node.Source),
                    };
                    foreach (var (name, text) in row)
                        values[name] = new(text, node.Source);
                    return ExpandAll(node.Children, scope with { Values = values });
                }
            ),
        ];
    }

    private List<MarkupNode> TakeContent(MarkupNode slot, Scope scope)
    {
        string name = slot["name"]?.Text ?? "";
        List<MarkupNode> content = [.. scope.Content.Where(entry => entry.Slot == name).Select(entry => entry.Node)];
        // Content goes to the first taker; a later Children of the same name falls back to its own
        // children.
        scope.Content.RemoveAll(entry => entry.Slot == name);
        return content.Count > 0 ? content : ExpandAll(slot.Children, scope);
    }

    private MarkupNode Include(MarkupNode use, Scope scope)
    {
        var name = use.Require("template");
        var template = findTemplate(name.Text) ?? throw name.Error($"there is no template '{name.Text}'");
        // Unless named, an include of "Windows/Bag" is called "Bag"; a path without a slash is
        // used whole.
        use.Attributes.TryAdd("name", name.With(name.Text[(name.Text.LastIndexOf('/') + 1)..]));
        return ExpandTemplate(template, use, scope.Nesting + 1);
    }

    /// <summary>Attributes that are neither parameters nor meant for a part go on to the definition's root.</summary>
    private List<MarkupNode> Use(MarkupNode definition, MarkupNode use, Scope caller)
    {
        var root = definition.Children is [var only]
            ? only
            : throw definition.Source.Error("a definition needs one root");
        // The caller's local definitions stay usable inside, but its values do not: the definition
        // sees its own parameters.
        var scope = new Scope(caller.Nesting + 1, caller.LocalDefinitions);
        // For a definition with a width parameter, size "40 20" becomes width 40 and height 20,
        // and "40" gives 40 for both.
        if (definition["width"] != null && use.Take("size") is { Words: [var width, ..] words } size)
            (use.Attributes["width"], use.Attributes["height"]) = (size.With(width), size.With(words[^1]));
        // Parameters are settled in written order, so a default can refer to those before it; a
        // placeholder for a later one stays unfilled.
        foreach (var (name, fallback) in definition.Attributes)
            scope.Values[name] = use.Take(name)
                ?? fallback.With(Placeholders.Fill(fallback.Text, key => scope.Values.GetValueOrDefault(key).Text));

        foreach (string key in use.Attributes.Keys.ToList())
        {
            // Splits at the first dot: "row.icon.color" hands "icon.color" to the part "row". A
            // key whose part is not found stays and is forwarded to the root.
            if (key.Split('.', 2) is [var part, var name] && HasPart(root, part))
                scope.PartOverrides.Add((part, name, use.Require(key)));
        }
        scope.Content.AddRange(use.Children.Select(child => (child.Take("slot")?.Text ?? "", child)));

        var result = Expand(root, scope, use);
        // Content that no Children element took: without a slot it is appended to the last
        // resulting element, with one it is an error.
        foreach (var (slot, child) in scope.Content)
        {
            if (slot.Length > 0)
                throw child.Source.Error($"<{use.Tag}> has no slot '{slot}'");
            result.LastOrDefault()?.Children.Add(child);
        }
        return result;
    }
}
