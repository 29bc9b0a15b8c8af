namespace Fernreach.Tables.World;

/// <summary>The rows of the world that both sides know by number.</summary>
public static class WorldIds
{
    public const int FirstArea = 110600001;

    /// <summary>The species that carries every player over water.</summary>
    public const int SurfingCreature = 170100131;
}

/// <summary>The weather libraries that a check point can name: which weathers the server draws for it.</summary>
public enum Climate
{
    None,
    Mild,
    Wet,
    Dry,
    Cold,
    Misty,
    Windy,
}
