namespace Fernreach.Widgets.Markup;

/// <summary>A window, row, effect or scene written in markup. It is built once, and its instances are copies.</summary>
public sealed class Template(string path, MarkupNode markup)
{
    private SceneObject? prototype;
    private bool isBuilding;

    public string Path => path;
    public MarkupNode Markup => markup;

    /// <summary>Flaws that do not stop it from working; known once it is built.</summary>
    public IReadOnlyList<string> Warnings { get; private set; } = [];

    /// <summary>The tree that instances copy. A mistake in the markup throws <see cref="MarkupException"/>.</summary>
    public SceneObject Prototype => prototype ??= Build();

    public static Template Parse(string text, string path) => new(path, MarkupNode.Parse(text, path));

    public SceneObject Instantiate(SceneObject? parent = null) => Prototype.Instantiate(parent);

    private SceneObject Build()
    {
        if (isBuilding)
            throw markup.Source.Error($"'{path}' refers to itself");
        isBuilding = true;
        try
        {
            WidgetAssets.EnsureTexts();
            var expanded = new TemplateExpander(Templates.Kit, name => Templates.Find(name)?.Markup).Expand(markup);
            var builder = new TemplateBuilder(Templates.Kit, path[(path.LastIndexOf('/') + 1)..]);
            Warnings = builder.Warnings;
            return builder.Build(expanded);
        }
        finally
        {
            isBuilding = false;
        }
    }
}
