namespace Fernreach.Client.Economy.Wallet;

/// <summary>The state of the action points' regeneration.</summary>
public partial class ActionPowerCntx { }
