namespace Fernreach.Client.Items.Runes;

/// <summary>The runes that a creature wears, and who hears a tap on one.</summary>
public sealed record UIRightPanelMode(
    List<EndeavorItemMode> v_WearList,
    Callback<EndeavorItemMode> v_OnOpenItemInfoPanel
);
