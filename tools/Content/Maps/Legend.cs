namespace Fernreach.Content.Maps;

/// <summary>What all maps share: the meaning of their characters, their paints and their props.</summary>
public sealed record Legend(List<Surface> Surfaces, List<Terrain> Terrain, List<Scenery> Scenery)
{
    public Legend In(Theme theme) =>
        new(
            Surfaces.ConvertAll(surface => theme.Surfaces.Find(own => own.Name == surface.Name) ?? surface),
            [.. theme.Terrain, .. Terrain],
            Scenery
        );
}

/// <summary>A kind of country: how it differs from the legend, and where its battles are fought.</summary>
public sealed class Theme
{
    public string Name { get; set; } = "";

    /// <summary>The colour of the distance.</summary>
    public string Haze { get; set; } = "";
    public string Arena { get; set; } = "";
    public List<Surface> Surfaces { get; } = [];
    public List<Terrain> Terrain { get; } = [];
}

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

    /// <summary>The colours of the stones that it is paved with.</summary>
    public List<string> Slabs { get; } = [];

    /// <summary>The colours of the boards that cover it. A boarded surface has square corners.</summary>
    public List<string> Boards { get; } = [];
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

    /// <summary>What stands in their place just south of open ground, where they would hide it from the camera.</summary>
    public List<string> Low { get; } = [];

    /// <summary>The share of the cells that get a prop.</summary>
    public float Chance { get; set; } = 1;

    /// <summary>Lines the props up, all turned this way. Without it they are scattered.</summary>
    public float? Turn { get; set; }

    public bool IsLand => !Solid && !Water;
}

/// <summary>Models that maps may place, and that take the same room.</summary>
public sealed class Scenery
{
    public List<string> Models { get; } = [];

    /// <summary>The effect that it shows at night.</summary>
    public string? Glow { get; set; }

    /// <summary>With none it can be walked through.</summary>
    public Extent? Footprint { get; set; }

    /// <summary>The height and radius of the sphere that can hide the player.</summary>
    public List<float> Crown { get; } = [];
}
