/*
 * Checks which logs LogFile keeps across starts, and how it limits repeated messages and total
 * size, by writing through Log while a LogFile is open and reading the files back.
 */
namespace Fernreach.Desktop.Tests;

public sealed class LogFileTests : EngineTest
{
    /// <summary>
    /// Reads the folder anew on each access, so it reflects what is on disk at that moment.
    /// </summary>
    private string[] Texts => [.. Directory.GetFiles(App.DataFolder, "game*.log").Order().Select(File.ReadAllText)];

    [Fact]
    public void The_log_of_a_crash_outlives_four_more_starts()
    {
        for (int run = 0; run < 8; run++)
            using (new LogFile(App.DataFolder))
                Log.Info($"This is run {run}.");
        // The last seven characters are "run 2." and a newline, and the range cuts off the final
        // two. Of eight runs, 0 and 1 are gone.
        Assert.Equal(
            ["run 2", "run 3", "run 4", "run 5", "run 6", "run 7"],
            Texts.Select(text => text[^7..^2]).Order()
        );
    }

    [Fact]
    public void What_recurs_for_hours_takes_a_few_lines_and_a_full_log_makes_room_for_the_latest()
    {
        using var file = new LogFile(App.DataFolder);
        for (int frame = 0; frame < 2000; frame++)
        {
            Log.Warning("The left hand is cold.");
            Log.Warning("The right hand is cold.");
        }
        Assert.InRange(File.ReadAllLines(file.Location).Length, 8, 16);

        // 300 pages of 100,000 characters exceed the limit of 30,000,000 checked below, so older
        // text has to go.
        string page = new('x', 100_000);
        for (int number = 0; number < 300; number++)
            Log.Info($"{number} {page}");
        Log.Info("The end.");
        Assert.Contains("The end.", File.ReadAllText(file.Location));
        Assert.InRange(Texts.Sum(text => text.Length), 0, 30_000_000);
        Assert.All(Texts, text =>
            Assert.Contains($"Fernreach {JxAppManager.CST_GAME_VERSION} on ", text.Split('\n')[0])
        );
    }
}
