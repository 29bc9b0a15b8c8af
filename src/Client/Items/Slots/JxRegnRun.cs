namespace Fernreach.Client.Items.Slots;

/// <summary>The item slot of the standard item icon.</summary>
public class JxRegnRun : JxUIItemBaseSlot;
