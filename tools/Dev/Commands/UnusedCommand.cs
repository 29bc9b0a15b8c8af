using System.CommandLine;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Fernreach.Dev.Commands;

/// <summary>Lists what the game offers and nothing names. It is given, and stays (CONTRIBUTING.md): the list is no work list for deleting.</summary>
public sealed partial class UnusedCommand : IDevCommand
{
    private const BindingFlags Own =
        BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;

    private static readonly string[] Roots = ["src", "tools", "tests", "content"];
    private static readonly string[] Kinds = ["*.cs", "*.xml", "*.yaml", "*.txt"];

    public Command Describe()
    {
        var command = new Command(
            "unused",
            "List the public methods and events of the game that nothing names. They are given, and stay"
        );
        command.SetAction(_ => List());
        return command;
    }

    private static void List()
    {
        var mentions = Roots
            .SelectMany(root => Kinds.SelectMany(kind => Repository.Sources.Files(root, kind)))
            .SelectMany(file => Word().Matches(file.ReadText()).Select(word => word.Value))
            .CountBy(word => word)
            .ToDictionary();
        var members = typeof(JxAppManager)
            .Assembly.GetTypes()
            .Where(type => type is { IsPublic: true } or { IsNestedPublic: true })
            .SelectMany(type => type.GetMethods(Own))
            .Select(method => (Owner: method.DeclaringType!.Name, method.Name))
            .Concat(Enum.GetNames<JxMacro>().Select(name => (Owner: nameof(JxMacro), Name: name)));
        // The declaration is one mention; what the compiler has added has none.
        foreach (var (owner, name) in members.Where(member => mentions.GetValueOrDefault(member.Name) == 1).Order())
            Console.WriteLine($"{owner}.{name}");
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
