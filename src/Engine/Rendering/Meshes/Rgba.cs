namespace Fernreach.Engine.Rendering.Meshes;

/// <summary>A colour packed into four bytes, as vertices and pixels hold it.</summary>
public readonly record struct Rgba(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Rgba White = new(255, 255, 255);

    public static implicit operator Rgba(Color color)
    {
        var (r, g, b, a) = color.ToBytes();
        return new(r, g, b, a);
    }

    public Color ToColor() => Color.FromBytes(R, G, B, A);
}
