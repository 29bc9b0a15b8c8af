namespace Fernreach.Engine.Assets;

/// <summary>A package or an asset in it exists but cannot be used.</summary>
public sealed class AssetException(string message, Exception? cause = null) : Exception(message, cause);
