namespace Fernreach.Client.Modes.Pvp;

/// <summary>The PvP page of the mode hub.</summary>
public partial class JxUIEnterWinPVP : Component
{
    public static void F_PanelMoveTo(enEnterWinStyle style) => Pending.Feature();
}
