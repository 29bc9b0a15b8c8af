namespace Fernreach.Engine.Rendering;

/// <summary>How a surface takes light.</summary>
public enum Shading
{
    /// <summary>Two-step light and an ink outline.</summary>
    Toon,

    /// <summary>Solid, in its own colours.</summary>
    Unlit,

    /// <summary>Unlit, two-sided and see-through.</summary>
    Blended,

    /// <summary>Adds its light to what is behind it.</summary>
    Additive,
}

/// <summary>
/// The look of a mesh: a colour that multiplies those of its vertices, a texture, and named properties. Any name can
/// be stored and read back; the constants here are those that change the picture.
/// </summary>
public class Material
{
    /// <summary>A number that multiplies the opacity.</summary>
    public const string AlphaProperty = "_Alpha";

    /// <summary>A second multiplying colour, through whose alpha scenery fades.</summary>
    public const string SceneryTintProperty = "_IndirectionDiffuse";

    private readonly Dictionary<string, float> _floats = [];
    private readonly Dictionary<string, Color> _colors = [];

    public Material() { }

    public Material(Material source)
    {
        (Name, Shader, Shading, Color, Outline) = (
            source.Name,
            source.Shader,
            source.Shading,
            source.Color,
            source.Outline
        );
        Glow = source.Glow;
        (MainTexture, TextureOffset, TextureScale) = (source.MainTexture, source.TextureOffset, source.TextureScale);
        _floats = new(source._floats);
        _colors = new(source._colors);
    }

    public string Name { get; set; } = "";

    /// <summary>The family that the game sorts materials by. Every family can be tinted and faded; <see cref="Shading"/> decides the rest.</summary>
    public string Shader { get; set; } = "";
    public Shading Shading { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Multiplies the width of the ink line.</summary>
    public float Outline { get; set; } = 1;

    /// <summary>How far it is spared the colour and darkness of the scene's light, from 0 to 1.</summary>
    public float Glow { get; set; }
    public Texture? MainTexture { get; set; }
    public Vector2 TextureOffset { get; set; }
    public Vector2 TextureScale { get; set; } = Vector2.One;

    internal Surface Surface
    {
        get
        {
            var tint = Color * GetColor(SceneryTintProperty);
            tint.A *= _floats.GetValueOrDefault(AlphaProperty, 1);
            return new(Shading, tint, new(TextureScale, TextureOffset.X, TextureOffset.Y), Outline, Glow);
        }
    }

    /// <summary>0 when it was never set.</summary>
    public float GetFloat(string name) => _floats.GetValueOrDefault(name);

    public void SetFloat(string name, float value) => _floats[name] = value;

    /// <summary>White when it was never set.</summary>
    public Color GetColor(string name) => _colors.GetValueOrDefault(name, Color.White);

    public void SetColor(string name, Color value) => _colors[name] = value;
}
