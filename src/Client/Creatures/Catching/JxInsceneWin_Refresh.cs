namespace Fernreach.Client.Creatures.Catching;

/// <summary>Asks before the creatures of a grass patch are refreshed.</summary>
public partial class JxInsceneWin_Refresh : WindowPopupBase
{
    public const string BRIGHT_KEY = "JxInsceneWin_Refresh";

    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
