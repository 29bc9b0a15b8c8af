using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Lists what the game offers and nothing uses. It is given, and stays (CONTRIBUTING.md): the list is no work list for deleting.</summary>
public sealed class UnusedCommand : IDevCommand
{
    public Command Describe()
    {
        var mark = new Option<bool>("--mark") { Description = "Mark in the code what has no mark yet" };
        var command = new Command(
            "unused",
            "List the public methods, properties and fields of the game that nothing uses. They are given, and stay"
        )
        {
            mark,
        };
        command.SetAction(result => List(result.GetValue(mark)));
        return command;
    }

    private static void List(bool isMarking)
    {
        var marks = new UnusedMarks(Repository.Sources);
        foreach (var name in marks.Unused.Order())
            Console.WriteLine(name);
        if (isMarking)
            marks.Set();
    }
}
