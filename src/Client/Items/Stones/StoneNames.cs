namespace Fernreach.Client.Items.Stones;

/// <summary>A trait stone is named after its trait, with a word behind it that all stones share.</summary>
internal static class StoneNames
{
    private static string Ending => $" {Localization.Get("ACTIVITY_TITLE_544")}";

    /// <summary>Whoever looks for a stone may leave that word out.</summary>
    public static string Complete(string typed) =>
        typed.Contains(Ending, StringComparison.Ordinal) ? typed : typed + Ending;

    public static string Shorten(string name) => name.Replace(Ending, "", StringComparison.Ordinal);
}
