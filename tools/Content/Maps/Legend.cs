namespace Fernreach.Content.Maps;

/// <summary>What all maps share: the meaning of their characters, their paints and their props.</summary>
public sealed record Legend(List<Surface> Surfaces, List<Terrain> Terrain, List<Scenery> Scenery);

/// <summary>A paint for the ground. Colours are hexadecimal.</summary>
public sealed class Surface
{
    public string Name { get; set; } = "";
    public string Color { get; set; } = "";

    /// <summary>A border around it.</summary>
    public string? Rim { get; set; }

    /// <summary>Its colour far from any edge.</summary>
    public string? Core { get; set; }

    /// <summary>Flowers, pebbles or ripples strewn over it.</summary>
    public List<string> Specks { get; } = [];
}

/// <summary>What a character of the grid stands for.</summary>
public sealed class Terrain
{
    public string Mark { get; set; } = "";
    public List<string> Ground { get; } = [];
    public bool Solid { get; set; }
    public bool Water { get; set; }

    /// <summary>The tile name of the tall grass that grows here.</summary>
    public string? Tuft { get; set; }

    /// <summary>One of these stands in each cell.</summary>
    public List<string> Props { get; } = [];

    public bool IsLand => !Solid && !Water;
}

/// <summary>A model that maps may place.</summary>
public sealed class Scenery
{
    public string Model { get; set; } = "";

    /// <summary>With none it can be walked through.</summary>
    public Extent? Footprint { get; set; }

    /// <summary>The height and radius of the sphere that can hide the player.</summary>
    public List<float> Crown { get; } = [];
}
