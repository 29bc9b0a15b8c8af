/*
 * Reads each XML file of the template folder and treats it by its root tag: kit files are
 * gathered, a family is split into its templates, and anything else is one template. Write then
 * stores each template under its paths, in packages or among the built-in assets. The dictionary
 * of paths is shared by the whole build: it catches a path used twice, and its keys become the
 * index. Kit and index are therefore written last.
 */
using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Content.Markup;

/// <summary>Ships the kit, and each template under the path by which the game asks for it, whatever folder it is in.</summary>
public sealed class TemplateStep : IContentStep
{
    private const string Folder = "content/templates";

    /// <summary>Where the game looks for a template.</summary>
    private enum Store
    {
        /// <summary>
        /// Also what a template without a store gets, unless it is a scene or its path starts with
        /// Effects/.
        /// </summary>
        Package,
        BuiltIn,
        /// <summary>
        /// A package under its path, and a second one named by a hash of the path.
        /// </summary>
        Effect,
        /// <summary>
        /// A package under its path, and a second one among the map bundles.
        /// </summary>
        Map,
    }

    public IEnumerable<string> Inputs => [Folder, "src/Widgets/Markup/Syntax"];

    public void Build(ContentBuild build)
    {
        var kit = new MarkupKit();
        var kitFiles = new List<MarkupNode>();
        // Ignores case, so two paths that differ only in capitals clash.
        var paths = new Dictionary<string, SourceLine>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in build.Files(Folder, "*.xml"))
        {
            // Wrapped file by file: a markup mistake is reported, and the next file is still read.
            build.TryMarkup(() =>
            {
                var root = MarkupNode.Parse(file.ReadText(), file.RelativePath);
                if (root.Tag == MarkupKit.RootTag)
                {
                    kit.Add(root);
                    kitFiles.Add(root);
                }
                else if (root.Tag == "Templates")
                    WriteFamily(build, root, paths);
                else
                    Write(build, root, root.Take("path") ?? new(file.Name, root.Source), paths);
            });
        }
        build.WriteBuiltIn(new(MarkupFile.KitName, MarkupFile.KitKind, MarkupFile.Write(kitFiles)));
        build.WriteBuiltIn(
            new(Templates.IndexName, AssetKinds.Text, Encoding.UTF8.GetBytes(string.Join('\n', paths.Keys)))
        );
    }

    /// <summary>The templates of one file share its definitions and the attributes of its root.</summary>
    private static void WriteFamily(ContentBuild build, MarkupNode family, Dictionary<string, SourceLine> paths)
    {
        var definitions = family.Children.FindAll(child => child.Tag == "Define");
        foreach (var template in family.Children.Except(definitions).SelectMany(Unroll))
        {
            template.Children.InsertRange(0, definitions);
            // What a template sets itself wins, since TryAdd leaves existing names alone. This
            // must come before Write, which reads the store: one set on the family's root thus
            // holds for its templates.
            foreach (var (name, value) in family.Attributes)
                template.Attributes.TryAdd(name, value);
            Write(build, template, template.Require("path"), paths);
        }
    }

    /// <summary>A <c>Repeat</c> around templates makes them once for each row, filling the attributes of their roots.</summary>
    private static IEnumerable<MarkupNode> Unroll(MarkupNode node) =>
        node.Tag != "Repeat"
            ? [node]
            : Placeholders
                .Rows(node.Require("each"), node.Require("as").Words)
                .SelectMany(row => node.Children.Select(template => Filled(template, row)));

    private static MarkupNode Filled(MarkupNode template, Dictionary<string, string> row)
    {
        // Only the attributes of the root are filled, and in a copy, so the next row starts again
        // from the template's own placeholders.
        var copy = template.ShallowCopy();
        foreach (var (name, value) in template.Attributes)
            copy.Attributes[name] = value.With(Placeholders.Fill(value.Text, row.GetValueOrDefault));
        return copy;
    }

    private static void Write(
        ContentBuild build,
        MarkupNode template,
        MarkupValue names,
        Dictionary<string, SourceLine> paths
    )
    {
        bool isScene = template.Tag == Templates.SceneTag;
        var store = template.Take("store")?.Choice<Store>();
        byte[] bytes = MarkupFile.Write(template);
        // A template may have several paths, separated by commas. They share the same bytes, but
        // each is checked and stored by itself.
        foreach (string name in names.Text.Split(',', StringSplitOptions.TrimEntries))
        {
            string path = isScene ? Templates.SceneFolder + name : name;
            if (!paths.TryAdd(path, template.Source))
                throw names.Error($"the template '{path}' is already at {paths[path]}");
            var asset = new AssetData(path, MarkupFile.TemplateKind, bytes);
            // A scene is built in whatever its store says. The Effects/ prefix counts only without
            // a store, so Package still packs such a template.
            if (store == Store.BuiltIn || isScene || (store == null && path.StartsWith("Effects/")))
            {
                build.WriteBuiltIn(asset);
                continue;
            }
            build.WriteListedPackage(path, [asset]);
            if (store == Store.Map)
                build.WritePackage($"/AssetBundles/Maps/{path}.assetbundle", asset);
            // The path is put in lower case before hashing, so its capitals do not change the
            // package name.
            if (store == Store.Effect)
                build.WriteListedPackage(
                    Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(path.ToLowerInvariant()))),
                    [asset]
                );
        }
    }
}
