namespace Fernreach.Client.Modes.Pvp;

/// <summary>The PvP page of the mode hub.</summary>
public partial class JxUIEnterWinPVP : Component
{
    public static void F_PanelMoveTo(enEnterWinStyle style) => Pending.Feature();

    public void F_Show(List<JxLocalSystemActiveInfo> modes) => Pending.Feature();

    public void SetJdlsTimes(int times) => Pending.Feature();
}
