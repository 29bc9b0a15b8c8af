namespace Fernreach.Journeys.App.Saves;

/// <summary>A player of level 32, half way through the story, as the first version of the game saved it.</summary>
public static class FirstSave
{
    public const int PlayerId = 100001;

    /// <summary>A client that has not booted, whose server will start on that save.</summary>
    public static Game Open()
    {
        using var script = new StreamReader(typeof(FirstSave).Assembly.GetManifestResourceStream("first-save.sql")!);
        return Game.OnDatabase(script.ReadToEnd());
    }
}
