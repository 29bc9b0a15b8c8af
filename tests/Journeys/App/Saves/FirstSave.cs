using Microsoft.Data.Sqlite;

namespace Fernreach.Journeys.App.Saves;

/// <summary>A player of level 32, half way through the story, as the first version of the game saved it.</summary>
public static class FirstSave
{
    public const int PlayerId = 100001;

    /// <summary>A client that has not booted, whose server will start on that save.</summary>
    public static Game Open()
    {
        var game = new Game();
        var folder = Directory.CreateDirectory(Path.Combine(game.Sandbox.Folder, "server"));
        using var script = new StreamReader(typeof(FirstSave).Assembly.GetManifestResourceStream("first-save.sql")!);
        using var database = new SqliteConnection(
            $"Data Source={Path.Combine(folder.FullName, "server.db")};Pooling=false"
        );
        database.Open();
        using var command = new SqliteCommand(script.ReadToEnd(), database);
        command.ExecuteNonQuery();
        return game;
    }
}
