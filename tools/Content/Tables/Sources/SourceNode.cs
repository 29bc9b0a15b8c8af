/*
 * Turns a YAML source file into top-level sections whose nodes remember their file, so a mistake
 * found at any depth can be reported with its file and line. ReadAll starts the path, and readers
 * then descend through Items, Entries and the indexer. Each step copies the current node with only
 * Yaml changed, so File and Counter are carried down to the children.
 */
using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;

namespace Fernreach.Content.Tables.Sources;

/// <summary>A line of a source file.</summary>
public sealed record Origin(string File, int Line)
{
    public ContentException Error(string problem) => new(File, Line, problem);

    public override string ToString() => $"{File}({Line})";
}

/// <summary>A YAML node that knows its file.</summary>
/// <param name="Counter">The value of n, inside a row that is repeated by "for".</param>
public sealed record SourceNode(SourceFile File, YamlNode Yaml, int? Counter = null)
{
    public Origin Origin => new(File.RelativePath, (int)Yaml.Start.Line);
    public bool IsMap => Yaml is YamlMappingNode;
    public bool IsList => Yaml is YamlSequenceNode;

    public string Text => (Yaml as YamlScalarNode)?.Value ?? throw Error("expected a single value");

    public IEnumerable<SourceNode> Items =>
        (Yaml as YamlSequenceNode ?? throw Error("expected a list")).Select(item => this with { Yaml = item });

    public IEnumerable<(SourceNode Key, SourceNode Value)> Entries =>
        (Yaml as YamlMappingNode ?? throw Error("expected names and values")).Select(entry =>
            (this with { Yaml = entry.Key }, this with { Yaml = entry.Value })
        );

    /// <summary>
    /// Null means either that the key is missing or that this node is no map, so optional keys can
    /// be probed on any node without a check first.
    /// </summary>
    public SourceNode? this[string key] =>
        Yaml is YamlMappingNode map && map.Children.TryGetValue(key, out var value) ? this with { Yaml = value } : null;

    public ContentException Error(string problem) => Origin.Error(problem);
}

/// <summary>A top-level entry of a source file.</summary>
public sealed record Section(SourceNode Key, SourceNode Value)
{
    /// <summary>
    /// Read while the section is constructed, so a key that is itself a list or map fails at once
    /// with its own line.
    /// </summary>
    public string Name { get; } = Key.Text;

    public static List<Section> ReadAll(SourceFile file)
    {
        var yaml = new YamlStream();
        var parser = new Parser(new StringReader(file.ReadText()));
        try
        {
            yaml.Load(parser);
        }
        catch (Exception error) when (error is YamlException or InvalidOperationException)
        {
            throw file.Error(
                (int)((error as YamlException)?.Start.Line ?? parser.Current?.End.Line ?? 1),
                error.Message
            );
        }
        return
        [
            .. yaml
                .Documents.SelectMany(document => new SourceNode(file, document.RootNode).Entries)
                .Select(entry => new Section(entry.Key, entry.Value)),
        ];
    }
}
