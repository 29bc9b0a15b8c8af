namespace Fernreach.Client.Modes.Stages;

/// <summary>The banner that names the area the player has entered.</summary>
public partial class JxCheckPointTips : JxTipsBase
{
    public static JxCheckPointTips? SharedInstance => Pending.Feature<JxCheckPointTips?>(null);

    public void ShowTips(int checkPointId) => Pending.Feature();
}
