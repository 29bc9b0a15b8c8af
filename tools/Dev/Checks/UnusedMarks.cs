/*
 * Finds unused members by reflection and matches them by name with declarations in the source,
 * where the mark is written. The constructor settles the used and unused names once; Faults
 * compares them with the marks that stand in the files, and Set writes the missing ones. Both
 * sides meet only in the string 'Type.Member', so NameOf, which reads compiled members, and
 * MembersIn, which reads syntax, must spell names alike.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Fernreach.Content.Pipeline;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Fernreach.Dev.Checks;

/// <summary>Which members of the client are unused, and which carry the mark that says so.</summary>
public sealed partial class UnusedMarks
{
    /// <summary>
    /// Serves as the text to search for and to insert, and IsMarked compares an attribute's name in
    /// brackets with it.
    /// </summary>
    private const string Mark = "[Unused]";

    private readonly List<SourceFile> _files;
    private readonly HashSet<string> _used;
    /// <summary>
    /// Not simply the rest of the members: what is neither used nor offered is in neither set, and
    /// gives no fault.
    /// </summary>
    private readonly HashSet<string> _unused;

    public UnusedMarks(SourceTree sources)
    {
        _files = sources.Files("src/Client", "*.cs");
        var code = new LiveCode(
            new[] { "content/templates", "content/tables", "content/scripts" }
                .SelectMany(folder => sources.Files(folder))
                .SelectMany(Words)
                .Distinct()
        );
        // Compiled code holds only the numbers of events, so theirs are found by name.
        var words = _files.SelectMany(Words).CountBy(word => word).ToDictionary();
        // An event's own declaration is one occurrence, so it takes a second one anywhere in the
        // client's source to count as used. The indexer throws for an absent name, so JxMacro must
        // be declared among these files.
        var events = Enum.GetNames<JxMacro>().ToLookup(name => words[name] > 1, name => $"{nameof(JxMacro)}.{name}");
        _used = [.. LiveCode.Written().Where(code.IsUsed).Select(NameOf), .. events[true]];
        // Names hold no parameter types, so overloads with equal parameter names share one entry;
        // if one of them is used, none is listed as unused.
        _unused =
        [
            .. LiveCode.Written().Where(LiveCode.IsOffered).Select(NameOf).Where(name => !_used.Contains(name)),
            .. events[false],
        ];
    }

    /// <summary>"Type.Method(argument, argument)" for each unused member.</summary>
    public IReadOnlyCollection<string> Unused => _unused;

    /// <summary>Where a mark is missing, or stands at something that is used by now.</summary>
    public IEnumerable<string> Faults()
    {
        // A mark on the type counts for each member in that declaration. Searching the text first
        // spares parsing files without a mark.
        var marked = _files
            .Where(file => file.ReadText().Contains(Mark))
            .SelectMany(file =>
                MembersIn(file)
                    .Where(member => IsMarked(member.Place) || IsMarked(member.Place.Parent!))
                    .Select(member => (member.Name, file.RelativePath))
            )
            .ToLookup(member => member.Name, member => member.RelativePath);
        foreach (var name in _unused.Where(name => !marked.Contains(name)))
            yield return $"nothing uses {name}: if it is given, ./dev unused --mark marks it, and otherwise it goes";
        foreach (var member in marked.Where(member => _used.Contains(member.Key)))
            yield return $"{member.First()}: {member.Key} is marked as unused, and something uses it";
    }

    /// <summary>Marks every unused member that has no mark. A type that has nothing else in that file gets one for all.</summary>
    public void Set()
    {
        foreach (var file in _files)
        {
            var text = file.ReadText();
            var members = MembersIn(file).ToLookup(member => member.Place.Parent!);
            // The positions go from last to first, because each insertion shifts the text behind
            // it and would spoil later positions. Distinct is needed since a declaration such as
            // 'int a, b' appears once for each field.
            var places = members
                .SelectMany(type => PlacesIn(type.Key, [.. type]))
                .Where(place => !IsMarked(place) && !IsMarked(place.Parent!))
                .Select(place => place.SpanStart)
                .Distinct()
                .OrderDescending()
                .ToList();
            foreach (int place in places)
            {
                // SpanStart lies behind any doc comment, so the mark lands between comment and
                // declaration. The text from the line's start up to it is the indentation, which
                // is repeated before the mark.
                int line = text.LastIndexOf('\n', place) + 1;
                text = text.Insert(line, $"{text[line..place]}{Mark}\n");
            }
            if (places.Count > 0)
                File.WriteAllText(file.FullPath, text);
        }
    }

    private IEnumerable<SyntaxNode> PlacesIn(
        SyntaxNode type,
        List<(string Name, MemberDeclarationSyntax Place)> members
    )
    {
        var unused = members.Where(member => _unused.Contains(member.Name)).Select(member => member.Place).ToList();
        // One used member or a declared constructor keeps the mark off the type. With two unused
        // members and a used one, the two are marked singly; without the used one, the type gets a
        // single mark.
        bool hasNothingElse =
            !members.Exists(member => _used.Contains(member.Name))
            && !type.ChildNodes().OfType<ConstructorDeclarationSyntax>().Any();
        return unused.Count > 0 && hasNothingElse ? [type] : unused;
    }

    /// <summary>
    /// Bodies in braces are not entered, as no members are declared there. Namespaces, types and
    /// constructors are members to the parser too, but yield no name.
    /// </summary>
    private static IEnumerable<(string Name, MemberDeclarationSyntax Place)> MembersIn(SourceFile file) =>
        from place in CSharpSyntaxTree
            .ParseText(file.ReadText())
            .GetRoot()
            .DescendantNodes(node => node is not BlockSyntax)
            .OfType<MemberDeclarationSyntax>()
        let type = string.Join(
            '.',
            place.Ancestors().OfType<BaseTypeDeclarationSyntax>().Reverse().Select(outer => outer.Identifier.ValueText)
        )
        from name in place switch
        {
            MethodDeclarationSyntax method =>
            [
                $"{method.Identifier.ValueText}({Listed(method.ParameterList.Parameters.Select(argument => argument.Identifier.ValueText))})",
            ],
            PropertyDeclarationSyntax property => [property.Identifier.ValueText],
            EnumMemberDeclarationSyntax value => [value.Identifier.ValueText],
            FieldDeclarationSyntax fields => fields.Declaration.Variables.Select(field => field.Identifier.ValueText),
            _ => Enumerable.Empty<string>(),
        }
        select ($"{type}.{name}", place);

    private static bool IsMarked(SyntaxNode node) =>
        node is MemberDeclarationSyntax member
        && member.AttributeLists.Any(list => list.Attributes.Any(mark => $"[{mark.Name}]" == Mark));

    private static string NameOf(MemberInfo member)
    {
        var name = $"{TypeName(member.DeclaringType!)}.{member.Name}";
        return member is MethodInfo method
            ? $"{name}({Listed(method.GetParameters().Select(argument => argument.Name))})"
            : name;

        // Reflection calls a generic type 'Cache`1', while the source's identifier is 'Cache', so
        // the count is cut off. Outer types come first, as in 'Outer.Inner'.
        static string TypeName(Type type) =>
            (type.DeclaringType is { } outer ? $"{TypeName(outer)}." : "") + type.Name.Split('`')[0];
    }

    private static string Listed(IEnumerable<string?> names) => string.Join(", ", names);

    /// <summary>
    /// Repeats are kept, as the count of events depends on them.
    /// </summary>
    private static IEnumerable<string> Words(SourceFile file) =>
        Word().Matches(file.ReadText()).Select(word => word.Value);

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
