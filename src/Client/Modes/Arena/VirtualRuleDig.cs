namespace Fernreach.Client.Modes.Arena;

/// <summary>The inputs of <see cref="VirtualRuleDig"/>.</summary>
public sealed class WP_VirtualRuleData : WindowPopupModeBase
{
    public override string v_PrefabPath => "VirtualPvp/ui_VirtualRuleDig";
}

/// <summary>The arena's rules, whose text is in the template.</summary>
public sealed class VirtualRuleDig : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) { }
}
