/*
 * Reads model files into named blocks and follows the links between them. Load passes each file to
 * Add, which splits the text into statements and puts each one under the latest heading. Ancestry
 * walks the base names upwards, and Fingerprint uses it to gather the text of a block, its bases
 * and the parts it uses.
 */
namespace Fernreach.Content.Models.Sources;

/// <summary>A <c>model</c>, <c>part</c> or <c>plan</c> heading with the statements under it.</summary>
public sealed record ModelBlock(ModelLine Heading, string Folder, List<ModelLine> Lines)
{
    public string Name => Heading[0];
    public string? BaseName => Heading.Arguments.ElementAtOrDefault(1);
}

/// <summary>Every model, reusable part and body plan under <c>content/models</c>, by name.</summary>
public sealed class ModelLibrary
{
    public const string Folder = "content/models";

    private readonly Dictionary<string, ModelBlock> _blocks = [];

    public IEnumerable<ModelBlock> Models => _blocks.Values.Where(block => block.Heading.Verb == "model");

    public static ModelLibrary Load(SourceTree sources)
    {
        var library = new ModelLibrary();
        foreach (var file in sources.Files(Folder, "*.model"))
            library.Add(file.RelativePath, file.ReadText());
        return library;
    }

    public void Add(string file, string text)
    {
        // Takes the first step below the models folder: 'content/models/sea/a.model' gives 'sea'.
        var folder = Path.GetRelativePath(Folder, file).Split(Path.DirectorySeparatorChar)[0];
        ModelBlock? block = null;
        foreach (var (index, raw) in text.Split('\n').Index())
        {
            // A '#' hides the rest of its line, and trimming also drops the carriage return of a
            // Windows line end.
            foreach (var statement in raw.Split('#')[0].Split(';', StringSplitOptions.TrimEntries))
            {
                // ModelLine needs at least one word, so blanks must be skipped first.
                if (statement.Length == 0)
                    continue;
                var line = new ModelLine(file, index + 1, statement);
                // Models, parts and plans share one set of names across files, so a part cannot
                // take the name of a model.
                if (line.Verb is not ("model" or "part" or "plan"))
                    (block ?? throw line.Error("expected 'model', 'part' or 'plan'")).Lines.Add(line);
                else if (!_blocks.TryAdd(line[0], block = new(line, folder, [])))
                    throw line.Error($"'{line[0]}' is defined twice");
            }
        }
    }

    public IEnumerable<ModelBlock> In(string folder) => Models.Where(model => model.Folder == folder);

    public ModelBlock? Find(string name) => _blocks.GetValueOrDefault(name);

    public ModelBlock Get(string name, ModelLine user) =>
        Find(name) ?? throw user.Error($"there is no model, part or plan '{name}'");

    /// <summary>The block and everything it extends, the furthest base first.</summary>
    public List<ModelBlock> Ancestry(ModelBlock block)
    {
        List<ModelBlock> chain = [block];
        while (chain[0].BaseName is { } name)
        {
            var parent = Get(name, chain[0].Heading);
            // Bases go in at the front, so 'a' on 'b' on 'c' gives c, b, a. Meeting a block
            // already in the chain means a circle, which would otherwise never end.
            chain.Insert(0, chain.Contains(parent) ? throw block.Heading.Error($"'{name}' extends itself") : parent);
        }
        return chain;
    }

    /// <summary>All the text that decides how a model looks and moves: equal text gives an equal model.</summary>
    public string Fingerprint(ModelBlock block)
    {
        var lines = new List<string>();
        var seen = new HashSet<string>();
        Visit(block);
        return string.Join('\n', lines);

        void Visit(ModelBlock start)
        {
            // The filter runs as the loop goes, so names added by a nested Visit are skipped here
            // too. Each block is written once, and parts that use each other do not recurse for
            // ever.
            foreach (var link in Ancestry(start).Where(link => seen.Add(link.Name)))
            {
                lines.Add(link.Heading.Text);
                foreach (var line in link.Lines)
                {
                    lines.Add(line.Text);
                    if (line.Verb == "use")
                        Visit(Get(line[0], line));
                }
            }
        }
    }
}
