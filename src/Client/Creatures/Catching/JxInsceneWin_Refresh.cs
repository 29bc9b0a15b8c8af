namespace Fernreach.Client.Creatures.Catching;

/// <summary>Asks before the creatures of a grass patch are refreshed.</summary>
public partial class JxInsceneWin_Refresh
{
    public const string BRIGHT_KEY = "JxInsceneWin_Refresh";
}
