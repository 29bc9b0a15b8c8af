namespace Fernreach.Client.Modes.Stages;

/// <summary>The PvE page of the mode hub.</summary>
public partial class JxUIEnterWinPVE : Component
{
    public static void F_PanelMoveTo(enEnterWinStyle style) => Pending.Feature();

    public void F_Show(List<JxLocalSystemActiveInfo> modes) => Pending.Feature();
}
