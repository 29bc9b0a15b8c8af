namespace Fernreach.Client.Items.Mounts;

/// <summary>Where the arrow of an order points: up for ascending.</summary>
public enum enDirection
{
    Up,
    Down,
}
