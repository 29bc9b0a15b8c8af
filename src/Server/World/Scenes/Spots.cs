namespace Fernreach.Server.World.Scenes;

/// <summary>Where a player stands.</summary>
public readonly record struct Spot(int PlayerId, int RealmId, int AreaId, float X, float Z, float Heading);

/// <summary>A copy in memory of where the players stand, because every client asks for its neighbours all the time.</summary>
internal sealed class Spots : Dictionary<int, Spot>;
