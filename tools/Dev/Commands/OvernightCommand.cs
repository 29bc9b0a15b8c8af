using System.CommandLine;

namespace Fernreach.Dev.Commands;

public sealed class OvernightCommand : IDevCommand
{
    public Command Describe()
    {
        var names = new Argument<string[]>("name") { Description = "Areas, features or entries; all when left out" };
        var command = new Command(
            "overnight",
            "Keep windows open over the end of a week, and compare them with new ones"
        )
        {
            names,
        };
        command.SetAction(result =>
        {
            int failures = 0;
            foreach (var (name, old, anew) in CalendarSweep.Run(GalleryEntry.SignedIn(result.GetValue(names) ?? [])))
            {
                failures++;
                Console.WriteLine(
                    string.Join("\n  ", [name, .. old.Select(line => "- " + line), .. anew.Select(line => "+ " + line)])
                );
            }
            return failures == 0 ? 0 : 1;
        });
        return command;
    }
}
