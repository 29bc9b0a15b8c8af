namespace Fernreach.Widgets.Sprites;

/// <summary>A length for each side of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all)
        : this(all, all, all, all) { }

    public Vector2 BottomLeft => new(Left, Bottom);
    public Vector2 TopRight => new(Right, Top);

    /// <summary>Left plus right, and top plus bottom.</summary>
    public Vector2 Total => BottomLeft + TopRight;
}

/// <summary>A named part of a texture.</summary>
/// <param name="Pixels">Its place in the texture, measured from the top left and including the outset.</param>
/// <param name="Scale">Pixels per design unit.</param>
public sealed record AtlasSprite(string Name, Texture Texture, Rect Pixels, float Scale = 2)
{
    /// <summary>The margins that keep their size when the sprite is sliced, in design units from the widget's edges.</summary>
    public Edges Border { get; init; }

    /// <summary>How far shadows and glows reach beyond the widget's edges, in design units.</summary>
    public Edges Outset { get; init; }

    /// <summary>The colour inside the border, if it is all one. A plain fill is far cheaper to draw than a picture.</summary>
    public Rgba? Middle { get; init; }

    /// <summary>The size at which it was drawn, in design units.</summary>
    public Vector2 NativeSize => Pixels.Size / Scale - Outset.Total;

    internal Rect Uv =>
        new(
            Pixels.X / Texture.Width,
            1 - Pixels.Max.Y / Texture.Height,
            Pixels.Width / Texture.Width,
            Pixels.Height / Texture.Height
        );
}

/// <summary>A set of sprites, found by name.</summary>
public sealed class Atlas
{
    private readonly Dictionary<string, AtlasSprite> _byName = [];

    public Atlas(string name, IEnumerable<AtlasSprite> sprites)
    {
        (Name, Sprites) = (name, [.. sprites]);
        foreach (var sprite in Sprites)
            _byName[sprite.Name] = sprite;
    }

    public string Name { get; }
    public IReadOnlyList<AtlasSprite> Sprites { get; }

    public AtlasSprite? Find(string name) => _byName.GetValueOrDefault(name);

    public bool Contains(string name) => _byName.ContainsKey(name);
}
