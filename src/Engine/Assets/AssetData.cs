namespace Fernreach.Engine.Assets;

/// <summary>One asset as it is stored. <paramref name="Kind"/> selects its decoder in <see cref="AssetKinds"/>.</summary>
public sealed record AssetData(string Name, string Kind, byte[] Bytes);
