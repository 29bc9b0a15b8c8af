/*
 * Runs the steps in parallel and keeps one JSON record per step in a folder beside the output. Run
 * compares a step's fingerprint with its last record and either reuses that record or builds anew.
 * Once all steps are done, Compile deletes what no record names any more and has
 * ApplicationPackage write the files that depend on all of them.
 */
using System.Diagnostics;

namespace Fernreach.Content.Pipeline;

/// <summary>Runs the steps whose inputs have changed and brings the output folder up to date.</summary>
/// <param name="cacheFolder">Where <see cref="ContentBuild.Cached"/> keeps results; working copies may share it.</param>
public sealed class ContentCompiler(SourceTree sources, string outputFolder, string cacheFolder, TextWriter log)
{
    /// <summary>
    /// Counts towards each step's fingerprint but not towards the code digest given to
    /// ContentBuild, so a change here reruns every step yet keeps the cached results.
    /// </summary>
    private static readonly string[] FormatCode = ["tools/Content/Pipeline", "src/Engine/Assets/PackageFormat.cs"];

    private readonly string _recordFolder = outputFolder + "-steps";

    /// <summary>
    /// Steps are created by reflection, so each needs a public constructor without parameters.
    /// </summary>
    public static List<IContentStep> FindSteps() =>
        [
            .. typeof(IContentStep)
                .Assembly.GetTypes()
                .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IContentStep)))
                .Select(type => (IContentStep)Activator.CreateInstance(type)!),
        ];

    /// <returns>The mistakes found in the sources; none when the output is complete.</returns>
    public List<string> Compile(IReadOnlyList<IContentStep> steps)
    {
        Directory.CreateDirectory(_recordFolder);
        // Read before any step starts, since Run overwrites these records.
        var before = Directory.GetFiles(_recordFolder).ToDictionary(path => path, path => StepRecord.Read(path)!);
        var results = steps
            .Select(step => Task.Run(() => Run(step, before.GetValueOrDefault(RecordPath(step)))))
            .ToArray();
        var records = results.Select(result => result.Result.Record).ToList();

        // Stale files are judged against all steps together, so a file that moved from one step to
        // another is kept.
        var files = records.SelectMany(record => record.Files).ToList();
        foreach (var stale in before.Values.SelectMany(record => record.Files).Except(files))
            File.Delete(Path.Combine(outputFolder, stale));
        foreach (var retired in before.Keys.Except(steps.Select(RecordPath)))
            File.Delete(retired);
        ApplicationPackage.Write(outputFolder, records);

        // ContentBuild catches a file written twice within one step; only here are the steps
        // compared with each other.
        var clashes = files.CountBy(file => file).Where(file => file.Value > 1);
        return
        [
            .. results.SelectMany(result => result.Result.Errors),
            .. clashes.Select(file => new ContentException(file.Key, 1, "two steps produce this file").Message),
        ];
    }

    private (StepRecord Record, List<string> Errors) Run(IContentStep step, StepRecord? last)
    {
        // The third part of the namespace names the folder: Fernreach.Content.Moves gives
        // tools/Content/Moves.
        var ownFolder = "tools/Content/" + step.GetType().Namespace!.Split('.').ElementAtOrDefault(2);
        var code = sources.Fingerprint([ownFolder, .. step.Inputs.Where(input => !IsSource(input))]);
        var fingerprint = code + sources.Fingerprint([.. FormatCode, .. step.Inputs.Where(IsSource)]);
        // Missing output also forces a run, so deleting a file by hand brings it back.
        if (last?.Fingerprint == fingerprint && last.Files.All(file => File.Exists(Path.Combine(outputFolder, file))))
            return (last, []);

        var clock = Stopwatch.StartNew();
        var build = new ContentBuild(sources, outputFolder, cacheFolder, code);
        build.Try(() => step.Build(build));
        var errors = build.Errors;
        // A blank fingerprint matches no digest, so a step with mistakes runs again next time and
        // reports them again.
        var record = build.Record(errors.Count == 0 ? fingerprint : "");
        record.Write(RecordPath(step));
        log.WriteLine($"{step.GetType().Name}: {record.Files.Count} files in {clock.Elapsed.TotalSeconds:0.0} s");
        return (record, errors);
    }

    private static bool IsSource(string input) => input.Split('/')[0] == "content";

    /// <summary>
    /// Keyed by the bare class name, so two steps in different namespaces must not share one.
    /// </summary>
    private string RecordPath(IContentStep step) => Path.Combine(_recordFolder, step.GetType().Name + ".json");
}
