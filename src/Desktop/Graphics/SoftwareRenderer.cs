using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>
/// The driver of a machine without a graphics card. It prepares triangles on the calling thread, and its other threads
/// begin to fill them only when it is told to flush.
/// </summary>
internal sealed unsafe class SoftwareRenderer
{
    private const uint RendererName = 0x1F01;
    private const int TrianglesPerFlush = 10_000;

    /// <summary>The widest and highest space that it can draw into, in pixels.</summary>
    private const int LargestSpace = 16_384;

    private const uint Triangles = 4;
    private const uint UnsignedShort = 0x1403;
    private const uint Texture2D = 0x0DE1;
    private const uint Rgba = 0x1908;
    private const uint UnsignedByte = 0x1401;

    private readonly delegate* unmanaged<void> _flush;
    private readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> _updateTexture;
    private readonly delegate* unmanaged<uint, uint, uint, int, uint, void*, void> _drawRange;
    private int _waiting;

    private SoftwareRenderer()
    {
        _flush = (delegate* unmanaged<void>)FunctionOf("glFlush");
        _updateTexture = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)FunctionOf(
            "glTexSubImage2D"
        );
        _drawRange = (delegate* unmanaged<uint, uint, uint, int, uint, void*, void>)FunctionOf("glDrawRangeElements");
    }

    /// <summary>Null when the open window is drawn by a graphics card.</summary>
    public static SoftwareRenderer? Detect()
    {
        var getString = (delegate* unmanaged<uint, nint>)FunctionOf("glGetString");
        return getString != null && Marshal.PtrToStringUTF8(getString(RendererName))?.Contains("llvmpipe") == true
            ? new()
            : null;
    }

    /// <summary>
    /// How many times as wide and high as the viewport the space is that it is to draw into. The scissors cut off the rest.
    /// Triangles that leave the space are cut up, and that slows down the hundreds that are prepared with them.
    /// </summary>
    public int LeewayFor(Vector2 viewport) => 3 * Math.Max(viewport.X, viewport.Y) <= LargestSpace ? 3 : 1;

    /// <summary>Call before a mesh is drawn. Filling the batch before it then overlaps with preparing it.</summary>
    public void Expect(int triangles)
    {
        if (_waiting >= TrianglesPerFlush)
            Flush();
        _waiting += triangles;
    }

    /// <summary>Has the waiting triangles filled, if they are worth waking the threads for.</summary>
    public void Flush()
    {
        if (_waiting < TrianglesPerFlush / 4)
            return;
        _flush();
        _waiting = 0;
    }

    /// <summary>
    /// Draws the first triangles of the bound vertex array. Told how many vertices they name, it computes each once and
    /// does not look for repeated ones by itself.
    /// </summary>
    public void DrawTriangles(int indices, int vertices) =>
        _drawRange(Triangles, 0, (uint)vertices - 1, indices, UnsignedShort, null);

    /// <summary>Fills whole rows of one of the bound texture's smaller copies.</summary>
    public void UpdateMipmap(int level, int top, int width, ReadOnlySpan<uint> pixels)
    {
        fixed (uint* first = pixels)
            _updateTexture(Texture2D, level, 0, top, width, pixels.Length / width, Rgba, UnsignedByte, first);
    }

    // The window library does not wrap these, but on Linux it exports the variables that hold their addresses.
    private static nint FunctionOf(string name) =>
        NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out nint library)
        && NativeLibrary.TryGetExport(library, "glad_" + name, out nint variable)
            ? *(nint*)variable
            : 0;
}
