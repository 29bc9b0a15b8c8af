using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering.Drawing;

/// <summary>The kinds of step in a <see cref="DrawList"/>.</summary>
public enum DrawKind
{
    /// <summary>Starts a <see cref="DrawView"/>: forgets all depth and, if the view says so, paints its background.</summary>
    View,

    /// <summary>Flat triangles from <see cref="DrawList.FlatVertices"/>.</summary>
    Flat,

    /// <summary>A mesh, placed by matrices from <see cref="DrawList.Matrices"/>.</summary>
    Mesh,

    /// <summary>Unlit, see-through triangles in world space from <see cref="DrawList.EffectVertices"/>.</summary>
    Effect,
}

/// <summary>One step of a frame. <see cref="First"/> and <see cref="Count"/> select from the list that its kind names.</summary>
public struct DrawCommand
{
    public DrawKind Kind;
    public int First;
    public int Count;
    public ClipArea Clip;
    public Texture? Texture;
    public bool Grey;
    public Mesh? Mesh;
    public Surface Surface;

    /// <summary>For a mesh, the pixels that it cannot reach beyond.</summary>
    internal Rect Footprint;
}

/// <summary>The values of a material at the moment of drawing.</summary>
/// <param name="UvTransform">Scale in x and y, offset in z and w.</param>
public readonly record struct Surface(
    Shading Shading,
    Color Tint,
    Vector4 UvTransform,
    float Outline = 0,
    float Glow = 0
)
{
    public bool IsOpaque => Shading is Shading.Toon or Shading.Unlit && Tint.A >= 1;
}

/// <summary>A point of view, with the light and air that the meshes after it are drawn in.</summary>
public readonly record struct DrawView
{
    public CameraTexture? Target { get; init; }

    /// <summary>In pixels of the target or screen.</summary>
    public Rect Viewport { get; init; }

    /// <summary>From the world to clip space, where x and y run from -1 to 1 over the viewport and depth from 0 to 1.</summary>
    public Matrix4x4 ViewProjection { get; init; }

    /// <summary>Where the camera stands.</summary>
    public Vector3 Eye { get; init; }

    /// <summary>The size of a pixel in the world: for a perspective view, at a depth of one.</summary>
    public float PixelSize { get; init; }

    /// <summary>The colour painted first; none to draw over what is there.</summary>
    public Color? Background { get; init; }

    /// <summary>The unit vector towards the light.</summary>
    public Vector3 ToLight { get; init; }
    public Color LightColor { get; init; }
    public Fog Fog { get; init; }
}

/// <summary>A corner of a particle, trail or shadow.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct EffectVertex(Vector3 Position, Vector2 Uv, Rgba Color);
