namespace Fernreach.Server.Storage;

/// <summary>What one feature keeps for one player, or for nobody. It is read and written whole.</summary>
public abstract class SavedState(string name) : Saved(name);
