namespace Fernreach.Client.Creatures.Centre;

/// <summary>The machine or formula to show.</summary>
public class WP_CompoundPanelData : WindowPopupModeBase
{
    public JxLocalItemInfo? itemInfo;
    public int ShowTye;

    public override string v_PrefabPath => Pending.Feature("LearningMachine/JxOneMachineStateInfo");
}

/// <summary>What making a machine or a formula's item takes.</summary>
public class JxOneMachineStateInfo : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
