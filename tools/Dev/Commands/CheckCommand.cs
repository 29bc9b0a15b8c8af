/*
 * Runs every concrete IContentCheck of its assembly over one shared report, then prints warnings
 * followed by faults. Faults come from the checks and also from the log, whose fault entries are
 * added to the same report. The exit code is 1 if a wanted fault remains; warnings never change
 * it.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Runs every check over the compiled content and code.</summary>
public sealed class CheckCommand : IDevCommand
{
    public Command Describe()
    {
        var words = new Argument<string[]>("WORD") { Description = "Count only findings that contain one of these" };
        var command = new Command(
            "check",
            "Load all content; report what is missing, unbound or against the code's conventions"
        )
        {
            words,
        };
        command.SetAction(result => Run(result.GetValue(words) ?? []));
        return command;
    }

    private static int Run(string[] filters)
    {
        var report = new CheckReport(Repository.Sources);
        var scratch = Directory.CreateTempSubdirectory("fernreach-check");
        App.DataFolder = scratch.FullName;
        // Subscribed before the texts are ensured and the checks run, so that a fault logged by
        // either is counted too.
        Log.Written += entry =>
        {
            if (entry.IsFault)
                report.Faults.Add(entry.ToString());
        };
        WidgetAssets.EnsureTexts();
        // A new check needs no registration, but it must have a public constructor without
        // parameters, or CreateInstance throws.
        foreach (
            var type in typeof(IContentCheck)
                .Assembly.GetTypes()
                .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IContentCheck)))
        )
            Log.Guard(() => ((IContentCheck)Activator.CreateInstance(type)!).Run(report));
        scratch.Delete(recursive: true);

        // The filter also governs the count and the exit code: if the words match none of the
        // faults, the command returns 0.
        List<string> faults = [.. report.Faults.Where(IsWanted)];
        foreach (string line in report.Warnings.Where(IsWanted).Select(warning => $"warning: {warning}").Concat(faults))
            Console.WriteLine(line);
        Console.WriteLine(faults.Count == 0 ? "All is sound." : $"Faults: {faults.Count}");
        return faults.Count == 0 ? 0 : 1;

        bool IsWanted(string finding) =>
            filters.Length == 0 || filters.Any(word => finding.Contains(word, StringComparison.OrdinalIgnoreCase));
    }
}
