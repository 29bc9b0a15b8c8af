namespace Fernreach.Client.Ui.Windows;

/// <summary>The base of the widgets that show one item, creature or place in a formation.</summary>
public abstract class JxUIBaseSlot : Component;
