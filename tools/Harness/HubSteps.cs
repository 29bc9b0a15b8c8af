namespace Fernreach.Harness;

/// <summary>Steps through the mode hub.</summary>
public static class HubSteps
{
    /// <summary>Brings a tile of the open page to the middle of its reel, and taps it.</summary>
    /// <param name="name">As it reads, or the name of its style ("DZZX").</param>
    public static Game ClickTile(this Game game, string name) =>
        game.BringTile(name).Click($"Reel/{game.StyleOf(name)}");

    public static Game BringTile(this Game game, string name)
    {
        var style = game.StyleOf(name);
        return game.Run(() =>
        {
            if (Scene.Find<JxUIEnterWinPVE>() is { } adventures)
                adventures.PanelMoveTo(Enum.Parse<enEnterWinStyle>(style));
            else
                Scene.Find<JxUIEnterWinPVP>()!.PanelMoveTo(Enum.Parse<enEnterWinStyle>(style));
        });
    }

    private static string StyleOf(this Game game, string name)
    {
        game.WaitFor(() => Find(name) != null, what: $"the tile {name}");
        return game.Read(() => $"{Find(name)!.F_GetType()}");
    }

    private static JxEnterWinInfo? Find(string name) =>
        Scene
            .FindAll<JxEnterWinInfo>()
            .FirstOrDefault(tile => tile.Object.Name == name || tile.m_NameLabel.Text.Contains(name));
}
