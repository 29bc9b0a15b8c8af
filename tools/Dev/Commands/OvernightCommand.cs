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
            string[] wanted = result.GetValue(names) ?? [];
            var entries = GalleryEntry
                .All()
                .FindAll(entry =>
                    entry.NeedsClient
                    && entry.Settings.Start == GalleryStart.SignedIn
                    && (wanted.Length == 0 || wanted.Any(entry.IsCalled))
                );
            int failures = 0;
            foreach (var (name, old, anew) in CalendarSweep.Run(entries))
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
