using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering.Meshes;

/// <summary>A corner of a mesh, laid out as it is stored in files and handed to the graphics card.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Vertex(Vector3 position, Vector3 normal, Rgba color)
{
    /// <summary>The <see cref="Outline"/> of a line of ordinary width.</summary>
    public const byte FullOutline = 255;

    public Vector3 Position = position;
    public Vector3 Normal = normal;

    /// <summary>(0, 0) is the bottom left of the texture.</summary>
    public Vector2 Uv;
    public Rgba Color = color;

    /// <summary>The one bone that carries this vertex.</summary>
    public byte Bone;

    /// <summary>Width of the ink line here; 0 for markings and other details that get none.</summary>
    public byte Outline = FullOutline;

    /// <summary>How far the vertex ignores the light: 255 for flames and the glint of an eye.</summary>
    public byte Glow;
    private readonly byte _padding = 0;
}
