using System.CommandLine;

namespace Fernreach.Dev.Commands;

public sealed class PressCommand : IDevCommand
{
    public Command Describe()
    {
        var names = new Argument<string[]>("name") { Description = "Areas, features or entries; all when left out" };
        var command = new Command(
            "press",
            "Press every button of the gallery's windows, and list those that do nothing"
        )
        {
            names,
        };
        command.SetAction(result =>
        {
            int failures = 0;
            foreach (var (name, idle) in ButtonSweep.Run(GalleryEntry.SignedIn(result.GetValue(names) ?? [])))
            {
                failures++;
                Console.WriteLine(string.Join("\n  ", [name, .. idle]));
            }
            return failures == 0 ? 0 : 1;
        });
        return command;
    }
}
