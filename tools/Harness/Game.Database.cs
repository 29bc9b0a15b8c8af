using Microsoft.Data.Sqlite;

namespace Fernreach.Harness;

public sealed partial class Game
{
    /// <summary>A client that has not booted, whose server will start on the database that an SQL script makes.</summary>
    public static Game OnDatabase(string script)
    {
        var game = new Game();
        var folder = Directory.CreateDirectory(Path.Combine(game.Sandbox.Folder, "server"));
        using var database = new SqliteConnection(
            $"Data Source={Path.Combine(folder.FullName, "server.db")};Pooling=false"
        );
        database.Open();
        using var command = new SqliteCommand(script, database);
        command.ExecuteNonQuery();
        return game;
    }
}
