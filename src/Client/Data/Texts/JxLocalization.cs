namespace Fernreach.Client.Data.Texts;

/// <summary>The localisation table: from text key to what the player reads.</summary>
public class JxLocalization : Component
{
    public static string Get(string key) => Pending.Feature(key);
}
