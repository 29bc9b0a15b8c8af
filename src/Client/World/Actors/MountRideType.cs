namespace Fernreach.Client.World.Actors;

/// <summary>How a rider sits on a mount.</summary>
public enum MountRideType
{
    None,
    Dormo,
    Marevast,
    Wispel,
}
